#include "modules/league/ServicePane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/LeagueSheet.h"
#include "common/stores/LeagueConst.h"
#include "common/util/say.h"
#include "modules/league/WelfareTip.h"

namespace league {

ServicePane::ServicePane(std::function<void(int type, int grade)> upgrade)
    : BaseMC("League_ServicePane", "League")
    , upgrade_(std::move(upgrade))
{
    name = "servicePane";
    write("hint", w("serviceHint"));
    addButton("pos_btn", w("welfare"), {})->callBack([this](Event& press) {
        press.stop();
        showWelfare();
    });
    for (int type = LeagueConst::main; type <= LeagueConst::scouts; ++type) {
        const std::string number = std::to_string(type);
        write("type" + number + "/name", w("building" + number));
        onTap("type" + number, [this, type] { showInfo(type); });
    }
}

std::string ServicePane::getName(int type)
{
    static constexpr const char* keys[] {"main", "hotel", "train", "building", "draft", "scouts"};
    return type >= 1 && type <= std::ssize(keys) ? keys[type - 1] : "";
}

void ServicePane::initData()
{
    for (const Ref<LeagerServiceData>& one : data->leagerServiceList)
        if (const std::string key = getName(one->serviceType); !key.empty())
            put(key + "Txt", LeagueSheet::stars(one->serviceGrade));
}

void ServicePane::clearAll()
{
    for (int type = LeagueConst::main; type <= LeagueConst::scouts; ++type)
        put(getName(type) + "Txt", nullptr);
}

Ref<LeagerServiceData> ServicePane::building(int type) const
{
    return data ? data->leagerServiceList.find([type](const auto& one) { return one->serviceType == type; }) : nullptr;
}

int ServicePane::gradeOf(int type) const
{
    const Ref<LeagerServiceData> one = building(type);
    return one ? one->serviceGrade : 0;
}

void ServicePane::showWelfare()
{
    if (!data)
        return;
    const Ref<DisplayObject> tip = WelfareTip::show(data->leagerServiceList, data->myMoneyFP);
    const Rect button = part("pos_btn")->bounds();
    const Point corner = tip->parent()->fromStage(onStage({button.x + button.width, button.y}));
    tip->place(std::round(corner.x - tip->width()), std::round(corner.y - tip->height() - 8));
}

// --- One building ---------------------------------------------------------------------------------------------------

void ServicePane::showInfo(int type)
{
    const Ref<LeagerServiceData> chosen = building(type);
    if (!chosen)
        return;
    closeInfo();
    info_ = add(make<BaseMC>("League_ServiceInfo"));
    infoType_ = type;
    info_->name = "ServiceUpdatePane";
    CommonUIGet::addCommBg(info_, info_, w("buildingTitle"));
    info_->part<Clip>("picture")->stopAt(type);
    info_->write("name", w("building" + std::to_string(type)));
    info_->write("serviceInfoTxt", w(getName(type) + "Info"));
    info_->write("curTitle", w("curTitle"));
    info_->write("nextTitle", w("nextTitle"));
    info_->write("needs/useTitle", w("useTitle"));

    const int grade = chosen->serviceGrade;
    const bool full = grade >= LeagueConst::LeagueGrade;
    showEffects(type, grade);
    showConditions(type);
    showCosts(type, grade + 1);
    info_->write("txt_full", full ? w("fullGrade") : "");
    info_->part("needs/costs")->visible(!full);
    if (!full && *data->type >= LeagueConst::otherLead)
        info_->addButton("pos_btn", w("up"), [this, type, grade] { upgrade_(type, grade); })->name = "upBtn";
}

void ServicePane::closeInfo()
{
    if (const Ref<BaseMC> info = std::exchange(info_, nullptr))
        info->leave();
}

void ServicePane::raised(int type)
{
    if (type == infoType_)
        closeInfo();
}

void ServicePane::showEffects(int type, int grade)
{
    for (const auto& [when, then] : {std::pair<std::string, int> {"cur", grade}, {"next", grade + 1}})
        if (const LeagerServiceConfig* const row = LeagueConst::getConfig(type, then)) {
            info_->put(when + "Stars", LeagueSheet::stars(then));
            info_->writeHtml(
                when + "InfoTxt", w("service" + std::to_string(type), Global::word("num" + std::to_string(then)), row->num));
        }
}

// The main building needs the five others at its own grade; each of them may rise to one above it.
void ServicePane::showConditions(int type)
{
    const int grade = gradeOf(LeagueConst::main);
    const bool isMain = type == LeagueConst::main;
    for (int line = 1; line <= (isMain ? 5 : 1); ++line) {
        const std::string number = std::to_string(line);
        info_->write("needs/btxt" + number, isMain ? w("building" + std::to_string(line + 1)) : w("mainAllows"));
        info_->put("needs/star" + number, LeagueSheet::stars(isMain ? grade : grade + 1));
    }
}

void ServicePane::showCosts(int type, int grade)
{
    const LeagerServiceConfig* const row = LeagueConst::getConfig(type, grade);
    if (!row)
        return;
    const auto cost = [](const Value& text, bool lacking) { return ObjUtil::swapColor(text, lacking ? "#ff0000" : "#cccccc"); };
    info_->writeHtml("needs/costs/JSNumTitle", w("JSNumTitle", cost(row->js, *data->moneyJS < row->js)));
    info_->writeHtml(
        "needs/costs/leagueMoneyTitle", w("leagueMoneyTitle", cost(say::millions(row->fp), *data->moneyFP < row->fp)));
}

}
