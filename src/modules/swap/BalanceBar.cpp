#include "modules/swap/BalanceBar.h"

#include "common/util/say.h"

namespace swapping {

BalanceBar::BalanceBar()
    : View("Swap_BalanceBar", "Swap")
{
    name = "bar";
}

std::vector<Ref<Container>> BalanceBar::pans(const std::string& side) const
{
    std::vector<Ref<Container>> all;
    for (std::size_t pan = 1; pan <= Deal::mostOffered; ++pan)
        all.push_back(part<Container>(side + "_bar_" + std::to_string(pan)));
    return all;
}

void BalanceBar::payMoney(const Offer& left, const Offer& right)
{
    const int leftValue = valueOf(left), rightValue = valueOf(right);
    moneyTemp = std::abs(leftValue - rightValue);
    moneyType = leftValue == rightValue ? nobody : leftValue < rightValue ? leftPays : rightPays;
    remove(find("RepayMc").get());
    if (leftValue == 0 || rightValue == 0 || moneyType == nobody)
        return;
    const Ref<View> label = add(make<View>("RepayMc"));
    label->name = "RepayMc";
    label->write("title", w("pays"));
    label->write("money", say::millions(moneyTemp));
    const Ref<DisplayObject> mark = part(moneyType == leftPays ? "m1" : "m2");
    label->place(mark->x(), mark->y());
}

}
