#pragma once

#include "platform/Signal.h"
#include "platform/Value.h"

#include <string>

// The texts of one module, those of "Court" in assets/words/CourtWord.json. Anybody may keep or make one.
//
//     const Words w("Court");
//     w("fired", name, payout)
class Words {
public:
    Words(const char* module = "Public")
        : Words(std::string(module))
    {
    }
    Words(const std::string& module)
        : table_(module + "Word")
    {
    }

    // A text with its placeholders {1}, {2} … filled. Empty when the table lacks it; the key when there is no such table.
    template <class... Arguments>
    std::string operator()(std::string_view key, const Arguments&... arguments) const
    {
        return filled(key, {Value(arguments)...});
    }
    Value raw(std::string_view key) const; // as it stands in the file: a table, a list or a text

    static inline Signal<const std::string&> onMissing; // "CourtWord.fired" was asked for as a text

private:
    std::string filled(std::string_view key, std::initializer_list<Value> arguments) const;

    std::string table_;
};
