/*
 * Reads and writes records as keyed binary fields. A Reader goes over bytes it does not own:
 * next() takes a field's key, then a value method or skip() has to take the value before next() is
 * called again, since next() does not pass over it. Living Readers share the depth and entry
 * counters, so the limits hold for a whole payload with all its nesting, and payloads have to be
 * read one after another. A Writer appends key and value to the caller's string.
 */
#include "platform/Wire.h"

#include <cstring>

namespace wire {

namespace {
// Of the payload that is being read.
int depth = 0;
int entries = 0;
constexpr int deepest = 50;

[[noreturn]] void tooMuch()
{
    throw RecordError("Bad data format: more records than a message can hold.");
}
}

// Throws before depth is raised: the destructor does not run after a constructor that throws, so
// the count stays right. Only the outermost reader starts the entries anew.
Reader::Reader(std::string_view bytes, const char* record)
    : at_(bytes.data())
    , end_(at_ + bytes.size())
    , record_(record)
{
    if (depth == deepest)
        tooMuch();
    if (depth++ == 0)
        entries = 0;
}

Reader::~Reader()
{
    --depth;
}

void Reader::countEntry()
{
    if (++entries > mostEntries)
        tooMuch();
}

void Reader::cut() const
{
    throw RecordError(std::string("Bad data format: ") + record_ + " ends in the middle of a value.");
}

void Reader::twice(const char* name) const
{
    throw RecordError(std::string("Bad data format: ") + record_ + "." + name + " cannot be set twice.");
}

void Reader::missing(const char* name) const
{
    throw RecordError(std::string("Bad data format: ") + record_ + "." + name + " must be set.");
}

void Reader::expect(Form form, const char* name) const
{
    if (form != form_)
        throw RecordError(std::string("Bad data format: ") + record_ + "." + name + " is of another type.");
}

// Seven bits a byte, lowest first, until a byte below 0x80: AC 02 gives 0x2c + (2 << 7) = 300. Of
// a tenth byte only the lowest bit still fits, and if it too announces another byte, the value
// counts as cut off.
std::uint64_t Reader::varint()
{
    std::uint64_t value = 0;
    for (int shift = 0; shift < 70; shift += 7) {
        if (at_ == end_)
            cut();
        const auto byte = static_cast<unsigned char>(*at_++);
        value |= static_cast<std::uint64_t>(byte & 0x7f) << (shift & 63);
        if (byte < 0x80)
            return value;
    }
    cut();
}

bool Reader::next()
{
    if (at_ == end_)
        return false;
    const std::uint64_t key = varint();
    // The low three bits are the form, the rest is the field: 0x12 is form 2 of field 2.
    const int form = static_cast<int>(key & 7);
    if (form != 0 && form != 1 && form != 2 && form != 5)
        throw RecordError("Invalid wire type: " + std::to_string(form));
    field_ = static_cast<int>(key >> 3 & 0x1fffffff);
    form_ = static_cast<Form>(form);
    return true;
}

std::string_view Reader::block(const char* name)
{
    expect(Form::block, name);
    const std::uint64_t size = varint();
    // Compared before the pointer moves, so that a huge length cannot carry it past the end.
    if (size > static_cast<std::uint64_t>(end_ - at_))
        cut();
    // Points into the payload and lasts no longer than it.
    const std::string_view bytes(at_, static_cast<std::size_t>(size));
    at_ += size;
    return bytes;
}

void Reader::skip()
{
    switch (form_) {
    case Form::varint:
        varint();
        return;
    case Form::block:
        block("");
        return;
    default:
        const int size = form_ == Form::fixed64 ? 8 : 4;
        if (end_ - at_ < size)
            cut();
        at_ += size;
    }
}

std::int32_t Reader::int32(const char* name)
{
    expect(Form::varint, name);
    // A negative number comes as 64 bits in ten bytes; the cast keeps the low half, which is the
    // same number.
    return static_cast<std::int32_t>(varint());
}

Int64 Reader::int64(const char* name)
{
    expect(Form::varint, name);
    const std::uint64_t value = varint();
    return {static_cast<std::uint32_t>(value), static_cast<std::int32_t>(value >> 32)};
}

bool Reader::flag(const char* name)
{
    expect(Form::varint, name);
    return varint() != 0;
}

double Reader::real(const char* name)
{
    expect(Form::fixed32, name);
    if (end_ - at_ < 4)
        cut();
    float value;
    std::memcpy(&value, at_, 4);
    at_ += 4;
    return value;
}

std::string Reader::text(const char* name)
{
    return std::string(block(name));
}

void Writer::varint(std::uint64_t value)
{
    for (; value >= 0x80; value >>= 7)
        into_ += static_cast<char>(value | 0x80);
    into_ += static_cast<char>(value);
}

void Writer::key(int field, Form form)
{
    varint(static_cast<std::uint64_t>(field) << 3 | static_cast<unsigned>(form));
}

void Writer::int32(int field, std::int32_t value)
{
    key(field, Form::varint);
    varint(static_cast<std::uint64_t>(static_cast<std::int64_t>(value)));
}

void Writer::int64(int field, Int64 value)
{
    key(field, Form::varint);
    varint(static_cast<std::uint64_t>(static_cast<std::uint32_t>(value.high)) << 32 | value.low);
}

void Writer::flag(int field, bool value)
{
    key(field, Form::varint);
    varint(value);
}

void Writer::real(int field, double value)
{
    key(field, Form::fixed32);
    const auto narrow = static_cast<float>(value);
    char bytes[4];
    std::memcpy(bytes, &narrow, 4);
    into_.append(bytes, 4);
}

void Writer::text(int field, std::string_view value)
{
    key(field, Form::block);
    varint(value.size());
    into_ += value;
}

// The length stands before the content, so the inner record is first written to a string of its
// own.
void Writer::record(int field, const Record& value)
{
    std::string inner;
    value.writeExternal(inner);
    text(field, inner);
}

}
