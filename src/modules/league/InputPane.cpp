#include "modules/league/InputPane.h"

#include "common/ConstantNames.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/CheckBox_Btn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "display/Stage.h"
#include "modules/league/ask.h"
#include "platform/Text.h"
#include "records/generic.h"

namespace league {

InputPane::InputPane()
    : BaseMC("League_inputPane", "League")
    , all_(make<CheckBox_Btn>())
{
    name = "inputPane";
    addCross();
    txt_->input(true);
    all_->init(0);
    put("groupSend/ck", all_);
    write("groupSend/label", w("groupSend"));
    onTap("groupSend", [this] { flipGroupSend(); });
    addButton("okBtn", w("publish"), [this] { publish(); });
    addButton(
        "resetBtn", w("reset"), [this] { txt_->text(before_); }, GeneralBtn::quiet);
}

void InputPane::edit(Kind kind, const std::string& text)
{
    kind_ = kind;
    before_ = text;
    write("titleTxt", w("editTitle" + std::to_string(kind)));
    write("promptTxt", w("editPrompt" + std::to_string(kind)));
    part("groupSend")->visible(kind == notice);
    txt_->maxCharacters(kind == notice ? 50 : 60);
    txt_->text(text);
    txt_->select(txt_->length(), txt_->length());
    if (stage())
        stage()->focus(txt_);
}

void InputPane::flipGroupSend()
{
    all_->hook->visible(!all_->hook->visible());
    if (all_->hook->visible())
        CommonUIGet::alertBox(w("sendAlert"));
}

void InputPane::publish()
{
    const std::string typed = txt_->text();
    if (const std::string word = ObjUtil::filterKeyWord(typed); !word.empty())
        return CommonUIGet::alertBox(w(
            "inputKeyword", w(kind_ == notice ? "wordTitle" : "infoTitle"), ObjUtil::swapColor(text::escaped(word), "#ff0000")));
    const auto take = [this, kind = kind_, typed](Ref<DefaultData> reply) {
        if (reply->val == "0")
            published(kind, typed);
    };
    if (kind_ == declaration)
        return ask(Service::UPLEAGUEWORD, {{"info", typed}}, {this, take});
    const bool toAll = all_->hook->visible();
    if (!toAll || !ToShop::lacks(ConstantNames::Prop_Trumpet, w("getSpeaker")))
        ask(spends(Service::UPLEAGUENOTICE, toAll), {{"topic", typed}, {"baseTopic", typed}, {"type", int(toAll)}}, {this, take});
}

}
