#pragma once

#include "common/base/Mediator.h"
#include "display/Tween.h"
#include "records/generic.h"

class Container;

namespace pk {

class PkBack;
class PkMediator;
class PlayerImg;
struct Team;

// Substitutions. The manager taps one player and then the one who is to change places with him; that only asks the server.
// The lineup changes when its event says so, for either club.
class ForPlayersMediator final : public Mediator {
public:
    static constexpr const char* NAME = "forPlayersMediator";
    explicit ForPlayersMediator(PkMediator& match);
    ~ForPlayersMediator() override;
    void onRemove() override;

    void initParentBack(PkBack& back);
    void showBenchPlayers();
    // A player is his id and what follows a colon. Side: 1 the own, 2 the other, 0 that of the club.
    void beginChangePlayer(double clubId, const std::string& first, const std::string& second, int foulOut = 0, int side = 0);

private:
    void showBenchBar();
    void playerImgDown(Event& press);
    void pick(const Ref<PlayerImg>& figure);
    void dropOn(const PlayerImg& target);
    bool askFor(const PlayerImg& picked, const PlayerImg& target);
    void putBack();
    void loss();
    void advise();
    void closeBenchBar();
    void respondToChangePlayer(Ref<DefaultData> reply);
    std::string showName(const Team& club) const;
    void showChangePlayerMsg(const char* word, const Team& club, int first, const std::string& second);

    PkBack* back_ = nullptr;
    Ref<Container> benchBg_;
    Ref<Tween> fade_;
    Listening presses_;
    Ref<PlayerImg> curDrag_; // picked, and waiting for the second tap
    Ref<PlayerImg> dropped_; // lies on his target until the server has spoken
    Point from_;
    TimerId givesUp_ = 0;
};

}
