#include "modules/pk/PKReport.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/ReportShare.h"
#include "modules/pk/scoreDigits.h"
#include "platform/Text.h"

namespace pk {

namespace {

constexpr int winSound = 9, lossSound = 10;
constexpr double betweenLeaders = 1000, untilRewards = 7000;
constexpr int aFewBaskets = 5; // between two clubs: a close match
constexpr const char* honourTags[] {"MVP", "PTS", "REB", "AST"}; // by ReportPlayer::Kind, and the names of their places

// Items, then equipment, then the card.
Ref<Container> rewardIcons(const PKWinData& rewards)
{
    constexpr int aRow = 3;
    constexpr double step = 84;
    const Ref<Container> icons = make<Container>();
    icons->name = "icons";
    const auto lay = [&](const Ref<DisplayObject>& icon) {
        const int at = icons->count();
        const Rect size = icon->bounds();
        icons->add(icon)->place(
            at % aRow * step + (step - size.width) / 2 - size.x, at / aRow * step + (step - size.height) / 2 - size.y);
    };
    for (const Prize& item : Prize::listed(Prize::item, rewards.propsId))
        lay(item.icon());
    for (const Prize& article : Prize::listed(Prize::equipment, rewards.equId))
        lay(article.icon());
    for (const Prize& card : Prize::listed(Prize::card, rewards.cardId))
        if (Player::getSingleKXLPlayer(card.id)) {
            const Ref<Container> head = card.icon();
            head->scale(0.42);
            lay(head);
        }
    return icons;
}

// Whether the five on court could hardly run any more.
bool areSpent(const List<Ref<PKPlayerPosData>>& players)
{
    constexpr int barelyRuns = 55;
    int five = 0, stamina = 0;
    for (const Ref<PKPlayerPosData>& one : players)
        if (one->pos > 0) {
            ++five;
            stamina += one->power;
        }
    return stamina < five * barelyRuns;
}

}

PKReport::PKReport(const Ref<Match>& match, const BoxScores& boxScores, const Ref<PKWinData>& rewards, PkBack& back)
    : View("", "Pk")
    , back_(back)
    , match_(match)
    , frame_(make<View>("Pk_PKReport"))
    , rewards_(make<View>("Pk_ReportRewards"))
    , share_(make<ReportShare>(match->kind, match->opp.info->teamName))
{
    name = "PKReport";
    add(CommonUIGet::getNewModeBack(0, 0.8))->x(PkBack::screen().x);
    on(events::added, [this] { share_->askState(); });
    add(frame_);

    const auto [own, other] = finalScore();
    won_ = own > other;
    frame_->part<Clip>("mood")->stopAt(won_ ? 1 : 2);
    frame_->write("kind", match->kindName());
    letSecretarySpeak(std::abs(own - other));
    showClub("me", match_->me, own, won_);
    showClub("opp", match_->opp, other, !won_);
    tell("Engine", "playPartSound", won_ ? winSound : lossSound);
    if (rewards)
        fillRewards(*rewards);
    showLeaders(boxScores);

    frame_->place(artWidth / 4, Global::mainHeight / 4.0);
    frame_->scale(entranceScale);
    frame_->alpha(0.5);
    Tween::to(frame_, 0.3, {.x = 0, .y = 0, .scaleX = 1, .scaleY = 1, .alpha = 1}, Ease::standard,
        {this, [this, withRewards = bool(rewards)] { reveal(withRewards); }});
    if (RookieConst::step() <= RookieConst::useProp)
        tell("Rookie", "clear");
}

PKReport::~PKReport() = default;

// --- The result -----------------------------------------------------------------------------------------------------

// Who came too late for the last play has the periods of the start record.
std::pair<int, int> PKReport::finalScore() const
{
    if (const Ref<PKWordData> last = match_->roundData)
        return match_->ownFirst<int>(last->stepRound->homeScore, last->stepRound->awayScore);
    int home = 0, away = 0;
    for (const Ref<PKStepData>& period : match_->pkData->step) {
        home += period->homeScore;
        away += period->awayScore;
    }
    return match_->ownFirst(home, away);
}

void PKReport::showClub(const std::string& side, const Side& club, int score, bool winner)
{
    frame_->write(side + "Name", *club.info->teamName);
    frame_->put(side + "Logo", CommonUIGet::getTeamLogo(club.info->teamLogo, {.w = 88, .h = 88}));
    const Ref<Container> digits = scoreDigits(score, 1.4);
    digits->name = side + "Points";
    frame_->put(side + "Score", digits);
    frame_->part<Clip>(side + "Mark")->stopAt(winner ? 1 : 2);
}

// Of a defeat she says what it was lost by, where she can tell.
void PKReport::letSecretarySpeak(int margin)
{
    const bool close = margin <= aFewBaskets;
    frame_->part("speech")->visible(!match_->isStandBy);
    frame_->write("speech/sentence",
        w(won_                                 ? (close ? "speechWonClose" : "speechWon")
                : areSpent(match_->me.players) ? "speechLostTired"
                : close                        ? "speechLostClose"
                                               : "speechLost"));
    const Rect her = frame_->part("speech/secretary")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = frame_->part<Container>("speech"), .at = her, .kind = 2});
}

