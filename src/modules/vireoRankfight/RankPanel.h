#pragma once

#include "common/base/ListMC.h"
#include "common/kit/buttons/TabPanel.h"
#include "modules/vireoRankfight/VireoRankfightMediator.h"

namespace vireoRankfight {

// The first hundred of three lists, page by page.
class RankPanel final : public ListMC {
public:
    static constexpr int rowsAPage = 10;

    explicit RankPanel(const VireoRankfightMediator& mediator);
    void open();
    void update(const PKAreanaRank& page, int list); // a late page of another list is passed over
    void flushPage(int page) override;

private:
    void showList(int list);

    const VireoRankfightMediator& mediator_;
    Ref<TabPanel> tabs_;
    int tIndex = 1;
};

}
