#include "modules/teamWill/TeamWillBack.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/gradedName.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/ImageUtil.h"

#include <cmath>

namespace teamWill {

namespace {

struct Spirit {
    int id; // of its team
    const char* lang;
};
constexpr Spirit myArr[] {{107, "shanmao"}, {104, "chuanzhang"}, {105, "lieren"}, {121, "haojiao"}, {114, "muren"},
    {102, "xuebao"}, {103, "jiliu"}, {126, "xiniu"}, {101, "dengta"}, {113, "shuita"}, {112, "xinshi"}, {109, "feiyu"},
    {125, "shuishou"}, {118, "yexiao"}, {120, "tiejiang"}, {111, "shijiang"}, {128, "fengche"}};
constexpr double rowGap = 2;

std::string nameOf(const Spirit& spirit)
{
    return Words("TeamWill")(spirit.lang + std::string("Name"));
}

// An X player who has a twin is named by him.
std::string carriersOf(const Player::VireoTeam& team)
{
    std::vector<std::string> names;
    for (const std::string& id : text::split(team.player, ","))
        if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(text::toInt(id));
            player && (player->grade != "X" || !Player::getXOrStarPlayerId(player->playerid)))
            names.push_back(gradedName(*player));
    return text::join(names, "、");
}

}

TeamWillBack::TeamWillBack()
    : BaseMC("TeamWill_TeamWillBack", "TeamWill")
{
    addWindow(w("tieamwilltitle"));
    addRules("ruleBtnTxt", w("viewrule"), w("teamwillrule"))->name = "ruleBtn";
    for (int index = 0; index < std::ssize(myArr); ++index)
        addRow(index);
    add(TouchScrollPane::downOver(*part("scrollTxt")))->source(rows_);
    show(0);
}

void TeamWillBack::addRow(int index)
{
    const Spirit& spirit = myArr[index];
    const Ref<View> row = rows_->add(make<View>("TeamWill_Row"));
    row->name = spirit.lang + std::string("Row");
    row->y(rowGap + index * (row->height() + rowGap));
    row->put("logo", CommonUIGet::getTeamLogo(std::to_string(spirit.id)));
    row->write("spirit", nameOf(spirit));
    row->write("team", Player::getKXLTeamName(spirit.id));
    row->part("light")->visible(false);
    ObjUtil::partButton(row, [this, index] { show(index); });
}

void TeamWillBack::show(int index)
{
    if (index == chosen_)
        return;
    rows_->at(std::max(0, chosen_)).as<View>()->part("light")->visible(false);
    chosen_ = index;
    rows_->at(index).as<View>()->part("light")->visible(true);
    loadTeamWillPic(myArr[index].id);
    writeHtml("msginfo", textOf(index));
}

void TeamWillBack::loadTeamWillPic(int teamId)
{
    const Ref<Container> holder = make<Container>();
    const Rect room = part("picTxt")->bounds();
    holder->name = "TeamWillPic_" + std::to_string(teamId);
    ImageUtil::loadTeamWillPic(teamId, {.parent = holder, .at = {0, 0, room.width, room.height}});
    put("picTxt", holder);
}

std::string TeamWillBack::textOf(int index) const
{
    const Spirit& spirit = myArr[index];
    const Player::VireoTeam& team = *std::ranges::find(Player::vireoPlayer, spirit.id, &Player::VireoTeam::tid);
    const auto percent = [](double share) { return std::round(share * 1000) / 10; };
    return w("spirit", nameOf(spirit), percent(team.ad), percent(team.cd), w(spirit.lang), carriersOf(team));
}

}
