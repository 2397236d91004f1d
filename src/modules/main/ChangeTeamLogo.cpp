#include "modules/main/ChangeTeamLogo.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/stores/Talent.h"
#include "common/util/StateUtil.h"
#include "platform/Text.h"
#include "records/club.h"

namespace hub {

namespace {

struct LogoRange {
    int first, last;
    int count() const { return last - first + 1; }
};
constexpr LogoRange systemLogos {ConstantNames::First_Team, ConstantNames::Last_Team},
    personalLogos {ConstantNames::First_PersonalLogo, ConstantNames::Last_PersonalLogo};
constexpr int freeLogoTalent = 301;
constexpr int guideOver = 200;
constexpr double plateGap = 14;

}

ChangeTeamLogo::ChangeTeamLogo(std::function<void(int logo)> change)
    : BaseMC("Main_ChangeTeamLogo", "Main")
    , change_(std::move(change))
    , strip_(add(TouchScrollPane::acrossOver(*part("pos"))))
    , selection_(make<Clip>("Main_LogoChosen"))
{
    name = "ChangeTeamLogoMc";
    addWindow(w("logoTitle"));
    add(CommonUIGet::getTabs({w("sysName"), w("perName")}, {[this] { showLogos(true); }, [this] { showLogos(false); }},
        {.x = part("tabTxt")->x(), .y = part("tabTxt")->y()}));
    addButton("okBtnTxt", w("thatisit"), [this] { confirm(); });

    strip_->name = "logos";
    strip_->isDisBar = false;
    selection_->name = "chosen";
    showLogos(true);
}

void ChangeTeamLogo::showLogos(bool system)
{
    system_ = system;
    selected_ = 0;
    selection_->leave();
    write("hint", w(isFree() ? "logoHint" : "logoCostsCard"));
    const LogoRange logos = system ? systemLogos : personalLogos;
    const int inRow = (logos.count() + 1) / 2;
    const Ref<Container> rows = make<Container>();
    for (int i = 0; i < logos.count(); ++i) {
        const Ref<Clip> plate = rows->add(plateOf(logos.first + i));
        plate->place(i % inRow * (plate->width() + plateGap), i / inRow * (plate->height() + plateGap));
    }
    strip_->source(rows);
    strip_->update();
}

Ref<Clip> ChangeTeamLogo::plateOf(int logo)
{
    const Ref<View> plate = make<View>("Main_LogoPlate");
    plate->name = "Logo_" + std::to_string(logo);
    const Rect room = plate->part("pos")->bounds();
    plate->put("pos", CommonUIGet::getTeamLogo(std::to_string(logo), {.w = room.width, .h = room.height}));
    DisplayObject* const light = plate->part("light").get();
    light->visible(false);
    if (std::to_string(logo) == Global::myTeamInfo->teamLogo) {
        plate->name = "own"; // no choice, also for the guide's hand
        plate->filters({StateUtil::grayFilter});
        return plate;
    }
    ObjUtil::lightUnderPointer(*plate, *light);
    return ObjUtil::partButton(plate, [this, logo, plate = plate.get()] {
        selected_ = logo;
        plate->add(selection_);
    });
}

bool ChangeTeamLogo::isFree() const
{
    return RookieConst::step() <= RookieConst::pk || text::toInt(Global::myTeamInfo->teamLogo) == 0
        || (system_ && Talent::getTalentById(freeLogoTalent));
}

void ChangeTeamLogo::confirm()
{
    if (selected_ == 0)
        return CommonUIGet::alertBox(w("SelectLogo"));
    if (isFree() || Prop::getMyProp(ConstantNames::Prop_ChangeTeamLogo))
        change_(selected_);
    else
        ToShop::offer(ConstantNames::Prop_ChangeTeamLogo, w("NoChangeLogoCard"), Global::word("Ok"));
}

void ChangeTeamLogo::beClose()
{
    if (RookieConst::step() < guideOver)
        tell("Rookie", "go", {{"back", true}});
    BaseMC::beClose();
}

}
