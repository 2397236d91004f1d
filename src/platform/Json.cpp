/*
 * Turns JSON text into Values and Values into JSON text. To read, the parser calls Builder for
 * each value, key and bracket in the order of the text, and Builder puts each value into the
 * innermost list or table still open. To write, a Value is walked from the top down and appended
 * to one string. Both throw when the nesting goes too deep.
 */
#include "platform/Json.h"

#include <nlohmann/json.hpp>

namespace json {

namespace {

constexpr int deepest = 200;

// Builds values as the text is read, without a tree in between.
class Builder : public nlohmann::json_sax<nlohmann::json> {
public:
    explicit Builder(int mostValues)
        : left_(mostValues)
    {
    }
    Value result;

    bool null() override { return put({}); }
    bool boolean(bool flag) override { return put(flag); }
    bool number_integer(number_integer_t number) override { return put(number); }
    bool number_unsigned(number_unsigned_t number) override { return put(number); }
    bool number_float(number_float_t number, const string_t&) override { return put(number); }
    bool string(string_t& text) override { return put(std::move(text)); }
    bool binary(binary_t&) override { return false; }
    bool start_object(std::size_t) override { return open(Value::emptyTable()); }
    bool start_array(std::size_t) override { return open(List<Value>()); }
    bool end_object() override { return close(); }
    bool end_array() override { return close(); }
    bool key(string_t& name) override
    {
        keys_.back() = std::move(name);
        return true;
    }
    // Throws instead of returning false, so read() need not look at what sax_parse returns.
    bool parse_error(std::size_t place, const std::string&, const nlohmann::detail::exception&) override
    {
        throw std::runtime_error("no JSON at byte " + std::to_string(place));
    }

private:
    bool put(Value value)
    {
        // Lists and tables count as values too, keys do not: [1,2] uses up 3.
        if (--left_ < 0)
            throw std::runtime_error("JSON with too many values");
        if (open_.empty())
            result = std::move(value);
        else if (open_.back().isList())
            open_.back().list().push(std::move(value));
        else
            open_.back().set(keys_.back(), std::move(value));
        return true;
    }
    bool open(Value value)
    {
        if (open_.size() >= deepest)
            throw std::runtime_error("JSON that nests too deep");
        // Put into its parent first, or it would be put into itself. Both handles show the same
        // content, so what is added later shows up in the parent too.
        put(value);
        open_.push_back(std::move(value));
        keys_.emplace_back();
        return true;
    }
    bool close()
    {
        open_.pop_back();
        keys_.pop_back();
        return true;
    }

    int left_; // values
    std::vector<Value> open_;
    // As high as open_, with an unused entry for a list. In {"a":{"b":1}} it holds "a" and "b"
    // when the 1 arrives.
    std::vector<std::string> keys_;
};

void writeText(const std::string& text, std::string& into)
{
    // Bytes that are not UTF-8 become the replacement character; by default dump would throw.
    into += nlohmann::json(text).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
}

void write(const Value& value, std::string& into, int depth)
{
    // Lists are handles, so one may hold itself; without this the recursion would not end.
    if (depth > deepest)
        throw std::runtime_error("values that nest too deep for JSON");
    switch (value.kind()) {
    case Value::Kind::flag:
        into += value.truth() ? "true" : "false";
        return;
    case Value::Kind::number:
        // JSON has no infinity and no NaN.
        into += std::isfinite(value.number()) ? value.text() : "null";
        return;
    case Value::Kind::text:
        writeText(value.text(), into);
        return;
    case Value::Kind::list: {
        into += '[';
        const char* separator = "";
        for (const Value& item : value.list()) {
            into += std::exchange(separator, ",");
            write(item, into, depth + 1);
        }
        into += ']';
        return;
    }
    case Value::Kind::table: {
        into += '{';
        const char* separator = "";
        for (const auto& [key, field] : *value.table()) {
            into += std::exchange(separator, ",");
            writeText(key, into);
            into += ':';
            write(field, into, depth + 1);
        }
        into += '}';
        return;
    }
    default:
        into += "null";
    }
}

}

Value read(std::string_view text, int mostValues)
{
    Builder builder(mostValues);
    nlohmann::json::sax_parse(text, &builder);
    return builder.result;
}

std::string write(const Value& value)
{
    std::string text;
    write(value, text, 0);
    return text;
}

}
