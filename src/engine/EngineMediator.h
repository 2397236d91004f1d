#pragma once

#include "common/base/Mediator.h"
#include "common/base/SocketVO.h"
#include "engine/link/ServerLogin.h"
#include "records/generic.h"

class LoginBack;
class StoreChannel;

// The shell's mediator. It carries the requests of all modules to the game server, leads the manager from the login to the
// loaded game, and starts the whole shell anew after a lost connection or a logout.
class EngineMediator final : public Mediator {
public:
    static constexpr const char* NAME = "EngineMediator";
    static constexpr const char* MODULENAME = "Engine";
    static constexpr const char* LOADERCOMPLETE = "loaderCompelete";

    explicit EngineMediator(Ref<DisplayObject> application);
    void onRegister() override;
    void onRemove() override;

    // An account is logged in: on to the game server. The table holds userId, key and time; none keeps what Global has.
    void start(const Value& login = {});
    void stopLogin(); // no late answer leads him in any more
    bool followServer(); // a login that is under way begins again on the server that is chosen now; false when none is
    Ref<Container> appSprite() const { return viewComponent().as<Container>(); }
    const Ref<StoreChannel>& channel() const { return channel_; }

    static inline bool accChange = false; // the manager asked the channel for another account

    // --- Requests ---
    void respondToSocketEvent(Ref<SocketVO> asked);
    void respondToSocketBack(Ref<SocketVO> reply, const std::string& requestId);
    void respondToSendModule(Value what);

    // --- From the login to the game ---
    void respondToLogin(Ref<DefaultData> reply);
    void respondToSaveTeam(Bytes catalogue);
    void respondToCreateOK();
    void respondToOverMax();
    void respondToTestSecondLock(Bytes reply);
    void respondToClearLongin();
    void respondToClearLonginBack();

    // --- When the link breaks ---
    void respondToEngineSocketError();
    void respondToReConnect();
    void respondToReLogin();

private:
    static void keepBack(const SocketVO& asked);
    void offerAnyway(const Ref<SocketVO>& asked);
    void endDoubt();
    void initJs();
    void languageCame(const std::string& file);
    void languageMissing(const std::string& problem);
    void checkLocal();
    void startCon();
    void showGround();
    void offerWayBack();
    void loginProblem(ServerLogin::Problem problem);
    void tellRetry();
    void offerAgain(const std::string& text);
    void backToLogin();
    void refused(const std::string& code);
    void enterWithoutClub();
    void open(const std::string& module, const std::string& notification = {}, const std::string& type = {});
    void restart();

    const Ref<ServerLogin> login_;
    Ref<StoreChannel> channel_;
    Ref<LoginBack> loginBack_;
    bool readingLanguage_ = false;
    bool waitsForLanguage_ = false;
    bool loadBegan_ = false;
    std::string gamedate_; // the catalogue's version
    Ref<Counted> catalogueAwaited_;
    Ref<Counted> offer_; // to log in again, or to go back while that is tried
    std::vector<Ref<SocketVO>> held_; // requests that wait for the manager's word
    Ref<Counted> doubt_; // whether to send them
};
