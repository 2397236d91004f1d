/*
 * Shows the ticket window and turns taps into signals; it pays nothing itself. The steppers drive
 * the PackCount, and showCount then redraws the number, the coupons and the heap from it. The
 * mediator listens to the signals, reads packs() and sets the status line and the buttons.
 */
#include "modules/buyTicket/BuyTicketBack.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/buyTicket/Payments.h"
#include "records/club.h"

namespace buyTicket {

BuyTicketBack::BuyTicketBack()
    : BaseMC("buyTicketBack", "BuyTicket")
{
    centre();
    // The shade undoes the offset that centre() gave the window, so it has to come after it.
    part("shade")->x(-x());
    part("shade")->width(Global::mainWidth);
    write("titleTxt", w("title"));
    write("packTxt", w("pack", PackCount::couponsAPack));
    if (payments::takesAnyAmount()) {
        part("buyBtn")->x(part("buyBtn")->x() + 90);
        addButton(
            "buyBtnOther", w("buyOther"), [this] { onBuyOther(); }, GeneralBtn::quiet);
    } else {
        // From here on the part may be missing, which is why showBuy looks its buttons up with
        // find and tests them.
        part("buyBtnOther")->leave();
    }
    addButton("buyBtn", w("buy"), [this] { onBuy(); });
    addButton("restoreBtn", w("restore"), [this] { onRestore(); })->visible(false);
    addStepper("leftBtn", -1);
    addStepper("rightBtn", 1);
    showCount();
    showBalance();
}

void BuyTicketBack::addStepper(const char* name, int direction)
{
    const Ref<Clip> button = onTap(name, {});
    button->on(events::press, [this, direction] {
        count_.press(direction);
        showCount();
        // The press has already counted once; this listener goes on counting at each frame until
        // release or roll out removes it.
        held_ = on(events::frame, [this] {
            count_.frame();
            showCount();
        });
    });
    for (const events::Type type : {events::release, events::rollOut})
        button->on(type, [this] {
            count_.release();
            held_.remove();
        });
}

void BuyTicketBack::showCount()
{
    write("countTxt", count_.packs());
    write("willbuyTxt", w("willBuy", count_.coupons()));
    // 1 to 3 packs show the first heap, 4 to 10 the second, 20 and more the third.
    part<Clip>("heap")->stopAt(count_.packs() < 4 ? 1 : count_.packs() < 20 ? 2 : 3);
}

void BuyTicketBack::status(const char* word)
{
    write("debugTxt", w(word));
}

void BuyTicketBack::showBuy(bool shown)
{
    for (const char* const button : {"buyBtn", "buyBtnOther"})
        if (const Ref<DisplayObject> one = find(button))
            one->visible(shown);
}

void BuyTicketBack::showRestore(bool shown)
{
    part("restoreBtn")->visible(shown);
}

void BuyTicketBack::showBalance()
{
    write("balanceTxt", w("balance", *Global::myTeamInfo->moneyFK));
}

}
