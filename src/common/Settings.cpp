/*
 * Keeps one table of named values for the whole program, filled from settings.json and read by
 * name at each call.
 */
#include "common/Settings.h"

#include "platform/Files.h"
#include "platform/Json.h"
#include "platform/Loop.h"

namespace {

Value& table()
{
    // Never deleted, so that it can still be read while other statics are destroyed.
    static auto* table = new Value(Value::emptyTable());
    return *table;
}

}

namespace settings {

void load()
{
    const std::string path = files::application("settings.json");
    try {
        const auto text = files::read(path);
        const Value read = text ? json::read(*text) : Value();
        const Ref<Table> fields = read.table();
        // Names that the file lacks keep their value, the others are replaced: overrides go after
        // load.
        for (const auto& [name, value] : *fields)
            table().set(name, value);
    } catch (const std::exception& problem) {
        report(path + " cannot be read: " + problem.what());
    }
}

void set(std::string_view name, std::string_view value)
{
    table().set(name, value);
}

std::string text(std::string_view name)
{
    const Value value = table()[name];
    return value.none() ? "" : value.text();
}

int number(std::string_view name)
{
    return table()[name].integer();
}

}
