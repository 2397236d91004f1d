#pragma once

#include "common/base/View.h"
#include "modules/league/WarConst.h"
#include "modules/league/WarMediator.h"

namespace league {

// The five buildings of a league at war, each with its stars, hit points and attackers. A tap chooses one, or none.
class WarSide : public View {
public:
    static bool isOn(const LeagueKickData& war) { return war.status == 1 || war.status == 2; }

    virtual void initData(const Ref<LeagueKickData>& war); // no building is marked then
    std::function<void(int building)> chosen; // 0: none

protected:
    WarSide(std::string_view symbol, WarMediator& mediator);
    virtual void tapped(int) { }
    void choose(int building);

    WarMediator& mediator_;

private:
    void showBuilding(const LeagerServiceData& building);
    void showNone(int building);
    void mark(int building);
};

}
