#include "modules/office/ChangeTeamTalentMC.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "display/Art.h"
#include "modules/office/ask.h"
#include "records/club.h"
#include "records/generic.h"

namespace office {

namespace {

// The gaps let each strip end in half an entry, which tells that there are more.
constexpr double stripMargin = 8, logoGap = 20, cardGap = 16, cardTop = 45, aroundLogo = 4, aroundCard = 7;

}

ChangeTeamTalentMC::ChangeTeamTalentMC()
    : BaseMC("Office_ChangeTeamTalentMC", "Office")
    , logoLight(art::make("Office_LogoLight"))
    , playerFrame(art::make("PlayerSelect_Frame"))
{
    name = "ChangeTeamTalentMC";
    addWindow(w("teamTalent"));
    okBtn = addButton("comfireBtnTxt", w("okTalent"), [this] {
        ask(spends(Service::CHANGETEAMTALENT), {{"talentTeamId", pid}}, [](Ref<DefaultData> reply, const Echo& asked) {
            if (reply->val == "0")
                Global::myTeamInfo->talentTeamId = asked["talentTeamId"].integer();
        });
    });
    okBtn->name = "okBtn";
    logoLight->deaf = logoLight->childrenDeaf = true;
    allTeamLogoMc = addStrip("logoScrollTxt", "logos");
    allTeamplayerMc = addStrip("teamplayerScrollTxt", "players");
    getAllTeamLogo();
    showPlayerForLogoClick(ConstantNames::First_Team, stripMargin);
}

Ref<Container> ChangeTeamTalentMC::addStrip(const char* guide, const char* name)
{
    const Ref<TouchScrollPane> pane = add(TouchScrollPane::acrossOver(*part(guide)));
    const Ref<Container> strip = make<Container>();
    pane->name = name;
    pane->source(strip);
    return strip;
}

void ChangeTeamTalentMC::getAllTeamLogo()
{
    double x = stripMargin;
    for (int team = ConstantNames::First_Team; team <= ConstantNames::Last_Team; ++team) {
        const Ref<View> row = allTeamLogoMc->add(make<View>("Office_TeamLogoMcRow"));
        row->name = "team" + std::to_string(team);
        row->put("logo", CommonUIGet::getTeamLogo(std::to_string(team)));
        row->write("pname", Player::getKXLTeamName(team));
        row->place(x, stripMargin);
        ObjUtil::partButton(row, [this, team, x] { showPlayerForLogoClick(team, x); });
        x += row->width() + logoGap;
    }
    allTeamLogoMc->add(logoLight);
    part<TouchScrollPane>("logos")->update();
}

void ChangeTeamTalentMC::showPlayerForLogoClick(int teamId, double logoX)
{
    logoLight->place(logoX - aroundLogo, stripMargin - aroundLogo);
    write("hint", w("chooseStar", Player::getKXLTeamName(teamId)));
    okBtn->visible(false);
    allTeamplayerMc->clear();
    const List<Ref<PlayerData>> players = Player::getTeamPlayers(teamId).copy();
    players.sort([](const auto& a, const auto& b) { return a->price > b->price; });
    double x = stripMargin;
    for (const Ref<PlayerData>& player : players) {
        const Ref<PlayerFigure> card
            = allTeamplayerMc->add(CommonUIGet::getFiledPlayer(player->playerid, {.pos = true, .lock = false}));
        card->name = "player";
        card->place(x, cardTop);
        ObjUtil::partButton(card, [this, id = player->playerid, card = card.get()] { choose(id, *card); });
        x += card->width() + cardGap;
    }
    part<TouchScrollPane>("players")->update();
    part<TouchScrollPane>("players")->horizontalScrollPosition(0);
}

void ChangeTeamTalentMC::choose(int playerId, const DisplayObject& card)
{
    pid = playerId;
    const Rect place = card.bounds();
    const double top = std::max(0.0, place.y - aroundCard); // a tall haircut reaches up to the strip's edge
    playerFrame->size(place.width + 2 * aroundCard, place.bottom() + aroundCard - top);
    playerFrame->place(place.x - aroundCard, top);
    allTeamplayerMc->insert(playerFrame, 0);
    okBtn->visible(true);
}

}
