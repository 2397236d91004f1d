#include "modules/aureole/BatchDialog.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/CountField.h"
#include "modules/aureole/RingRules.h"
#include "platform/Text.h"
#include "records/club.h"

namespace aureole {

BatchDialog::BatchDialog()
    : View("AureoleAss", "Aureole")
{
    name = "batch";
    write("title", w("assBtn"));
    write("howMany", w("howMany"));
    put("card", CommonUIGet::getProp(rules::explorationCard));
    takeCount(part<TextField>("num"), 3, rules::mostAtOnce, {part("keypad")->x(), part("keypad")->y()},
        [this] { showMoney(madeToday_); });
    addButton("okBtn", w("ok"), [this] { confirm(); });
    addButton(
        "cancelBtn", w("cancel"), [this] { leave(); }, GeneralBtn::quiet);
}

int BatchDialog::count() const
{
    return std::min(text::toInt(part<TextField>("num")->text()), rules::mostAtOnce);
}

void BatchDialog::showMoney(int madeToday)
{
    madeToday_ = madeToday;
    const int price = rules::costOfBatch(madeToday, count());
    writeHtml("money", w(Global::myTeamInfo->moneyFP < price ? "assMoney1" : "assMoney2", price));
}

void BatchDialog::confirm()
{
    if (ToShop::lacks(rules::explorationCard, w("noprop")))
        return;
    if (count() < 1)
        return CommonUIGet::alertBox(w("enterNum"));
    explore(count());
}

}
