#pragma once

#include "common/base/Words.h"

namespace office {

// What the language file says of one of the eight. One that it lacks has empty texts.
class Secretary {
public:
    explicit Secretary(int id)
        : facts_(Words().raw("sectyInfoArr")[std::to_string(id)])
    {
    }
    std::string operator[](const char* fact) const { return facts_[fact].none() ? "" : facts_[fact].text(); }
    // A text of the office with her name, age, height and gifts.
    std::string told(const char* key) const
    {
        const Secretary& her = *this;
        return Words("Office")(key, her["name"], her["age"], her["height"], her["three"]);
    }

private:
    Value facts_;
};

}