void PKReport::reveal(bool withRewards)
{
    const auto stamp = [this](int frame, const char* spot) {
        const Ref<Clip> made = frame_->add(art::make("SucWinMc"));
        made->name = frame == 1 ? "winStamp" : "lossStamp";
        made->stopAt(frame);
        made->place(frame_->part(spot)->x(), frame_->part(spot)->y());
        return made;
    };
    const Ref<Clip> win = stamp(1, won_ ? "meStamp" : "oppStamp"), loss = stamp(2, won_ ? "oppStamp" : "meStamp");
    win->scale(1.5);
    Tween::to(win, 0.5, {.scaleX = 1, .scaleY = 1}, Ease::bounceOut);
    loss->rotation(-15);
    Tween::to(loss, 0.5, {.rotation = 0});

    const int kind = match_->kind;
    const bool paidLater = kind == ConstantNames::Multi_Pk || kind == ConstantNames::Arena_Pk || kind == ConstantNames::Group_Pk;
    if (!withRewards || paidLater)
        return addButtons();
    frame_->write("hint", w("countingRewards"));
    later(untilRewards, this, [this] { showRewards(); });
}

// --- The leaders ----------------------------------------------------------------------------------------------------

// Where two claim a title, the later one has it.
void PKReport::showLeaders(const BoxScores& boxScores)
{
    std::pair<Ref<PKPlayerScoreData>, bool> leaders[std::size(honourTags)];
    for (const Side* const side : {&match_->me, &match_->opp})
        if (const auto box = boxScores.find(side->id); box != boxScores.end())
            for (const Ref<PKPlayerScoreData>& line : box->second->playerList)
                for (const std::string& tag : text::split(*line->max, ","))
                    if (const auto kind = std::ranges::find(honourTags, tag); kind != std::end(honourTags))
                        leaders[kind - honourTags] = {line, side == &match_->me};

    for (const char* const place : {"meMVP", "oppMVP"})
        frame_->part(place)->visible(false);
    if (const auto& [line, firstSide] = leaders[ReportPlayer::mvp]; line)
        showLeader(ReportPlayer::mvp, *line, firstSide);
    double delay = 0;
    for (const ReportPlayer::Kind kind : {ReportPlayer::points, ReportPlayer::rebounds, ReportPlayer::assists})
        if (const auto leader = leaders[kind]; leader.first)
            later(delay += betweenLeaders, this, [this, kind, leader] { showLeader(kind, *leader.first, leader.second); });
}

void PKReport::showLeader(ReportPlayer::Kind kind, const PKPlayerScoreData& line, bool firstSide)
{
    const Ref<DisplayObject> own = frame_->part(std::string("me") + honourTags[kind]),
                             other = frame_->part(std::string("opp") + honourTags[kind]);
    own->visible(false);
    other->visible(false);
    const Ref<ReportPlayer> card = frame_->add(make<ReportPlayer>(kind, line, firstSide));
    card->place(firstSide ? PkBack::screen().x - card->width() : PkBack::screen().right(), own->y());
    Tween::to(card, 1, {.x = (firstSide ? own : other)->x()});
}

// --- The rewards ----------------------------------------------------------------------------------------------------

void PKReport::fillRewards(const PKWinData& rewards)
{
    const auto line = [this](const char* key, int amount, bool ofFunds = false) {
        const std::string figure = (amount < 0 ? "" : "+") + (ofFunds ? say::millions(amount) : std::to_string(amount));
        return "<b>" + w(key) + " " + ObjUtil::swapColor(figure, amount < 0 ? "#ff8678" : "#ffc845") + "</b>";
    };
    const bool ladder = match_->kind == ConstantNames::Ladder_Pk;
    rewards_->name = "rewards";
    rewards_->write("title", w("gift_describe"));
    rewards_->part<Clip>("signs")->stopAt(ladder ? 2 : 1);
    rewards_->writeHtml("first", ladder ? line("PkJf", rewards.moneyJF) : line("PkPrestige", rewards.moneyRP));
    rewards_->writeHtml("second", ladder ? line("PkPrestige", rewards.moneyRP) : line("PkFund", rewards.moneyFP, true));
    if (match_->ownChallenge)
        rewards_->write("rfight", w(won_ ? "rfightWin" : "rfightlose"));
    if (const Ref<Container> icons = rewardIcons(rewards); icons->count() > 0)
        rewards_->put("pictures", icons);
    else
        rewards_->sayEmpty("nothing", true, w("noGift"));
}

void PKReport::showRewards()
{
    const Rect place = frame_->part("rewardsPos")->bounds();
    frame_->write("hint", "");
    frame_->add(rewards_)->place(place.x, place.y);
    rewards_->clipRect(Rect {0, place.height, place.width, place.height});
    Tween::to(rewards_, 0.5, {.clipRect = Rect {0, 0, place.width, place.height}});
    addButtons();
}

// --- The way out ----------------------------------------------------------------------------------------------------

void PKReport::addButtons()
{
    frame_->addButton("closeBtn", w("CloseTxt"), [this] { closeMe(); });
    if (match_->kind == ConstantNames::Guide_Pk && !match_->isStandBy)
        tell("Rookie", "feed", {}, match_->opp.info->teamName);
    if (won_)
        frame_->addButton(
            "shareBtn", w("ShareBtnTxt"), [this] { share_->share(); }, GeneralBtn::quiet);
}

void PKReport::closeMe()
{
    leave();
    share_->stop();
    if (back_.stage())
        back_.exitPkRoom(1);
}

}
