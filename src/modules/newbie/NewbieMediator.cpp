#include "modules/newbie/NewbieMediator.h"

#include "common/base/EngineInter.h"
#include "common/util/ObjUtil.h"
#include "modules/newbie/NewbiePane.h"

namespace newbie {

namespace {

struct Link {
    std::string module;
    std::string notification {};
    bool big = false;
};

const std::map<std::string, Link> links {
    {"league", {"League"}},
    {"scouts", {"Scouts", "viewMyScout"}},
    {"draft", {"Draft", "openDraftHouse"}},
    {"swap", {"Swap", "showNewSwapHall", true}},
    {"freebuy", {"Swap", "showNewSwapHall", true}},
    {"shop", {"Shop"}},
    {"wpgame", {"WpGame", "initWpGameHall", true}},
    {"talent", {"Talent"}},
    {"ranktop", {"RankTop", "viewPlayerRank"}},
    {"myvireoteam", {"VireoTeam", "showMyVireoTeamIndex"}},
    {"vireoteam", {"TeamWill"}},
    {"equ", {"Equ"}},
    {"coach", {"Tactical", "showTactical"}},
};

}

NewbieMediator::NewbieMediator(const Ref<View>& view)
    : Mediator("newbieMediator", view, "Newbie")
{
    on("showNewbieGrade", &NewbieMediator::respondToShowNewbieGrade);
}

void NewbieMediator::respondToShowNewbieGrade()
{
    const Ref<Container> back = viewComponent().as<Container>();
    if (back->find("newbiePane"))
        return;
    const Ref<NewbiePane> pane = make<NewbiePane>([this](const std::string& word) { openMoudle(word); });
    pane->cm = this;
    ObjUtil::addMC(back, pane);
}

void NewbieMediator::openMoudle(const std::string& word)
{
    if (!links.contains(word))
        return;
    const Link& link = links.at(word);
    if (!link.big)
        return EngineInter::openPanelAndTell(link.module, link.notification);
    const Task opened = [this, &link] {
        tell(link.module, link.notification);
        beRemove(); // it may lie beneath all panels
    };
    EngineInter::openBigModule(link.module, {this, opened});
}

}
