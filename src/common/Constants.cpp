#include "common/Constants.h"

#include "common/Service.h"
#include "common/stores/RookieConst.h"

#include <algorithm>
#include <array>

const std::vector<BigModule> Constants::bigModule {
    {.name = "City", .bars = {.hd = true, .bt = true, .tp = true, .sta = true}, .place = BigModule::scenery, .items = true},
    {.name = "Office", .bars = {.hd = true}, .place = BigModule::scenery, .modesMenu = BigModule::closes, .artFirst = true},
    {.name = "Court",
        .bars = {.hd = true, .hideBar = true},
        .place = BigModule::scenery,
        .modesMenu = BigModule::closes,
        .items = true},
    {.name = "Draft", .opensAgain = false},
    {.name = "Swap", .place = BigModule::inView, .leadsBack = true, .opensAgain = false},
    {.name = "FreeBuy"},
    {.name = "Duplicate", .bars = {.bt = true}},
    {.name = "VireoTeam", .opensAgain = false},
    {.name = "PkHall",
        .bars = {.bt = true, .task = true},
        .modesMenu = BigModule::waits,
        .firstPage = "showPkTableList",
        .items = true},
    {.name = "Pk"},
    {.name = "Npc",
        .bars = {.bt = true, .task = true},
        .bottomBarFrom = RookieConst::kxlGameMd, // the beginners' ladder fills the screen
        .modesMenu = BigModule::returns,
        .yieldsToMatch = true},
    {.name = "CupGame"},
    {.name = "WpGame", .bars = {.bt = true, .task = true}, .modesMenu = BigModule::returns, .firstPage = "initWpGameHall"},
    {.name = "ArenaFight"},
    {.name = "LadderGame", .bars = {.bt = true, .task = true}},
    {.name = "AthleticsGame"},
};

const BigModule& Constants::bigModuleOf(const std::string& name)
{
    static const BigModule none;
    const auto found = std::ranges::find(bigModule, name, &BigModule::name);
    return found == bigModule.end() ? none : *found;
}

const std::map<std::string, std::vector<std::string>> Constants::modulePic = [] {
    std::map<std::string, std::vector<std::string>> pictures {{"Loader", {"loadBack"}}, {"BuildTeam", {"loadBack"}},
        {"Login", {"loginBack"}}, {"Office", {"officeBack", "commonBack"}}, {"Court", {"courtBack"}}, {"Draft", {"draftBack"}},
        {"Swap", {"marketBack", "swapBack"}}, {"FreeBuy", {"marketBack"}}, {"Npc", {"npcVireoBack", "npcBack"}},
        {"Pk", {"PkBackData", "TechCount"}}, {"City", {"cityBack"}}, {"TeamWill", {"TeamWillBack"}}, {"Famous", {"famousBack"}},
        {"Duplicate", {"vireoBack"}}};
    for (const char* module : {"Shop", "Prop", "TeamInfo", "RankTop", "Task", "Tactical", "Scouts", "MyTeamPlayer", "League",
             "PkHall", "Honor", "Equ", "ActiveInfo", "Invite", "Main", "Talent", "GameData", "ExtremePK", "AuctionPlayer",
             "Holiday", "MatchQuiz", "NoviceBag", "CollectPlayers", "Maze"})
        pictures[module] = {"commonBack"};
    for (const char* module : {"CupGame", "WpGame", "GameManage", "VireoTeam", "GameServices", "ArenaFight", "LadderGame",
             "FamousPK", "Luck", "AthleticsGame"})
        pictures[module] = {};
    return pictures;
}();

namespace {

std::map<std::pair<int, std::string>, std::string> replyNames; // by message type and module

}

void Constants::regSocket(int type, const std::string& notification, const std::string& module)
{
    replyNames[{type, module}] = notification;
    if (const auto known = socketEvent.find(type); known != socketEvent.end() && known->second == notification)
        return;
    socketEvent[type] = notification;
    eventModule[type] = module;
}

const std::string& Constants::replyName(int type, const std::string& module)
{
    const auto own = replyNames.find({type, module});
    return own == replyNames.end() ? socketEvent.at(type) : own->second;
}

void Constants::unRegSocket(int, const std::string&) { }

bool Constants::isQuestion(int type)
{
    constexpr std::array none {Service::ADDTEAMDRINK, Service::CLEARTALENT, Service::LEAGUEGAMESELECTTEAM,
        Service::LEAGUERESTARTWCMODE, Service::FAMOUSPK_KICK, Service::FAMOUSPK_READY, Service::FAMOUSPK_READY_CANCLE,
        Service::FAMOUSPK_POSSWAP, Service::PKStarFansService_showMain, Service::GUIDE};
    return std::ranges::find(none, type) == none.end();
}

void Constants::init()
{
    socketEvent.clear();
    eventModule.clear();
    replyNames.clear();
}
