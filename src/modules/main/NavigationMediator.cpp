#include "modules/main/NavigationMediator.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/BaseMC.h"
#include "common/base/EngineInter.h"
#include "common/kit/ToRoster.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/RookieConst.h"
#include "common/util/Cookie.h"
#include "common/util/LoaderUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "display/Stage.h"
#include "engine/PadTest.h"
#include "engine/channels/Sdk.h"
#include "modules/main/MainConst.h"
#include "platform/Text.h"
#include "records/club.h"

namespace hub {

namespace {

constexpr int guideOpensUpTo = 19; // a level; how far it guides, it knows itself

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
        own, // its last step is the whole way
    };
    using Step = void (*)(NavigationMediator& hub, const Value& argument);

    std::string name;
    How how;
    std::string module = name;
    std::string first {}; // what the module is told once it is open
    Step last = nullptr; // what depends on the argument or on the club
    Step there = nullptr; // when it is the big module already
    bool silent = false;
    bool besideChat = false;
};

const NavigationMediator::Entry* NavigationMediator::entryOf(const std::string& name)
{
    using enum Entry::How;
    using Hub = NavigationMediator;
    static const Entry::Step callBack = [](Hub&, const Value& argument) { callIfFunction(argument); };
    static const Entry::Step showCity = [](Hub& hub, const Value&) { hub.cityShows(); };
    // clang-format off
    static const Entry entries[] = {
        {.name = "City", .how = big, .last = showCity, .there = showCity},
        {.name = "Court", .how = big, .there = [](Hub&, const Value&) { EngineInter::closeBigModule("Court"); }},
        {"Office", big},
        {.name = "PkHall", .how = big, .first = Constants::bigModuleOf("PkHall").firstPage},
        {.name = "WpGame", .how = big, .last = [](Hub& hub, const Value&) { hub.showTournaments(); }},
        {"Npc", big},
        {"LadderGame", big},
        {"CupGame", big},
        {"ArenaFight", big},
        {.name = "Duplicate", .how = big, .last = callBack, .there = callBack},
        {.name = "FreeBuy", .how = bigAgain, .last = callBack},
        {"SwapHall", bigAgain, "Swap", "showNewSwapHall"},
        {.name = "Draft", .how = panel, .first = "openDraftHouse"},
        {"Collect", toggling, "CollectPlayers", "showTeamCard"},
        {"Tactical", toggling},
        {"Task", toggling},
        {.name = "League",
            .how = toggling,
            .last = [](Hub&, const Value&) {
                tell("League", Global::myTeamInfo->leagerID != 0 ? "showLeagueInfo" : "showLeagueList");
            }},
        {.name = "Prop", .how = toggling, .last = callBack},
        {.name = "Shop",
            .how = toggling,
            .last = [](Hub&, const Value& item) {
                if (item.isNumber())
                    tell("Shop", "findProp", item);
            }},
        {"Active", toggling, "ActiveInfo"},
        {.name = "BuyTicket", .how = own, .last = [](Hub& hub, const Value&) { hub.showBuyTicket(); }},
        {"GameServices", toggling},
        {.name = "GameManage", .how = toggling, .silent = true},
        {.name = "Newbie",
            .how = panel,
            .first = "showNewbieGrade",
            .last = [](Hub& hub, const Value&) { hub.back_->bottomBar->showGuideButton(false); },
            .silent = true},
        {"Famous", panel},
        {"Equ", panel},
        {.name = "Scouts", .how = panel, .first = "viewMyScout"},
        {.name = "Honor",
            .how = panel,
            .last = [](Hub&, const Value& club) {
                if (!club.none())
                    tell("Honor", "showTeam", club);
            }},
        {.name = "Talent",
            .how = panel,
            .last = [](Hub&, const Value&) {
                if (RookieConst::step() <= RookieConst::talent)
                    tell("Rookie", "go");
            }},
        {"TeamWill", panel},
        {.name = "GameData", .how = panel, .first = "viewTodayFixture"},
        {.name = "MyTeamPlayer",
            .how = own,
            .last = [](Hub&, const Value& player) { ToRoster::player(Global::myTeamId, player.integer()); }},
        {.name = "RankTop",
            .how = panel,
            .last = [](Hub&, const Value& page) { // a notification and its argument
                if (!page[0].none())
                    tell("RankTop", page[0].text(), page[1], page[1].none() ? "" : page[1].text());
            }},
        {"TeamInfo", panel},
        {"TrainingCamp", panel},
        {.name = "Friend", .how = panel, .last = callBack, .silent = true, .besideChat = true},
    };
    // clang-format on
    const auto found = std::ranges::find(entries, name, &Entry::name);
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
    on("showFirstActivity", &NavigationMediator::respondToShowFirstActivity);
    on("enbleTaskBtn", &NavigationMediator::respondToEnbleTaskBtn);
    on("closeAllBaseMc", &NavigationMediator::respondToCloseAllBaseMc);
    on("closeWindowsOverRoom", &NavigationMediator::respondToCloseWindowsOverRoom);
    Global::stage->on(events::key, this, [this](Event& event) {
        if (!event.control)
            shortcut(event.text);
    });
}

// --- Opening --------------------------------------------------------------------------------------------------------

