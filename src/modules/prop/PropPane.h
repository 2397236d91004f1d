#pragma once

#include "common/kit/lists/GridMC.h"
#include "modules/prop/PropRow.h"

class TabPanel;

namespace prop {

// The bag's screen: its items or its equipment. A thing's cell is made once.
class PropPane final : public GridMC {
public:
    PropPane();

    PropRow::Act use, sell; // in sell mode a use sells
    void showItems();
    void showEquipment();
    bool showsEquipment() const;
    void showMoney();

private:
    void list(const List<Ref<PData>>& things, int tab);
    void applySellMode();
    void chosen(const Ref<PData>& thing);

    Ref<TabPanel> tabs_;
    bool cleaning_ = false; // sell mode
    std::map<std::tuple<int, int, std::string>, Ref<PropRow>> cells_; // by type, id and info: a conversion changes the last
};

// The module's back. While only the bars show, the bag's screen is off it.
class PropBack final : public View {
public:
    const Ref<PropPane> pane = add(make<PropPane>());
};

}
