#pragma once

#include "common/base/RowMC.h"
#include "common/util/SecondTicks.h"
#include "records/notices.h"

namespace swapping {

// One notice. A tap on its club opens the club's menu; on the own notice, the bar to amend or delete it.
class NewRoomRow final : public RowMC {
public:
    struct Acts {
        std::function<void(const Ref<FreeTradeData>&)> amend, repeal;
    };
    NewRoomRow(const Ref<FreeTradeData>& notice, const Acts& acts);

    const Ref<FreeTradeData> myData;

private:
    void writeInk(const char* field, const std::string& text);
    void showContent();
    void addControls(const Acts& acts);
    void showClub();

    SecondTicks countdown_;
};

}
