#pragma once

#include "common/base/Mediator.h"
#include "common/base/Needed.h"
#include "common/base/View.h"
#include "common/util/Cookie.h"

class LoadInfoList;
class PlayerList;
class TeamPlayerList;

namespace loader {

class SocketBar;

// Asks the game server for one thing after another, each when the one before is in the stores, then opens the game and goes.
//
// The real league's players are many and seldom change: the device keeps them, for each server, with their version.
class LoaderMediator final : public Mediator {
public:
    static constexpr const char* NAME = "loaderMediator";
    explicit LoaderMediator(const Ref<View>& view);
    void onRegister() override;
    void onRemove() override;

    void respondToLoaderCompelete(Value, const std::string& version); // of a club owner's login
    void respondToCreateOKGO();
    void respondToSaveData(Bytes catalogue);
    void respondToLoaderData(Ref<LoadInfoList> load);
    void respondToRoomPlayerInfo(Ref<TeamPlayerList> room);

private:
    struct LoaderVO {
        int service;
        Value param;
    };

    bool useKept();
    void keep(const Bytes& catalogue);
    void begin();
    void send();
    void next();
    void openGame();
    void openClubCreation();
    std::string key(const char* name) const;

    const Ref<Cookie> ck_ = make<Cookie>(4);
    const Ref<SocketBar> socketBar_;
    const Ref<Needed> needed_;
    std::vector<LoaderVO> socketArr_;
    std::size_t curPos_ = 0;
    std::string gamedate_; // the version of the league's players that the server has
    int room_ = 0; // the request for who is in the resting room, until it is answered
    TimerId end_ = 0;
};

}
