#pragma once

#include "platform/List.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <variant>
#include <vector>

class Value;
class Table;

// Raw bytes, kept apart from text.
struct Bytes : std::string {
    Bytes() = default;
    explicit Bytes(std::string raw)
        : std::string(std::move(raw))
    {
    }
    Bytes(const char* raw, std::size_t size)
        : std::string(raw, size)
    {
    }
};

// The one value whose kind is known only while the program runs: the body of a notification, the parameters of a
// request, a table of the language file, an entry of a local store.
//
// Lists and tables are shared as List and Ref are; copy() gives a tree of its own. Asking a value for what it is not
// gives the neutral answer (0, empty text, no entry), never an error: what comes from outside may lack anything.
class Value {
public:
    using Function = std::function<void(Value)>;
    enum class Kind { none, flag, number, text, bytes, list, table, object, function };

    Value() noexcept = default;
    Value(std::nullptr_t) noexcept { }
    Value(bool flag)
        : held_(flag)
    {
    }
    template <class N>
    Value(N number) requires(std::is_arithmetic_v<N> && !std::is_same_v<N, bool>)
        : held_(static_cast<double>(number))
    {
    }
    Value(const char* text)
        : held_(std::string(text))
    {
    }
    Value(std::string text)
        : held_(std::move(text))
    {
    }
    Value(std::string_view text)
        : held_(std::string(text))
    {
    }
    Value(Bytes bytes)
        : held_(std::move(bytes))
    {
    }
    Value(List<Value> list)
        : held_(std::move(list))
    {
    }
    Value(Ref<Table> table);
    template <class T>
    Value(const Ref<T>& object) requires(std::is_base_of_v<Counted, T> && !std::is_same_v<T, Table>)
    {
        if (object)
            held_ = Ref<Counted>(object);
    }
    Value(Function function)
        : held_(std::move(function))
    {
    }
    // A table: {{"playerId", 12}, {"name", "…"}}
    Value(std::initializer_list<std::pair<std::string_view, Value>> fields);

    static Value emptyTable();

    Kind kind() const noexcept { return static_cast<Kind>(held_.index()); }
    bool none() const noexcept { return kind() == Kind::none; }
    bool isNumber() const noexcept { return kind() == Kind::number; }
    bool isText() const noexcept { return kind() == Kind::text; }
    bool isList() const noexcept { return kind() == Kind::list; }
    bool isTable() const noexcept { return kind() == Kind::table; }

    // As another kind. A number becomes its shortest decimal text, never with an exponent; a text that holds a number
    // becomes that number; none is 0, false and "null".
    std::string text() const;
    double number() const;
    int integer() const; // cut toward 0; what does not fit 32 bits wraps
    bool truth() const; // false for none, 0, not-a-number and the empty text

    const Bytes& bytes() const; // empty when it holds none
    List<Value> list() const; // a new empty list when it holds none
    Ref<Table> table() const; // a new empty table when it holds none
    const Function* function() const; // null when it holds none
    template <class T>
    Ref<T> object() const
    {
        const auto* held = std::get_if<Ref<Counted>>(&held_);
        return held ? held->template as<T>() : nullptr;
    }

    // A field of a table, or an entry of a list; none when there is none.
    Value operator[](std::string_view key) const;
    Value operator[](const char* key) const { return (*this)[std::string_view(key)]; }
    Value operator[](int index) const;
    bool has(std::string_view key) const;
    // Writes a field; a value that is no table becomes one.
    void set(std::string_view key, Value value);

    Value copy() const;

    // Equal as a manager would say: a number equals its decimal text. Lists, tables and objects are equal to themselves.
    friend bool operator==(const Value& a, const Value& b);

private:
    std::variant<std::monostate, bool, double, std::string, Bytes, List<Value>, Ref<Table>, Ref<Counted>, Function> held_;
};

// Fields by name, in the order in which they were first written.
class Table final : public Counted {
public:
    Value get(std::string_view key) const;
    const Value* find(std::string_view key) const;
    bool has(std::string_view key) const { return find(key) != nullptr; }
    void set(std::string_view key, Value value);
    bool remove(std::string_view key);
    void clear();

    std::size_t size() const { return fields_.size(); }
    auto begin() const { return fields_.begin(); }
    auto end() const { return fields_.end(); }

private:
    struct Hash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    void index();

    std::vector<std::pair<std::string, Value>> fields_;
    std::unordered_map<std::string, std::size_t, Hash, std::equal_to<>> places_; // only for long tables
};
