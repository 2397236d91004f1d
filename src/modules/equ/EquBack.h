#pragma once

#include "common/base/BaseMC.h"
#include "modules/equ/Bench.h"

class SelectPane;
class TouchScrollPane;

namespace equ {

// The workshop's screen: one of six benches, and what they share: the club's equipment and stones, cost and rate, the
// rules. Each switch makes a new bench, so nothing stays in a slot.
class EquBack final : public BaseMC {
public:
    enum Kind { strong, change, orange, syn, stone, dis };

    EquBack();

    void show(Kind kind);
    Signal<Kind> onAct; // the bench's button
    template <class B>
    Ref<B> bench() const // none while another is shown
    {
        return bench_.as<B>();
    }

    // Both let the bench count.
    void flushEqu(int wearer); // 0: what lies in the bag
    void flushEqu() { flushEqu(playerId_); }
    void flushProp();
    List<Ref<EquiData>> listed() const; // in the order of the list

    void showCost(int funds, int rate);
    void showCouponCost(int coupons);
    void closeCard();

    static bool guided(int step);

private:
    void addSelector();
    void addFilter();
    Ref<TouchScrollPane> addList(const char* guide, const char* name);
    static void fill(TouchScrollPane& list, const std::vector<Ref<Slot>>& cells);
    void showRulePane();

    Ref<EquiData> advisedOf(const List<Ref<EquiData>>& open) const;
    static void markForTheGuide(Slot& cell);
    Ref<Slot> cellOf(const Ref<EquiData>& article);
    Ref<Slot> cellOf(int item, int count);
    void showEquCard(const Ref<EquiData>& article, const Ref<Slot>& cell);
    void showItemHint(int item, const Ref<Slot>& cell);
    void showCard(const Ref<DisplayObject>& card, double y);

    Kind kind_ = strong;
    int playerId_ = 0;
    int transferTaps_ = 0; // on equipment, while the guide shows the transfer
    Ref<Bench> bench_;
    Ref<SelectPane> selector_, filter_;
    Ref<TouchScrollPane> equList_, propList_;
    Ref<DisplayObject> card_;
    Listening cardPresses_, cardTaps_;
};

}
