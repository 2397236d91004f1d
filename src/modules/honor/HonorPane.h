#pragma once

#include "common/base/ListMC.h"
#include "common/base/LoginState.h"
#include "common/stores/ById.h"
#include "modules/honor/HonorRow.h"

namespace honor {

// The achievements of one category, five a page, and the points of all.
class HonorPane final : public ListMC {
public:
    HonorPane();

    void show(std::vector<Achievement> achievements); // the category stays
    void flushPage(int page) override;

private:
    void selectType(int type);

    static inline ById<Ref<HonorRow>>& pools = perLogin<ById<Ref<HonorRow>>>();
    std::vector<Achievement> all_, ofType_;
    int type_ = 1;
};

}
