#include "modules/pk/HeadPanel.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/windows/HoverTip.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "common/util/say.h"
#include "display/Stage.h"
#include "modules/pk/PkMediator.h"
#include "modules/pk/scoreDigits.h"
#include "platform/Text.h"

namespace pk {

namespace {

constexpr int quartersOfMatch = 4, periodsInTable = 6;
constexpr int fullMorale = 100;
constexpr double digitScale = 1.3;

}

HeadPanel::HeadPanel(PkMediator& media, const Ref<Match>& match)
    : View("Pk_HeadPanel", "Pk")
    , media_(media)
    , match_(match)
    , left_ {match->me, "", {match->me, match->kind}}
    , right_ {match->opp, "2", {match->opp, match->kind}}
{
    name = "headPanel";
    write("pkname", match->kindName());
    write("homeTeamName", *match->me.info->teamName);
    write("awayTeamName", *match->opp.info->teamName);
    for (Half* half : {&left_, &right_}) {
        showClub(*half);
        offerCheer(*half);
        showTotals(*half);
    }
    for (const Ref<PKSeeTeamData>& spectator : match->pkData->seeTeamList)
        if (OtherClub::isOwn(spectator->teamId) && ObjUtil::toNumber(spectator->voteTeamId) != 0)
            voted();
    showScoreSoFar();

    const Ref<DisplayObject> table = part("mc_scoreDetails"), opener = part("mc_score_show");
    table->visible(false);
    opener->on(events::click, [this] { showScoreDetails(); });
    Global::stage->onCapture(events::press, this, [table = table.get(), opener = opener.get()](Event& press) {
        if (!press.target->isInside(table) && !press.target->isInside(opener))
            table->visible(false);
    });
}

void HeadPanel::showClub(Half& half)
{
    const Ref<PKTeamInfoData> club = half.team.info;
    const Ref<Clip> logo = CommonUIGet::getTeamLogo(club->teamLogo);
    logo->name = "logo" + half.suffix;
    put("pos_head" + half.suffix, logo);
    HoverTip::on(
        logo, [club] { return say::record(*club->win, *club->loss); }, 160);
    if (half.team.id != Global::myTeamId)
        logo->on(events::click, [club] { OtherClub::showProfile(OtherClub::of(club->teamId, club->teamName)); });

    const std::string bar = "mc_morale" + half.suffix, totals = "mc_defense" + half.suffix;
    part(bar + "/mmpic")->clipRect(Rect {0, 0, 0, part(bar + "/mmmask")->height()});
    write(bar + "/caption", w("Morale"));
    write(totals + "/txt_attval", Global::word("Att"));
    write(totals + "/txt_defval", Global::word("Def"));
    if (half.strength.rankFightRate == 0)
        return;
    const Ref<View> badge = make<View>("RFightBuffIcon");
    badge->name = "buff" + half.suffix;
    badge->write("rate", std::to_string(half.strength.rankFightRate) + "%");
    put("buffPos" + half.suffix, badge);
}

// --- Score and clock ------------------------------------------------------------------------------------------------

std::string HeadPanel::getRD2(int period)
{
    constexpr const char* labels[] = {"1ST", "2ND", "3RD", "4TH", "OT"};
    return period >= 1 && period <= int(std::size(labels)) ? labels[period - 1] : "";
}

std::string HeadPanel::clockOf(const PKStepRoundData& state)
{
    const double length = state.step <= quartersOfMatch ? 720 : 300, plays = *state.round;
    const int seconds = plays > 0 ? std::clamp(text::toInt(length / plays * (plays - *state.currRound)), 0, 1199) : 0;
    const auto two = [](int number) { return std::to_string(number / 10) + std::to_string(number % 10); };
    return two(seconds / 60) + ":" + two(seconds % 60);
}

std::pair<int, int> HeadPanel::scoresOf(const PKStepData& period) const
{
    return match_->ownFirst(*period.homeScore, *period.awayScore);
}

// Who comes in late sees the score before the next play brings it.
void HeadPanel::showScoreSoFar()
{
    int left = 0, right = 0;
    for (const Ref<PKStepData>& period : match_->pkData->step) {
        left += scoresOf(*period).first;
        right += scoresOf(*period).second;
    }
    updateScoreNum(left_, left);
    updateScoreNum(right_, right);
}

void HeadPanel::everyRound(const PKStepRoundData& state)
{
    const auto [left, right] = match_->ownFirst(*state.homeScore, *state.awayScore);
    updateScoreNum(left_, left);
    updateScoreNum(right_, right);
    write("mc_time/txt", getRD2(state.step));
    write("mc_time/txt2", clockOf(state));
}

void HeadPanel::updateScoreNum(Half& half, int score)
{
    const int before = std::exchange(half.score, score);
    if (score == before)
        return;
    const Ref<Container> holder = part<Container>("mc_score" + half.suffix);
    holder->clear();
    const Ref<Container> row = holder->add(scoreDigits(score, digitScale));
    row->place(-row->width() / 2, -row->height() / 2);
    if (before < 0)
        return;
    holder->scale(1.4);
    Tween::to(holder, 0.35, {.scaleX = 1, .scaleY = 1}, Ease::backOut);
}

void HeadPanel::updateScoreDetail(int period, double clubId, int its, int others)
{
    const bool atHome = clubId == ObjUtil::toNumber(match_->pkData->homeTeamId);
    for (const Ref<PKStepData>& entry : match_->pkData->step)
        if (entry->step == period) {
            entry->homeScore = atHome ? its : others;
            entry->awayScore = atHome ? others : its;
        }
}

void HeadPanel::showScoreDetails()
{
    const Ref<DisplayObject> table = add(part("mc_scoreDetails"));
    table->visible(!table->visible());
    parent()->add(Ref(this));
    const auto cell = [this](const std::string& field, const Value& text) { write("mc_scoreDetails/" + field, text); };
    cell("txt_name", Global::word("Team"));
    cell("mename", *left_.team.info->teamName);
    cell("oppname", *right_.team.info->teamName);
    for (int period = 1; period <= periodsInTable; ++period) {
        const Ref<PKStepData> held = match_->pkData->step.find([&](const auto& one) { return one->step == period; });
        const bool quarter = period <= quartersOfMatch;
        if (!held && !quarter)
            continue;
        const std::string number = std::to_string(period);
        cell("head" + number, quarter ? getRD2(period) : "OT" + std::to_string(period - quartersOfMatch));
        cell("mescore" + number, held ? Value(scoresOf(*held).first) : Value("–"));
        cell("oppscore" + number, held ? Value(scoresOf(*held).second) : Value("–"));
    }
}

// --- Morale and strength --------------------------------------------------------------------------------------------

void HeadPanel::updateMorale(int left, int right)
{
    showMorale(left_, std::min(left, fullMorale));
    showMorale(right_, std::min(right, fullMorale));
}

void HeadPanel::showMorale(Half& half, int morale)
{
    const std::string bar = "mc_morale" + half.suffix;
    write(bar + "/num" + half.suffix, morale);
    const Ref<DisplayObject> whole = part(bar + "/mmmask");
    const Rect filled {0, 0, whole->width() * std::max(0, morale) / fullMorale, whole->height()};
    if (half.morale)
        half.morale->stop();
    half.morale = Tween::to(part(bar + "/mmpic"), 1, {.clipRect = filled});
    if (morale == fullMorale)
        ObjUtil::addLight(whole, 2);
}

void HeadPanel::showAttAndDef()
{
    for (Half* half : {&left_, &right_}) {
        half->strength.rateLineup();
        showTotals(*half);
    }
}

void HeadPanel::showAttAndDef(const PKWordData& play)
{
    for (Half* half : {&left_, &right_}) {
        const bool away = half->team.id == ObjUtil::toNumber(play.awayTeamId);
        half->strength.coach = Player::getCoachAttDef(away ? play.awayCoach : play.homeCoach);
        const Ref<PlayerRingList> worn = away ? play.awayRingList : play.homeRingList;
        showTotals(*half, play.homeRingList && worn ? worn->ringList : List<Ref<PlayerRingData>>());
    }
}

void HeadPanel::showTotals(Half& half, const List<Ref<PlayerRingData>>& rings)
{
    const Player::Rating total = half.strength.total(rings);
    write("mc_defense" + half.suffix + "/attval", total.attack);
    write("mc_defense" + half.suffix + "/defval", total.defence);
}

// --- Cheers ---------------------------------------------------------------------------------------------------------

void HeadPanel::offerCheer(const Half& half)
{
    const std::string button = "mc_cheer" + half.suffix;
    if (!match_->isStandBy)
        return part(button)->leave();
    write(button + "/face/txt", w("Cheer"));
    if (half.team.id <= ConstantNames::Npc_TeamId)
        return part(button)->filters({StateUtil::grayFilter});
    onTap(button, [this, club = half.team.id] {
        media_.ask(spends(Service::PKVOTE), {{"pkId", *match_->pkData->pkid}, {"pkTeamId", club}, {"flag", 0}});
    });
}

void HeadPanel::voted()
{
    for (const char* name : {"mc_cheer", "mc_cheer2"})
        if (const Ref<DisplayObject> button = find(name)) {
            button->filters({StateUtil::grayFilter});
            button->silence({events::click, events::press});
            button->button = false;
        }
}

void HeadPanel::receiveVote(const PKTopicMsgData& cheer)
{
    const double clubId = ObjUtil::toNumber(cheer.teamId);
    const Team* const cheered = match_->of(clubId);
    const std::string club
        = ObjUtil::swapColor(cheered ? cheered->name() : "", clubId == Global::myTeamId ? Sides::ownColor : Sides::otherColor);
    tell("Chat", "sysMsg", w("voteInfo", ObjUtil::swapColor(text::escaped(*cheer.temp), "#00c5ff"), club, club),
        std::to_string(Service::PK));
}

}
