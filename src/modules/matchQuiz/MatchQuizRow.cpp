#include "modules/matchQuiz/MatchQuizRow.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/CheckBox_Btn.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"
#include "records/club.h"

namespace matchQuiz {

namespace {

constexpr int highestAward = 30;
constexpr double tipWidth = 300;

std::string teamName(int team)
{
    return text::escaped(Player::getKXLTeamName(team));
}

}

MatchQuizRow::MatchQuizRow(const Ref<GuessMatchData>& game, bool current, Pick pick)
    : RowMC("MatchQuiz_Row", "MatchQuiz")
    , game_(game)
    , home_ {"home", game->homeId, game->homeScore, game->topHomeCount}
    , away_ {"away", game->awayId, game->awayScore, game->topAwayCount}
    , pick_(std::move(pick))
{
    name = "game";
    write("time", *game->startTime);
    write("playoff/txt", w("playoff"));
    part("playoff")->visible(game->isPlayoff == 1);
    showSide(home_, away_);
    showSide(away_, home_);
    showScore(current);
    showShares();
}

std::string MatchQuizRow::colourOf(const Side& side, const Side& other) const
{
    return side.score > other.score ? "#ff0000" : "#cccccc";
}

void MatchQuizRow::showSide(const Side& side, const Side& other)
{
    put(side.name + "Logo", CommonUIGet::getTeamLogo(std::to_string(side.team)));
    writeHtml(side.name + "Name", ObjUtil::swapColor(teamName(side.team) + w(side.name), colourOf(side, other)));
    const bool picked = game_->myTopTeam == side.team;
    if (picked && game_->isPlayoff == 1 && side.score > other.score)
        write("result", std::to_string(std::min<int>(Global::myTeamInfo->grade, highestAward)) + w("award"));
    if (picked || (pick_ && game_->myTopTeam != other.team))
        offerPick(side, other);
}

// The tick is there at once; the list is drawn again when the server has taken it.
void MatchQuizRow::offerPick(const Side& side, const Side& other)
{
    const bool picked = game_->myTopTeam == side.team;
    const Ref<CheckBox_Btn> box = make<CheckBox_Btn>();
    box->name = side.name + "Pick";
    box->deaf = picked;
    box->init(picked, [this, &side, &other, box = box.get()] {
        box->hook->visible(true);
        put(other.name + "Box", nullptr);
        pick_(game_->id, side.team);
    });
    put(side.name + "Box", box);
}

void MatchQuizRow::showScore(bool current)
{
    const bool played = home_.score != 0 || away_.score != 0;
    part("versus")->visible(!played);
    part("score")->visible(played);
    part("score/rim")->visible(current);
    writeHtml("score/txt",
        ObjUtil::swapColor(home_.score, colourOf(home_, away_)) + " : "
            + ObjUtil::swapColor(away_.score, colourOf(away_, home_)));
    if (!current)
        return;
    const Ref<Clip> score = part<Clip>("score");
    ObjUtil::setButton(score);
    HoverTip::on(
        score, [this] { return w("tips"); }, tipWidth);
    score->on(events::doubleTap, [this] { EngineInter::openPanelAndTell("GameData", "viewGameDetail", *game_->gameId); });
}

// The home side's part lies over the away side's, from the start of the track.
void MatchQuizRow::showShares()
{
    const double all = double(home_.picks) + away_.picks;
    for (const Side* const side : {&home_, &away_}) {
        const Ref<DisplayObject> share = part(side->name + "Len");
        share->visible(side->picks != 0);
        HoverTip::on(
            share, [this, side] { return w("personnum", side->picks, teamName(side->team)); }, tipWidth);
    }
    part("track")->deaf = all != 0;
    HoverTip::on(
        part("track"), [this] { return w("noGuess"); }, tipWidth);
    if (all <= 0)
        return;
    const Rect whole = part("homeLen")->extent();
    part("homeLen")->clipRect(Rect {whole.x, whole.y, std::floor(home_.picks * whole.width / all), whole.height});
}

}
