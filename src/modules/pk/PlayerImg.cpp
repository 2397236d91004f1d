#include "modules/pk/PlayerImg.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToRoster.h"
#include "common/kit/figures/PlayerBlood.h"
#include "common/kit/windows/HoverTip.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

namespace pk {

namespace {

constexpr double cardScale = 0.9, labelWidth = 36;
constexpr int tiredBelow = 60;
constexpr double tipStays = 2000;

Ref<Container> cardOf(const Team& team, const PKPlayerPosData& player)
{
    const Ref<PlayerFigure> card = CommonUIGet::getFiledPlayer(player.playerId,
        {.pos = true,
            .lock = team.id == Global::myTeamId,
            .showPower = true,
            .isPk = true,
            .equArr = team.equipmentOf(player.playerId),
            .toolTime = player.toolTime,
            .salary = player.buyPrice,
            .faceid = player.faceId});
    card->name = "PImgMc";
    card->scale(cardScale);
    card->y(std::round(PlayerImg::cardHeight - card->bg->height() * cardScale));
    card->child<PlayerBlood>("blood")->visible(true);
    return card;
}

}

std::string PlayerImg::nameOf(int playerId, bool ownSide, bool onBench)
{
    return std::string(ownSide ? "Me" : "Opp") + (onBench ? "Bench" : "Field") + "Player_" + std::to_string(playerId);
}

PlayerImg::PlayerImg(const Team& team, const Ref<PKPlayerPosData>& player, bool ownSide)
    : View("Pk_PlayerImg", "Pk")
    , pydata(player)
    , playerId(player->playerId)
    , pos(player->pos)
    , pimg(cardOf(team, *player))
    , ownSide_(ownSide)
    , clubId_(team.id)
    , equipment_(team.equipmentOf(playerId))
{
    name = nameOf(playerId, ownSide, pos <= 0);
    body_->add(pimg);
    pimg->on(events::click, this, [this] { showTip(); });
    pimg->on(events::rollOut, this, [this] { closeTipSoon(); });
    if (pos > 0) {
        powerTxt_ = addLabel("powerTxt", 46);
        foulMc_ = addLabel("foulMc", 76);
    } else if (*player->pf > Team::foulsAllowed) {
        body_->add(art::make("SixFoul"))->place(43, 14);
    }
    updatePower();
    updateFoulNum();
}

Ref<Clip> PlayerImg::addLabel(const char* name, double y)
{
    const Ref<Clip> label = body_->add(art::make("FoulText"));
    label->name = name;
    label->deaf = label->childrenDeaf = true;
    label->place(ownSide_ ? cardWidth : -labelWidth, y);
    if (!ownSide_) {
        label->child<Clip>("fc")->scaleX(-1);
        label->child<Clip>("fc")->x(labelWidth);
    }
    return label;
}

void PlayerImg::updatePower()
{
    const int stamina = pydata->power;
    pimg->child<PlayerBlood>("blood")->power(stamina);
    if (powerTxt_)
        powerTxt_->child<TextField>("foulnum")->html(ObjUtil::swapColor(stamina, stamina < tiredBelow ? "#ff0000" : "#ffffff"));
}

void PlayerImg::updateFoulNum()
{
    if (!foulMc_)
        return;
    const int fouls = pydata->pf;
    foulMc_->visible(fouls > 0);
    foulMc_->child<TextField>("foulnum")->html(
        ObjUtil::swapColor(std::to_string(fouls) + Global::word("FOUL"), fouls >= Team::foulsAllowed ? "#ff6a55" : "#ffc845"));
}

void PlayerImg::addAttOrDef(std::optional<int> percent)
{
    const char* const symbol = ownSide_ ? "AttMc" : "DefMc";
    body_->remove(body_->find(symbol).get());
    if (!percent)
        return;
    const Ref<Clip> mark = body_->add(art::make(symbol));
    mark->name = symbol;
    mark->place(ownSide_ ? cardWidth : -labelWidth, 8);
    HoverTip::on(
        mark, [said = w(ownSide_ ? "attInfo" : "defInfo", std::to_string(*percent) + "%")] { return said; }, 260);
}

void PlayerImg::highlight(bool lit)
{
    pimg->remove(pimg->find("HighLight").get());
    if (!lit)
        return;
    const Ref<Clip> light = art::make("Pk_FitLight");
    light->name = "HighLight";
    pimg->insert(light, 1);
}

void PlayerImg::advise(const char* name)
{
    if (!advice_) {
        advice_ = body_->add(make<Shape>());
        advice_->deaf = true;
        advice_->rect({0, 0, cardWidth, cardHeight}, {0xffffff, 0});
    }
    advice_->name = name;
}

void PlayerImg::jump()
{
    Tween::number(
        this, 0, M_PI, 0.4, [this](double angle) { body_->y(-std::round(16 * std::sin(angle))); }, Ease::linear);
}

void PlayerImg::closeTipSoon()
{
    cancel(tipCloses_);
    tipCloses_ = later(tipStays, this, [this] {
        if (const Ref<Clip> tip = ptip_.lock())
            tip->leave();
    });
}

void PlayerImg::showTip()
{
    if (Global::changePos)
        return;
    const List<Ref<PlayerRingData>> unknownRings;
    const Ref<Clip> tip = CommonUIGet::getPlayerTips(playerId,
        {.kind = 1,
            .buttons = 1,
            .salary = pydata->buyPrice,
            .equipment = equipment_,
            .rings = clubId_ == Global::myTeamId ? nullptr : &unknownRings,
            .more = [club = clubId_, player = playerId] { ToRoster::player(club, player); }});
    tip->name = "Player_Data_Tip";
    tip->child<TextField>("power")->text(Global::word("Power") + "：" + std::to_string(*pydata->power));
    tip->on(events::rollOver, this, [this] { cancel(tipCloses_); });
    tip->on(events::rollOut, this, [this] { closeTipSoon(); });
    ptip_ = tip;
    cancel(tipCloses_);
}

}
