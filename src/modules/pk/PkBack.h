#pragma once

#include "common/base/View.h"
#include "modules/pk/BoxScores.h"
#include "modules/pk/Match.h"
#include "records/matches.h"

class DrawnAhead;
class ExitBtn;

namespace pk {

class BenchBar;
class HeadPanel;
class LiveText;
class OperateBack;
class PkMediator;
class PlayEffects;
class PlayerImg;

// The match screen: the hall, both fives, and what stands around them. It is empty until init() brings the match.
class PkBack final : public View {
public:
    static Rect screen(); // in its own coordinates: it stands in the middle of the tall phone

    PkBack();
    ~PkBack() override;
    void init(PkMediator& media, const Ref<PKMainData>& record);

    Ref<Match> match;
    Ref<HeadPanel> headPanel;
    Ref<LiveText> liveText;
    Ref<PlayEffects> effects;
    Ref<OperateBack> operateMc; // none in a rank fight

    // --- The stream ---
    void updateEachRound(const Ref<PKWordData>& play);
    void pkStopUpdatePlayerPower(); // takes the own players' stamina from the roster
    void showMyAttOrDef(int kind, int tacticId);
    void showCombinationScoreList(const List<Ref<PKCombinationScore>>& games);
    void stopped(); // the final whistle
    void showPkReport(const BoxScores& boxScores, const Ref<PKWinData>& rewards);
    void showChatLine(const std::string& line);

    // --- The figures ---
    Ref<PlayerImg> figureOf(const Team& team, int playerId) const; // on court, or none
    std::vector<Ref<PlayerImg>> ownFigures() const; // on court and on the open bench
    Ref<BenchBar> benchBar() const; // none while it is closed
    Ref<PlayerImg> renewFigure(const Team& team, int playerId); // where he is now; none when that is not shown
    void standOnCourt(const Ref<PlayerImg>& figure); // beneath all that is not the floor

    // --- Leaving ---
    void exitPkRoom(int flag = 0); // 1: from the report
    void removeTimerEvent();

private:
    Point placeOf(const Team& team, const CourtSlot& slot) const;
    void showFieldPlayer(const Team& team);
    void showTactics();
    void showPanels();
    void drawWhatIsToCome();
    void hidePart(const Event& press);
    void atChatButton(const char* note, double above, Value chat = Value::emptyTable());
    void takeStamina(const Team& team, const List<Ref<PKPlayerPowerData>>& stamina);
    void showStamina();
    void leaveMatch(int flag);
    void synchroPower();

    PkMediator* media_ = nullptr;
    Ref<ExitBtn> exitBtn_;
    Ref<Clip> chatBtn_;
    Ref<DrawnAhead> drawn_;
    const Ref<Container> floor_ = make<Container>(); // the names of the positions
    Ref<Counted> leaving_; // the question whether he leaves the match before its end
    double playedAt_ = Clock::now(); // the last play
    bool isExitPK_ = false;
};

}
