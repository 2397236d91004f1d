#pragma once

#include "common/base/View.h"

class TouchScrollPane;

namespace npc {

class NpcMediator;

// The beginners' ladder: sixty stages, of which it shows the ten that the club is among.
class KxlBack final : public View {
public:
    explicit KxlBack(NpcMediator& mediator);
    ~KxlBack() override;

    void setTeamLogo(int progress); // the stages that are won
    void answered(bool begun); // the server's word on the begin button

private:
    enum State { won, current, locked };
    void addTile(int stage, State state);
    void showDetail(int stage, State state, const DisplayObject& tile);
    void begin();
    static void close();

    NpcMediator& mediator_;
    Ref<Container> tiles_;
    Ref<GeneralBtn> gameBegin_;
    Ref<View> tips_;
    Ref<TouchScrollPane> tipText_;
    bool canBegin_ = true;
    TimerId silence_ = 0;
};

}
