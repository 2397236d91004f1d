#pragma once

#include "common/base/View.h"
#include "display/Tween.h"
#include "modules/pk/Match.h"
#include "modules/pk/Strength.h"

namespace pk {

class PkMediator;

// The scoreboard. In the names of its art "home" is the left side: the own club, also when it plays away.
class HeadPanel final : public View {
public:
    HeadPanel(PkMediator& media, const Ref<Match>& match);

    void everyRound(const PKStepRoundData& state);
    void updateScoreDetail(int period, double clubId, int its, int others);
    void updateMorale(int left, int right);
    void showAttAndDef(); // after a change of the lineup
    void showAttAndDef(const PKWordData& play);
    void receiveVote(const PKTopicMsgData& cheer);
    void voted(); // a spectator cheers once a match

    static std::string getRD2(int period);
    static std::string clockOf(const PKStepRoundData& state);

private:
    // What the left and the right side each have.
    struct Half {
        const Team& team;
        std::string suffix; // of its parts' names
        Strength strength;
        int score = -1;
        Ref<Tween> morale {};
    };
    void showClub(Half& half);
    void offerCheer(const Half& half);
    void showScoreSoFar();
    void updateScoreNum(Half& half, int score);
    void showMorale(Half& half, int morale);
    void showTotals(Half& half, const List<Ref<PlayerRingData>>& rings = {});
    void showScoreDetails();
    std::pair<int, int> scoresOf(const PKStepData& period) const; // left, right

    PkMediator& media_;
    const Ref<Match> match_;
    Half left_, right_;
};

}
