#pragma once

#include "platform/Record.h"

// The Protocol Buffers encoding, as far as the game server uses it. The generated record classes read and write with this.
namespace wire {

enum class Form { varint = 0, fixed64 = 1, block = 2, fixed32 = 5 };

// Walks over the fields of one record. Throws RecordError at whatever is no record; it never reads outside the bytes.
//
// Whatever its bytes claim, one payload makes at most mostEntries nested records and list entries, of at most 2 KiB each.
// So reading takes less than 512 MiB on top of twice the payload.
class Reader {
public:
    static constexpr int mostEntries = 250'000;

    Reader(std::string_view bytes, const char* record);
    ~Reader();
    Reader(const Reader&) = delete;

    bool next(); // to the next field; false behind the last one
    int field() const { return field_; }

    // The value of the field that next() came to.
    std::int32_t int32(const char* name);
    Int64 int64(const char* name);
    bool flag(const char* name);
    double real(const char* name); // 32 bits on the wire
    std::string text(const char* name);
    std::string_view block(const char* name);
    void skip();

    // A nested record, read by its own rules.
    template <class T>
    Ref<T> record(const char* name)
    {
        static_assert(sizeof(T) <= 2048);
        countEntry();
        return readRecord<T>(block(name));
    }

    // The next entry of a list. Numbers come one a field, or packed into one block.
    template <class T>
    void entry(const List<T>& into, T (Reader::*one)(const char*), const char* name)
    {
        if (std::is_same_v<T, std::string> || form_ != Form::block) {
            countEntry();
            into.push((this->*one)(name));
            return;
        }
        Reader packed(block(name), record_);
        packed.form_ = std::is_same_v<T, double> ? Form::fixed32 : Form::varint;
        while (packed.at_ < packed.end_) {
            countEntry();
            into.push((packed.*one)(name));
        }
    }

    [[noreturn]] void twice(const char* name) const;
    [[noreturn]] void missing(const char* name) const;

private:
    static void countEntry();
    std::uint64_t varint();
    void expect(Form form, const char* name) const;
    [[noreturn]] void cut() const;

    const char* at_;
    const char* end_;
    const char* record_;
    int field_ = 0;
    Form form_ = Form::varint;
};

class Writer {
public:
    explicit Writer(std::string& into)
        : into_(into)
    {
    }
    void int32(int field, std::int32_t value);
    void int64(int field, Int64 value);
    void flag(int field, bool value);
    void real(int field, double value);
    void text(int field, std::string_view value);
    void record(int field, const Record& value);

private:
    void key(int field, Form form);
    void varint(std::uint64_t value);
    std::string& into_;
};

}
