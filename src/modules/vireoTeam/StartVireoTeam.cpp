#include "modules/vireoTeam/StartVireoTeam.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/stores/Player.h"
#include "common/util/ImageUtil.h"
#include "platform/Text.h"

namespace vireoTeam {

namespace {

constexpr int stageStamina = 80;

}

StartVireoTeam::StartVireoTeam(VireoTeamMediator& mediator, const Ref<GroupData>& group)
    : BaseMC("VireoTeam_StartVireoTeam", "VireoTeam")
    , mediator_(mediator)
    , groupId_(group->groupId)
    , data(group)
{
    name = "StartVireoTeam";
    addWindow(mediator.nameOf(groupId_));
    addRules("ruleBtn", w("ruleBtn"), w("rule"));
    const Ref<Container> poster = make<Container>();
    const Rect room = part("teamwillPos")->bounds();
    ImageUtil::loadTeamWillPic(groupId_, {.parent = poster, .at = {0, 0, room.width, room.height}});
    put("teamwillPos", poster);
    showContent();
}

void StartVireoTeam::showContent()
{
    stage_ = VT::Stage::of(groupId_, data->step);
    sayEmpty("BigVTBack", stage_.number == 0, w("noStage"));
    if (stage_.number == 0)
        return;
    write("chapter", w("chapter" + std::to_string(stage_.bigStep)));
    write("remark", "    " + w("rmk" + std::to_string(groupId_ * 10 + stage_.bigStep)));
    stage_.number == VT::trainingStage ? showTrainingStage() : showMatchStage();
}

void StartVireoTeam::tellStage(View& card) const
{
    const std::string key = std::to_string(groupId_ * 100 + stage_.bigStep * 10 + stage_.number);
    card.write("title", w("tt" + key));
    card.write("info", w("io" + key));
}

// --- A match ----------------------------------------------------------------------------------------------------------

void StartVireoTeam::showMatchStage()
{
    const bool won = data->stat != 0;
    const int stages = int(opponents().size());
    const Ref<View> story = make<View>("VTStoryInfoMC"), awards = make<View>("VTAwards");
    story->name = "VTStoryInfoMC";
    awards->name = "VTAwards";
    tellStage(*story);
    showRoad(*story);
    story->put("ownLogo", CommonUIGet::getTeamLogo(std::to_string(groupId_)));
    story->put("againstLogo", CommonUIGet::getTeamLogo(std::to_string(opponent())));
    story->write("own", mediator_.nameOf(groupId_));
    story->write("against", Player::getKXLTeamName(opponent()));
    const std::string result = w("pkWin", text::escaped(Player::getKXLTeamName(opponent())), stage_.number - !won, stages);
    story->writeHtml("res", won ? ObjUtil::swapColor(result, "#ff0000") : result);

    const VT::Award award = VT::awd(stage_.bigStep);
    const Prize equipment {Prize::equipment, award.equ}, item {Prize::item, award.prop};
    awards->write("title", w("awards"));
    for (const auto& [place, prize] : {std::pair("equ", equipment), std::pair("prop", item)}) {
        const Ref<Container> icon = prize.icon();
        icon->name = place + std::string("Award");
        awards->put(place, icon);
        awards->writeHtml(place + std::string("Name"), prize.name());
    }

    if (!won)
        story->addButton("stageBtn", w("beginPk"), [this] { beginPk(); });
    else if (stage_.number < stages)
        story->addButton("stageBtn", w("continuePk"), [this] { goOnTo(data->step + 1); });
    else
        awards->addButton("awardBtn", w("getAward"), [this] {
            mediator_.ask(Service::GETVIREOTEAMAWARD, {{"groupId", groupId_}, {"step", stage_.bigStep}});
        });
    awards->write("hint", won && stage_.number == stages ? "" : w("awardHint", stages));
    put("BigVTBack", story);
    put("SmallVTBack", awards);
}

// The big step's opponents from left to right, and the training behind them.
void StartVireoTeam::showRoad(View& card) const
{
    const Rect road = card.part("road")->bounds();
    const int stages = int(opponents().size());
    for (int i = 0; i <= stages; ++i) {
        const Ref<View> stop = card.add(make<View>("VTStop"));
        stop->place(std::round(road.x + road.width * i / stages), road.y + road.height / 2);
        stop->part("now")->visible(i + 1 == stage_.number);
        stop->part("won")->visible(i + 1 < stage_.number + (data->stat != 0));
        stop->part("training")->visible(i == stages);
        if (i < stages)
            stop->put("logo", CommonUIGet::getTeamLogo(std::to_string(opponents()[std::size_t(i)])));
    }
}

void StartVireoTeam::beginPk()
{
    if (!MatchCheck::passes(MatchCheck::all, {.stamina = w("powerLow")}, stageStamina))
        return;
    CommonUIGet::confirmBox(w("confirmPk", ObjUtil::swapColor(text::escaped(Player::getKXLTeamName(opponent())), "#ff0000")),
        this, [this] { mediator_.startMatch(groupId_); });
}

// The server is told, and does not answer.
void StartVireoTeam::goOnTo(int step)
{
    data->step = step;
    data->stat = 0;
    mediator_.ask(Service::UPDATEVIREOTEAMSTEP, {{"groupId", groupId_}, {"step", step}}, Overlay::none);
    showContent();
}

// --- The training -----------------------------------------------------------------------------------------------------

void StartVireoTeam::showTrainingStage()
{
    const Ref<View> info = make<View>("VTTrainInfoMC");
    tellStage(*info);
    put("SmallVTBack", info);
    const Ref<VTTrainMC> panel = make<VTTrainMC>(mediator_, [this](const Ref<GroupData>& trained) {
        data = trained;
        goOnTo(VT::secondBigStep);
    });
    put("BigVTBack", panel);
    panel->show(data);
}

}
