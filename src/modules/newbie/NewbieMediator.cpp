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
    double y = 0;
};

const std::map<std::string, Link> links {
    {"league", {"League"}},
    {"scouts", {"Scouts", "viewMyScout"}},
    {"draft", {"Draft", "openDraftHouse"}},
    {"swap", {"Swap", "showNewSwapHall", true}},
    {"freebuy", {"Swap", "showNewSwapHall", true}},
    {"shop", {.module = "Shop", .y = 75}},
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
    const Task goThere = [&link] {
        if (!link.notification.empty())
            tell(link.module, link.notification);
    };
    const Task makeWay = [this, goThere] { // a big module may lie beneath all panels
        goThere();
        beRemove();
    };
    if (link.big)
        EngineInter::openBigModule(link.module, {this, makeWay});
    else if (EngineInter::openPanel(link.module, {.y = link.y}))
        goThere();
}

}
