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
    {"silent", "[TYPE]: does not answer"},
    {"refuse", "[TYPE]: says no, and does not do it"},
    {"twice", "[TYPE]: answers twice"},
    {"garbage", "[TYPE]: answers with what is no record"},
    {"broken-zip", "[TYPE]: answers with a compressed frame that cannot be inflated"},
    {"huge", "[TYPE]: claims an answer of more than 64 MiB"},
    {"bomb", "[TYPE]: its answer is that long after inflating"},
    {"full", "[TYPE]: says that the server is full"},
    {"web-silent", "[PATH]: the account server does not answer"},
    {"web-cut", "[PATH]: it hangs up"},
    {"web-garbage", "[PATH]: it answers with broken JSON"},
    {"web-error", "[PATH]: it answers with status 500"},
};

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
