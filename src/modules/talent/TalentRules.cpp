#include "modules/talent/TalentRules.h"

#include "common/Global.h"
#include "records/club.h"

namespace talent {

const Tree& treeOf(int number)
{
    static constexpr std::array<Tree, 3> trees {
        {{"PKSTR", "PK", "PKPaneTemp"}, {"MANAGESTR", "MANAGE", "HelpPaneTemp"}, {"HELPSTR", "HELP", "ManagePaneTemp"}}};
    return trees.at(number - 1);
}

int levelOf(const TalentConfig& talent)
{
    return talent.has ? talent.curGrade : 0;
}

bool fundsSuffice(const TalentConfig& talent)
{
    return Global::myTeamInfo->moneyFP >= talent.moneyFP;
}

bool tierIsOpen(const TalentConfig& talent)
{
    return Talent::count().tree.at(talent.type) >= talent.needCount;
}

std::string obstacleTo(const TalentConfig& talent)
{
    const std::pair<bool, const char*> checks[] {
        {fundsSuffice(talent), "100201"},
        {tierIsOpen(talent), "100202"},
        {Talent::count().only >= 1, "100203"},
        {levelOf(talent) < talent.grade, "100204"},
        {talent.study, "100205"},
    };
    for (const auto& [holds, code] : checks)
        if (!holds)
            return code;
    return "";
}

}
