#pragma once

#include "common/base/View.h"
#include "modules/npc/NpcItem.h"
#include "records/npc.h"

#include <set>

namespace npc {

class NpcMediator;
class PlainMC;

// What the maps of the two tours share: stages that open the challenge pane, the plane, the day's matches and the coach.
class TourMap : public View {
public:
    ~TourMap() override;

    void initData(const Ref<PkNpcDataList>& list); // all is drawn anew from it
    void showPlain(int teamId);
    void dismissCoach();
    bool isOpen(int teamId) const;

protected:
    TourMap(NpcMediator& mediator, std::string_view symbol, const char* heading);
    void addStage(int logo);
    void sendCoach(const std::string& html, const std::string& button, Task act);
    // The set holds the logos of the stages that are beaten.
    virtual void showStages(const PkNpcDataList& list, const std::set<int>& beaten) = 0;

    NpcMediator& mediator_;
    std::map<int, Ref<NpcItem>> stages_; // by logo

private:
    Ref<NpcItem> stageOf(int teamId) const;

    const Ref<PlainMC> plainMc_;
    Ref<View> coach_;
};

}
