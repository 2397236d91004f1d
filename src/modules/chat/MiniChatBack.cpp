#include "modules/chat/MiniChatBack.h"

#include "modules/chat/ChatLine.h"

namespace chat {

MiniChatBack::MiniChatBack()
    : Fleeting("Chat_MiniChatBack", "Chat")
    , richText(add(make<ChatTextField>(part("showTxt")->bounds())))
    , input(add(make<ChatInput>("Chat_MiniInput", w("miniSend"))))
{
    constexpr double facesAbove = 200, besideTag = 80;
    name = "miniChat";
    input->showFaces = [this](FacePane& faces) { faces.show(*this, besideTag, -facesAbove); };
    on(events::link, [](Event& link) { ChatLine::openMenu(link.text); });
    on(events::click, [](Event& tap) { tap.stop(); });
}

void MiniChatBack::open(Container& parent, Point at, int code)
{
    if (std::exchange(channel, code) != code)
        input->take(); // it was meant for another room
    richText->show({});
    place(at.x, at.y);
    opener = parent.find("chatBtn"); // a second tap on it closes the pane
    parent.add(Ref(this));
    keepOnScreen();
}

void MiniChatBack::show(const std::deque<std::string>& lines)
{
    constexpr double scrolledUp = 60;
    const bool reading = richText->behind() > scrolledUp;
    richText->show(lines);
    sayEmpty("empty", lines.empty(), w("empty"));
    if (!reading)
        richText->toEnd();
}

}
