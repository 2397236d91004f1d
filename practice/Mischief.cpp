#include "practice/Mischief.h"

#include "platform/Text.h"

#include <algorithm>
#include <stdexcept>

namespace practice {

namespace {

constexpr std::pair<const char*, const char*> mischiefs[] = {
    {"cut", "[TYPE]: hangs up instead of answering"},
    {"cut-header", "[TYPE]: hangs up in the middle of the answer's header"},
    {"cut-payload", "[TYPE]: hangs up in the middle of the answer's record"},
    {"cut-after", "BYTES: hangs up after so many, the greeting included"},
    {"cut-greeting", ": hangs up before it has said anything"},
    {"trickle", "BYTES: sends only so many a second"},
    {"lag", "MILLISECONDS: each message is on its way for so long, both ways"},
    {"silent", "[TYPE]: does not answer"},
    {"refuse", "[TYPE]: says no, and does not do it"},
    {"twice", "[TYPE]: answers twice"},
    {"late", "[TYPE]: does it, and answers eight seconds later"},
    {"garbage", "[TYPE]: answers with what is no record"},
    {"half", "[TYPE]: answers with a record that ends in the middle of a field"},
    {"numbers", "[TYPE]: answers with the amounts of the record as high or as low as they can be"},
    {"broken-zip", "[TYPE]: answers with a compressed frame that cannot be inflated"},
    {"huge", "[TYPE]: claims an answer of more than 64 MiB"},
    {"bomb", "[TYPE]: its answer is that long after inflating"},
    {"full", "[TYPE]: says that the server is full"},
    {"web-silent", "[PATH]: the account server does not answer"},
    {"web-cut", "[PATH]: it hangs up"},
    {"web-garbage", "[PATH]: it answers with broken JSON"},
    {"web-error", "[PATH]: it answers with status 500"},
};

// Of a thousand messages on a bad day.
constexpr std::pair<const char*, unsigned> chances[]
    = {{"silent", 40}, {"refuse", 70}, {"twice", 60}, {"late", 50}, {"garbage", 15}, {"half", 15}, {"numbers", 10},
        {"broken-zip", 10}, {"cut", 3}, {"cut-header", 1}, {"cut-payload", 1}, {"web-silent", 30}, {"web-cut", 30}};

}

bool Mischief::knows(const std::string& what)
{
    return std::ranges::any_of(mischiefs, [&](const auto& one) { return what == one.first; });
}

std::string Mischief::help()
{
    std::string lines = "Mischief holds once, or with \"always\" behind it until \"behave\":";
    for (const auto& [what, does] : mischiefs)
        lines += std::string("\n") + what + " " + does;
    return lines;
}

void Mischief::order(const std::string& line)
{
    std::vector<std::string> words = text::split(line, " ");
    const bool always = words.back() == "always";
    if (always)
        words.pop_back();
    if (words.empty() || words.size() > 2 || !knows(words[0]))
        throw std::invalid_argument("the practice server knows no mischief \"" + line + "\"");
    words.resize(2);
    orders_.push_back({words[0], words[1], always, text::toInt(words[1])});
}

void Mischief::behave()
{
    orders_.clear();
    day_.reset();
}

// On a bad day also one that the client has no words for.
std::string Mischief::refusal()
{
    return day_ && (*day_)() % 3 == 0 ? "199999" : "100001";
}

bool Mischief::happens(const std::string& what, const std::string& where)
{
    const bool now = ordered(what, where) || byChance(what);
    if (now)
        onDone(what, where);
    return now;
}

bool Mischief::spoils(const std::string& what)
{
    return what == "garbage" || what == "half" || what == "numbers" || what == "broken-zip";
}

bool Mischief::happensToPush(const std::string& what, int type)
{
    const bool now = ordered(what, std::to_string(type)) || (spoils(what) && byChance(what));
    if (now)
        onDone(what, std::to_string(type));
    return now;
}

bool Mischief::byChance(const std::string& what)
{
    const auto chance = std::ranges::find_if(chances, [&](const auto& one) { return what == one.first; });
    return day_ && chance != std::end(chances) && (*day_)() % 1000 < chance->second;
}

bool Mischief::ordered(const std::string& what, const std::string& where)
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
