#include "modules/pk/ForPlayersMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "common/util/ImageUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "modules/pk/BenchBar.h"
#include "modules/pk/LiveText.h"
#include "modules/pk/OperateBack.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/PkMediator.h"
#include "modules/pk/PlayerImg.h"
#include "platform/Text.h"

namespace pk {

namespace {

constexpr double benchFades = 0.2;

std::string nameInSwap(int playerId)
{
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(playerId);
    return known ? text::escaped(known->shortName) : "";
}

}

ForPlayersMediator::ForPlayersMediator(PkMediator& match)
    : Mediator(NAME, match.viewComponent(), "Pk")
{
    hears(Service::PKCHANGEPLAYER, "changePlayer", &ForPlayersMediator::respondToChangePlayer);
}

ForPlayersMediator::~ForPlayersMediator() = default;

void ForPlayersMediator::initParentBack(PkBack& back)
{
    back_ = &back;
    Global::changePos = false;
}

void ForPlayersMediator::onRemove()
{
    Global::changePos = false;
}

// --- The bench ------------------------------------------------------------------------------------------------------

void ForPlayersMediator::showBenchPlayers()
{
    if (benchBg_)
        return;
    const Rect screen = PkBack::screen(), window = back_->part("bh1txt")->bounds();
    benchBg_ = back_->add(
        ImageUtil::drawOutRect(screen.width, screen.height, window.x - screen.x, window.y, window.width, window.height));
    benchBg_->name = "BenchBackMc";
    benchBg_->x(screen.x);
    benchBg_->alpha(0);
    benchBg_->on(events::click, this, [this](Event& tap) {
        tap.stopAtOnce();
        closeBenchBar();
    });
    fade_ = Tween::to(benchBg_, benchFades, {.alpha = 0.8}, Ease::standard, {this, [this] { showBenchBar(); }});
}

void ForPlayersMediator::showBenchBar()
{
    const Ref<BenchBar> bar = back_->add(make<BenchBar>(back_->match->me));
    const Rect court = back_->part("backTxt")->bounds();
    bar->place(court.width / 2 + 16, std::round((court.height - bar->height()) / 2));
    presses_ = back_->on(events::press, this, [this](Event& press) {
        playerImgDown(press);
        advise();
    });
    advise();
}

void ForPlayersMediator::closeBenchBar()
{
    if (!benchBg_)
        return;
    loss();
    presses_.remove();
    back_->remove(back_->benchBar().get());
    fade_->stop();
    const Ref<Container> dark = std::exchange(benchBg_, nullptr);
    dark->deaf = dark->childrenDeaf = true;
    Tween::to(dark, benchFades, {.alpha = 0}, Ease::standard, Callback(this, [this, dark] {
        dark->leave();
        Global::changePos = bool(benchBg_);
    }));
    if (RookieConst::step() >= RookieConst::changePlayer && RookieConst::step() < RookieConst::useProp && Global::isPkNow)
        tell("Rookie", "go");
}

// --- Tap and tap ----------------------------------------------------------------------------------------------------

void ForPlayersMediator::playerImgDown(Event& press)
{
    const std::vector<Ref<PlayerImg>> figures = back_->ownFigures();
    const auto found
        = std::ranges::find_if(figures, [&](const Ref<PlayerImg>& one) { return press.target->isInside(one.get()); });
    if (found == figures.end())
        return loss();
    const Ref<PlayerImg>& figure = *found;
    if (dropped_ || figure == curDrag_ || !Team::canPlay(*figure->pydata))
        return;
    if (curDrag_ && (curDrag_->pos > 0 || figure->pos > 0))
        dropOn(*figure);
    else
        pick(figure);
}

void ForPlayersMediator::pick(const Ref<PlayerImg>& figure)
{
    loss();
    curDrag_ = figure;
    PlayerTips::removePlayerTips();
    const Ref<Clip> frame = art::make("Pk_PickFrame");
    frame->name = "selectEffect";
    figure->insert(frame, 0);
    for (const Ref<PlayerImg>& other : back_->ownFigures())
        other->highlight(back_->match->me.suits(*figure->pydata, *other->pydata));
}

void ForPlayersMediator::loss()
{
    for (const Ref<PlayerImg>& figure : back_->ownFigures())
        figure->highlight(false);
    if (const Ref<PlayerImg> picked = std::exchange(curDrag_, nullptr))
        picked->remove(picked->find("selectEffect").get());
}

void ForPlayersMediator::dropOn(const PlayerImg& target)
{
    const Ref<PlayerImg> picked = curDrag_;
    loss();
    if (!askFor(*picked, target))
        return;
    dropped_ = picked;
    from_ = {picked->x(), picked->y()};
    const Point over = picked->parent()->fromStage(target.onStage({}));
    picked->parent()->add(picked)->place(over.x, over.y);
    givesUp_ = later(LoadingBar::patience, this, [this] { putBack(); });
    if (!back_->operateMc || !back_->operateMc->isStoping)
        closeBenchBar();
}

// Marks for the guide the change that gains most: who had best come on, and for whom. Who is picked is one of the two.
void ForPlayersMediator::advise()
{
    if (RookieConst::step() > RookieConst::changePlayer)
        return;
    const auto strength = [](const PKPlayerPosData& player, int slot) {
        const Player::Rating rating = Player::equPlayer(player.playerId);
        const double freshness = 100 + player.power;
        return (rating.attack + rating.defence) * Player::getPos(slot, player.playerId) * freshness;
    };
    const Team& team = back_->match->me;
    const auto mayBe = [this](const PKPlayerPosData& one) {
        return Team::canPlay(one) && (!curDrag_ || curDrag_->playerId == one.playerId || (curDrag_->pos > 0) != (*one.pos > 0));
    };
    int comes = 0, goes = 0;
    double most = std::numeric_limits<double>::lowest();
    for (const Ref<PKPlayerPosData>& coming : team.bench)
        for (const CourtSlot& slot : team.field) {
            if (!slot.pobj || !mayBe(*coming) || !mayBe(*slot.pobj)
                || team.hasSamePlayerInField(slot.pobj->playerId, coming->playerId))
                continue;
            if (const double gain = strength(*coming, slot.pos) - strength(*slot.pobj, slot.pos); gain > most) {
                most = gain;
                comes = coming->playerId;
                goes = slot.pobj->playerId;
            }
        }
    for (const Ref<PlayerImg>& figure : back_->ownFigures())
        figure->advise(figure->playerId == comes ? "comesOn" : figure->playerId == goes ? "goesOff" : "");
}

bool ForPlayersMediator::askFor(const PlayerImg& picked, const PlayerImg& target)
{
    if (!Global::isPkNow)
        return false;
    const PlayerImg& leaving = picked.pos > 0 ? picked : target;
    const PlayerImg& coming = picked.pos > 0 ? target : picked;
    if (coming.pos <= 0 && back_->match->me.hasSamePlayerInField(leaving.playerId, coming.playerId)) {
        CommonUIGet::alertBox(w("samePlayer"));
        return false;
    }
    ask(Service::PKCHANGEPLAYER,
        {{"playerId", coming.playerId}, {"index", leaving.pos}, {"sec", StateUtil::getChangePlayerTime()}}, Overlay::none);
    return true;
}

void ForPlayersMediator::putBack()
{
    cancel(givesUp_);
    const Ref<PlayerImg> figure = std::exchange(dropped_, nullptr);
    if (!figure || !figure->parent())
        return;
    if (figure->pos > 0)
        back_->standOnCourt(figure);
    Tween::to(figure, 0.1, {.x = from_.x, .y = from_.y});
}

void ForPlayersMediator::respondToChangePlayer(Ref<DefaultData> reply)
{
    if (refused(*reply))
        putBack();
    if (RookieConst::step() <= RookieConst::changePlayer)
        tell("Rookie", "go");
}

// --- What the server says -------------------------------------------------------------------------------------------

void ForPlayersMediator::beginChangePlayer(
    double clubId, const std::string& first, const std::string& second, int foulOut, int side)
{
    Team& team = (side == 0 ? clubId == back_->match->me.id : side == 1) ? back_->match->me : back_->match->opp;
    const int firstId = text::toInt(first), secondId = text::toInt(second);
    if (foulOut && clubId == Global::myTeamId)
        closeBenchBar();
    if (foulOut && firstId == secondId)
        return showChangePlayerMsg("SixFoulFF", team, firstId, showName(back_->match->otherThan(team)));
    const Ref<PKPlayerPosData> a = team.player(firstId), b = team.player(secondId);
    if (!a || !b)
        return;
    const bool firstPlayed = *a->pos > 0, secondPlayed = *b->pos > 0;
    team.exchange(a, b);
    back_->renewFigure(team, firstId);
    back_->renewFigure(team, secondId);
    if (curDrag_ && !curDrag_->parent())
        loss();
    if (dropped_ && !dropped_->isInside(back_))
        putBack();

    if (foulOut)
        showChangePlayerMsg("SixFoulMsg", team, secondId, nameInSwap(firstId));
    else if (firstPlayed && secondPlayed)
        showChangePlayerMsg("PlayerPosFF", team, firstId, nameInSwap(secondId));
    else if (firstPlayed || secondPlayed)
        showChangePlayerMsg("PlayerPosBF", team, firstPlayed ? secondId : firstId, nameInSwap(firstPlayed ? firstId : secondId));
}

std::string ForPlayersMediator::showName(const Team& club) const
{
    return back_->match->isStandBy ? club.name() : w(&club == &back_->match->me ? "You" : "OtherInfo");
}

void ForPlayersMediator::showChangePlayerMsg(const char* word, const Team& club, int first, const std::string& second)
{
    back_->liveText->addText(w(word, showName(club), nameInSwap(first), second), LiveText::system);
}

}
