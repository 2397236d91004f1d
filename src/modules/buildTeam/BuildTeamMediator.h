#pragma once

#include "common/base/Mediator.h"
#include "common/base/Needed.h"
#include "records/catalogue.h"
#include "records/generic.h"

namespace buildTeam {

class BuildTeamBack;
class InitPlayersMC;
class InputTeamName;

// Leads the manager from screen to screen, each with the server's consent, and has the club saved.
//
// The server's answer to the save says nothing. When it turns out later that there is no club, the next creation begins where
// the manager was.
class BuildTeamMediator final : public Mediator {
public:
    static constexpr const char* NAME = "buildTeamMediator";
    explicit BuildTeamMediator(const Ref<BuildTeamBack>& view);
    void onRegister() override;
    void onRemove() override;
    static void founded() { sent_ = {}; } // the club is there

    void respondToCheckTeamName(Ref<DefaultData> reply);
    void respondToInitPlayers(Ref<DefaultData> reply);
    void respondToBuildTeam();
    void respondToLinkBack(); // the link broke, and the manager is logged in again

private:
    void showNaming(const std::string& problem = "");
    void showStars();
    void showSquad(const std::string& squad);
    void showSecretaries();
    void show(const Ref<DisplayObject>& screen);
    void close(bool sound = false);

    void checkName(const std::string& name);
    std::string problemOf(const std::string& name) const;
    void nameIsFree();
    void drawSquad();
    void save();

    const Ref<Needed> needed_;
    Ref<DisplayObject> screen_; // none while the club is being saved

    // What the manager has chosen.
    struct Choice {
        std::string teamName;
        std::string initPlayers; // the squad as the server drew it
        int selectXPId = 0;
        Ref<PlayerData> Xplayer; // the squad's top player
        int sectyId = 0;
    } choice_;
    std::string askedName_;

    struct Sent {
        std::string account;
        Choice choice;
    };
    static Sent sent_; // with the last save
};

}
