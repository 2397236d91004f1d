#pragma once

#include "common/base/View.h"
#include "records/tournaments.h"

namespace wpGame {

class WpGameListBack;
class WpGameMediator;
class WpGameRulesBack;

// The trophy hall. Beside the column of clubs it shows the tournaments, a waiting room, or the wait for the next round.
// It lies beneath the bottom bar; its windows lie over that, and go when it does.
class WpGameBack final : public View {
public:
    WpGameBack();
    ~WpGameBack() override;
    void init(WpGameMediator& mediator, Task exit);

    void showHall();
    void showTournaments(const List<Ref<PKGroupData>>& tournaments);
    void showUsersList(std::string_view titleKey, const List<Ref<PKGroupUserData>>& clubs);
    void keepRecord(const List<Ref<PKGroupResultData>>& results) { results_ = results; }

    void closeRules();
    void undoRulesButton();
    void showPairings(const PKGroupViewVsList& round);
    bool showsPairings() const { return bool(pairings_); }
    void closePairings();

    void openWaitingRoom(Task cancel);
    void updateWaitingRoom(const PKGroupWaitList& room);
    void showNextRound(const PKGroupStopData& result);

private:
    void leftStage() override;
    void showRules(const Ref<PKGroupData>& tournament);
    void showRecord();
    Ref<View> showWaiting(const char* art);
    void nameTournament(int pkId);
    void closeWindows();

    WpGameMediator* mediator_ = nullptr;
    Ref<WpGameListBack> list_;
    Ref<View> waiting_;
    Weak<WpGameRulesBack> rules_;
    Weak<DisplayObject> record_, pairings_;
    List<Ref<PKGroupResultData>> results_;
};

}
