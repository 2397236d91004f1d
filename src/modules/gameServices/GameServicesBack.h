#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/TouchScrollPane.h"

namespace gameServices {

// Customer service: the frequent questions with their answers, and the way to a person. It asks the server nothing.
class GameServicesBack final : public BaseMC {
public:
    GameServicesBack();
    void beClose() override;

private:
    void showNoteField();
    void showContact();
    void showQuePanel();
    void showQuesInfo(int question);

    const Ref<TextField> answer_;
    const Ref<TouchScrollPane> answerPane_;
    std::map<int, Ref<DisplayObject>> lights_; // by question
    int chosen_ = 0;
};

}
