#include "common/Constants.h"

const std::vector<std::string> Constants::bigModule{"City", "Office", "Court", "Draft", "Swap", "FreeBuy", "Duplicate", "VireoTeam",
    "PkHall", "Pk", "Npc", "CupGame", "WpGame", "ArenaFight", "LadderGame", "AthleticsGame"};

const std::map<std::string, std::vector<std::string>> Constants::modulePic = [] {
    std::map<std::string, std::vector<std::string>> pictures{{"Loader", {"loadBack"}}, {"BuildTeam", {"loadBack"}}, {"Login", {"loginBack"}},
        {"Office", {"officeBack", "commonBack"}}, {"Court", {"courtBack"}}, {"Draft", {"draftBack"}}, {"Swap", {"marketBack", "swapBack"}},
        {"FreeBuy", {"marketBack"}}, {"Npc", {"npcVireoBack", "npcBack"}}, {"Pk", {"PkBackData", "TechCount"}}, {"City", {"cityBack"}},
        {"TeamWill", {"TeamWillBack"}}, {"Famous", {"famousBack"}}, {"Duplicate", {"vireoBack"}}};
    for (const char* module : {"Shop", "Prop", "TeamInfo", "RankTop", "Task", "Tactical", "Scouts", "MyTeamPlayer", "League", "PkHall", "Honor",
             "Equ", "ActiveInfo", "Invite", "Main", "Talent", "GameData", "ExtremePK", "AuctionPlayer", "Holiday", "MatchQuiz", "NoviceBag",
             "CollectPlayers", "Maze"})
        pictures[module] = {"commonBack"};
    for (const char* module : {"CupGame", "WpGame", "GameManage", "VireoTeam", "GameServices", "ArenaFight", "LadderGame", "FamousPK", "Luck",
             "AthleticsGame"})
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

void Constants::unRegSocket(int, const std::string&) {}

void Constants::init()
{
    socketEvent.clear();
    eventModule.clear();
    replyNames.clear();
}
