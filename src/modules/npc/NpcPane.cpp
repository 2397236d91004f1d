#include "modules/npc/NpcPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Equ.h"
#include "common/stores/NpcConst.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace npc {

namespace {

constexpr double cardGap = 10.7, slotSize = 80, slotStep = 89.3, slotInset = 4;
constexpr double tipTop = 50, tipBeside = 90;

}

NpcPane::NpcPane(Task challenge)
    : BaseMC("Npc_NpcPane", "Npc")
{
    name = "npcPane";
    centre();
    CommonUIGet::addCommBg(
        this, [this] { close(); }, w("title"));
    write("playersTitle", w("playersTitle"));
    write("rewardtitle", w("awardTitle"));
    write("attTitle", Global::word("Att"));
    write("defTitle", Global::word("Def"));
    players_ = addStrip("playerTxt");
    equPane_ = addStrip("awardtxt");
    pkBtn_ = addButton("pkBtn", w("tiaozhan"), std::move(challenge));
    addSpeedChoice(*this, speed);
}

NpcPane::~NpcPane() = default;

Ref<TouchScrollPane> NpcPane::addStrip(const char* guide)
{
    const Ref<TouchScrollPane> strip = add(TouchScrollPane::acrossOver(*part(guide)));
    strip->isDisBar = false;
    return strip;
}

void NpcPane::initData(const TeamPlayerList& team, Form form)
{
    teamId_ = int(ObjUtil::toNumber(team.team->teamId));
    const Ref<NpcConfig> config = NpcConst::listTeam[teamId_];
    const Player::Totals sums = Player::countTeam(team.players);
    put("logoPos", CommonUIGet::getTeamLogo(config ? std::to_string(config->logo) : std::string(team.team->teamLogo)));
    write("teamNameTxt", std::string(team.team->teamName));
    const Ref<Clip> grade = CommonUIGet::getLv(team.team->grade);
    grade->name = "grade";
    put("lvTxt", grade);
    write("attTxt", sums.attack);
    write("defTxt", sums.defence);
    write("whyNot", form == Form::closed ? w("notOpen") : "");
    pkBtn_->visible(form != Form::viewOnly);
    pkBtn_->isGray(form == Form::closed);
    showRewards();
    initPlayer(team.players);
}

void NpcPane::initPlayer(const List<Ref<TeamPlayerData>>& players)
{
    const Ref<Container> row = make<Container>();
    for (const Ref<TeamPlayerData>& entry : players) {
        const Ref<PlayerFigure> card
            = CommonUIGet::getFiledPlayer(entry->playerId, {.pos = entry->position >= 1 && entry->position <= 5, .lock = false});
        const Rect frame = card->bg->bounds();
        card->name = "player";
        card->place(row->count() * (frame.width + cardGap) - frame.x, players_->height() - frame.bottom() - slotInset);
        row->add(card);
        if (Player::getSingleKXLPlayer(entry->playerId))
            ObjUtil::partButton(card,
                [this, entry] { card_ = CommonUIGet::getPlayerTips(entry->playerId, {.kind = 1, .salary = entry->buyPrice}); });
    }
    players_->source(row);
}

void NpcPane::showRewards()
{
    const Ref<Container> row = make<Container>();
    row->name = "GiftEqus";
    const Ref<NpcConfig> config = NpcConst::listTeam[teamId_];
    for (const Prize& article : Prize::listed(Prize::equipment, config ? config->equips : "")) {
        const Ref<Container> slot = article.icon(false);
        slot->name = "reward";
        slot->scale(slotSize / slot->width());
        slot->x(row->count() * slotStep);
        row->add(slot);
        if (!Equ::list.has(article.id))
            continue;
        ObjUtil::setButton(slot);
        slot->on(events::click, [this, id = article.id, slot = slot.get()] { showEquipment(id, *slot); });
    }
    sayEmpty("noAward", row->count() == 0, w("noAward"));
    equPane_->source(row);
}

void NpcPane::showEquipment(int id, const DisplayObject& slot)
{
    const Ref<DisplayObject> card = Prize {Prize::equipment, id}.showCard();
    const double left = slot.boundsIn(parent()).x;
    card->name = "EquipTips";
    card->place(left + tipBeside + card->width() > Global::mainWidth ? left - card->width() : left + tipBeside, tipTop);
    parent()->add(card);
    CommonUIGet::autoClose(card);
    card_ = card;
}

void NpcPane::close()
{
    if (parent())
        ObjUtil::closeMC(parent(), this);
}

void NpcPane::leftStage()
{
    if (const Ref<DisplayObject> card = std::exchange(card_, nullptr).lock())
        card->leave();
    BaseMC::leftStage();
}

}
