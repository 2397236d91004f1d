#pragma once

#include "common/base/View.h"
#include "modules/activeInfo/todos.h"

namespace activeInfo {

// The right half of today's page. The language file decides what it shows: the counters of the club's match modes as they
// stand now, or the picture of an event.
class ActiveUpdateMC final : public View {
public:
    using Go = std::function<void(Place)>;
    explicit ActiveUpdateMC(const Go& go);

private:
    void showQuickTips(const Value& store, const Go& go);
    void showPicture();
};

}
