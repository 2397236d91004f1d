#include "modules/main/TalentResetMediator.h"

#include "common/Service.h"
#include "common/stores/Talent.h"

namespace hub {

TalentResetMediator::TalentResetMediator(const Ref<DisplayObject>& view)
    : Mediator("talentResetMediator", view, "Main")
{
    on("resetTalents", &TalentResetMediator::respondToResetTalents);
    hears(Service::CLEARTALENT, "clearTalent", &TalentResetMediator::respondToClearTalent);
}

void TalentResetMediator::respondToResetTalents(Value tree)
{
    ask(spends(Service::CLEARTALENT), {{"talentId", tree.integer() * 100 + 1}}, Overlay::none);
    for (const Ref<TeamTalentData>& record : Talent::forget(tree.integer()))
        cleared_[tree.integer()].push(record);
    tellChange();
}

void TalentResetMediator::respondToClearTalent(Ref<DefaultData> reply, const Echo& asked)
{
    const int tree = asked["talentId"].integer() / 100;
    const auto before = cleared_.extract(tree);
    if (!refused(*reply))
        Talent::forget(tree); // the refusal of an earlier reset may have brought it back
    else if (before)
        for (const Ref<TeamTalentData>& record : before.mapped())
            Talent::learn(record->id, record->grade);
    tellChange();
}

void TalentResetMediator::tellChange()
{
    sendNotification("setFreezeTime");
    tell("Talent", "talentChange");
}

}
