#include "common/kit/windows/Firing.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "common/stores/firingPayout.h"
#include "platform/Text.h"

Firing::Firing(int playerId)
    : entry_(Player::getMyPlayerById(playerId))
    , player_(Player::getSingleKXLPlayer(playerId))
{
}

bool Firing::timeLimited() const
{
    return entry_->fromType == Player::timeLimited;
}

std::string Firing::refusal() const
{
    constexpr int fewest = 6;
    const Words w("Court");
    if (Global::isPkNow)
        return w("noFire");
    if (!entry_ || !player_)
        return w("unknownPlayer");
    if (Player::getPlayerIsLock(entry_->playerId))
        return Global::word("lockPlayer");
    if (player_->grade == "X" && entry_->fromType == 0)
        return w("xPlayer");
    return !timeLimited() && Player::getMyPlayerCount() < fewest ? w("notCanFire") : "";
}

std::string Firing::question() const
{
    const char* const word = timeLimited() ? "timePlayer"
        : player_->isHurt                  ? "illFire"
        : entry_->power < 100              ? "powerNotFull"
                                           : "ConfirmFirePlayer";
    const Words w("Court");
    const int left = int(Player::myPlayers.size()) - 1, fewestForMatch = Player::Health {}.num;
    return w(word, text::escaped(player_->shortName), firingPayout(player_->price, player_->isHurt, entry_->power))
        + (left < fewestForMatch ? w("fewLeft", left, fewestForMatch) : "");
}

void Firing::ask(const Mediator& asker) const
{
    if (const std::string why = refusal(); !why.empty())
        return CommonUIGet::alertBox(why);
    CommonUIGet::confirmBox(question(), &asker, [*this, &asker] { send(asker); }, {.okText = Words("Court")("fire")});
}

void Firing::send(const Mediator& asker) const
{
    asker.ask(spends(Service::FIREPLAYER), {{"playerId", entry_->playerId}, {"todayPrice", player_->price}});
}

bool Firing::answered(const DefaultData& reply)
{
    if (reply.val == ConstantNames::ErrorCode_101701)
        tell("Main", "triggerPriceChange");
    if (Mediator::refused(reply))
        return false;
    CommonUIGet::alertBox(Words("Court")("fireSuccess"));
    return true;
}
