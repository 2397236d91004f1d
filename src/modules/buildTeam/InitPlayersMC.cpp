#include "modules/buildTeam/InitPlayersMC.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Tween.h"
#include "platform/Text.h"

namespace buildTeam {

const InitPlayersMC::Place InitPlayersMC::places[] = {{"C", 3, "ctxt"}, {"SF", 2, "sftxt"}, {"PF", 5, "pftxt"},
    {"SG", 4, "pgtxt"}, {"PG", 1, "sgtxt"}, {"BC1", 0, "bc1txt"}, {"BC2", 0, "bc2txt"}};

namespace {

struct Drawn {
    int slot;
    Ref<PlayerData> player;
};

// Without those whom the catalogue lacks.
std::vector<Drawn> read(const std::string& squad)
{
    std::vector<Drawn> all;
    for (const std::string& pair : text::split(squad, ",")) {
        const std::vector<std::string> parts = text::split(pair, ":");
        if (const Ref<PlayerData> player = parts.size() == 2 ? Player::getSingleKXLPlayer(text::toInt(parts[1])) : nullptr)
            all.push_back({text::toInt(parts[0]), player});
    }
    return all;
}

// From the last squad's total to this one's.
void roll(const Ref<TextField>& field, int total, const std::string& unit = "")
{
    Tween::number(field.get(), text::toInt(field->text()), total, 0.4,
        [field = field.get(), unit](double now) { field->text(std::to_string(std::lround(now)) + unit); });
}

// The cards come down one after another.
void deal(const Ref<DisplayObject>& card, int number)
{
    constexpr double height = 24, beat = 45;
    const double y = card->y();
    card->y(y - height);
    card->alpha(0);
    later(number * beat, card.get(), [card = card.get(), y] { Tween::to(card, 0.18, {.y = y, .alpha = 1}, Ease::quadOut); });
}

bool isTop(const PlayerData& player)
{
    return text::upper(ObjUtil::trim(player.grade)) == "X";
}

}

InitPlayersMC::InitPlayersMC(Task next, Task back, Task another)
    : View("BuildTeam_InitPlayersMC", "BuildTeam")
{
    name = "initPlayers";
    addButton("createTeamTxt", w("next"), std::move(next));
    addButton("goBackTxt", w("back"), std::move(back), GeneralBtn::quiet);
    addButton("changeGroupTxt", w("another"), std::move(another), GeneralBtn::quiet);
}

Ref<PlayerData> InitPlayersMC::show(const std::string& squad)
{
    std::vector<Drawn> drawn = read(squad);
    int attack = 0, defence = 0, salary = 0;
    for (const Drawn& one : drawn) {
        attack += one.player->attrCap;
        defence += one.player->guaCap;
        salary += one.player->price;
    }
    const std::string million = Global::word("Million");
    roll(child<TextField>("allatt"), attack);
    roll(child<TextField>("alldef"), defence);
    roll(child<TextField>("allsalay"), salary, million);
    write("topmoney", std::to_string(Global::topMoney) + million);

    if (badge_)
        badge_->leave();
    Ref<PlayerData> top;
    for (const Place& place : places) {
        const auto one = std::find_if(drawn.begin(), drawn.end(), [&](const Drawn& any) { return any.slot == place.slot; });
        const Ref<PlayerData> player = one == drawn.end() ? nullptr : one->player;
        if (player)
            drawn.erase(one);
        seat(place, player);
        if (player && isTop(*player))
            top = player;
    }
    return top;
}

void InitPlayersMC::seat(const Place& place, const Ref<PlayerData>& player)
{
    const std::string cardName = std::string("PosPlayer_") + place.label;
    if (const Ref<DisplayObject> before = find(cardName))
        before->leave();
    if (const Ref<DisplayObject> empty = find(std::string("FieldPos_") + place.label))
        empty->visible(!player);
    if (!player)
        return;

    const int id = player->playerid;
    const Ref<PlayerFigure> card = place.slot == 0
        ? CommonUIGet::getPlayerImgForPlayerSel(id)
        : CommonUIGet::getFiledPlayerForSel(id, {.pos = place.slot != 0, .lock = false});
    card->name = cardName;
    card->standOn(*this, place.anchor);
    ObjUtil::setButton(card);
    card->on(events::click, [this, id, card = card.get()] { showTips(id, *card); });
    deal(card, int(&place - places));

    if (!isTop(*player))
        return;
    if (badge_)
        badge_->leave();
    const Rect room = child<DisplayObject>(place.anchor)->bounds();
    badge_ = add(art::make("BestPlayer"));
    badge_->deaf = true;
    badge_->place(room.right() - badge_->width(), room.y - badge_->height() - 4);
}

// Beside the card, on the side where there is room.
void InitPlayersMC::showTips(int playerId, const DisplayObject& card)
{
    const Ref<Clip> tips = CommonUIGet::getPlayerTips(playerId, {.kind = 1, .show = false});
    const Rect at = card.bounds(), frame = PlayerTips::frameOf(*tips);
    const bool fits = onStage({at.right() + frame.width, 0}).x <= Global::mainWidth;
    tips->place((fits ? at.right() : std::max(0.0, at.x - frame.width)) - frame.x,
        std::clamp(at.y, 0.0, std::max(0.0, Global::mainHeight - frame.height)) - frame.y);
    add(tips);
    CommonUIGet::autoClose(tips);
}

}
