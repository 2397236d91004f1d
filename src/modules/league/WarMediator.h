#pragma once

#include "modules/league/LeagueBack.h"
#include "records/generic.h"
#include "records/history.h"
#include "records/leagueWar.h"

namespace league {

class LeaguePkListPanel;
class LeaguePkPanel;
class LeaguePkRecordPanel;

// The tab of the league war: all that its screens ask, and what the server answers.
class WarMediator final : public Mediator {
public:
    explicit WarMediator(const Ref<LeagueBack>& view);
    ~WarMediator() override;

    void askSide(int side) const;
    void openTargets();
    void askTargets(int page, const std::optional<std::string>& name = {}) const;
    void declareWar(int leagueId) const;
    void askRooms(int building) const;
    void openRoom(int building) const;
    void cancelRoom(int building) const;
    void defend(const LeagueKickPKData& room, int building) const;
    void repair(int building) const;
    void askRecords(int side);
    void exchange() const;

private:
    void dropTabs();
    void showLeaguePk();
    void respondToLeaguePkInfo(Ref<LeagueKickData> war, const Echo& asked);
    void respondToLeaguePkList(Ref<LeagerSignList> targets, const Echo& asked);
    void respondToLeaguePkSelectTargetLeague(Ref<DefaultData> reply, const Echo& asked);
    void respondToLeagerPkseedetail(Ref<LeagueKickPKAllData> rooms, const Echo& asked);
    void respondToLeaguePkTopicLeague(Ref<TopicLeagueKickPKData> change);
    void sayIfRefused(Ref<DefaultData> reply);
    void respondToLeagueRecover(Ref<DefaultData> reply, const Echo& asked);
    void respondToLeaguePkRecord(Ref<PKInfoDataList> records, const Echo& asked);
    void respondToLeaguePkGetReaward(Ref<DefaultData> reply);
    void showBadges();

    const Ref<LeagueBack> back_;
    Ref<LeaguePkPanel> leaguePkPanel_;
    Ref<LeaguePkListPanel> pkListPanel_;
    Ref<LeaguePkRecordPanel> leagueRecord_;
    int logType_ = 1; // the side whose records were asked for last
};

}
