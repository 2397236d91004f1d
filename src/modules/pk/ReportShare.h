#pragma once

#include "common/base/Words.h"
#include "platform/Signal.h"

namespace pk {

// Posts a win to a social platform, and claims the gift for it. On iOS that goes through the purchase extension and the gift is
// claimed here; elsewhere the share extension does both.
class ReportShare final : public Counted {
public:
    ReportShare(int pkType, std::string opponent);

    void askState(); // where the manager has shared today
    void share();
    void stop() { status_ = {}; }

private:
    void hear(const std::string& code, const std::string& text);
    void shareOnIos();
    void getGift();
    Value getShareType() const;
    std::string getRamdomStr() const;

    const Words w {"Pk"};
    const int pkType_;
    const std::string opponent_;
    std::vector<std::string> supportType_;
    List<Value> hasDone_;
    Listening status_;
};

}
