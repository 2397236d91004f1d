#include "common/base/Words.h"

#include "common/Global.h"
#include "platform/Text.h"

std::string Words::filled(std::string_view key, std::initializer_list<Value> arguments) const
{
    if (!Global::langObject[table_].has(key))
        onMissing(table_ + "." + std::string(key));
    if (!Global::langObject.none() && Global::langObject[table_].none())
        return std::string(key);
    std::string result = raw(key).text();
    int number = 0;
    for (const Value& argument : arguments) {
        const std::string placeholder = "{" + std::to_string(++number) + "}";
        for (int time = 0; time < 3; ++time)
            result = text::replacedOnce(result, placeholder, argument.text());
    }
    return result;
}

Value Words::raw(std::string_view key) const
{
    const Value found = Global::langObject[table_][key];
    return found.none() ? Value("") : found;
}