void NavigationMediator::respondToShowModule(Value argument, const std::string& name)
{
    const Entry* const entry = entryOf(name);
    if (!entry)
        return;
    const Callback then(this, [this, entry, argument] {
        if (!entry->first.empty())
            tell(entry->module, entry->first);
        if (entry->last)
            entry->last(*this, argument);
    });
    switch (entry->how) {
    case Entry::big:
        if (EngineInter::curBigModule != entry->module)
            EngineInter::openBigModule(entry->module, then);
        else if (entry->there)
            entry->there(*this, argument);
        break;
    case Entry::bigAgain:
        EngineInter::openBigModule(entry->module, then);
        break;
    case Entry::toggling:
        if (toggled(entry->module))
            break;
        [[fallthrough]];
    case Entry::panel:
        if (EngineInter::openPanel(
                entry->module, {.silent = entry->silent, .in = entry->besideChat ? Global::chatMain.get() : nullptr}))
            then();
        break;
    case Entry::own:
        then();
    }
}

void NavigationMediator::shortcut(const std::string& key)
{
    static const std::map<std::string, std::string> shortcuts {{"r", "RankTop"}, {"b", "Prop"}, {"s", "Shop"}};
    const bool rests = LoadingBar::loadUse > 0 || Global::stage->focus() || DigitKeyboard::getInstance()->stage()
        || RookieConst::rookieMask || Global::stage->find("PopBox");
    if (!rests && shortcuts.contains(key))
        respondToShowModule({}, shortcuts.at(key));
}

// The hall's first opening in a run takes its time.
void NavigationMediator::showTournaments()
{
    const auto showHall = [] { tell("WpGame", Constants::bigModuleOf("WpGame").firstPage); };
    if (std::exchange(haveOpenWpgame_, true))
        showHall();
    else
        later(1000, this, showHall);
}

// Some channels sell coupons themselves.
void NavigationMediator::showBuyTicket()
{
    if (toggled("BuyTicket"))
        return;
    const std::string shard = std::to_string(Global::shardId);
    switch (Global::flg) {
    case channel::nd91:
        tell("Engine", "addMoney", Global::userId + "," + shard, "1");
        break;
    case channel::publishing:
        tell("Engine", "addMoney5P", Global::userId + "," + shard, "1");
        break;
    case channel::baoRuan:
        BaoRuanPlatform().call("pay", {1, shard, Global::userId});
        break;
    case channel::youxiduo:
        YouXiDuoPlatform().call("pay", {1, shard});
        break;
    case channel::site2324:
        Platform2324().call("pay", {1, shard});
        break;
    default:
        EngineInter::openPanel("BuyTicket");
    }
}

// --- The city -----------------------------------------------------------------------------------------------------------

void NavigationMediator::cityShows()
{
    hidePart(Constants::bigModuleOf("City").bars);
    const int step = RookieConst::step(), level = Global::myTeamInfo->grade;
    if (level <= guideOpensUpTo && (step < RookieConst::strong || !make<Cookie>()->isCookieExist("rookie_help"))) {
        LoaderUtil::loadModule("Rookie", Global::centerMain); // a match that is still in view would take it along
        tell("Rookie", "cityShows");
    }
    const bool chats = step >= RookieConst::strong || level > MainConst::lastLevelWithoutChat;
    chats && !RookieConst::rookieMask ? PadTest::ShowChatTag() : PadTest::hideChatTag();
    if (std::exchange(RookieConst::level25, false)) {
        back_->unfoldBottomBar(); // the guide points at a button there
        tell("Rookie", "showRingUpGrade");
        make<Cookie>(4)->putCookies("haveShowRingStep" + Global::userId, "show");
    }
}

// --- The bars ---------------------------------------------------------------------------------------------------------

void NavigationMediator::respondToHidePart(Value state)
{
    hidePart({state["hd"].truth(), state["bt"].truth(), state["tp"].truth(), state["sta"].truth(), state["task"].truth(),
        state["hideBar"].truth()});
}

void NavigationMediator::respondToShowFirstActivity()
{
    back_->statusBar->removeIcon(); // from its start, and with what a level has brought that he jumped over
}

void NavigationMediator::respondToWindowsBelowBar(Value more)
{
    windowsBelowBar_ = std::max(0, windowsBelowBar_ + more.integer());
    back_->keepToStrip(windowsBelowBar_ > 0);
}

void NavigationMediator::respondToChangeBigModule(const std::string& name)
{
    const BigModule& room = Constants::bigModuleOf(name);
    BarState bars = room.bars;
    bars.bt &= Global::myTeamInfo->grade >= room.bottomBarFrom;
    hidePart(bars);
    if (room.modesMenu == BigModule::closes || room.modesMenu == BigModule::returns)
        ObjUtil::closeMC(Global::centerMain, "GameTabBtns", false);
    else if (const Ref<DisplayObject> menu = Global::centerMain->find("GameTabBtns"))
        menu->visible(room.modesMenu != BigModule::waits);
}

void NavigationMediator::hidePart(const BarState& state)
{
    back_->show(state);
    // A big module that keeps the bottom bar lies beneath it, and above a panel that waits behind.
    const Ref<Module> room = RunTime::getInstance().getMod(EngineInter::curBigModule);
    if (const int bars = Global::centerMain->indexOf(back_.get());
        state.bt && room && Global::centerMain->indexOf(room.get()) > bars)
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
