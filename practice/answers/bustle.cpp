#include "common/stores/RookieConst.h"
#include "platform/Text.h"
#include "practice/Rowdy.h"
#include "practice/World.h"

// What happens to a manager without his doing, for roams.
namespace practice {

namespace {

// Orders; CLUB is some neighbour, NAME his name inside the server's own markup.
const char* const happenings[] = {"challenge CLUB", "ask-swap CLUB", "withdraw CLUB", "invite-team CLUB", "invite-league CLUB",
    "whisper CLUB 在吗/01", "shout CLUB 今晚决战/41", "say CLUB 19 谁来打一场", "swap-with CLUB", "next-day", "skip 30", "finish",
    "auction-next", "stamina 100", "earn moneyFK 800", "earn moneyFP 5000", "give 128 2", "announce <b>NAME</b>夺得了总冠军",
    "fixture 3 5 澜星杯", "service 1 30", R"(push 4001 DefaultData {"val": "恭喜<font color='#ffc845'>NAME</font>十连胜"})",
    R"(push 8012 DefaultData {"val": "经理，<b>NAME</b>的礼物已经送到。"})", "match me CLUB kind=8 bracket=16 stage=3 pace=300",
    "match me CLUB kind=11 siblings=2 pace=300", "match me CLUB kind=21 buff=1 pace=300", "cheer CLUB"};

void bustle(Order& order)
{
    const int step = order.club ? order.club.team()["helpStep"].integer() : 0;
    if (step < RookieConst::useProp)
        return;
    const List<Value>& rows = clubs::neighbours();
    const Value row = rows[static_cast<std::size_t>(order.server.random(rows.count()))];
    // The guide has him to itself, but its match, which he cannot leave, takes longer than a roam stays away from the city.
    std::string line = step < clubs::pastTheGuide ? "finish" : happenings[order.server.random(std::size(happenings))];
    if (const std::size_t at = line.find("CLUB"); at != line.npos)
        line.replace(at, 4, row["teamId"].text());
    line = text::replaced(line, "NAME", text::escaped(rowdy::name(order.server, row["teamName"].text())));
    try {
        Orders::obey(order.server, order.club, line);
    } catch (const std::exception&) {
        // There is no match to finish, the neighbour is busy: then nothing happens.
    }
}

const Orders orders = {
    {"bustle", ": by chance a neighbour does something, a gift comes or the date goes on", bustle},
    {"bad-day", "SEED: until \"behave\", any message may meet any mischief",
        [](Order& order) { order.server.mischief.badDay(unsigned(order.number(0))); }},
};

}
}
