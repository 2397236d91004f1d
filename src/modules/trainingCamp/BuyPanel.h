#pragma once

#include "common/base/View.h"

class BaseButton;

namespace trainingCamp {

class TrainingCampMediator;

// Sells attempts in three packs, at what they cost after those that the club has bought.
class BuyPanel final : public View {
public:
    explicit BuyPanel(TrainingCampMediator& mediator);
    ~BuyPanel() override;
    void chooseBtn(int index);
    void price();

private:
    void buy();

    TrainingCampMediator& mediator_;
    std::vector<Ref<BaseButton>> buttons_;
    int pack_ = 1;
};

}
