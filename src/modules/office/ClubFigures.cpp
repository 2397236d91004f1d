#include "modules/office/ClubFigures.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/stores/Honor.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "platform/Text.h"

namespace office {

std::string getHonorTitle(int honorId)
{
    const std::string title = Honor::title(honorId);
    return title.empty() ? Global::word("noHave") : title;
}

Value honorTitles()
{
    Value titles = {{"0", getHonorTitle(0)}};
    for (const int id : text::integers(Global::myHonorIds))
        titles.set(std::to_string(id), getHonorTitle(id));
    return titles;
}

void writeSalaries(View& view)
{
    const bool over = Global::totalSalary > Global::topMoney;
    const char* const color = over ? "#ff0000" : "#ffffff";
    view.writeHtml("moneyAllTxt", ObjUtil::swapColor(say::millions(Global::totalSalary), color));
    view.writeHtml("moneyTopTxt", ObjUtil::swapColor(say::millions(Global::topMoney), color));
    view.write("tarTxt", view.w("tar"));
    for (const char* const mark : {"tarTxt", "moneyAllOver", "moneyTopOver"})
        view.part(mark)->visible(over);
}

void tapTip(View& view, std::string_view area, double width, std::function<std::string()> html)
{
    view.onTap(area, [width, html = std::move(html)] {
        const Ref<Common_Tip> tip = CommonUIGet::getTips(width, 30, html());
        tip->name = "MsgInfoTips";
        const Point finger = Global::main->pointer();
        tip->place(finger.x + 20, std::min(finger.y + 2, Global::mainHeight - tip->height()));
        ObjUtil::keepOnPanel(tip);
    });
}

}
