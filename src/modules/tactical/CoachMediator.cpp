#include "modules/tactical/CoachMediator.h"

#include "common/ConstantNames.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/stores/CoachConst.h"
#include "modules/tactical/CoachPanel.h"
#include "modules/tactical/TacticalBack.h"
#include "modules/tactical/TacticsScreen.h"

namespace tactical {

CoachMediator::CoachMediator(const Ref<TacticalBack>& back)
    : Mediator("coachMediator", back, "Tactical")
    , back_(back)
    , needed_(make<Needed>(*this))
{
    hears(Service::COACH_MAINDATA, "coachMain", &CoachMediator::respondToCoachMain);
    hears(Service::COACH_COMMISSION, "commission", &CoachMediator::respondToCommission);
    hears(Service::COACH_CANCEL, "cancel", &CoachMediator::respondToCancel);
    hears(Service::COACH_USECARD, "useCard", &CoachMediator::respondToUseCard);
}

void CoachMediator::rqsCoachData()
{
    needed_->ask(Service::COACH_MAINDATA, {}, Overlay::none);
}

void CoachMediator::needCoachData()
{
    if (!needed_->waiting())
        rqsCoachData();
}

void CoachMediator::respondToCoachMain(Ref<CoachDataList> reply)
{
    needed_->came(Service::COACH_MAINDATA);
    back_->screen->coachPanel()->updateCoach(*reply);
}

void CoachMediator::rqsCommission(int coachId, int status)
{
    ask(spends(Service::COACH_COMMISSION), {{"coachId", coachId}, {"type", status}});
}

void CoachMediator::respondToCommission(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    CommonUIGet::alertBox(w("commissionSuc"));
    back_->screen->coachPanel()->updateStatus(asked["coachId"].integer(), asked.sent("type").integer());
}

void CoachMediator::rqsCanCel(int coachId)
{
    ask(Service::COACH_CANCEL, {{"coachId", coachId}});
}

void CoachMediator::respondToCancel(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    CommonUIGet::alertBox(w("cancelSuc"));
    back_->screen->coachPanel()->updateStatus(asked["coachId"].integer(), CoachConst::available);
}

void CoachMediator::rqsUseCard(int coachId)
{
    if (ToShop::lacks(ConstantNames::Prop_PACTCARD, w("noCard")))
        return;
    CommonUIGet::confirmBox(w("useCard"), this, [this, coachId] { ask(spends(Service::COACH_USECARD), {{"coachId", coachId}}); });
}

void CoachMediator::respondToUseCard(Ref<DefaultData> reply)
{
    if (refused(*reply))
        return;
    CommonUIGet::alertBox(w("pactSuc"));
    rqsCoachData();
}

}
