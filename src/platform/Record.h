#pragma once

#include "platform/Value.h"

#include <cstdint>
#include <string>
#include <string_view>

// A 64-bit id or time as the wire carries it.
struct Int64 {
    std::uint32_t low = 0;
    std::int32_t high = 0;
    friend bool operator==(const Int64&, const Int64&) = default;
};

// A field that may be absent. It reads as a neutral value then (0, false, empty text); writing it makes it present.
template <class T>
class Optional {
public:
    Optional() = default;
    template <class V>
    Optional(V&& value) requires(std::is_convertible_v<V, T> && !std::is_same_v<std::remove_cvref_t<V>, Optional>)
        : value_(std::forward<V>(value))
        , present_(true)
    {
    }
    operator const T&() const { return value_; }
    const T& operator*() const { return value_; }
    const T* operator->() const { return &value_; }
    bool present() const { return present_; }
    void clear() { *this = Optional(); }
    friend bool operator==(const Optional& a, const T& b) { return a.value_ == b; }

private:
    T value_ {};
    bool present_ = false;
};

// A message of the game server. One class a message is made from schema/ when the program is built; nobody writes a
// reader by hand.
class Record : public Counted {
public:
    // Fills a fresh record from its bytes. Throws RecordError when a field that may stand once stands twice, when a
    // required one is missing, and when the bytes are no record at all.
    virtual void readExternal(std::string_view bytes) = 0;
    virtual void writeExternal(std::string& into) const = 0;
    virtual const char* recordName() const = 0;
};

struct RecordError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

template <class T>
Ref<T> readRecord(std::string_view bytes)
{
    Ref<T> record = make<T>();
    record->readExternal(bytes);
    return record;
}
