#include "modules/office/Off_GirlPane.h"

#include "common/Global.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "modules/office/Secretary.h"
#include "records/club.h"

namespace office {

Off_GirlPane::Off_GirlPane()
    : View("Office_GirlPane", "Office")
    , dailyBtn(addButton("dailyBtnTxt", w("dailyWord"), {}))
    , talentBtn(addButton("talentBtnTxt", w("teamTalent"), {}))
    , pkHistoryBtn(addButton("pkHistoryBtnTxt", w("PkHistoryBtn"), {}))
    , changeBtn(addButton("changeBtnTxt", w("changeBtn"), {}, GeneralBtn::quiet))
{
    name = "girlPane";
    const int id = ownSecretary();
    const Secretary secretary(id);
    write("caption", w("girlBtnName"));
    writeHtml("infoTxt", secretary.told("infoTxt"));
    writeHtml("moreInfoTxt", ObjUtil::swapColor(secretary["remark"], "#cccccc"));
    const Rect place = part("secPane")->bounds();
    ImageUtil::loadSecImg(id, {.parent = this, .at = place});
    onTap("closeBtn", {})->on(events::press, [this] { ObjUtil::closeMC(nullptr, Ref<DisplayObject>(this)); });
}

}
