#pragma once

#include "common/base/Mediator.h"
#include "common/base/Needed.h"
#include "common/base/View.h"
#include "modules/buildTeam/ClubChoice.h"
#include "records/generic.h"

namespace buildTeam {

class InitPlayersMC;
class InputTeamName;

// Leads the manager from screen to screen, each with the server's consent, and has the club saved.
//
// The server's answer to the save says nothing. When it turns out later that there is no club, the next creation begins where
// the manager was.
class BuildTeamMediator final : public Mediator {
public:
    static constexpr const char* NAME = "buildTeamMediator";
    explicit BuildTeamMediator(const Ref<View>& view);
    void onRegister() override;
    void onRemove() override;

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
    void nameIsFree();
    void drawSquad();
    void save();
    void tryAgain();

    const Ref<Needed> needed_;
    Ref<DisplayObject> screen_; // none while the club is being saved

    ClubChoice choice_;
    std::string askedName_;
    bool notSaved_ = false; // the server has no club, perhaps because somebody took the name first
};

}
