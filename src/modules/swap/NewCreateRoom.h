#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/inputs/SelectPane.h"
#include "records/notices.h"

namespace swapping {

// The form for a new notice, or with one to amend it. What passes its checks is handed on as the parameters of a request.
class NewCreateRoom final : public BaseMC {
public:
    static constexpr const char* NAME = "SwapCreateRoomForm";
    NewCreateRoom(const Ref<FreeTradeData>& toAmend, std::function<void(const Value&)> send);

private:
    void addDays();
    void submit();
    std::string faultOf(const std::string& content) const;

    const bool amends_;
    const std::function<void(const Value&)> send_;
    const Ref<TextField> content_;
    const Ref<SelectPane> operate = make<SelectPane>(), sellDaysPane = make<SelectPane>();
};

}
