#include "modules/main/MainBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "common/util/ImageUtil.h"
#include "common/util/RunTime.h"
#include "display/Art.h"

namespace hub {

namespace {

constexpr double pictureWidth = 1136, artWidth = 960;

// Side by side from the left, by their frames: the heads stand out above.
void line(const Ref<Container>& place, const std::vector<Ref<PlayerFigure>>& figures, double gap)
{
    double x = 0;
    for (const Ref<PlayerFigure>& figure : figures) {
        const Ref<DisplayObject> frame = figure->bg ? figure->bg : figure->child<DisplayObject>("bg");
        const Rect size = frame->boundsIn(figure.get());
        figure->place(x - size.x, -size.y);
        place->add(figure);
        x += size.width + gap;
    }
}

}

MainBack::MainBack()
    : home_(add(art::make("Main_Home")))
{
    RunTime::getInstance().setPicBack("commonBack", this, int(Global::mainWidth - pictureWidth) / 2);
    home_->x((Global::mainWidth - artWidth) / 2);
    if (!Global::myTeamInfo)
        return;
    showClub();
    showSquad();
}

void MainBack::write(const char* field, const std::string& text)
{
    home_->child<TextField>(field)->text(text);
}

void MainBack::showClub()
{
    const TeamData& club = *Global::myTeamInfo;
    const std::string million = Global::word("Million");
    const Ref<Container> logo = home_->child<Container>("logo");
    ImageUtil::loadTeamLogo(club.teamLogo, logo->width(), logo->height(), 0, 0, logo);
    write("teamName", club.teamName);
    write("grade", "等级 " + std::to_string(club.grade));
    write("moneyFK", std::to_string(club.moneyFK));
    write("moneyFP", std::to_string(club.moneyFP) + million);
    write("moneyRP", std::to_string(club.moneyRP));
    write("moneyJF", std::to_string(club.moneyJF));

    const Player::Shown rating = Player::getMyAttAndDef();
    write("attack", rating.att);
    write("defence", rating.def);
    write("salary", std::to_string(Global::totalSalary) + million);
    write("cap", std::to_string(Global::topMoney) + million);
}

void MainBack::showSquad()
{
    std::vector<Ref<PlayerFigure>> court, bench;
    for (const int slot : {1, 4, 2, 5, 3})
        for (const Ref<TeamPlayerData>& player : Player::myPlayers)
            if (player->position == slot)
                court.push_back(CommonUIGet::getFiledPlayer(player->playerId, {.pos = slot != 0, .lock = false, .showPower = true}));
    for (const Ref<TeamPlayerData>& player : Player::myPlayers)
        if (player->position == 0)
            bench.push_back(CommonUIGet::getBenchPlayer(player->playerId, {.lock = false, .showPower = true}));
    line(home_->child<Container>("court"), court, 45);
    line(home_->child<Container>("bench"), bench, 12);
}

}
