#pragma once

#include "common/base/BaseMC.h"
#include "common/base/Request.h"
#include "common/kit/inputs/SelectPane.h"
#include "records/notices.h"

namespace swapping {

// The form for a new notice, or with one to amend it. What passes its checks is handed on as the parameters of a request; the
// form closes when the server has taken it.
class NewCreateRoom final : public BaseMC {
public:
    static constexpr const char* NAME = "SwapCreateRoomForm";
    using Send = std::function<void(const Value& notice, const Answer& then)>;
    NewCreateRoom(const Ref<FreeTradeData>& toAmend, Send send);

private:
    void addDays();
    void submit();
    std::string faultOf(const std::string& content) const;

    const bool amends_;
    const Send send_;
    Ref<GeneralBtn> okBtn_; // rests while an answer is awaited
    const Ref<TextField> content_;
    const Ref<SelectPane> operate = make<SelectPane>(), sellDaysPane = make<SelectPane>();
};

}
