#include "modules/chat/ChatShow.h"

#include "common/Global.h"
#include "common/base/Words.h"
#include "common/kit/CommonUIGet.h"
#include "modules/chat/ChatLine.h"

namespace chat {

ChatShow::ChatShow(const Rect& room, Ref<DisplayObject> emptyNote)
    : richText(add(make<ChatTextField>(room)))
    , emptyNote_(std::move(emptyNote))
{
    name = "chatShow";
    on(events::link, [](Event& link) { ChatLine::openMenu(link.text); });
}

void ChatShow::show(int channel, const std::deque<std::string>& lines)
{
    constexpr double farUp = 700, toastMilliseconds = 2000, toastY = 400;
    const bool reading = std::exchange(channel_, channel) == channel && richText->belowTop() > farUp;
    const std::string before = std::exchange(lastMsg, lines.empty() ? "" : lines.back());
    richText->show(lines);
    emptyNote_->visible(lines.empty());
    if (!reading || lines.empty())
        richText->toEnd();
    else if (Global::haveShowChatOnce && lastMsg != before)
        CommonUIGet::mgsAlertBox(FaceTextField::replaceCodes(lastMsg, Words("Chat")("aFace")), toastMilliseconds, toastY);
}

}
