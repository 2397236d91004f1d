#include "engine/login/MailAddress.h"

#include <cctype>

namespace {

bool isWord(std::string_view text, std::size_t at)
{
    return at < text.size() && (std::isalnum(static_cast<unsigned char>(text[at])) || text[at] == '_');
}

// Words behind one another, joined by single dots or dashes, with a dot among them.
bool beginsWithHost(std::string_view text)
{
    std::size_t at = 0;
    while (isWord(text, at)) {
        while (isWord(text, at))
            ++at;
        if (at == text.size() || (text[at] != '.' && text[at] != '-'))
            return false;
        if (text[at] == '.' && isWord(text, at + 1))
            return true;
        ++at;
    }
    return false;
}

}

bool holdsMailAddress(std::string_view text)
{
    for (std::size_t at = text.find('@'); at != text.npos; at = text.find('@', at + 1))
        if (at > 0 && isWord(text, at - 1) && beginsWithHost(text.substr(at + 1)))
            return true;
    return false;
}
