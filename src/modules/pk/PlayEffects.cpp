#include "modules/pk/PlayEffects.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/Remark.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "modules/pk/BallInPlay.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/PlayerImg.h"
#include "platform/Text.h"

namespace pk {

namespace {

constexpr int settingOfClips = 5, settingOfRuns = 8;
constexpr int oneShownOfRankFight = 12;
constexpr int shakeTicks = 25, shakeTick = 55, shakeReach = 10;

struct StatLook {
    std::string_view attr;
    const char* symbol;
    const char* word;
    bool praised; // it can put a player in the light
};
constexpr StatLook statLooks[] = {{"PTS", "Pts_Effect", "DF", true}, {"AST", "Ast_Effect", "ZG", true},
    {"BLK", "Blk_Effect", "GM", true}, {"STL", "Stl_Effect", "QD", true}, {"REB", "Reb_Effect", "LB", true},
    {"TO", "To_Effect", "SW", false}, {"PF", "Pf_Effect", "FG", false}};

const StatLook* statLookOf(std::string_view attr)
{
    const auto found = std::ranges::find(statLooks, attr, &StatLook::attr);
    return found == std::end(statLooks) ? nullptr : found;
}

// At least so many, of which those that the text lacks are empty.
std::vector<std::string> fieldsOf(const std::string& told, std::string_view separator, std::size_t count)
{
    std::vector<std::string> fields = text::split(told, separator);
    fields.resize(std::max(fields.size(), count));
    return fields;
}

}

PlayEffects::PlayEffects(PkBack& back)
    : back_(back)
    , match_(back.match)
    , ball_(back.add(make<BallInPlay>(back)))
{
    art::load("pkEffect");
}

PlayEffects::~PlayEffects() = default;

void PlayEffects::addOverCourt(const Ref<Container>& effect)
{
    effect->deaf = effect->childrenDeaf = true;
    int place = back_.count();
    for (const char* const above : {"BenchBarMc", "LookOnMc", "PKReport", "liveText", "miniChat"})
        if (const Ref<DisplayObject> pane = back_.find(above))
            place = std::min(place, back_.indexOf(pane.get()));
    back_.insert(effect, place);
}

// --- A play ---------------------------------------------------------------------------------------------------------

void PlayEffects::showPlay(const PKWordData& play)
{
    if (play.round && ObjUtil::getMyGameConfig(settingOfClips) == 1)
        ball_->show(*play.round);
    ++plays_;
    for (const Ref<PKTopicPlayerMsgDate>& change : play.playerScoreList) {
        const Team& team = match_->teamOf(ObjUtil::toNumber(change->teamId));
        const Ref<PKPlayerPosData> player = team.player(change->playerId);
        if (!player)
            continue;
        const Ref<PlayerImg> figure = back_.figureOf(team, change->playerId);
        if (change->attr == "PF") {
            player->pf = *player->pf + 1;
            if (figure)
                figure->updateFoulNum();
        }
        showEffect(figure, change->attr, change->value);
    }
}

void PlayEffects::showEffect(const Ref<PlayerImg>& figure, const std::string& attr, int value)
{
    if (match_->rankFight() && ++rfightCount_ % oneShownOfRankFight != 0)
        return;
    const StatLook* const look = statLookOf(attr);
    if (!look || !figure)
        return;
    const Ref<View> popUp = make<View>(look->symbol);
    popUp->name = look->symbol;
    popUp->write("val", w(look->word) + "+" + std::to_string(value));
    const double bottom = figure->y() - makeRoomOver(*figure);
    popUp->place(std::round(figure->middle().x - popUp->width() / 2), bottom - popUp->height());
    popUps_.push_back({popUp.get(), figure, plays_});
    addOverCourt(popUp);
    Tween::to(
        popUp, 1, {.y = popUp->y() - 30}, Ease::standard, {popUp.get(), [popUp = popUp.get()] { ObjUtil::hideMC(popUp, 0.5); }});
}

// Those of earlier plays go, so that they never pile up. Tells how high those of this play stand on each other.
double PlayEffects::makeRoomOver(const PlayerImg& figure)
{
    std::erase_if(popUps_, [](const PopUp& one) { return !one.shown; });
    double height = 0;
    for (const PopUp& one : popUps_) {
        if (one.over.peek() != &figure)
            continue;
        if (one.play == plays_)
            height += one.shown.lock()->height();
        else
            one.shown.lock()->leave();
    }
    return height;
}

void PlayEffects::showLight(double clubId, const std::string& playerAndValue, const std::string& figure)
{
    const std::vector<std::string> fields = fieldsOf(playerAndValue, "|", 2);
    const Ref<View> banner = make<View>("Pk_PkLightEffect");
    banner->name = "PkLightEffect";
    banner->writeHtml("tipEffect/tname", ObjUtil::swapColor(match_->teamOf(clubId).name(), match_->colorOf(clubId)));
    banner->write("tipEffect/callname",
        w(match_->isStandBy                  ? "StarInfo"
                : clubId == Global::myTeamId ? "OwerInfo"
                                             : "OtherInfo"));
    if (const StatLook* const look = statLookOf(figure); look && look->praised)
        banner->write("tipEffect/attval", w(look->word) + " " + fields[1]);
    banner->put("tipEffect/cardPos", CommonUIGet::getFiledPlayer(text::toInt(fields[0]), {.pos = true, .lock = false}));
    back_.remove(back_.find(banner->name).get());
    addOverCourt(banner);
}

// --- Remarks and runs -----------------------------------------------------------------------------------------------

void PlayEffects::playerSpeak(const std::string& told, const std::string& kind)
{
    const std::vector<std::string> fields = fieldsOf(told, "-", 3);
    const Team& team = match_->teamOf(text::toNumber(fields[0]));
    if (kind == "A")
        return showRun(&team == &match_->me, fields[1]);
    if (const Ref<PlayerImg> figure = back_.figureOf(team, text::toInt(fields[1])); figure && (kind == "B" || kind == "C"))
        showRemark(*figure, kind == "B", fields[2], &team == &match_->me ? ownBubble_ : otherBubble_);
}

void PlayEffects::showRun(bool own, const std::string& points)
{
    if (ObjUtil::getMyGameConfig(settingOfRuns) != 1 || match_->rankFight() || RookieConst::rookieMask)
        return;
    const Ref<View> banner = make<View>("GongJIBo");
    banner->name = "GongJIBo";
    banner->write("ball/gjtxt/nums", own ? points + "-0" : "0-" + points);
    banner->write("ball/gjtxt/caption", w("scoringRun"));
    banner->y((Global::mainHeight + 100 - banner->part("room")->height()) / 2);
    back_.remove(back_.find(banner->name).get());
    addOverCourt(banner);
    if (!std::exchange(isShock_, true))
        shock(shakeTicks);
}

// It moves the screen in its panel, which others slide meanwhile.
void PlayEffects::shock(int ticksLeft)
{
    back_.centre();
    back_.y(0);
    isShock_ = ticksLeft > 0;
    if (!isShock_)
        return;
    const int reach = 1 + (shakeReach - 1) * ticksLeft / shakeTicks;
    back_.place(back_.x() + ObjUtil::getRandomInt(-reach, reach), ObjUtil::getRandomInt(-reach, reach));
    later(shakeTick, this, [this, ticksLeft] { shock(ticksLeft - 1); });
}

void PlayEffects::showRemark(const PlayerImg& figure, bool scores, const std::string& count, Weak<DisplayObject>& bubbleOfSide)
{
    if (const Ref<DisplayObject> before = bubbleOfSide.lock())
        before->leave();
    const double tip = figure.middle().x;
    const bool toTheLeft = tip + Remark::reach > PkBack::screen().right();
    const Ref<Remark> bubble = make<Remark>(
        w(scores ? "inScores" : "noteScores", text::escaped(count)), scores ? Remark::boast : Remark::sulk, toTheLeft);
    bubbleOfSide = bubble.get();
    bubble->place(tip, figure.y() + 16);
    addOverCourt(bubble);
    for (const PopUp& one : popUps_) { // they are gone long before it
        const Ref<DisplayObject> popUp = one.shown.lock();
        if (!popUp || popUp->parent() != &back_)
            continue;
        back_.insert(bubble, std::min(back_.indexOf(bubble.get()), back_.indexOf(popUp.get())));
        if (one.over.peek() == &figure) // beside his words
            popUp->x(toTheLeft ? std::min(tip, PkBack::screen().right() - popUp->width())
                               : std::max(tip - popUp->width(), PkBack::screen().x));
    }
}

}
