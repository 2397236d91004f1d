#pragma once

#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/Fleeting.h"
#include "modules/chat/ChatTop.h"
#include "modules/chat/MsgRow.h"

namespace chat {

// The private messages that nobody has read, a row a club, above the bar's button for them. The rows are Friend::rowArr.
class MsgBox final : public Fleeting {
public:
    explicit MsgBox(Ref<ChatTop> bar);

    void addMsg(const Ref<ChatData>& said, int kind); // never shows the box
    void clearMsg(double teamId, int kind);
    void toggle();

private:
    Ref<MsgRow> addRow(const Ref<ChatData>& said, int kind);
    void showMsgBox();
    void remove(const Ref<DisplayObject>& row);
    void read(const Ref<MsgRow>& row);
    void lay();

    const Ref<ChatTop> bar_;
    const Ref<TouchScrollPane> pane_;
    const Ref<Container> rows_;
};

}
