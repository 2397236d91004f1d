/*
 * Implements a value of changing kind and the table of named fields that it can hold. Each reader
 * looks at the kind held and converts or falls back to a neutral answer, while set() turns a value
 * into a table where needed and passes the field on. A Table keeps its fields in a row and, once
 * it is long, an index from name to place, which has to follow each change of the row.
 */
#include "platform/Value.h"

#include "platform/Text.h"

#include <cmath>

namespace {
// Below this many fields a look along the row is quicker than an index.
constexpr std::size_t longTable = 12;
}

Value::Value(Ref<Table> table)
{
    // A null reference leaves the value none, so a value of kind table has a table behind it.
    if (table)
        held_ = std::move(table);
}

Value::Value(std::initializer_list<std::pair<std::string_view, Value>> fields)
    : Value(make<Table>())
{
    // A name given twice keeps its first place and takes the later value.
    for (const auto& [key, value] : fields)
        set(key, value);
}

Value Value::emptyTable()
{
    return make<Table>();
}

std::string Value::text() const
{
    // The kind is the variant's index, so the order of Kind and that of the variant's types must
    // stay the same.
    switch (kind()) {
    case Kind::none:
        return "null";
    case Kind::flag:
        return std::get<bool>(held_) ? "true" : "false";
    case Kind::number:
        return text::ofNumber(std::get<double>(held_));
    case Kind::text:
        return std::get<std::string>(held_);
    case Kind::bytes:
        return std::get<Bytes>(held_);
    case Kind::list: {
        std::string joined;
        for (const Value& item : list())
            joined += (joined.empty() ? "" : ",") + item.text();
        return joined;
    }
    // Tables, objects and functions have no text.
    default:
        return {};
    }
}

double Value::number() const
{
    switch (kind()) {
    case Kind::flag:
        return std::get<bool>(held_) ? 1 : 0;
    case Kind::number:
        return std::get<double>(held_);
    case Kind::text:
        // Not-a-number for a text that is none; integer() makes 0 of that.
        return text::toNumber(std::get<std::string>(held_));
    default:
        return 0;
    }
}

int Value::integer() const
{
    return text::toInt(number());
}

bool Value::truth() const
{
    switch (kind()) {
    case Kind::none:
        return false;
    case Kind::flag:
        return std::get<bool>(held_);
    case Kind::number:
        return std::get<double>(held_) != 0 && !std::isnan(std::get<double>(held_));
    case Kind::text:
        return !std::get<std::string>(held_).empty();
    // Lists and tables are true even when empty.
    default:
        return true;
    }
}

const Bytes& Value::bytes() const
{
    // Outlives the call, since a reference to it is returned.
    static const Bytes empty;
    const auto* held = std::get_if<Bytes>(&held_);
    return held ? *held : empty;
}

List<Value> Value::list() const
{
    const auto* held = std::get_if<List<Value>>(&held_);
    return held ? *held : List<Value>();
}

Ref<Table> Value::table() const
{
    const auto* held = std::get_if<Ref<Table>>(&held_);
    // The new table is not put into this value, so what is written to it does not show up here.
    // set() is the way to write to a value that may be no table.
    return held ? *held : make<Table>();
}

const Value::Function* Value::function() const
{
    return std::get_if<Function>(&held_);
}

Value Value::operator[](std::string_view key) const
{
    const auto* held = std::get_if<Ref<Table>>(&held_);
    return held ? (*held)->get(key) : Value();
}

Value Value::operator[](int index) const
{
    const auto* held = std::get_if<List<Value>>(&held_);
    return held && index >= 0 && index < held->count() ? (*held)[static_cast<std::size_t>(index)] : Value();
}

bool Value::has(std::string_view key) const
{
    const auto* held = std::get_if<Ref<Table>>(&held_);
    return held && (*held)->has(key);
}

void Value::set(std::string_view key, Value value)
{
    // Whatever was held before is dropped. A table that is there is written in place, so other
    // values that share it see the field too.
    if (!isTable())
        held_ = make<Table>();
    std::get<Ref<Table>>(held_)->set(key, std::move(value));
}

// Copies lists and tables down through every level, so none may contain itself. Objects and
// functions are still shared with the source.
Value Value::copy() const
{
    if (isList()) {
        List<Value> own;
        for (const Value& item : list())
            own.push(item.copy());
        return own;
    }
    if (isTable()) {
        Value own = emptyTable();
        for (const auto& [key, value] : *table())
            own.set(key, value.copy());
        return own;
    }
    return *this;
}

bool operator==(const Value& a, const Value& b)
{
    using Kind = Value::Kind;
    const auto plain
        = [](const Value& v) { return v.kind() == Kind::number || v.kind() == Kind::text || v.kind() == Kind::flag; };
    if (plain(a) && plain(b)) {
        // Two texts are compared letter by letter, so "1" and "1.0" differ although the number 1
        // equals both. Mixed kinds meet as numbers: true equals 1, a blank text equals 0, and
        // "abc" becomes not-a-number, which equals nothing.
        if (a.kind() == Kind::text && b.kind() == Kind::text)
            return std::get<std::string>(a.held_) == std::get<std::string>(b.held_);
        return a.number() == b.number();
    }
    if (a.kind() != b.kind())
        return false;
    switch (a.kind()) {
    case Kind::none:
        return true;
    case Kind::bytes:
        return a.bytes() == b.bytes();
    case Kind::list:
        return std::get<List<Value>>(a.held_).same(std::get<List<Value>>(b.held_));
    case Kind::table:
        return std::get<Ref<Table>>(a.held_) == std::get<Ref<Table>>(b.held_);
    case Kind::object:
        return std::get<Ref<Counted>>(a.held_) == std::get<Ref<Counted>>(b.held_);
    // Functions can't be compared, so a function value does not even equal itself.
    default:
        return false;
    }
}

const Value* Table::find(std::string_view key) const
{
    // An empty index means a short table, which is searched along the row. The pointer returned
    // points into the row and holds until fields are added or removed.
    if (!places_.empty()) {
        const auto place = places_.find(key);
        return place == places_.end() ? nullptr : &fields_[place->second].second;
    }
    for (const auto& field : fields_)
        if (field.first == key)
            return &field.second;
    return nullptr;
}

Value Table::get(std::string_view key) const
{
    const Value* found = find(key);
    return found ? *found : Value();
}

void Table::set(std::string_view key, Value value)
{
    if (const Value* there = find(key)) {
        *const_cast<Value*>(there) = std::move(value);
        return;
    }
    fields_.emplace_back(std::string(key), std::move(value));
    // An existing index gets just the new field. Otherwise the 13th field makes the table long,
    // and index() enters all of them, the new one included.
    if (!places_.empty())
        places_.emplace(std::string(key), fields_.size() - 1);
    else if (fields_.size() > longTable)
        index();
}

bool Table::remove(std::string_view key)
{
    const Value* there = find(key);
    if (!there)
        return false;
    for (auto field = fields_.begin(); field != fields_.end(); ++field) {
        if (&field->second == there) {
            fields_.erase(field);
            break;
        }
    }
    // Every field behind the removed one has moved up by one, so the old places are wrong. A table
    // that is now short does without an index.
    places_.clear();
    if (fields_.size() > longTable)
        index();
    return true;
}

void Table::clear()
{
    fields_.clear();
    places_.clear();
}

void Table::index()
{
    // places_ must be empty before this, because emplace() leaves an existing entry with its old
    // place.
    for (std::size_t i = 0; i < fields_.size(); ++i)
        places_.emplace(fields_[i].first, i);
}
