#include "common/kit/Signing.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "platform/Text.h"
#include "records/club.h"
#include "records/generic.h"

namespace {

int seatsOfSquad()
{
    return Global::initMaxPlayer + Global::myTeamInfo->benchCount;
}

}

Signing::Lack Signing::lack(int price)
{
    if (int(Player::myPlayers.size()) >= seatsOfSquad())
        return Lack::seat;
    return *Global::myTeamInfo->moneyFP < price ? Lack::funds : Lack::nothing;
}

bool Signing::passes(const Words& w, const std::string& name, int price)
{
    const Lack lacking = lack(price);
    if (lacking == Lack::seat)
        CommonUIGet::alertBox(w("SignMorePlayers"));
    if (lacking == Lack::funds)
        CommonUIGet::alertBox(w("SignNoMoney", text::escaped(name), price, price - Global::myTeamInfo->moneyFP));
    return lacking == Lack::nothing;
}

std::string Signing::funds()
{
    return say::millions(*Global::myTeamInfo->moneyFP);
}

std::string Signing::capRoom()
{
    const int room = Global::topMoney - Global::totalSalary;
    const std::string amount = say::millions(room);
    return room < 0 ? ObjUtil::swapColor(amount, "#ff0000") : amount;
}

int Signing::overCap(int salary)
{
    return std::max(0, Global::totalSalary + salary - Global::topMoney);
}

bool Signing::canRaiseCap()
{
    constexpr int mostBought = 1000;
    return *Global::myTeamInfo->priceFk < mostBought;
}

std::string Signing::squad()
{
    return std::to_string(Player::myPlayers.size()) + "/" + std::to_string(seatsOfSquad());
}

Answer Signing::unlockedSeat()
{
    return [](Ref<DefaultData> reply) {
        if (reply->val != "0")
            return;
        Global::myTeamInfo->benchCount = Global::myTeamInfo->benchCount + 1;
        tell("Court", "flushLineup");
    };
}

std::vector<double> Signing::ids(std::string_view joined)
{
    std::vector<double> found;
    for (const std::string& id : text::split(joined, ","))
        if (!id.empty())
            found.push_back(text::toNumber(id));
    return found;
}

std::vector<Ref<PlayerData>> Signing::players(std::string_view joined)
{
    std::vector<Ref<PlayerData>> found;
    for (const double id : ids(joined))
        if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(text::toInt(id)))
            found.push_back(player);
    std::ranges::stable_sort(found, std::greater(), [](const Ref<PlayerData>& player) { return player->price; });
    return found;
}
