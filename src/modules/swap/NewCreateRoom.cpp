#include "modules/swap/NewCreateRoom.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/FreeBuyConst.h"
#include "modules/swap/SwapRules.h"
#include "records/generic.h"

namespace swapping {

NewCreateRoom::NewCreateRoom(const Ref<FreeTradeData>& toAmend, Send send)
    : BaseMC("Swap_NewCreateRoom", "Swap")
    , amends_(toAmend)
    , send_(std::move(send))
    , content_(part<TextField>("contentTxt"))
{
    name = NAME;
    fillScreen("marketBack");
    onTap("btn_close", [this] { beClose(); });
    write("title", w("formTitle"));
    write("opType", w("opType"));
    write("limit", w("limit", SwapRules::longestNotice));
    okBtn_ = addButton("okBtn", Global::word("Ok"), [this] { submit(); });
    addButton(
        "cancelBtn", Global::word("Canel"), [this] { beClose(); }, GeneralBtn::quiet);

    content_->input(true);
    content_->maxCharacters(SwapRules::longestNotice);
    content_->text(amends_ ? *toAmend->content : w("DefaultTradeInfo"));
    content_->on(events::focusIn, [this] {
        if (ObjUtil::trim(content_->text()) == w("DefaultTradeInfo"))
            content_->text("");
    });
    content_->on(events::focusOut, [this] {
        if (content_->text().empty())
            content_->text(w("DefaultTradeInfo"));
    });

    operate->name = "operate";
    operate->init({{"1", w("op1")}, {"2", w("op2")}, {"3", w("op3")}}, {{"1", w("op1")}}, 170, 40, false, false);
    put("operateTxt", operate);
    if (amends_)
        operate->val(w.raw("op" + std::to_string(*toAmend->type)).text());
    else
        addDays();
}

void NewCreateRoom::addDays()
{
    write("days", w("days"));
    put("ticket", CommonUIGet::getProp(FreeBuyConst::ticket));
    sellDaysPane->name = "sellDaysPane";
    sellDaysPane->init(
        {{"1", w("oneDay")}, {"2", w("twoDay")}, {"3", w("threeDay")}}, {{"1", w("oneDay")}}, 170, 40, false, false);
    sellDaysPane->selectedCall = [this] { write("costTxt", w("waste" + sellDaysPane->val().text())); };
    sellDaysPane->selectedCall();
    put("daysTxt", sellDaysPane);
}

void NewCreateRoom::submit()
{
    const int days = sellDaysPane->val().integer();
    if (!amends_ && ToShop::lacks(FreeBuyConst::ticket, w("NoProp"), days))
        return;
    const std::string content = ObjUtil::trim(content_->text()), fault = faultOf(content);
    write("errorTxt", fault);
    if (!fault.empty())
        return;
    Value notice {{"type", operate->val()}, {"content", content}};
    if (!amends_)
        notice.set("tradeDay", days);
    okBtn_->isGray(true);
    const TimerId silence = later(LoadingBar::patience, this, [this] { okBtn_->isGray(false); });
    send_(notice, Answer(this, [this, silence](Ref<DefaultData> reply) {
        cancel(silence);
        okBtn_->isGray(false);
        if (reply->val == "0")
            beClose();
    }));
}

std::string NewCreateRoom::faultOf(const std::string& content) const
{
    if (content.empty() || content == w("DefaultTradeInfo"))
        return w("isEmpty");
    const std::string forbidden = ObjUtil::filterKeyWord(content);
    return forbidden.empty() ? "" : w("inputKeyword", forbidden);
}

}
