#include "modules/prop/PropMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Equ.h"
#include "modules/prop/BarsMediator.h"
#include "modules/prop/PropRules.h"
#include "modules/prop/SellPropPane.h"
#include "platform/Text.h"

namespace prop {

namespace {

constexpr int itemsForFunds = 4; // a category of the shop
constexpr int bestDiscardedQuality = 3, highestDiscardedLevel = 6;

}

PropMediator::PropMediator(const Ref<PropBack>& back)
    : Mediator("PropMediator", back, "Prop")
    , back_(back)
    , pane_(back->pane)
    , uses_(make<UseMediator>(back))
{
    hears(Service::THROWPROP, "throwProp", &PropMediator::respondToThrowProp);
    hears(Service::DELEQU, "delEqu", &PropMediator::respondToDelEqu);
    on("propChange", &PropMediator::respondToPropChange);
    on("wornChange", &PropMediator::respondToWornChange);
    on("moneyChange", &PropMediator::respondToMoneyChange);
}

void PropMediator::onRegister()
{
    facade->registerMediator(uses_);
    facade->registerMediator(make<BarsMediator>(back_, uses_, [this] { showShop(); }));
    pane_->setClose(this, "0", 0, 876, 12);
    pane_->addButton("shopBtn", w("shop"), [this] { showShop(); });
    pane_->use
        = [this](const Ref<PData>& thing) { thing->type == PropRules::item ? uses_->useProp(thing) : useEquipment(*thing); };
    pane_->sell = [this](const Ref<PData>& thing) { thing->type == PropRules::item ? sellItem(*thing) : throwEqu(*thing); };
    pane_->showItems();
}

void PropMediator::onRemove()
{
    PropRow::closeCards();
}

// --- The screen -----------------------------------------------------------------------------------------------------

void PropMediator::respondToPropChange(Value what)
{
    if (pane_->parent())
        what == "equ" ? pane_->showEquipment() : pane_->showItems();
}

// He may look at his items by now.
void PropMediator::respondToWornChange()
{
    if (pane_->parent() && pane_->showsEquipment())
        pane_->showEquipment();
}

void PropMediator::respondToMoneyChange()
{
    pane_->showMoney();
}

void PropMediator::showShop()
{
    ToShop::category(itemsForFunds);
    beRemove();
}

// Equipment is put on in the roster.
void PropMediator::useEquipment(const PData& article)
{
    if (EngineInter::openPanel("MyTeamPlayer"))
        tell("MyTeamPlayer", "viewTeamPlayer", Equ::list[text::toInt(article.info)]->type, std::to_string(article.id));
}

// --- Selling and discarding -----------------------------------------------------------------------------------------

void PropMediator::sellItem(const PData& stack)
{
    const Ref<SellPropPane> dialog = make<SellPropPane>(stack);
    dialog->onSell.add(this, [this, id = stack.id](int count) {
        ask(spends(Service::THROWPROP), {{"propsId", id}, {"num", count}});
    });
    dialog->open(this);
}

void PropMediator::respondToThrowProp(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        CommonUIGet::alertBox(w("throwOK", asked["num"]));
}

void PropMediator::throwEqu(const PData& article)
{
    const Ref<EquiData> owned = Equ::getEquById(article.id);
    if (!owned)
        return pane_->showEquipment();
    const Ref<EquConfig> kind = Equ::list[owned->equiId];
    if (kind->quality > bestDiscardedQuality)
        return CommonUIGet::alertBox(w("throwOrange"));
    if (owned->grade > highestDiscardedLevel)
        return CommonUIGet::alertBox(w("throwGrade"));
    CommonUIGet::alertInputPwd(this, [this, kind, id = owned->id] {
        CommonUIGet::confirmBox(w("throwEqu", text::escaped(kind->name), kind->selFP), this, [this, kind, id] {
            ask(spends(Service::DELEQU), {{"id", id}, {"equiId", kind->id}}, [](Ref<DefaultData> reply, const Echo& asked) {
                if (reply->val == "0")
                    Equ::delMyEqu(asked["id"].integer());
            });
        });
    });
}

void PropMediator::respondToDelEqu(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply))
        return;
    if (const Ref<EquConfig> kind = Equ::list[asked["equiId"].integer()])
        CommonUIGet::alertBox(w("throwSuc", kind->selFP));
    pane_->showEquipment();
}

}
