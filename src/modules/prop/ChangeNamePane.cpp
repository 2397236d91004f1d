#include "modules/prop/ChangeNamePane.h"

#include "common/Global.h"
#include "common/util/ClubName.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"
#include "records/club.h"

namespace prop {

ChangeNamePane::ChangeNamePane()
    : BoxView("ChangeNameMC", "Prop")
{
    name = "ChangeNamePane";
    write("infoTxt", w("newName"));
    takeText(part<TextField>("inputTxt"));
    part<TextField>("inputTxt")->maxCharacters(2 * ClubName::longest);
    addBoxButton("okBtn", Global::word("Ok"), [this] { check(); });
}

void ChangeNamePane::check()
{
    const std::string wanted = ObjUtil::trim(part<TextField>("inputTxt")->text());
    std::string problem = ClubName::problem(wanted, w);
    if (problem.empty() && wanted == Global::myTeamInfo->teamName)
        problem = w("sameName");
    showError(problem);
    if (problem.empty())
        onName(wanted);
}

}
