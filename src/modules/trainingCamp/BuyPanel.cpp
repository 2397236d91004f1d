#include "modules/trainingCamp/BuyPanel.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/BaseButton.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "display/Art.h"
#include "modules/trainingCamp/CampConst.h"
#include "modules/trainingCamp/TrainingCampMediator.h"

namespace trainingCamp {

namespace {

constexpr const char* beyondLimit = "103213";

}

BuyPanel::BuyPanel(TrainingCampMediator& mediator)
    : View("TCampBuyBg", "TrainingCamp")
    , mediator_(mediator)
{
    name = "buyPanel";
    write("title", w("buyPanelTitle"));
    for (const int pack : CampConst::packs) {
        const int index = int(buttons_.size());
        const std::string number = std::to_string(index + 1);
        const Ref<BaseButton> button = buttons_.emplace_back(make<BaseButton>());
        button->name = "pack" + std::to_string(pack);
        button->upSkin(art::make("TCampRadioUp"));
        button->overSkin(art::make("TCampRadioDown"));
        ObjUtil::partButton(button, [this, index] { chooseBtn(index); });
        put("pos" + number, button);
        part("balls" + number)->deaf = true;
        write("time" + number, w("train" + std::to_string(pack)));
    }
    addButton("okBtn", Global::word("Ok"), [this] { buy(); });
    addButton(
        "cancelBtn", Global::word("Canel"), [this] { leave(); }, GeneralBtn::quiet);
    chooseBtn(0);
}

BuyPanel::~BuyPanel() = default;

void BuyPanel::chooseBtn(int index)
{
    for (const Ref<BaseButton>& button : buttons_)
        button->selected(button == buttons_[index]);
    pack_ = CampConst::packs[index];
    price();
}

void BuyPanel::price()
{
    const int bought = mediator_.data->buyTotal;
    const auto price = CampConst::priceOf(pack_, bought);
    if (!price)
        return writeHtml("info", Global::error(beyondLimit));
    writeHtml("info",
        w("buyPanelInfo", bought, CampConst::canBuyNum - bought, pack_, ObjUtil::swapColor(price->money, "#ff0000"),
            price->discount));
}

void BuyPanel::buy()
{
    if (mediator_.renewsCounts([this] { buy(); }))
        return;
    leave();
    if (const auto price = CampConst::priceOf(pack_, mediator_.data->buyTotal))
        mediator_.rqsBuy(pack_, price->money);
    else
        CommonUIGet::alertBox(Global::error(beyondLimit));
}

}
