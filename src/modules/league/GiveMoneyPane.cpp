#include "modules/league/GiveMoneyPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/inputs/CountField.h"
#include "common/stores/LeagueConst.h"
#include "common/util/ObjUtil.h"
#include "modules/league/LeagueRules.h"
#include "modules/league/ask.h"
#include "platform/Text.h"
#include "records/club.h"

namespace league {

GiveMoneyPane::GiveMoneyPane(DisplayObject& pane, std::string hasMoney)
    : LeagueBox("giveMenoy", "GiveMoneyPane", pane)
    , hasMoney_(std::move(hasMoney))
{
    constexpr int mostAtOnce = 9999;
    write("txt_say", w("pleaseInput"));
    writeHtml("txt_1", w("hasGive", text::escaped(hasMoney_)));
    writeHtml("txt_2", w("lossMoney", *Global::myTeamInfo->moneyFP));
    part("errorBack")->visible(false);
    takeCount(amount_, 4, std::clamp(*Global::myTeamInfo->moneyFP, 0, mostAtOnce), {-298, 0});
    amount_->silence({events::change}); // what the keyboard types stands as it is
    amount_->text("0");
    amount_->select(0, 1);
    addBoxButton("okBtn", Global::word("Ok"), [this] { giveMoney(); });
}

void GiveMoneyPane::giveMoney()
{
    const std::string amount = amount_->text(), problem = donationProblem(amount, Global::totalSalary);
    part("errorBack")->visible(!problem.empty());
    writeHtml("txt_error", ObjUtil::swapColor(problem, "#ff0000"));
    if (!problem.empty())
        return;
    const bool enough = text::toInt(hasMoney_) >= LeagueConst::enough;
    CommonUIGet::confirmBox(enough ? w("enough", LeagueConst::enough) : w("realgive", amount), pane_.lock().get(), [amount] {
        ask(spends(Service::GIVEMONEY), {{"money", amount}});
    });
}

}
