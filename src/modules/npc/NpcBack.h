#pragma once

#include "common/base/View.h"

namespace npc {

class KxlBack;
class NpcMediator;

// The campaign's room: the beginners' ladder, or a frame with title and exit around the screen of one phase.
class NpcBack final : public View {
public:
    NpcBack();
    ~NpcBack() override;

    void showLadder(NpcMediator& mediator);
    void showFrame();
    void show(const Ref<View>& screen); // in place of the one before

    Ref<KxlBack> kxlBack;
    Ref<Clip> title;

private:
    Weak<View> screen_;
};

}
