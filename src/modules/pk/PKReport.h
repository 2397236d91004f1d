#pragma once

#include "common/kit/windows/FullWindow.h"
#include "modules/pk/BoxScores.h"
#include "modules/pk/Match.h"
#include "modules/pk/ReportPlayer.h"

namespace pk {

class PkBack;
class ReportShare;

// The end of the match, told in steps: the score, the stamps, the leaders one by one, and last the rewards and the way out.
// Its own side is the first, on the left; it has won only with more points.
class PKReport final : public View, public FullWindow {
public:
    static constexpr double entranceScale = 0.5;

    // A spectator has no rewards.
    PKReport(const Ref<Match>& match, const BoxScores& boxScores, const Ref<PKWinData>& rewards, PkBack& back);
    ~PKReport() override;

private:
    std::pair<int, int> finalScore() const;
    void showClub(const std::string& side, const Side& club, int score, bool winner);
    void showLeaders(const BoxScores& boxScores);
    void showLeader(ReportPlayer::Kind kind, const PKPlayerScoreData& line, bool firstSide);
    void fillRewards(const PKWinData& rewards);
    void letSecretarySpeak(int margin);
    void reveal(bool withRewards);
    void showRewards();
    void addButtons();
    void closeMe();

    PkBack& back_; // it lies on that
    const Ref<Match> match_;
    const Ref<View> frame_, rewards_;
    const Ref<ReportShare> share_;
    bool won_ = false;
};

}
