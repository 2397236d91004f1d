#include "modules/buildTeam/BuildTeamMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ClubName.h"
#include "common/util/ObjUtil.h"
#include "modules/buildTeam/InitPlayersMC.h"
#include "modules/buildTeam/InitSectyMC.h"
#include "modules/buildTeam/InitXPlayersMC.h"
#include "modules/buildTeam/InputTeamName.h"
#include "platform/Text.h"

namespace buildTeam {

namespace {

// An account has one club on each game server.
std::string account()
{
    return Global::userId + "@" + std::to_string(Global::shardId);
}

}

BuildTeamMediator::BuildTeamMediator(const Ref<View>& view)
    : Mediator(NAME, view, "BuildTeam")
    , needed_(make<Needed>(*this, [this] {
        if (!screen_)
            showSecretaries();
    }))
{
    view->fillScreen("loadBack");
    hears(Service::EXISTSNAME, "checkTeamName", &BuildTeamMediator::respondToCheckTeamName);
    hears(Service::RANDOMPLAYERS, "initPlayers", &BuildTeamMediator::respondToInitPlayers);
    hears(Service::SAVETEAM, "buildTeam", &BuildTeamMediator::respondToBuildTeam);
    on(Global::NETERROR, nobody); // the shell has the word
    on("linkBack", &BuildTeamMediator::respondToLinkBack);
}

void BuildTeamMediator::onRegister()
{
    if (sentClub.account != account())
        return showNaming();
    choice_ = sentClub.choice;
    tell("Engine", "clearLonginBack");
    notSaved_ = true;
    checkName(choice_.teamName);
}

void BuildTeamMediator::tryAgain()
{
    showSecretaries();
    CommonUIGet::alertPopBox(w("notSaved"), this, [] {});
}

void BuildTeamMediator::onRemove()
{
    needed_->forget();
}

void BuildTeamMediator::respondToLinkBack()
{
    needed_->again();
}

// --- Screens --------------------------------------------------------------------------------------------------------

void BuildTeamMediator::show(const Ref<DisplayObject>& screen)
{
    close();
    screen_ = screen;
    viewComponent().as<Container>()->add(screen);
    screen->alpha(0.2);
    Tween::to(screen, 0.2, {.alpha = 1});
}

void BuildTeamMediator::close(bool sound)
{
    if (const Ref<DisplayObject> screen = std::exchange(screen_, nullptr))
        ObjUtil::closeMC(nullptr, screen, sound);
}

void BuildTeamMediator::showNaming(const std::string& problem)
{
    tell("Engine", "clearLonginBack");
    const Ref<InputTeamName> naming = make<InputTeamName>([this](const std::string& name) { checkName(name); });
    naming->name(choice_.teamName);
    naming->say(problem);
    show(naming);
    const double seconds = choice_.teamName.empty() ? 0.5 : 0.3;
    naming->y(Global::mainHeight);
    Tween::to(naming, seconds, {.y = 0}, Ease::quadOut, {naming.get(), [naming = naming.get()] { naming->askForName(); }});
}

void BuildTeamMediator::showStars()
{
    show(make<InitXPlayersMC>([this] {
        choice_.selectXPId = screen_.as<InitXPlayersMC>()->selected();
        drawSquad();
    }));
}

void BuildTeamMediator::showSquad(const std::string& squad)
{
    Ref<InitPlayersMC> screen = screen_.as<InitPlayersMC>();
    if (!screen) {
        screen = make<InitPlayersMC>([this] { showSecretaries(); }, [this] { showStars(); }, [this] { drawSquad(); });
        show(screen);
    }
    choice_.initPlayers = squad;
    choice_.Xplayer = screen->show(squad);
}

void BuildTeamMediator::showSecretaries()
{
    if (choice_.sectyId == 0)
        choice_.sectyId = ConstantNames::First_Secretary;
    const auto back = [this] {
        close(true);
        showSquad(choice_.initPlayers);
    };
    const auto start = [this] {
        choice_.sectyId = screen_.as<InitSectyMC>()->chosen();
        close(true);
        checkName(choice_.teamName);
    };
    show(make<InitSectyMC>(choice_.sectyId, back, start));
}

// --- The name -------------------------------------------------------------------------------------------------------

void BuildTeamMediator::checkName(const std::string& name)
{
    if (needed_->waiting())
        return;
    const std::string problem = ClubName::problem(name, w);
    const Ref<InputTeamName> naming = screen_.as<InputTeamName>();
    if (naming)
        naming->say(problem);
    else if (!problem.empty())
        showNaming(problem);
    if (!problem.empty())
        return;
    askedName_ = name;
    needed_->ask(Service::EXISTSNAME, {{"teamName", name}});
}

void BuildTeamMediator::respondToCheckTeamName(Ref<DefaultData> reply)
{
    if (!needed_->came(Service::EXISTSNAME))
        return;
    const bool notSaved = std::exchange(notSaved_, false);
    if (reply->val != "true")
        return notSaved ? tryAgain() : nameIsFree();
    if (const Ref<InputTeamName> naming = screen_.as<InputTeamName>())
        naming->say(w("teamExists"));
    else
        showNaming(w("teamExists")); // somebody took it meanwhile
}

void BuildTeamMediator::nameIsFree()
{
    choice_.teamName = askedName_;
    if (!choice_.initPlayers.empty()) {
        close();
        return save();
    }
    // There is none when the manager went on with a squad of nobody.
    if (const Ref<InputTeamName> naming = std::exchange(screen_, nullptr).as<InputTeamName>())
        naming->fade();
    showStars();
}

// --- The squad ------------------------------------------------------------------------------------------------------

void BuildTeamMediator::drawSquad()
{
    if (choice_.selectXPId == 0)
        return CommonUIGet::alertBox(w("selectXPlayer"));
    if (!needed_->waiting())
        needed_->ask(Service::RANDOMPLAYERS, {{"playerId", choice_.selectXPId}});
}

void BuildTeamMediator::respondToInitPlayers(Ref<DefaultData> reply)
{
    if (!needed_->came(Service::RANDOMPLAYERS))
        return;
    const bool isSquad = reply->val.empty() || reply->val.find(':') != std::string::npos;
    isSquad ? showSquad(reply->val) : CommonUIGet::alertBox(whyRefused(*reply));
}

// --- The club -------------------------------------------------------------------------------------------------------

void BuildTeamMediator::save()
{
    sentClub = {account(), choice_};
    needed_->ask(Service::SAVETEAM,
        {{"teamName", choice_.teamName}, {"players", choice_.initPlayers}, {"sectyId", choice_.sectyId},
            {"accountId", Global::userId}});
}

// However late: the club is there, also when the manager no longer waits for it.
void BuildTeamMediator::respondToBuildTeam()
{
    if (Global::flg == channel::nd91 && choice_.Xplayer)
        tell("Engine", "requestANE", List<Value> {Global::share, w("feed", choice_.Xplayer->name)});
    routeNotification("createOK");
    beRemove();
}

}
