#include "common/kit/windows/SpeakPane.h"

#include "common/ConstantNames.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"
#include "platform/Text.h"

SpeakPane::SpeakPane(Words words, Send send)
    : View("Prop_SpeakPane", std::move(words))
    , input_(child<TextField>("inputTxt"))
    , send_(std::move(send))
{
    name = "speakPane";
    ImageUtil::loadProp(ConstantNames::Prop_Trumpet, {.parent = this, .at = {24, 92, 120, 120}, .index = count()});
    write("hintTxt", w("def", speakNum));
    part("hintTxt")->deaf = true;
    input_->input(true);
    input_->on(events::change, [this] { keepShort(); });
    input_->on(events::focusIn, [this] { part("hintTxt")->visible(false); });
    input_->on(events::focusOut, [this] {
        if (ObjUtil::trim(input_->text()).empty())
            part("hintTxt")->visible(true);
    });
    on(events::added, [this] { showError(""); });
    addButton("sendBtn", w("speak"), [this] { submit(); });
    addButton(
        "noBtn", w("cancel"), [this] { close(); }, GeneralBtn::quiet);
    onTap("closeBtn", [this] { close(); });
}

void SpeakPane::keepShort()
{
    std::string typed = input_->text();
    if (ObjUtil::getStrLen(typed) <= 2 * speakNum)
        return;
    typed = text::part(typed, 0, 2 * speakNum);
    while (ObjUtil::getStrLen(typed) > 2 * speakNum)
        typed = text::part(typed, 0, text::length(typed) - 1);
    input_->text(typed);
    input_->select(input_->length(), input_->length());
}

void SpeakPane::submit()
{
    const std::string msg = ObjUtil::trim(input_->text());
    if (msg.empty() || msg == w("def", speakNum))
        return showError(w("notblank"));
    send_(ObjUtil::filterChatWord(msg));
}

void SpeakPane::showError(const std::string& text)
{
    write("errorTxt", text);
}

void SpeakPane::fill(const std::string& msg)
{
    input_->text(msg);
    part("hintTxt")->visible(msg.empty());
}

void SpeakPane::close()
{
    if (input_->focused())
        stage()->focus(nullptr);
    input_->text("");
    part("hintTxt")->visible(true);
    ObjUtil::closeMC(nullptr, Ref<DisplayObject>(this));
}
