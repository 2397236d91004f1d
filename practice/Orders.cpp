#include "practice/Orders.h"

#include "platform/Text.h"
#include "practice/Clubs.h"
#include "practice/PracticeServer.h"

#include <map>
#include <stdexcept>

namespace practice {

namespace {

std::map<std::string, Orders::Entry>& knownOrders()
{
    static std::map<std::string, Orders::Entry> known;
    return known;
}

}

const std::string& Order::word(std::size_t at) const
{
    if (at >= words.size())
        throw std::invalid_argument("the order needs more words; \"help\" tells which");
    return words[at];
}

int Order::number(std::size_t at) const
{
    const double read = text::toNumber(word(at));
    if (std::isnan(read))
        throw std::invalid_argument("\"" + word(at) + "\" is no number");
    return text::toInt(read);
}

Club Order::other(std::size_t at) const
{
    const Club named = clubs::of(server, number(at));
    if (!named)
        throw std::invalid_argument("there is no club " + word(at));
    return named;
}

std::string Order::from(std::size_t at) const
{
    return text::join({words.begin() + static_cast<std::ptrdiff_t>(std::min(at, words.size())), words.end()}, " ");
}

Orders::Orders(std::initializer_list<Entry> entries)
{
    for (const Entry& entry : entries)
        if (!knownOrders().emplace(entry.name, entry).second)
            throw std::logic_error("two orders are called " + entry.name);
}

std::string Orders::obey(PracticeServer& server, const Club& club, const std::string& line)
{
    std::vector<std::string> words = text::split(line, " ");
    std::erase(words, "");
    const std::string name = words.empty() ? "help" : words.front();
    const auto entry = knownOrders().find(name);
    if (entry == knownOrders().end()) {
        if (!Mischief::knows(name))
            throw std::invalid_argument("the practice server has no order \"" + name + "\"; \"help\" lists them");
        server.mischief.order(text::join(words, " "));
        return "";
    }
    Order order {server, club, {words.begin() + !words.empty(), words.end()}};
    entry->second.obey(order);
    return order.said;
}

std::string Orders::help()
{
    std::string lines;
    for (const auto& [name, entry] : knownOrders())
        lines += name + " " + entry.help + "\n";
    return lines + Mischief::help();
}

void mustPass(const Reply& reply)
{
    if (!(reply.fields["val"] == Value("0")))
        throw std::invalid_argument("refused with " + reply.fields["val"].text());
}

}
