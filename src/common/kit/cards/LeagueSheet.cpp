#include "common/kit/cards/LeagueSheet.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/StarPane.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/LeagueConst.h"
#include "common/util/say.h"
#include "platform/Text.h"

namespace {

constexpr struct {
    const char *spot, *figure, *tip;
} leagueFigures[] {{"lmzjtip", "lmzj", "lmzjTip"}, {"jsdtip", "jsd", "jsdTip"}, {"frdtip", "frd", "frdTip"},
    {"whzjtip", "whzj", "whzjTip"}, {"wnumtip", "wins", "winNumTip"}, {"lnumtip", "loses", "loseNumTip"}};

std::string upkeepOf(int grade)
{
    if (grade < 1 || grade > LeagueConst::LeagueGrade)
        return "-";
    return say::millions(LeagueConst::keepMoney[std::size_t(grade - 1)]) + "/" + Global::word("Hour");
}

}

LeagueSheet::LeagueSheet()
    : View("Source_LeagueSheet", "League")
{
    name = "sheet";
    for (const char* const label : {"chiefLabel", "membersLabel", "rankLabel"})
        write(label, w(label));
    for (const auto& one : leagueFigures) {
        const std::string label = std::string(one.figure) + "Label";
        write(one.spot + ("/" + label), w(label));
        part<Clip>(one.spot)->childrenDeaf = true;
        HoverTip::on(part(one.spot), [text = w(one.tip)] { return text; });
    }
}

void LeagueSheet::fill(const LeagerData& league)
{
    const Ref<DisplayObject> crest = logo(league.leagerLogo);
    crest->size(part("logoTxt")->width(), part("logoTxt")->height());
    put("logoTxt", crest);
    put("starLocation", stars(league.grade));
    write("leaguename", league.leagerName);
    write("chief", league.leagerAdminName);
    write("members", members(league));
    write("rank", league.rank);
    write("lmzjtip/lmzj", say::millions(league.moneyFP));
    write("frdtip/frd", league.moneyFR);
    write("jsdtip/jsd", league.moneyJS);
    write("whzjtip/whzj", upkeepOf(league.grade));
    write("wnumtip/wins", std::to_string(league.allWin) + Global::word("chang"));
    write("lnumtip/loses", std::to_string(league.allLoss) + Global::word("chang"));
}

Ref<DisplayObject> LeagueSheet::logo(const std::string& id)
{
    const Ref<Clip> framed = CommonUIGet::loadLeagueLogo(text::toInt(id));
    framed->name = "logo" + id;
    return framed;
}

Ref<DisplayObject> LeagueSheet::stars(int grade)
{
    const Ref<StarPane> stars = make<StarPane>(grade);
    stars->name = "stars" + std::to_string(grade);
    stars->deaf = stars->childrenDeaf = true;
    stars->scale(2);
    return stars;
}

std::string LeagueSheet::members(const LeagerData& league)
{
    return std::to_string(league.currNum) + "/" + std::to_string(league.maxNum);
}
