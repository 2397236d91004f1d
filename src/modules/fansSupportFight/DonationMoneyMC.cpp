#include "modules/fansSupportFight/DonationMoneyMC.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/util/ObjUtil.h"
#include "modules/fansSupportFight/FansPage.h"
#include "platform/Text.h"
#include "records/club.h"

namespace fans {

namespace {

constexpr int donationTitle = 12, mostAtOnce = 99999;
constexpr Point keypadAt {-244, -16};

int couponsOwned()
{
    return Global::myTeamInfo->moneyFK;
}

}

DonationMoneyMC::DonationMoneyMC()
    : BoxView("FSFDonationMenoyMC", moduleName)
    , inputTxt(part<TextField>("inputTxt"))
{
    name = "FSFDonationMenoyMC";
    writeHtml("txt_say", w("pleaseInput"));
    inputTxt->text("0");
    onTap("amountBtn", [this] { openKeypad(); });
    inputTxt->deaf = true;
    complain("");
    addBoxButton("okBtn", Global::word("Ok"), [this] { check(); });
}

void DonationMoneyMC::show(const Counted* owner)
{
    write("txt_2", w("lossMoney", couponsOwned()));
    open(owner, donationTitle);
}

void DonationMoneyMC::openKeypad()
{
    DigitKeyboard::getInstance()->init(inputTxt, Callback(this, [this] { complain(""); }), 0,
        std::min(couponsOwned(), mostAtOnce), keypadAt.x, keypadAt.y, this);
}

void DonationMoneyMC::complain(const std::string& why)
{
    part("errorGround")->visible(!why.empty());
    writeHtml("txt_error", ObjUtil::swapColor(why, "#ff0000"));
}

void DonationMoneyMC::check()
{
    const std::string amount(text::trimmed(inputTxt->text()));
    if (amount.empty())
        return complain(w("noblank"));
    if (text::toInt(amount) < 1)
        return complain(w("zero"));
    if (text::toInt(amount) > couponsOwned())
        return complain(w("tooFew"));
    CommonUIGet::confirmBox(w("realgiveFK", amount), this, [amount] {
        ask(spends(Service::PKStarFansService_donateMoney), {{"moneyFK", amount}});
    });
}

}
