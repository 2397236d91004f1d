#pragma once

#include "common/base/Mediator.h"
#include "display/PassingPictures.h"
#include "modules/pk/BoxScores.h"
#include "records/generic.h"
#include "records/matches.h"
#include "records/pk.h"

class TacticsList;

namespace pk {

class ForPlayersMediator;
class PkBack;

// The spine of the match: it hands what the server streams, and what other modules have to say, to the parts of the screen.
// Nothing of the match is worked out here.
class PkMediator final : public Mediator {
public:
    static constexpr const char* NAME = "pkMediator";
    explicit PkMediator(const Ref<PkBack>& view);
    ~PkMediator() override;
    void onRegister() override;
    void onRemove() override;

    PkBack* const back;
    Ref<ForPlayersMediator> forPlayersMedia;

    // --- For the parts of the screen ---
    void sendViewTechStat(int pkId, double clubId); // shows that club's box score
    void clickChangePlayerBtn();
    Ref<Counted> running = make<Counted>(); // owns the questions that are pointless once the match is over; none then

private:
    void respondToViewPk(Bytes record);
    void respondToPkRoundInfo(Ref<PKWordData> play);
    void respondToPkSimpleInfo(Ref<PKTopicMsgData> event);
    void respondToPkScoreListChange(Ref<PKCombinationScoreList> games);
    void respondToTechStat(Ref<PKPlayerScoreDataList> box, const Echo& asked);
    void respondToPkGiftData(Ref<PKWinData> rewards);
    void respondToPkVote(Ref<DefaultData> reply, const Echo& asked);
    void respondToReviceTactical(Value chosen);
    void respondToChangeTactical(Ref<DefaultData> reply);
    void respondToTacticalList(Ref<TacticsList> reply);
    void respondToChangeEnTac(std::string told);
    void respondToShowSecSkill(std::string told);
    void respondToPkStopUpdatePlayer();
    void respondToPkStatus();
    void respondToMsg(std::string line);
    void respondToFreezePropBtn();
    void respondToExitPkRoom();
    void respondToOpenTac(std::string which);
    void respondToUseProp();

    void talentWorks(const PKTopicMsgData& event);
    void cheered(const PKTopicMsgData& event);
    void spectator(const PKTopicMsgData& event);
    void info(const PKTopicMsgData& event);
    void tacticChanged(const PKTopicMsgData& event);
    void playerInTheLight(const PKTopicMsgData& event);
    void remark(const PKTopicMsgData& event);
    void fouledOut(const PKTopicMsgData& event);
    void placesChanged(const PKTopicMsgData& event);
    void itemUsed(const PKTopicMsgData& event);
    void timeOut(const PKTopicMsgData& event);
    void stopped(const PKTopicMsgData& event);
    void nothing(const PKTopicMsgData&) { }
    void batchOfSwaps(const PKTopicMsgData& event);
    void lineupChanged();
    void updateAttDefIcon();
    void showBoxScore(double teamId);
    bool opened() const;

    BoxScores scoreData_;
    int techCount_ = 0; // box scores that came by themselves: a spectator's report is due with the second
    const PassingPictures faces_;
};

}
