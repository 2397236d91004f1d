#include "modules/city/GameTabBtns.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "common/util/StateUtil.h"
#include "records/club.h"

namespace city {

namespace {

struct Mode {
    std::string button;
    std::string lockedFace {};
    int level = 0;
};

const Mode modes[] = {
    {"kxlGameBtn"},
    {"passionGameBtn", "passionGameClose", RookieConst::immediatlyPk},
    {"groupPkBtn", "groupPkClose", RookieConst::groupPkBtn},
    {"wpGameBtn", "wpGameClose", RookieConst::wpGameBtn},
    {"ladderGameBtn", "ladderGameClose", RookieConst::ladderGameBtn},
    {"arenaFightBtn", "arenaFightClose", RookieConst::arenaFightBtn},
    {"serversPkBtn"},
};

Ref<GameTabBtns>& theMenu = perAccount<Ref<GameTabBtns>>();

}

Ref<GameTabBtns> GameTabBtns::getInstance()
{
    if (!theMenu)
        theMenu = make<GameTabBtns>();
    return theMenu;
}

GameTabBtns::GameTabBtns()
    : BaseMC("", "City")
    , cards_(make<View>("Source_GameTabBtns"))
{
    name = "GameTabBtns";
    CommonUIGet::addCommBg(
        this, [this] { leave(); }, Global::word("PkHallWord", "title"));
    const Ref<DisplayObject> room = cards_->part("scrollTxt");
    room->leave();
    add(cards_)->place(room->x(), room->y());

    for (const Mode& mode : modes) {
        const Value words = w.raw(mode.button);
        cards_->write(mode.button + "/txt", words[0]);
        cards_->write(mode.button + "/note", words[1]);
        cards_->onTap(mode.button, [this, &mode] { play(mode.button); });
        if (mode.lockedFace.empty())
            continue;
        cards_->write(mode.lockedFace + "/txt", words[0]);
        cards_->write(mode.lockedFace + "/note", w("opensAt", mode.level));
    }
    cards_->part("serversPkBtn")->filters({StateUtil::grayFilter});
    cards_->part("serversPkBtn")->deaf = true;
}

void GameTabBtns::updateBtns()
{
    centre();
    for (const Mode& mode : modes) {
        if (mode.lockedFace.empty())
            continue;
        const bool open = Global::myTeamInfo->grade >= mode.level;
        cards_->part(mode.button)->visible(open);
        cards_->part(mode.lockedFace)->visible(!open);
    }
}

void GameTabBtns::play(const std::string& mode)
{
    const Callback takeAway(this, [this] { leave(); });
    if (mode == "passionGameBtn")
        openHall("showPkTableList", haveopenPkHall_, 400);
    else if (mode == "groupPkBtn")
        openHall("openTeamGroupPk", haveopenGroupPk_, 300);
    else if (mode == "kxlGameBtn")
        EngineInter::openBigModule("Npc", takeAway);
    else if (mode == "wpGameBtn")
        EngineInter::openBigModule("WpGame", takeAway);
    else if (mode == "ladderGameBtn")
        EngineInter::openBigModule("LadderGame", {this, [this] { waitForLadder(); }});
    else if (Global::myTeamInfo->grade < RookieConst::arenaFightBtn)
        CommonUIGet::alertBox(w("arenaTooEarly"));
    else
        EngineInter::openPanel("VersusGame");
}

// The menu would cover it, and so is away until the ladder leads back to the city.
void GameTabBtns::waitForLadder()
{
    leave();
    RunTime::getInstance().getMod("LadderGame")->on(events::removed, this, [this] {
        later(0, this, [] {
            if (EngineInter::curBigModule == "City")
                tell("City", "openGameHall");
        });
    });
}

void GameTabBtns::openHall(const std::string& notification, bool& askedBefore, double firstWait)
{
    EngineInter::openBigModule("PkHall", Callback(this, [notification, &askedBefore, firstWait] {
        const Task ask = [notification] { tell("PkHall", notification); };
        if (std::exchange(askedBefore, true))
            ask();
        else
            later(firstWait, nullptr, ask);
    }));
}

}
