#pragma once

#include "common/base/View.h"
#include "engine/channels/Sharing.h"

namespace act {

// The carnival's gift for sharing it.
class CarnivalPage0 final : public View {
public:
    CarnivalPage0();

private:
    std::string getDoneTxt() const;

    const Ref<Sharing> sharing_;
};

}
