#include "modules/swap/NewRoomRow.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/UserTips.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/stores/Honor.h"
#include "common/util/say.h"
#include "display/Stage.h"
#include "platform/Text.h"
#include "records/club.h"

namespace swapping {

namespace {

constexpr int oneLine = 13, twoLines = 26; // characters
constexpr double oneLineLower = 14, tipWidth = 300;

}

NewRoomRow::NewRoomRow(const Ref<FreeTradeData>& notice, const Acts& acts)
    : RowMC("Swap_NewRoomRow", "Swap")
    , myData(notice)
{
    name = "notice";
    isme = OtherClub::isOwn(*notice->teamId);
    const int type = *notice->type >= 1 && *notice->type <= 3 ? *notice->type : 0;
    part<Clip>("sign")->stopAt(type + 1);
    writeInk("typeTxt", w("op" + std::to_string(type)));
    writeInk("club/nameTxt", *notice->teamName);
    showContent();
    part("controls")->visible(false);
    if (isme)
        addControls(acts);
    else
        showClub();
    countdown_.start(this, ObjUtil::toNumber(*notice->surplusTime) / 1000,
        [this](int) { writeInk("timeTxt", countdown_.left() > 0 ? say::hoursLeft(countdown_.left()) : ""); });
}

void NewRoomRow::writeInk(const char* field, const std::string& text)
{
    writeHtml(field, isme ? ObjUtil::swapColor(text::escaped(text), "#ff0000") : text::escaped(text));
}

void NewRoomRow::showContent()
{
    const std::string& content = *myData->content;
    const int length = text::length(content);
    writeInk("content/txt", length > twoLines ? text::part(content, 0, twoLines - 1) + "…" : content);
    if (length > oneLine)
        onTap("content", [this] { CommonUIGet::getTips(tipWidth, 30, text::escaped(*myData->content)); });
    const Ref<TextField> field = part("content/txt").as<TextField>();
    if (field->lines() > 1)
        return;
    field->y(field->y() + oneLineLower);
    field->height(field->height() - oneLineLower);
}

void NewRoomRow::addControls(const Acts& acts)
{
    const auto choose = [this](const auto& act) {
        return [this, act] {
            part("controls")->visible(false);
            act(myData);
        };
    };
    addButton("controls/amendBtn", w("amendBtn"), {})->on(events::click, choose(acts.amend));
    addButton("controls/cancelBtn", w("cancelBtn"), {}, GeneralBtn::quiet)->on(events::click, choose(acts.repeal));
    write("club/statusTxt", w("mine"));
    onTap("club", [this] { part("controls")->visible(true); });
    Global::stage->on(events::press, this, [this](Event& press) {
        if (stage() && !press.target->isInside(part("controls").get()))
            part("controls")->visible(false);
    });
}

void NewRoomRow::showClub()
{
    if (*Global::myTeamInfo->honorId != Honor::moderator)
        writeHtml(
            "club/statusTxt", *myData->online != 0 ? ObjUtil::swapColor(w("swapUserOnline"), "#14803c") : w("swapUserOffline"));
    if (!myData->teamId.present())
        return;
    onTap("club", [this] { CommonUIGet::getUserTips(OtherClub::of(*myData->teamId, *myData->teamName), {1, 1, 1, 1, 1}); });
}
}
