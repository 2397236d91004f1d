#pragma once

#include "display/Clip.h"
#include "engine/login/AccountServer.h"

#include <memory>
#include <string>

class AccountHelp;
class EngineMediator;
class OwnLogin;
class ServerPane;
class StoreChannel;

// The first screen of every run: the manager chooses a server and logs in, with an account of the game or through the store
// channel of this build. Whom the account server lets in is handed to the shell's start(); the screen stays underneath until
// the game has loaded.
class LoginBack final : public Clip {
public:
    explicit LoginBack(EngineMediator& shell);
    ~LoginBack() override;

    // The account's name and password of the last login in this run. What the fields hold is not always that.
    static inline std::string uname, pwd;
    static void endRun(); // the next one knows only what the device remembers

    void appear(); // in the shell's display
    // Log in again as before, unseen. The screen appears only when that fails.
    void APPlogining();
    void onANEloginMessageReload();

    // --- The way in ---
    // Asks the account server, and takes no input until it has answered. Without an answer the manager can try again.
    void ask(const std::string& address, const Value& form, accountServer::Answered answered, const Task& lost = {});
    // The manager is let in: on to the game server, and the account is remembered. A guest is asked to register by and by.
    void go(const Value& reply, bool full = true);
    void start(const Value& reply); // on to the game server, and no more
    void stopLogin(); // he does something else here: what is under way must not lead him in
    void followServer(); // he has chosen another server: a login that is under way goes there

    // --- Servers ---
    bool checkServers() const; // whether the chosen one is open; says why it is not
    void getShard(); // asks for the list, unless it is there
    void keepServers(); // it is not asked for once more when the manager comes back to the game

    // --- Panes ---
    const Ref<Container> front; // the strip with the server, and the login pane
    void show(const Ref<DisplayObject>& pane); // in its place; none gives it back
    void showSers();

protected:
    void leftStage() override;

private:
    void keepPanes(const std::vector<std::string>& ours);
    void buildOwnLogin();
    void lightButtons(bool lit);
    void initDefAccount();
    void initListener();
    void getNotice(int notice);
    void goAsGuest(const Value& reply);

    static inline bool firstEnter = true; // only the first list of a run logs the manager in by itself

    const Weak<EngineMediator> shell_;
    const Ref<StoreChannel> channel_;
    const std::unique_ptr<ServerPane> servers_;
    std::unique_ptr<OwnLogin> own_; // both only for accounts of the game
    std::unique_ptr<AccountHelp> help_;
    bool wired_ = false;
    bool entered_ = false; // the manager plays on the server in hand; a list that comes late must not change it
    Task remember_; // the server of the login that is under way, for the next time
    bool noticed_ = false; // the first question for the notice is over
    std::string noticedFor_; // the account that it was last asked about
    Listening activated_, passwordsCame_;
};
