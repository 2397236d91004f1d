#include "modules/main/NavigationMediator.h"

#include "common/Global.h"
#include "common/base/BaseMC.h"
#include "common/base/EngineInter.h"
#include "common/kit/ToRoster.h"
#include "common/stores/RookieConst.h"
#include "common/util/Cookie.h"
#include "common/util/LoaderUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "engine/PadTest.h"
#include "engine/channels/Sdk.h"
#include "platform/Text.h"
#include "records/club.h"

namespace hub {

namespace {

constexpr int lastGuidedLevel = 19, lastLevelWithoutChat = 4;
constexpr BarState allBars {.hd = true, .bt = true, .tp = true, .sta = true};

// A panel that is open closes when it lies on top, and comes to the front when it does not. False: it is not open.
bool toggled(const std::string& name)
{
    const Ref<Module> module = RunTime::getInstance().getMod(name);
    if (!module || !module->stage())
        return false;
    Container& around = *module->parent();
    if (around.indexOf(module.get()) == around.count() - 1)
        EngineInter::closeModule(name);
    else
        around.add(module);
    return true;
}

void callIfFunction(const Value& argument)
{
    if (const Value::Function* const function = argument.function())
        (*function)({});
}

// A module shows its window as its back view, or as the topmost thing in that.
Ref<BaseMC> windowIn(const Ref<DisplayObject>& child)
{
    const Ref<Container> whole = child.as<Container>();
    if (!whole || whole->count() == 0)
        return nullptr;
    if (!child.as<Module>())
        return child.as<BaseMC>();
    const Ref<Container> back = whole->at(0).as<Container>();
    if (!back || back.as<BaseMC>() || back->count() == 0)
        return back.as<BaseMC>();
    return back->at(back->count() - 1).as<BaseMC>();
}

void closeWindows(const Container& panel, const Ref<DisplayObject>& downTo = nullptr)
{
    const auto children = panel.children();
    for (auto child = children.rbegin(); child != children.rend() && *child != downTo; ++child)
        if (const Ref<BaseMC> window = windowIn(*child))
            window->beClose();
}

}

struct NavigationMediator::Entry {
    enum How {
        big, // takes the place of the big module, unless it is that one
        bigAgain, // also when it is
        panel,
        toggling, // a panel that the same entry closes again
    };
    std::string name;
    How how;
    std::string module = name;
    std::string first {}; // what the module is told once it is open
    double y = 0;
    bool silent = false;
};

const NavigationMediator::Entry* NavigationMediator::entryOf(const std::string& name)
{
    using enum Entry::How;
    static const Entry entries[] = {
        {"Court", big},
        {"Office", big},
        {.name = "PkHall", .how = big, .first = "showPkTableList"},
        {"WpGame", big},
        {"Npc", big},
        {"LadderGame", big},
        {"CupGame", big},
        {"ArenaFight", big},
        {"Duplicate", big},
        {"FreeBuy", bigAgain},
        {"SwapHall", bigAgain, "Swap"},
        {.name = "Draft", .how = panel, .first = "openDraftHouse"},
        {"Collect", toggling, "CollectPlayers", "showTeamCard"},
        {"Tactical", toggling},
        {.name = "Task", .how = toggling, .y = 75},
        {"League", toggling},
        {.name = "Prop", .how = toggling, .y = 75},
        {.name = "Shop", .how = toggling, .y = 75},
        {"Active", toggling, "ActiveInfo"},
        {"GameServices", toggling},
        {.name = "GameManage", .how = toggling, .silent = true},
        {.name = "Newbie", .how = panel, .first = "showNewbieGrade", .silent = true},
        {"Famous", panel},
        {"Equ", panel},
        {.name = "Scouts", .how = panel, .first = "viewMyScout"},
        {"Honor", panel},
        {"Talent", panel},
        {"TeamWill", panel},
        {.name = "GameData", .how = panel, .first = "viewTodayFixture"},
        {"RankTop", panel},
        {"TeamInfo", panel},
        {"TrainingCamp", panel},
        {.name = "Friend", .how = panel, .silent = true},
    };
    const auto found
        = std::find_if(std::begin(entries), std::end(entries), [&](const Entry& entry) { return entry.name == name; });
    return found == std::end(entries) ? nullptr : found;
}

NavigationMediator::NavigationMediator(const Ref<MainBack>& view)
    : Mediator("navigationMediator", view, "Main")
    , back_(view)
{
    on("showModule", &NavigationMediator::respondToShowModule);
    on("hidePart", &NavigationMediator::respondToHidePart);
    on("windowsBelowBar", &NavigationMediator::respondToWindowsBelowBar);
    on("changeBigModule", &NavigationMediator::respondToChangeBigModule);
    on("enbleTaskBtn", &NavigationMediator::respondToEnbleTaskBtn);
    on("closeAllBaseMc", &NavigationMediator::respondToCloseAllBaseMc);
    on("closeWindowsOverRoom", &NavigationMediator::respondToCloseWindowsOverRoom);
}

// --- Opening --------------------------------------------------------------------------------------------------------

void NavigationMediator::respondToShowModule(Value argument, const std::string& name)
{
    if (name == "City")
        return showCity();
    if (name == "BuyTicket")
        return showBuyTicket();
    if (name == "Court" && EngineInter::curBigModule == name)
        return EngineInter::closeBigModule(name);
    if (name == "Duplicate" && EngineInter::curBigModule == name)
        return callIfFunction(argument);

    if (name == "Newbie")
        back_->bottomBar->showGuideButton(false);
    if (name == "MyTeamPlayer")
        return ToRoster::player(Global::myTeamId, argument.integer());
    if (const Entry* const entry = entryOf(name))
        open(*entry, argument);
}

void NavigationMediator::open(const Entry& entry, const Value& argument)
{
    const Callback then(this, [this, &entry, argument] {
        if (!entry.first.empty())
            tell(entry.module, entry.first);
        opened(entry.name, argument);
    });
    if (entry.how == Entry::big && EngineInter::curBigModule == entry.module)
        return;
    if (entry.how == Entry::big || entry.how == Entry::bigAgain)
        return EngineInter::openBigModule(entry.module, then);
    if (entry.how == Entry::toggling && toggled(entry.module))
        return;
    Container* const panel = entry.name == "Friend" ? Global::chatMain.get() : nullptr;
    if (EngineInter::openPanel(entry.module, {.y = entry.y, .silent = entry.silent, .in = panel}))
        then();
}

// What depends on the argument or on the club.
void NavigationMediator::opened(const std::string& name, const Value& argument)
{
    if (name == "Duplicate" || name == "FreeBuy" || name == "Prop" || name == "Friend") {
        callIfFunction(argument);
    } else if (name == "WpGame" && std::exchange(haveOpenWpgame_, true)) {
        tell(name, "initWpGameHall");
    } else if (name == "WpGame") {
        later(1000, this, [] { tell("WpGame", "initWpGameHall"); });
    } else if (name == "SwapHall") {
        hidePart({.bt = true});
        tell("Swap", "showNewSwapHall");
    } else if (name == "League") {
        tell(name, Global::myTeamInfo->leagerID != 0 ? "showLeagueInfo" : "showLeagueList");
    } else if (name == "Shop" && argument.isNumber()) {
        tell(name, "findProp", argument);
    } else if (name == "Honor" && !argument.none()) {
        tell(name, "showTeam", argument);
    } else if (name == "Talent" && RookieConst::step() <= RookieConst::talent) {
        tell("Rookie", "go");
    } else if (name == "RankTop" && !argument[0].none()) {
        tell(name, argument[0].text(), argument[1], argument[1].none() ? "" : argument[1].text());
    }
}

// Some channels sell coupons themselves.
void NavigationMediator::showBuyTicket()
{
    if (toggled("BuyTicket"))
        return;
    const std::string shard = std::to_string(Global::shardId);
    switch (Global::flg) {
    case 2:
        tell("Engine", "addMoney", Global::userId + "," + shard, "1");
        break;
    case 8:
        tell("Engine", "addMoney5P", Global::userId + "," + shard, "1");
        break;
    case 14:
        BaoRuanPlatform().call("pay", {1, shard, Global::userId});
        break;
    case 15:
        YouXiDuoPlatform().call("pay", {1, shard});
        break;
    case 17:
        Platform2324().call("pay", {1, shard});
        break;
    default:
        EngineInter::openPanel("BuyTicket");
    }
}

// --- The city, and the guide that starts there ------------------------------------------------------------------------

void NavigationMediator::showCity()
{
    if (EngineInter::curBigModule != "City")
        EngineInter::openBigModule("City");
    cityShows();
}

void NavigationMediator::cityShows()
{
    hidePart(allBars);
    const int level = Global::myTeamInfo->grade;
    const bool unfinished = RookieConst::step() < RookieConst::strong || !make<Cookie>()->isCookieExist("rookie_help");
    if (unfinished && level <= lastGuidedLevel)
        startGuide();
    if ((!unfinished || level > lastLevelWithoutChat) && !RookieConst::rookieMask)
        PadTest::ShowChatTag();
    if (std::exchange(RookieConst::level25, false)) {
        tell("Rookie", "showRingUpGrade");
        make<Cookie>(4)->putCookies("haveShowRingStep" + Global::userId, "show");
    }
}

void NavigationMediator::startGuide()
{
    using R = RookieConst;
    LoaderUtil::loadModule("Rookie", Global::centerMain); // a match that is still in view would take it along
    const int step = R::step();
    if (step < R::strong || R::rookieMask)
        PadTest::hideChatTag();
    else
        PadTest::ShowChatTag();

    if (Global::isPkNow) {
        if (step <= R::useProp)
            later(200, this, [this] { sendNotification("viewPk", Global::myTeamId); });
        if (firstRookie_)
            tell("City", "openBtn");
        return;
    }
    const bool startedBefore = std::exchange(firstRookie_, true);
    if (step >= R::pk && step <= R::useProp) { // the guided match is over
        Global::myTeamInfo->helpStep = R::useProp;
        return guideGoesOn(500);
    }
    if (!startedBefore)
        return tell("Rookie", "go");
    for (const int waiting : {R::pk2, R::draft, R::level7, R::strong, R::change, R::level11})
        if (step == waiting)
            later(800, this, [] {
                if (!R::rookieMask) // a step that is on the screen waits at no gate
                    tell("Rookie", "go");
            });
    tell("City", "openBtn");
}

void NavigationMediator::guideGoesOn(double milliseconds)
{
    later(milliseconds, this, [] { tell("Rookie", "go"); });
}

// --- The bars ---------------------------------------------------------------------------------------------------------

void NavigationMediator::respondToHidePart(Value state)
{
    hidePart({state["hd"].truth(), state["bt"].truth(), state["tp"].truth(), state["sta"].truth(), state["task"].truth(),
        state["hideBar"].truth()});
}

void NavigationMediator::respondToWindowsBelowBar(Value more)
{
    windowsBelowBar_ = std::max(0, windowsBelowBar_ + more.integer());
    back_->keepToStrip(windowsBelowBar_ > 0);
}

void NavigationMediator::respondToChangeBigModule(const std::string& name)
{
    const bool inSeason = Global::myTeamInfo->grade >= RookieConst::kxlGameMd; // the beginners' ladder fills the screen
    const std::map<std::string, BarState> states {{"City", allBars}, {"Court", {.hd = true, .hideBar = true}},
        {"Office", {.hd = true}}, {"Duplicate", {.bt = true}}, {"LadderGame", {.bt = true}},
        {"PkHall", {.bt = true, .task = true}}, {"Npc", {.bt = inSeason, .task = true}}, {"WpGame", {.bt = true, .task = true}}};
    hidePart(states.contains(name) ? states.at(name) : BarState {});
    // These would lie beneath the city's menu. For the match hall it only steps aside, and is there again afterwards.
    if (name == "Court" || name == "Office" || name == "Npc" || name == "WpGame")
        ObjUtil::closeMC(Global::centerMain, "GameTabBtns", false);
    else if (const Ref<DisplayObject> menu = Global::centerMain->find("GameTabBtns"))
        menu->visible(name != "PkHall");
}

void NavigationMediator::hidePart(const BarState& state)
{
    back_->show(state);
    // A big module that keeps the bottom bar lies beneath it, and above a panel that waits behind.
    const Ref<Module> room = RunTime::getInstance().getMod(EngineInter::curBigModule);
    if (const int bars = Global::centerMain->indexOf(back_.get()); state.bt && room && Global::centerMain->indexOf(room.get()) > bars)
        Global::centerMain->insert(room, bars);
    LoaderUtil::loadModule("Effect", Global::engine);
    tell("Effect", state.hd ? "showTeamInfoFluxay" : "removeTeamInfoFluxay");
}

void NavigationMediator::respondToEnbleTaskBtn(Value state)
{
    back_->mc_task->visible(state["visible"].truth() && Global::hasTask);
}

void NavigationMediator::respondToCloseAllBaseMc()
{
    closeWindows(*Global::main);
}

void NavigationMediator::respondToCloseWindowsOverRoom()
{
    closeWindows(*Global::centerMain, back_);
}

}
