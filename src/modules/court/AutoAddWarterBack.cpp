#include "modules/court/AutoAddWarterBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/CheckBoxBig_Btn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Prop.h"

#include "modules/court/CourtBack.h"
#include "platform/Text.h"

namespace court {

namespace {

constexpr Drink drinkArr[] {
    {ConstantNames::Prop_SmallAppleWater, 10, true},
    {ConstantNames::Prop_MiddleAppleWater, 30, true},
    {ConstantNames::Prop_BigAppleWater, 50, true},
    {ConstantNames::Prop_SmallActionWater, 50, true},
    {ConstantNames::Prop_MiddleActionWater, 150, true},
    {ConstantNames::Prop_BigActionWater, 250, true},
    {ConstantNames::Prop_SmallMineralWater, 30, false},
    {ConstantNames::Prop_MiddleMineralWater, 90, false},
    {ConstantNames::Prop_BigMineralWater, 150, false},
    {ConstantNames::Prop_SmallSportsWater, 150, false},
    {ConstantNames::Prop_MiddleSportsWater, 450, false},
    {ConstantNames::Prop_BigSportsWater, 750, false},
};

}

AutoAddWarterBack::AutoAddWarterBack(Pour pour)
    : ListMC("Court_AutoAddWarterBack", "Court")
    , pour_(std::move(pour))
{
    name = "AutoAddWarterBack";
    addWindow(w("drinkTitle"));
    showStock();
    addRules("ruleBtn", w("drinkRules"), w("backRule"));
    addButton(
        "shopBtn", w("buyDrinks"), [this] { showShop(); }, GeneralBtn::quiet);
    addButton("chargeBtn", w("charge"), {})->on(events::click, [this] { charge(); });

    const Ref<CheckBoxBig_Btn> box = make<CheckBoxBig_Btn>();
    box->init(0);
    put("chooseAll/box", box);
    write("chooseAll/txt", w("chooseAll"));
    onTap("chooseAll", [this, box = box.get()] { chooseAll(*box); });
    initDrinkProp();
}

void AutoAddWarterBack::showStock()
{
    const Ref<View> jar = jarOf(static_cast<int>(Global::teamDrinkNum));
    jar->part("face/txt")->visible(false);
    put("jar", jar);
    write("curDrinkNum", w("curDrinkNum") + ":" + text::ofNumber(Global::teamDrinkNum));
}

void AutoAddWarterBack::initDrinkProp()
{
    constexpr double gap = 8;
    const Ref<Container> rows = make<Container>();
    for (const Drink& drink : drinkArr) {
        const Ref<MyPropsData> stack = Prop::getMyProp(drink.pid);
        if (!stack)
            continue;
        const int number = rows->count();
        const Ref<UseWarterMC> row = rows->add(make<UseWarterMC>(drink, stack->num, [this] { countWarter(); }));
        row->place(number % 2 * (row->width() + gap), number / 2 * (row->height() + gap));
        umcArr.push_back(row);
    }
    scrollDown();
    scrollPane->source(rows);
    sayEmpty("empty", umcArr.empty(), w("noDrinks"));
    countWarter();
}

int AutoAddWarterBack::countWarter()
{
    int adding = 0;
    for (const Ref<UseWarterMC>& row : umcArr)
        adding += row->points();
    write("addingDrinkNum", w("addingDrinkNum") + ":" + std::to_string(adding));
    return adding;
}

void AutoAddWarterBack::chooseAll(CheckBox_Btn& box)
{
    box.hook->visible(!box.hook->visible());
    for (const Ref<UseWarterMC>& row : umcArr)
        row->choose(box.hook->visible() ? row->owned : 0);
    countWarter();
}

void AutoAddWarterBack::charge()
{
    if (umcArr.empty())
        return CommonUIGet::confirmBox(w("noDrinkProp"), this, [this] { showShop(); });
    std::vector<std::string> pairs;
    int units = 0;
    for (const Ref<UseWarterMC>& row : umcArr)
        if (row->chosen() > 0) {
            pairs.push_back(std::to_string(row->drink.pid) + ":" + std::to_string(row->chosen()));
            units += row->chosen();
        }
    if (pairs.empty()) {
        umcArr.front()->askForCount();
        return CommonUIGet::alertBox(w("noUseDrink"));
    }
    CommonUIGet::confirmBox(w("confirmUseWarter", units, countWarter()), this, [this, pairs] {
        pour_(text::join(pairs, ","));
        leave();
    });
}

void AutoAddWarterBack::showShop()
{
    leave();
    EngineInter::openPanelAndTell("Shop", "showRecoverTool");
}

}
