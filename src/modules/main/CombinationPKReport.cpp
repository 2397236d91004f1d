#include "modules/main/CombinationPKReport.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/util/ObjUtil.h"
#include "common/util/lessonIsShown.h"

namespace hub {

namespace {

std::string inColorOf(bool won, const std::string& words)
{
    return ObjUtil::swapColor(words, won ? "#00ff00" : "#ff6600");
}

std::string asScore(int own, int other)
{
    return std::to_string(own) + ":" + std::to_string(other);
}

}

CombinationPKReport::CombinationPKReport(const PKCombinationScoreList& scores)
    : sheet_(make<View>("Main_CombinationPKReport", "Main"))
{
    name = NAME;
    add(CommonUIGet::getNewModePic(0, 0.3));
    add(sheet_)->centre();
    const Ref<Close_Btn> cross = sheet_->add(make<Close_Btn>());
    cross->name = "closeBtn";
    cross->init([this] { ObjUtil::closeMC(nullptr, Ref<DisplayObject>(this)); }, sheet_->part("pos_close")->x(),
        sheet_->part("pos_close")->y());

    const bool atHome = std::ranges::any_of(
        scores.scoreList, [](const Ref<PKCombinationScore>& pair) { return OtherClub::isOwn(pair->homeTeamId); });
    int rows = 0, wins = 0;
    for (const Ref<PKCombinationScore>& pair : scores.scoreList)
        wins += showPair(++rows, *pair, atHome);
    for (int spare = rows + 1; const Ref<DisplayObject> ground = sheet_->find("row" + std::to_string(spare)); ++spare)
        ground->alpha(0.25);
    showOutcome(wins, rows - wins);
    const Words& w = sheet_->w;
    sheet_->write("title", w("comTitle"));
    sheet_->writeHtml("awards", w("comAwards", *scores.moneySW, *scores.moneyJF));
    on(events::frame, [this] { visible(!lessonIsShown()); });
}

// A tie counts as a loss. A pair for which the sheet has no row counts all the same.
bool CombinationPKReport::showPair(int row, const PKCombinationScore& pair, bool atHome)
{
    const int own = atHome ? pair.homeScore : pair.awayScore, other = atHome ? pair.awayScore : pair.homeScore;
    const bool won = own > other;
    if (const std::string number = std::to_string(row); sheet_->find("hn" + number)) {
        sheet_->write("hn" + number, atHome ? *pair.homeTeamName : *pair.awayTeamName);
        sheet_->write("an" + number, atHome ? *pair.awayTeamName : *pair.homeTeamName);
        sheet_->writeHtml("score" + number, asScore(own, other) + " " + inColorOf(won, Global::word(won ? "Win" : "Loss")));
    }
    return won;
}

void CombinationPKReport::showOutcome(int wins, int losses)
{
    const Words& w = sheet_->w;
    const bool won = wins > losses;
    sheet_->writeHtml("msg", w(won ? "comWinMsg" : "comLossMsg", inColorOf(won, asScore(wins, losses))));
    const Ref<View> figure = make<View>(!won ? "CombinationLossMC" : losses == 0 ? "CombinationAllWinMC" : "CombinationWinMC");
    figure->write("txt", w(!won ? "comLoss" : losses == 0 ? "comAllWin" : "comWin"));
    sheet_->put("restxt", figure);
    sheet_->put(won ? "winpictxt" : "losspictxt", make<Clip>(won ? "CombinationWinPicMC" : "CombinationLossPicMC"));
}

}
