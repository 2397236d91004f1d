#pragma once

#include "common/base/Needed.h"
#include "modules/swap/NewCreateRoom.h"
#include "modules/swap/NewSwapHallBack.h"
#include "records/generic.h"

namespace swapping {

// The notice board: asks for its pages, and posts, amends and deletes the club's one notice.
class NewSwapHallMediator final : public Mediator {
public:
    NewSwapHallMediator(const Ref<View>& back, Task exitSwap);
    void onRemove() override { close(); }

    void initSwapHall();
    void close(); // the board, and the windows that it opened

private:
    static Value query(const std::string& keyword = "", int type = 0, int page = 1);
    void send(const Value& asked = query());
    void respondToNewDeskList(Ref<FreeTradeDataList> page);
    void createRoom();
    void openForm(const Ref<FreeTradeData>& toAmend);
    void repeal(const Ref<FreeTradeData>& notice);
    void respondToChanged(Ref<DefaultData> reply);

    const Ref<View> back_;
    const Task exitSwap_;
    const Ref<Needed> firstPage_;
    Ref<NewSwapHallBack> board_;
    Weak<NewCreateRoom> form_;
};

}
