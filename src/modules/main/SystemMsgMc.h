#pragma once

#include "common/base/View.h"
#include "display/Tween.h"

namespace hub {

// A message of the server that rises from the lower right corner and stays until it is closed or a new one comes. A lesson of
// the guide, which would leave its cross out of reach, comes first.
class SystemMsgMc final : public View {
public:
    explicit SystemMsgMc(const std::string& html);

private:
    void fit(const std::string& message);
    void sink();

    Ref<Tween> motion_;
};

}
