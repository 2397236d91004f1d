#include "modules/league/WelfareTip.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/LeagueConst.h"
#include "common/util/ObjUtil.h"

namespace league {

Ref<WelfareTip> WelfareTip::show(const List<Ref<LeagerServiceData>>& buildings, int donated)
{
    ObjUtil::closeMC(Global::main, "welfareTip", false);
    const Ref<WelfareTip> tip = make<WelfareTip>(buildings, donated);
    CommonUIGet::setTipsPos(tip, true, true);
    tip->y(std::max(0.0, std::min(tip->y(), Global::main->pointer().y - Global::finger - tip->height())));
    tip->on(events::rollOut, [tip = tip.get()] { tip->leave(); });
    return tip;
}

WelfareTip::WelfareTip(const List<Ref<LeagerServiceData>>& buildings, int donated)
    : View("League_ServiceInfo_Tips", "League")
{
    constexpr std::pair<int, const char*> lines[] {{LeagueConst::building, "myTop"}, {LeagueConst::train, "myPlayer"},
        {LeagueConst::draft, "myEqu"}, {LeagueConst::scouts, "myTac"}, {LeagueConst::hotel, "myRecover"}};
    name = "welfareTip";
    write("titleTxt", w("myService"));
    for (const auto& [type, key] : lines)
        for (const Ref<LeagerServiceData>& building : buildings)
            if (const auto* row = LeagueConst::getConfig(type, building->serviceGrade); row && building->serviceType == type)
                writeHtml(std::string(key) + "Txt", w(key, LeagueConst::welfare(*row, donated)));
    writeHtml("fullTxt", donated < LeagueConst::enough ? ObjUtil::swapColor(w("fullTxt"), "#ff0000") : w("fullTxt"));
}

}
