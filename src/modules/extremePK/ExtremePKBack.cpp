/*
 * Shows the challenge's steps, the buttons now allowed and the prizes of one step. show() turns
 * the data into a state and lets ExtremeConst choose the marks, the buttons and the reward from
 * it. A tap on a step's icon changes only the reward, through the same showReward().
 */
#include "modules/extremePK/ExtremePKBack.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/util/MCUtil.h"
#include "common/util/StateUtil.h"
#include "common/util/say.h"

namespace extremePK {

namespace {

std::string iconOf(int step)
{
    return "extreme_" + std::to_string(step);
}

}

ExtremePKBack::ExtremePKBack()
    : BaseMC("ExtremePK_Back", "ExtremePK")
{
    addWindow(w("titleWord"));
    addRules("rule_btn", w("rule_btn"), w("rule"));
    for (int step = 1; step <= ExtremeConst::steps; ++step) {
        const std::string icon = iconOf(step);
        write(icon + "/txt", w("step" + std::to_string(step)));
        part(icon + "/beaten")->visible(false);
        ObjUtil::lightUnderPointer(*onTap(icon, [this, step] { showReward(step); }), *part(icon + "/light"));
    }
    showReward(0);
}

void ExtremePKBack::markBeaten(int steps)
{
    // The limit keeps the loop to the icons that exist. Marks are only added here, so a smaller
    // count later leaves earlier ones standing.
    for (int step = 1; step <= std::min(steps, ExtremeConst::steps); ++step) {
        part(iconOf(step) + "/beaten")->visible(true);
        MCUtil::setFilter(part<Container>(iconOf(step) + "/face"), StateUtil::grayFilter);
    }
}

void ExtremePKBack::show(const MyPKChallengeData& data)
{
    const ExtremeConst::State state {data.step, data.isWin, data.isPking, data.isGet};
    markBeaten(ExtremeConst::beaten(state));
    writeHtml("countTxt", w("weekCount", say::usedOf(data.pkCount, 1)));
    showButtons(state);
    showReward(ExtremeConst::rewardShown(state));
}

void ExtremePKBack::showButtons(const ExtremeConst::State& state)
{
    const std::vector<ExtremeConst::Button> buttons = ExtremeConst::buttonsOf(state);
    const Ref<View> row = make<View>("Extreme_Btn_MC");
    row->name = "buttons";
    row->write("note", buttons.empty() ? w("hasGetRewardBtn") : "");
    int place = 0;
    for (const ExtremeConst::Button& button : buttons) {
        // The test sees the old value and the name below the new one: the first button gets the
        // main art and \"place1\", the second the quiet art and \"place2\".
        const char* const art = place++ == 0 ? "Source_GeneralBtn" : GeneralBtn::quiet;
        // The button is named by its caption's key, not its place, because the same action can
        // stand in different places from state to state.
        row->addButton(
               "place" + std::to_string(place), w(button.caption), [this, action = button.action] { act(action); }, art)
            ->name
            = button.caption;
    }
    put("btnLocation", row);
}

void ExtremePKBack::showReward(int step)
{
    // Stores the new step and compares the old one in one go, so a tap on the step already shown
    // does not build its prizes again.
    if (std::exchange(shown_, step) == step)
        return;
    for (int other = 1; other <= ExtremeConst::steps; ++other)
        part(iconOf(other) + "/current")->visible(other == step);
    // A step outside 1 to 4, such as the 0 from the constructor, has no texts of its own; it gets
    // a blank reward and an empty prize list.
    const bool known = step >= 1 && step <= ExtremeConst::steps;
    const std::string number = std::to_string(step);
    writeHtml("reward_txt", known ? w("rewardtxt" + number) : "");
    // The old row has to go before its successor is added, or both would lie over the same panel.
    if (prizes_)
        prizes_->leave();
    prizes_ = add(Prize::row(Prize::coded(known ? w("rewardList" + number) : ""), *part("reward_panel_txt")));
}

}
