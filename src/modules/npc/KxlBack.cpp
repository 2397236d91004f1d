#include "modules/npc/KxlBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/RookieConst.h"
#include "modules/npc/NpcMediator.h"

namespace npc {

namespace {

// The ladder leads through these twice.
constexpr std::array ladderTeams {108, 116, 119, 123, 122, 106, 115, 117, 124, 125, 129, 120, 110, 121, 114, 127, 113, 101, 111,
    105, 112, 128, 118, 109, 103, 104, 130, 102, 126, 107};
constexpr int ladderStages = 60, tilesOfPage = 10, tilesOfRow = 5;
constexpr Point firstTile {50, 110}, tileStep {180, 215};
constexpr double tipLeft = 30, tipBelowUpperRow = 307, tipAboveLowerRow = 71, pointerLeftOfTile = 38;

std::string teamAt(int stage)
{
    return std::to_string(ladderTeams[std::size_t(stage) % ladderTeams.size()]);
}

}

KxlBack::KxlBack(NpcMediator& mediator)
    : View("Npc_KxlBack", "Npc")
    , mediator_(mediator)
    , tiles_(add(make<Container>()))
{
    name = "kxlBack";
    CommonUIGet::addCommBg(this, &KxlBack::close, w("kxlGame"));
    gameBegin_ = addButton("gameBegin", w("gameBegin"), [this] { begin(); });
    part("bar")->scaleX(0);
    part("trail")->visible(false);
    part("trophy")->visible(false);
}

KxlBack::~KxlBack() = default;

void KxlBack::setTeamLogo(int progress)
{
    progress = std::clamp(progress, 0, ladderStages);
    const int first = progress - progress % tilesOfPage;
    tiles_->clear();
    remove(tips_.get());
    for (int stage = first; stage < std::min(first + tilesOfPage, ladderStages); ++stage)
        addTile(stage, stage < progress ? won : stage == progress ? current : locked);
    write("progress", w("ladderProgress", progress, ladderStages));
    part("bar")->scaleX(double(progress) / ladderStages);
    write("hint", progress < ladderStages ? w("ladderHint") : "");
    part("trail")->visible(progress < ladderStages);
    part("trophy")->visible(progress == ladderStages);
    writeHtml("done", progress < ladderStages ? "" : w("ladderDone"));
    gameBegin_->visible(true);
    canBegin_ |= silence_ == 0; // or he has begun one before this came
}

void KxlBack::addTile(int stage, State state)
{
    const int at = stage % tilesOfPage;
    const Ref<View> tile = tiles_->add(make<View>(state == current ? "KXLGameLogoLight" : "KXLGameLogoBg"));
    tile->name = teamAt(stage) + "," + std::to_string(at) + "," + std::to_string(state);
    tile->place(firstTile.x + at % tilesOfRow * tileStep.x, firstTile.y + at / tilesOfRow * tileStep.y);
    const Ref<Clip> emblem = CommonUIGet::getTeamLogo(teamAt(stage), {.w = 110, .h = 110});
    emblem->alpha(state == locked ? 0.45 : 1);
    tile->put("logo", emblem);
    tile->write("tname", w("kxlGameName" + teamAt(stage)));
    tile->write("number", w("stageNumber", stage + 1));
    if (state != current) {
        tile->part("win")->visible(state == won);
        tile->part("lock")->visible(state == locked);
    }
    ObjUtil::partButton(tile, [this, stage, state, tile = tile.get()] { showDetail(stage, state, *tile); });
}

void KxlBack::showDetail(int stage, State state, const DisplayObject& tile)
{
    gameBegin_->visible(state == current);
    write("hint", state == current ? w("ladderHint") : w("ladderHintBack"));
    if (state == locked)
        return;
    if (!tips_) {
        tips_ = make<View>("KXLGameTipBg");
        tips_->name = "tips";
        tipText_ = tips_->add(TouchScrollPane::downOver(*tips_->part("textPos")));
    }
    const bool upperRow = stage % tilesOfPage < tilesOfRow;
    tips_->place(tipLeft, upperRow ? tipBelowUpperRow : tipAboveLowerRow);
    tips_->part("TopSelecteRect")->visible(upperRow);
    tips_->part("BottomSelecteRect")->visible(!upperRow);
    tips_->part(upperRow ? "TopSelecteRect" : "BottomSelecteRect")->x(tile.x() - pointerLeftOfTile);
    tips_->write("heading", w("stageNumber", stage + 1) + " · " + w("kxlGameName" + teamAt(stage)));

    const Ref<TextField> words = make<TextField>();
    words->format(CommonUIGet::setTextFormat({.size = 22, .leading = 8, .bold = false}));
    words->wraps(true);
    words->width(tipText_->width() - 8);
    words->html(w(teamAt(stage) + "Detail"));
    words->height(words->textHeight() + 4);
    tipText_->source(words);
    if (!tips_->parent())
        CommonUIGet::autoClose(add(tips_));
}

void KxlBack::begin()
{
    if (MatchCheck::firstFailing({MatchCheck::salaries})) {
        CommonUIGet::alertPopBox(w("teamSupCap"), this, [] {});
        if (RookieConst::step() == RookieConst::pk || RookieConst::step() == RookieConst::pk2)
            tell("Rookie", "clear");
        return;
    }
    if (Global::isPkNow) {
        if (Global::pkType != ConstantNames::KxlLadder_Pk)
            return CommonUIGet::alertBox(w("inOtherMatch"));
        canBegin_ = true;
        return tell("Main", "viewPk", Global::myTeamId);
    }
    if (!std::exchange(canBegin_, false))
        return;
    mediator_.ask(Service::KXLGAMEBEGIN);
    silence_ = later(LoadingBar::patience, this, [this] { answered(false); });
    if (RookieConst::step() == RookieConst::pk2)
        tell("Rookie", "go");
}

void KxlBack::answered(bool begun)
{
    cancel(std::exchange(silence_, 0));
    canBegin_ = !begun;
}

void KxlBack::close()
{
    EngineInter::closeBigModule("Npc");
    tell("City", "openGameHall");
    tell("Rookie", "clear");
}

}
