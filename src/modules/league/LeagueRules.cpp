#include "modules/league/LeagueRules.h"

#include "common/base/Words.h"
#include "common/stores/LeagueConst.h"
#include "common/util/ClubName.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace league {

std::string foundingProblem(const std::string& name, const std::string& declaration)
{
    const Words w("League");
    if (name.empty())
        return w("blank");
    if (ObjUtil::getStrLen(name) > LeagueConst::maxName)
        return w("maxLen", LeagueConst::maxName);
    if (!ObjUtil::isChOrCharOrNum(name))
        return w("feiFaChar", w("leagueName"));
    if (const std::string word = ObjUtil::filterKeyWord(name); !word.empty())
        return w("inputKeyword", w("leagueName"), word);
    if (declaration.empty())
        return w("iblank");
    if (ObjUtil::getStrLen(declaration) > LeagueConst::maxInfo)
        return w("maxInfo", LeagueConst::maxInfo);
    const std::string word = ObjUtil::filterKeyWord(declaration);
    return word.empty() ? "" : w("inputKeyword", w("infoTitle"), word);
}

std::string renamingProblem(const std::string& name, const std::string& present)
{
    const Words w("League");
    const std::string problem = ClubName::problem(name, w, "inputKeyword2");
    return problem.empty() && name == present ? w("sameName") : problem;
}

std::string donationProblem(const std::string& amount, int salaries)
{
    const Words w("League");
    if (text::trimmed(amount).empty())
        return w("noblank");
    if (text::toInt(amount) < 1)
        return w("zero");
    return salaries < LeagueConst::minSarary ? w("minGive", LeagueConst::minSarary) : "";
}

std::string postName(int post)
{
    const std::string key = LeagueConst::postWord(post);
    return key.empty() ? "" : Words("League")(key);
}

void sortMembers(const List<Ref<LeagerTeamData>>& members, SortType sortType)
{
    const auto figure = [sortType](const Ref<LeagerTeamData>& one) -> double {
        switch (sortType) {
        case byPost:
            return one->type == LeagueConst::leagueElite ? int(LeagueConst::member) + 0.5 : one->type;
        case gradeUp:
        case gradeDown:
            return one->grade;
        case pointsUp:
        case pointsDown:
            return one->moneyJS;
        case givenUp:
        case givenDown:
            return one->moneyFP;
        }
        return 0;
    };
    const bool rising = sortType == gradeUp || sortType == pointsUp || sortType == givenUp;
    members.sort([&](const auto& a, const auto& b) { return rising ? figure(a) < figure(b) : figure(a) > figure(b); });
}

}
