#include "modules/main/TalentResetMediator.h"

#include "common/Service.h"
#include "common/base/refusedInstead.h"
#include "common/stores/Talent.h"

namespace hub {

TalentResetMediator::TalentResetMediator(const Ref<DisplayObject>& view)
    : Mediator("talentResetMediator", view, "Main")
{
    on("resetTalents", &TalentResetMediator::respondToResetTalents);
}

// Talents that he learns before the answer comes are not the reset's.
void TalentResetMediator::respondToResetTalents(Value of)
{
    const int tree = of.integer();
    Reset& reset = resets_[tree];
    for (const Ref<TeamTalentData>& record : Talent::forget(tree))
        reset.cleared.push(record);
    ask(spends(Service::CLEARTALENT), {{"talentId", tree * 100 + 1}}, Overlay::none,
        {this, [this, tree, time = ++reset.times](Bytes answer) { answered(tree, time, refusedIn(answer)); }});
    tellChange();
}

void TalentResetMediator::answered(int tree, int time, bool refused)
{
    Reset& reset = resets_[tree];
    if (refused && time < reset.times)
        return; // he has asked again since, and that answer counts
    const List<Ref<TeamTalentData>> cleared = std::exchange(reset.cleared, {});
    if (!refused)
        return;
    for (const Ref<TeamTalentData>& record : cleared)
        Talent::learn(record->id, record->grade);
    tellChange();
}

void TalentResetMediator::tellChange()
{
    sendNotification("setFreezeTime");
    tell("Talent", "talentChange");
}

}
