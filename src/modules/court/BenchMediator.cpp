#include "modules/court/BenchMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Signing.h"
#include "common/kit/ToShop.h"
#include "common/kit/windows/Common_Tip.h"
#include "modules/court/CourtConst.h"
#include "records/club.h"

namespace court {

BenchMediator::BenchMediator(const Ref<CourtBack>& back)
    : Mediator("benchMediator", back->benchSeat, "Court")
    , bench_(back->benchSeat)
{
    hears(Service::ACTIVEPOS, "activePos", &BenchMediator::respondToActivePos);
    on("topChange", &BenchMediator::respondToTopChange);

    for (const Ref<Place>& seat : bench_->benArr)
        seat->on(events::click, this, [this, seat = seat.get()] {
            if (seat->posId == Spot::locked)
                bench_->showUnlockTip([this] { activePos(); });
        });
    bench_->onTap("addBtn", [this] { addBtnClick(); })->visible(Signing::canRaiseCap());
}

void BenchMediator::activePos()
{
    if (ToShop::lacks(ConstantNames::Prop_ActivateBench, w("noCard")))
        return;
    CommonUIGet::confirmBox(
        w("active", CourtConst::activePos), this, [this] { ask(spends(Service::ACTIVEPOS), {}, Signing::unlockedSeat()); });
}

void BenchMediator::respondToActivePos(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        CommonUIGet::alertBox(w("avticeSuc"));
}

void BenchMediator::addBtnClick()
{
    tell("Main", "addMoneyTop");
    CommonUIGet::getTips(300, 30, w("addgzmtip"));
}

void BenchMediator::respondToTopChange(Value, const std::string& atItsHighest)
{
    if (atItsHighest == "1")
        bench_->part("addBtn")->visible(false);
    bench_->initData();
}

}
