#include "modules/pkHall/HallRules.h"

#include "common/Global.h"
#include "common/base/Words.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/stores/Player.h"
#include "modules/pkHall/PKHallConst.h"

namespace pkHall {

// Friends may play tired, above the cap, and with a bare five.
std::string obstacle(int room, const char* action)
{
    constexpr int five = 5;
    const Words w("PkHall");
    if (room == PKHallConst::friendRoom && !Global::isPkNow)
        return Player::getMyHealthPlayerNum().count < five ? w("playerNotEnough", five, w(action)) : "";
    return MatchCheck::obstacle({.playing = w("isPking", w(action)),
                                    .salaries = w("teamSupCap", w(action)),
                                    .squad = w("playerNotEnough", MatchCheck::fitPlayers, w(action))},
        {MatchCheck::playing, MatchCheck::stamina, MatchCheck::salaries, MatchCheck::squad});
}

bool maySit(int room, const char* action)
{
    const std::string why = obstacle(room, action);
    if (!why.empty())
        CommonUIGet::alertBox(why);
    return why.empty();
}

void askWithRatings(int service, Value params)
{
    const Player::Shown own = Player::getMyAttAndDef();
    params.set("attack", own.att);
    params.set("defend", own.def);
    ask(service, std::move(params));
}

bool isNobody(const Int64& club)
{
    return club == Int64();
}

}
