#pragma once

#include "modules/activeInfo/ActiveInfoBack.h"

namespace activeInfo {

// Fetches the club's activity points, and leads to where they are earned. The hub stays open meanwhile.
class ActiveInfoMediator final : public Mediator {
public:
    explicit ActiveInfoMediator(const Ref<ActiveInfoBack>& view);
    void onRegister() override;

    void refresh();
    void go(Place place);

private:
    void respondToShowActiveInfo(Ref<ActivityData> points);

    const Ref<ActiveInfoBack> back_;
};

}
