#include "practice/Mischief.h"

#include "platform/Text.h"

#include <algorithm>
#include <stdexcept>

namespace practice {

void Mischief::order(const std::string& line)
{
    static const std::vector<std::string> known = {"cut", "cut-header", "cut-payload", "cut-after", "cut-greeting", "trickle",
        "silent", "refuse", "twice", "garbage", "broken-zip", "huge", "bomb", "full", "web-silent", "web-cut", "web-garbage",
        "web-error"};
    std::vector<std::string> words = text::split(line, " ");
    const bool always = words.back() == "always";
    if (always)
        words.pop_back();
    if (words.empty() || words.size() > 2 || std::find(known.begin(), known.end(), words[0]) == known.end())
        throw std::invalid_argument("the practice server has no order \"" + line + "\"; it knows " + text::join(known, ", "));
    words.resize(2);
    orders_.push_back({words[0], words[1], always, text::toInt(words[1])});
}

bool Mischief::happens(const std::string& what, const std::string& where)
{
    const auto order = std::find_if(orders_.begin(), orders_.end(),
        [&](const Order& one) { return one.what == what && (one.where.empty() || one.where == where); });
    if (order == orders_.end())
        return false;
    if (!order->always)
        orders_.erase(order);
    return true;
}

int& Mischief::number(const std::string& what)
{
    static int none;
    none = 0;
    const auto order = std::find_if(orders_.begin(), orders_.end(), [&](const Order& one) { return one.what == what; });
    return order == orders_.end() ? none : order->number;
}

}
