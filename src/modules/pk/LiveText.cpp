#include "modules/pk/LiveText.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/RadioGroup.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/RookieConst.h"
#include "common/stores/TacticsInfo.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/PkMediator.h"
#include "modules/pk/PlayEffects.h"
#include "modules/pk/PlayKind.h"
#include "modules/pk/TechCount.h"
#include "modules/pk/commentary.h"
#include "platform/Text.h"

namespace pk {

namespace {

constexpr std::size_t maxRecord = 50;
constexpr int clipsAPeriod = 2;
constexpr double feedLineSize = 22, feedLineGap = 10, feedMoveSeconds = 0.2;
constexpr const char* periodWords[] {"First", "Second", "Third", "Fourth"};

}

LiveText::LiveText(PkMediator& media, const Ref<Match>& match)
    : View("", "Pk")
    , media_(media)
    , match_(match)
    , strip_(add(make<View>("FirstWord")))
    , panel_(make<View>("Pk_LiveText"))
    , panelHeight_(panel_->height())
    , pane_(panel_->add(make<TouchScrollPane>()))
    , lines_(make<Container>())
{
    name = "liveText";
    strip_->name = "strip";
    strip_->y(-stripHeight);
    strip_->part("words")->deaf = true;
    strip_->onTap("btn_view", [this] { showLive(); });
    showOnStrip(w("feedWaits"));

    panel_->name = "feed";
    panel_->clipRect(Rect {0, 0, stripWidth, 0});
    panel_->onTap("btn_view", [this] { hideLive(); });
    const Rect area = panel_->part("txt_con")->bounds();
    pane_->horizontalScrollPolicy = TouchScrollPane::OFF;
    pane_->setScroll(area.x, area.y, area.width, area.height);
    pane_->source(lines_);

    const Ref<DisplayObject> anchor = panel_->part("btntxt");
    const Ref<RadioGroup> tabs = panel_->add(make<RadioGroup>(anchor->x(), anchor->y(), [this](const Value& kind) {
        showType_ = Kind(kind.integer());
        pane_->refreshPane();
        showText();
    }));
    tabs->radios = {make<Radio>(w("AllText"), int(play)), make<Radio>(w("SystemText"), int(system))};
    tabs->init(int(play));

    addBoxScoreButton();
}

LiveText::~LiveText() = default;

// --- Plays ----------------------------------------------------------------------------------------------------------

void LiveText::addLiveText(const PKWordData& word)
{
    const int step = word.stepRound->step, caseId = word.round->caseId;
    tell("Engine", "playPkPartSound", caseId);
    const std::string line = commentary(word, *match_);
    if (!line.empty())
        addText(dated(step, line));
    showEffect(caseId, line);
    if (std::exchange(curStep, step) != step)
        playNum_ = 0;
}

std::string LiveText::dated(int step, const std::string& line) const
{
    return "（" + w(step >= 1 && step <= 4 ? periodWords[step - 1] : "AddTime") + "）" + line;
}

void LiveText::showEffect(int caseId, const std::string& line)
{
    const bool block = PlayKind::isBlock(caseId);
    const bool dunk = (caseId == PlayKind::basket || caseId == PlayKind::assistedBasket)
        && (line.find("扣篮") != line.npos || line.find("扣籃") != line.npos);
    if (!(block || dunk) || ObjUtil::getMyGameConfig(5) != 1 || !parent() || RookieConst::rookieMask) // it would cover a lesson
        return;
    parent()->remove(parent()->find("VideoEffect").get());
    const Ref<Clip> clip = playNum_ < clipsAPeriod ? art::find(dunk ? "DunkEffect" : "BlocksEffect") : nullptr;
    if (!clip)
        return;
    ++playNum_;
    clip->name = "VideoEffect";
    media_.back->effects->addOverCourt(clip);
}

// --- Events ---------------------------------------------------------------------------------------------------------

void LiveText::addInfoText(const std::string& text)
{
    addText(dated(curStep,
        match_->named(text, ObjUtil::swapColor(match_->me.name(), Sides::ownColor),
            ObjUtil::swapColor(match_->opp.name(), Sides::otherColor))));
}

void LiveText::addTalentText(double clubId)
{
    if (const Team* const side = match_->of(clubId))
        addText(w("talentMsg", side->name(), match_->otherThan(*side).name(), side->name()), system);
}

// Only the own club's new tactic is named.
void LiveText::addTacticalText(double clubId, const std::string& kind, const std::string& tacticId)
{
    if (match_->isStandBy || clubId != match_->me.id)
        return addText(ObjUtil::swapColor(w("OtherTacticalMsg", whoIs(clubId)), "#00b42a"), system);
    const int type = kind == "1" ? TacticsInfo::attack : TacticsInfo::defence;
    addText(
        w("MeTacticalInfo", Global::word(kind == "1" ? "Att" : "Def"), TacticsInfo::nameOf(type, text::toInt(tacticId))), system);
}

void LiveText::addPropText(const std::string& text)
{
    addText(match_->named(text, whoIs(match_->me.id), whoIs(match_->opp.id)), system);
}

void LiveText::addPkStopText(double clubId)
{
    addText(clubId == 0 ? w("halfStop") : w("stopInfo", whoIs(clubId)), system);
}

std::string LiveText::whoIs(double clubId) const
{
    if (!match_->isStandBy)
        return w(clubId == match_->me.id ? "You" : "OtherInfo");
    const Team* const side = match_->of(clubId);
    return side ? side->name() : "";
}

// --- The lines ------------------------------------------------------------------------------------------------------

void LiveText::addText(const std::string& html, Kind kind)
{
    const auto line
        = std::make_shared<Line>(Line {kind == system ? ObjUtil::swapColor(w("SystemMsg"), "#ff0000") + " " + html : html});
    allMsg_.push_back(line);
    if (kind == system)
        sysMsg_.push_back(line);
    else
        showOnStrip(text::part(html, text::find(html, "）") + 1));
    for (auto* const list : {&allMsg_, &sysMsg_})
        if (list->size() > maxRecord)
            list->pop_front();
    showText();
}

// One line if it fits, else two smaller ones.
void LiveText::showOnStrip(const std::string& html)
{
    const Ref<TextField> words = strip_->part<TextField>("words");
    for (const double size : {feedLineSize, 18.0, 15.0}) {
        const Ref<TextFormat> format = words->format()->copy();
        format->size = size;
        format->leading = -3;
        words->format(format);
        words->html(html);
        if (words->lines() <= (size == feedLineSize ? 1 : 2))
            break;
    }
    words->y(std::round((stripHeight - words->textHeight()) / 2) - 2);
}

// Nothing moves under a finger that drags, and nothing is laid out that nobody sees.
void LiveText::showText()
{
    if (!open_ || pane_->lock)
        return;
    const auto& list = showType_ == system ? sysMsg_ : allMsg_;
    lines_->clear();
    double y = 0;
    for (auto line = list.rbegin(); line != list.rend(); ++line) {
        Ref<TextField>& field = (*line)->shown;
        if (!field) {
            field = make<TextField>();
            const Ref<TextFormat> format = make<TextFormat>();
            format->size = feedLineSize;
            field->format(format);
            field->wraps(true);
            field->width(pane_->width() - feedLineGap);
            field->html((*line)->html);
            field->height(field->textHeight() + 4);
        }
        lines_->add(field)->y(y);
        y += field->height() + feedLineGap / 2;
    }
    panel_->sayEmpty("empty", list.empty(), w("feedEmpty"));
    pane_->update(false);
}

// --- Opening and closing --------------------------------------------------------------------------------------------

void LiveText::showLive()
{
    if (moving_ || open_)
        return;
    add(panel_);
    if (parent())
        parent()->add(Ref(this));
    move(true);
    showText();
}

void LiveText::hideLive()
{
    if (moving_ || !open_)
        return;
    insert(strip_, 0);
    move(false);
}

void LiveText::move(bool open)
{
    open_ = open;
    moving_ = true;
    const double height = open ? panelHeight_ : 0;
    Tween::to(panel_, feedMoveSeconds, {.y = -height, .clipRect = Rect {0, 0, stripWidth, height}},
        open ? Ease::backOut : Ease::backIn, Callback(this, [this, open] {
            moving_ = false;
            (open ? strip_ : panel_)->leave();
        }));
}

// --- The box score --------------------------------------------------------------------------------------------------

void LiveText::addBoxScoreButton()
{
    const Ref<View> corner = add(make<View>("Pk_FeedCorner"));
    corner->place(stripWidth, -stripHeight);
    corner->addButton(
        "techBtn", w("TechCount"), [this] { showBoxScore(); }, GeneralBtn::quiet);
}

void LiveText::hideBoxScore()
{
    if (techmc)
        techmc->leave();
}

void LiveText::showBoxScore()
{
    hideBoxScore();
    if (!techmc)
        techmc = make<TechCount>(media_, match_);
    ObjUtil::addMC(Global::main, techmc);
    techmc->init();
}

}
