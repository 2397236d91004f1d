#pragma once

#include "common/base/RowMC.h"
#include "records/social.h"

namespace chat {

// The notice that a club has written, and how often.
class MsgRow final : public RowMC {
public:
    enum Kind { privateMessage = 1, leagueNotice = 2 };
    MsgRow(Ref<ChatData> first, int kind);

    void setMsgNum(int count);

    const Ref<ChatData> cd;
    const int msgType;
    int msgNum = 1;
};

}
