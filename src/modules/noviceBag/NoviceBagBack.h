#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "records/events.h"

namespace noviceBag {

// Seven rows, one a day, each with its gifts and what has become of them.
class NoviceBagBack final : public BaseMC {
public:
    NoviceBagBack();
    void showData(const ActiveLoginDayDateList& days);

    std::function<void(int day)> claim;

private:
    std::vector<Ref<View>> emptyRows();
    void showDay(View& row, const ActiveLoginDayDate& day, int today);

    const Ref<TouchScrollPane> pane_;
};

}
