#include "modules/chat/PopChatTips.h"

#include "modules/chat/ChatLine.h"

namespace chat {

PopChatTips::PopChatTips(Task tapped)
    : Fleeting("Chat_PopChatTips")
    , room_(part("txt")->bounds())
    , oneLine_(part("back")->bounds())
    , line_(add(make<FaceTextField>(room_.width)))
{
    name = "popChat";
    part("txt")->leave();
    on(events::press, [this] { linked_ = false; });
    on(events::link, [this](Event& link) {
        linked_ = true;
        ChatLine::openMenu(link.text);
    });
    on(events::click, [this, tapped = std::move(tapped)](Event& tap) {
        tap.stop();
        if (!linked_ && parent())
            tapped();
    });
}

void PopChatTips::open(Container& parent, Point place, int code, const std::string& markup)
{
    constexpr double stay = 5000;
    channel = code;
    at = place;
    flushTxt(markup);
    this->place(at.x, at.y);
    parent.add(Ref(this));
    keepOnScreen();
    cancel(popTimeId);
    popTimeId = later(stay, this, [this] { close(); });
}

void PopChatTips::flushTxt(const std::string& markup)
{
    line_->txtField->width(room_.width);
    line_->appendChatText(markup);
    line_->txtField->width(std::min(room_.width, std::ceil(line_->txtField->textWidth()) + 6));
    const double higher = line_->height() - room_.height;
    line_->place(room_.x, room_.y - higher);
    part("back")->size(oneLine_.width - room_.width + line_->width(), oneLine_.height + higher);
    part("back")->y(oneLine_.y - higher);
}

}
