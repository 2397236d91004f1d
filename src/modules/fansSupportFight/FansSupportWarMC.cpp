#include "modules/fansSupportFight/FansSupportWarMC.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/fansSupportFight/MatchRow.h"

namespace fans {

FansSupportWarMC::FansSupportWarMC()
    : FansPage("FansSupportFight_WarMC", "warMc")
{
    fillScreen("pkBack");
    addCross();
    addPages(4);
    cheerBtn1 = addButton("cheerBtnTxt1", w("zhuwei"), [this] { OtherClub::watchMatch(live_->homeTeamId); });
    cheerBtn2 = addButton("cheerBtnTxt2", w("zhuwei"), [this] { OtherClub::watchMatch(live_->awayTeamId); });
    cheerBtn1->visible(false);
    cheerBtn2->visible(false);
    addButton(
        "gameListBtnTxt", w("gameBtn"), [] { ask(Service::PKStarFansService_showGroupVSReadyList); }, GeneralBtn::quiet);
    showMatches();
}

void FansSupportWarMC::updateInfo(const StarFansVSMain& war)
{
    showGroup("1", war.homePlayerId, war.homeGroupScore);
    showGroup("2", war.awayPlayerId, war.awayGroupScore);
    if (war.topicVsData)
        showLive(*war.topicVsData);
    if (war.vsList.empty())
        return;
    tlist = war.vsList;
    showMatches();
}

void FansSupportWarMC::updateInfoFromStarFansVSData(const Ref<StarFansVSData>& match)
{
    live_ = match;
    cheerBtn1->visible(true);
    cheerBtn2->visible(true);
    showLogo("1", match->homeLogoId);
    showLogo("2", match->awayLogoId);
    showLive(*match);
}

void FansSupportWarMC::updateInfoFromStarFansVSDataRound(const Ref<StarFansVSData>& match)
{
    for (Ref<StarFansVSData>& listed : tlist)
        if (*listed->homeTeamId == *match->homeTeamId)
            listed = match;
    showMatches();
}

void FansSupportWarMC::showGroup(const std::string& side, int star, int score)
{
    const std::string known = starName(star);
    write("forse" + side + "nameTxt", known.empty() ? "" : w("lineup", known));
    write("forse" + side + "PointTxt", score);
    put("star" + side, known.empty() ? nullptr : starPicture(star, part("star" + side)->height()));
}

void FansSupportWarMC::showLive(const StarFansVSData& match)
{
    write("team1PointTxt", *match.homeScore);
    write("team2PointTxt", *match.awayScore);
    if (match.homeTeamName.present()) {
        write("team1nameTxt", *match.homeTeamName);
        write("team2nameTxt", *match.awayTeamName);
    }
    write("vote1numsTxt", w("zhuweiCount") + std::to_string(*match.homeCheerCount));
    write("vote2numsTxt", w("zhuweiCount") + std::to_string(*match.awayCheerCount));
    write("remainTimerTxt", match.pkTime.present() ? w("period", *match.pkTime) : "");
}

void FansSupportWarMC::showLogo(const std::string& side, const std::string& logo)
{
    if (std::exchange(logos_[side], logo) != logo)
        put("team" + side + "IconTxt", CommonUIGet::getTeamLogo(logo, {.w = 68, .h = 68}));
}

void FansSupportWarMC::showMatches()
{
    showRows(tlist.count(), w("noMatches"), [this](int index) { return MatchRow::ofWar(*tlist[index], index); });
}

}
