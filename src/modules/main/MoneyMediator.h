#pragma once

#include "modules/main/SubMediator.h"
#include "records/cards.h"
#include "records/catalogue.h"
#include "records/changes.h"
#include "records/generic.h"
#include "records/items.h"
#include "records/roster.h"

#include <deque>

namespace hub {

// Keeps the client's copy of the club in step with the server's pushes, and tells the other modules.
class MoneyMediator final : public SubMediator {
public:
    static constexpr const char* NAME = "MoneyMediator";
    explicit MoneyMediator(const Ref<MainBack>& view);

private:
    friend class MessageTypes;
    // For a push that it tells every module of under the same name, and so hears a second time.
    template <auto handler>
    void pushed(const Notification& heard)
    {
        if (heard.body.kind() == Value::Kind::bytes)
            take(handler, heard.body.bytes());
    }
    template <class Pushed>
    void take(void (MoneyMediator::*handler)(const Ref<Pushed>&), const Bytes& payload)
    {
        (this->*handler)(readRecord<Pushed>(payload));
    }

    void respondToMoneyChange(const Ref<MTMoneyData>& now);
    void reachLevel(int level);
    void respondToTopChange(const Ref<MTPriceData>& cap);
    void respondToCheckMoneyTop(Value, const std::string& type);

    void respondToTodayPriceChange(Ref<DefaultData> push);
    void respondToTriggerPriceChange();
    void respondToSavaData(Ref<PlayerList> catalogue);
    void respondToPlayerChange(Ref<TeamPlayerList> roster);
    void respondToPlayerCardChange(Ref<TeamColCapData> bonus);
    void respondToMyCollectPlayers(Ref<TeamPlayerCollectData> album);
    void respondToSkillChange(Ref<DefaultData> skill);
    void respondToMatchOver();
    void respondToTacticalChange();

    void respondToPropChange(const Ref<MyPropsList>& changes);
    void respondToServiceUpdate();
    void respondToPropServiceList(Ref<MyServiceList> services);
    void respondToEquListChange(const Ref<MyEquiList>& equipment);
    void respondToEquAddChange(const Ref<MyPropsData>& article);
    void suggestWearer();
    void respondToEquUse(Ref<DefaultData> reply, const Echo& asked);
    void respondToSynSuc(Ref<EquiData> made);

    void respondToLeagueChange(const Ref<TeamLeagueChangeData>& league);
    void respondToTaskChange(Ref<DefaultData> push);
    void respondToClearTask();
    void respondToHonorChange(Ref<DefaultData> push);
    void respondToHonorChangeAll(Ref<DefaultData> push);
    void respondToTeamNameChange();
    void respondToChangeLogo();

    Ref<Counted> priceNews_; // the box goes with it
    Ref<Counted> opponentsTactics_; // the same, when the match is over
    std::deque<int> unworn_; // new articles for which nobody has been suggested yet, by their own ids
    bool suggesting_ = false;
    bool isoverTips = false; // the manager knows that he pays more than the cap
};

}
