#include "modules/court/UseWarterMC.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/stores/Prop.h"

namespace court {

namespace {

constexpr int mostByKeypad = 99;

}

UseWarterMC::UseWarterMC(const Drink& drink, int owned, Task changed)
    : View("Court_UseWarterMC", "Court")
    , drink(drink)
    , owned(owned)
    , changed_(std::move(changed))
{
    name = "drink" + std::to_string(drink.pid);
    const Ref<PropsData> item = Prop::getProp(drink.pid);
    put("icon", CommonUIGet::getProp(drink.pid));
    write("name", item ? item->name : "");
    write("ownTxt", w("owned", owned));
    write("eachTxt", "X " + std::to_string(drink.drinknum) + " =");
    onTap("countTouch", [this] { askForCount(); });
    choose(drink.showNum ? owned : 0);
}

void UseWarterMC::choose(int number)
{
    chosen_ = std::min(number, owned);
    write("countTxt", chosen_);
    write("pointsTxt", points());
    part("chosen")->visible(chosen_ > 0);
}

// The keypad stands on the other half of the window. A digit that would make it too many is not taken.
void UseWarterMC::askForCount()
{
    const Ref<DigitKeyboard>& keypad = DigitKeyboard::getInstance();
    const Task typed = Callback(this, [this, keypad = keypad.get()] {
        if (keypad->val() > owned)
            return keypad->setVal(chosen_);
        choose(keypad->val());
        changed_();
    });
    const double middle = Global::mainWidth / 2.0;
    keypad->init(part<TextField>("countTxt"), typed, 0, mostByKeypad, x() > 0 ? middle - keypad->width() - 16 : middle + 16, 210);
    closesKeypad_ = on(events::removed, [keypad = keypad.get()] { keypad->leave(); });
}

}
