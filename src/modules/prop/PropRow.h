#pragma once

#include "common/base/RowMC.h"
#include "common/stores/PData.h"

namespace prop {

// One cell of the bag: a stack of items or an article of equipment. A tap opens its card, whose button uses it.
class PropRow final : public RowMC {
public:
    using Act = std::function<void(const Ref<PData>&)>;
    PropRow(const Ref<PData>& thing, Act use, Act sell);

    void update(const Ref<PData>& thing);
    void showSell(bool sellMode);
    static void closeCards();

private:
    bool isEquipment() const;
    void showCard();
    static void toMedalShop();

    Ref<PData> thing_;
    Listening outside_;
};

}
