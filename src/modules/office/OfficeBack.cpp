#include "modules/office/OfficeBack.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Signing.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/RookieConst.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "modules/office/ClubFigures.h"
#include "records/club.h"

namespace office {

namespace {

constexpr double redrawDelay = 5000;

// From which club level each piece of furniture stands in the room.
constexpr std::pair<const char*, int> furniture[] {{"dailyBtn", 0}, {"talentBtn", 0}, {"kxlGameBtn", RookieConst::kxlGameBtn},
    {"playerBtn", 0}, {"askBtn", RookieConst::askBtn}, {"honourBtn", 0}, {"girlBtn", 0}, {"willBtn", RookieConst::willBtn}};

}

OfficeBack::OfficeBack()
    : View("Office_OfficeBack", "Office")
{
    fillScreen("officeBack");
    for (const char* const label : {"moneyAllLabel", "moneyTopLabel", "marketPriceLabel"})
        write(label, w(label));
    CommonUIGet::getExitBtn({}, {.x = Global::mainWidth - x() - 72, .y = 68, .moduleName = "Office", .parent = this})->name
        = "exitBtn";
    onTap("dailyBtn", [this] { showTeamPane(); });
    onTap("addGzmBtn", [this] { addBtnClick(); })->visible(Signing::canRaiseCap());
    tapTip(*this, "gzmBtnPos", 200, [] { return Words("Court")("addgzmtip"); });
    HoverTip::on(part("tarBtn"), [this] { return part("tarTxt")->visible() ? w("topMoney") : ""; });
    openBtns();
    showSectyImg();
    showTeamInfo();
}

// --- The furniture --------------------------------------------------------------------------------------------------

void OfficeBack::openBtns()
{
    for (const auto& [button, level] : furniture) {
        write(button + std::string("/face/txt"), w(button + std::string("Name")));
        part(button)->visible(Global::myTeamInfo->grade >= level);
    }
}

void OfficeBack::showSectyImg()
{
    const Ref<Container> face = part<Container>("girlBtn/face");
    face->remove(face->find("GirlImg").get());
    const Ref<Container> holder = make<Container>();
    holder->name = "GirlImg";
    face->insert(holder, face->indexOf(face->find("place").get()));
    ImageUtil::loadSecImg(ownSecretary(), {.parent = holder});
}

void OfficeBack::wire(const char* button, const char* tip, Task act)
{
    Clip* const piece = onTap(button, [this, act = std::move(act)] {
        closeTips();
        act();
    }).get();
    piece->on(events::press, [this, piece, tip] { showTips(*piece, tip); });
    piece->on(events::rollOut, [this] { closeTips(); });
}

void OfficeBack::showTips(const DisplayObject& button, const char* key)
{
    closeTips();
    const Ref<Common_Tip> tip = add(make<Common_Tip>(165, 62, w(key), "", "#ffffff", 20, 0, false));
    tip->name = "OfficeTips";
    tip->deaf = tip->childrenDeaf = true;
    const Rect beside = button.bounds();
    const double right = beside.x + beside.width + 2;
    tip->x(x() + right + tip->width() > Global::mainWidth ? beside.x - 2 - tip->width() : right);
    tip->y(beside.y + tip->height() > Global::mainHeight ? beside.y - tip->height() : beside.y);
}

void OfficeBack::closeTips()
{
    remove(find("OfficeTips").get());
}

void OfficeBack::showOver(const Ref<View>& window, bool sound)
{
    if (!isInside(Global::main.get())) // the answer came late, and would lie over a match
        return;
    if (const Ref<DisplayObject> before = Global::main->find(window->name); before != window)
        ObjUtil::closeMC(Global::main, before, false);
    ObjUtil::addMC(Global::main, window, {.sound = sound});
    window->leavesWith(*this);
}

void OfficeBack::showReport(const Ref<View>& window)
{
    if (!Global::main->find("SecAnswer"))
        showOver(window);
}

// --- The club's figures ---------------------------------------------------------------------------------------------

void OfficeBack::showSums()
{
    writeSalaries(*this);
    writeSalaries(*teamPane);
    write("marketPriceTxt", say::millions(Global::totalMarketPrice));
}

void OfficeBack::showTeamInfo()
{
    showSums();
    teamPane->fill();
    teamPane->visible(false);
}

// The roster may have changed since the room was entered.
void OfficeBack::showTeamPane()
{
    showTeamInfo();
    add(teamPane)->visible(true);
}

void OfficeBack::showSalaryCap()
{
    writeSalaries(*this);
    teamPane->rollSalaryCap();
}

void OfficeBack::addBtnClick()
{
    tell("Main", "addMoneyTop");
    cancel(redraw_);
    redraw_ = later(redrawDelay, this, [this] { showTeamInfo(); });
}

}
