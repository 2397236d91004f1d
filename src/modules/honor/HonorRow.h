#pragma once

#include "common/base/RowMC.h"
#include "common/util/RunTime.h"
#include "modules/honor/Achievement.h"

namespace honor {

// Always of the same achievement, for whichever club. It is kept for the next visit.
class HonorRow final : public RowMC, public Lasting {
public:
    explicit HonorRow(const Achievement& achievement);
    void init(const Achievement& achievement);

private:
    const Ref<Container> picture_ = make<Container>();
};

}
