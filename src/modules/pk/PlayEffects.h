#pragma once

#include "common/base/Words.h"
#include "display/DisplayObject.h"
#include "platform/Loop.h"
#include "records/pk.h"

namespace pk {

class BallInPlay;
struct Match;
class PkBack;
class PlayerImg;

// What makes a match felt: the ball, the figures that a play adds, remarks, scoring runs and the player in the light. All of
// it lets the finger through and takes itself away.
class PlayEffects final : public Counted {
public:
    explicit PlayEffects(PkBack& back);
    ~PlayEffects() override;

    void showPlay(const PKWordData& play); // and counts its fouls
    void showLight(double clubId, const std::string& playerAndValue, const std::string& figure);
    void playerSpeak(const std::string& told, const std::string& kind);
    void addOverCourt(const Ref<Container>& effect); // beneath the panes that the manager works in

private:
    struct PopUp {
        Weak<DisplayObject> shown;
        Weak<PlayerImg> over;
        int play;
    };
    void showEffect(const Ref<PlayerImg>& figure, const std::string& attr, int value);
    double makeRoomOver(const PlayerImg& figure);
    void showRun(bool own, const std::string& points);
    void showRemark(const PlayerImg& figure, bool scores, const std::string& count, Weak<DisplayObject>& bubbleOfSide);
    void shock(int ticksLeft);

    const Words w {"Pk"};
    PkBack& back_;
    const Ref<Match> match_;
    const Ref<BallInPlay> ball_;
    std::vector<PopUp> popUps_;
    Weak<DisplayObject> ownBubble_, otherBubble_; // one a side
    int plays_ = 0;
    int rfightCount_ = 0;
    bool isShock_ = false;
};

}
