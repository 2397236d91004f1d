#include "common/kit/chat/ChatTextField.h"

namespace {

constexpr double betweenLines = 15;
constexpr double barRoom = 8;

}

ChatTextField::ChatTextField(const Rect& room)
    : scroll(add(make<TouchScrollPane>()))
    , lineWidth_(room.width - barRoom)
    , content_(make<Container>())
{
    name = "lines";
    place(room.x, room.y);
    scroll->horizontalScrollPolicy = TouchScrollPane::OFF;
    scroll->dispatchEvents = true;
    scroll->setSize(room.width, room.height);
    scroll->source(content_);
    scroll->on(events::scroll, [this] { hideUnseen(); });
}

void ChatTextField::show(const std::deque<std::string>& markups)
{
    const auto first = markups.end() - static_cast<std::ptrdiff_t>(std::min(markups.size(), maxLines));
    const auto leadsTheWay = [&] {
        return std::mismatch(lines_.begin(), lines_.end(), first, markups.end(),
                   [](const Ref<FaceTextField>& line, const std::string& markup) { return line->markup() == markup; })
                   .first
            == lines_.end();
    };
    double position = scroll->verticalScrollPosition();
    for (; !leadsTheWay(); lines_.pop_front()) {
        position -= lines_.front()->height() + betweenLines;
        lines_.front()->leave();
    }
    for (auto markup = first + static_cast<std::ptrdiff_t>(lines_.size()); markup != markups.end(); ++markup) {
        lines_.push_back(content_->add(make<FaceTextField>(lineWidth_)));
        lines_.back()->appendChatText(*markup);
    }
    double y = 0;
    for (const Ref<FaceTextField>& line : lines_) {
        line->y(y);
        y += line->height() + betweenLines;
    }
    scroll->maxVerticalScrollPosition = 0; // the pane does not measure what is empty
    scroll->update(false);
    scroll->verticalScrollPosition(std::max(0.0, position));
}

void ChatTextField::toEnd()
{
    if (!scroll->lock)
        scroll->verticalScrollPosition(scroll->maxVerticalScrollPosition);
}

double ChatTextField::behind() const
{
    return scroll->maxVerticalScrollPosition - scroll->verticalScrollPosition();
}

double ChatTextField::belowTop() const
{
    return behind() + scroll->height();
}

// While it is dragged, the picture runs a little ahead of the position.
void ChatTextField::hideUnseen()
{
    const double ahead = scroll->height() / 2, top = scroll->verticalScrollPosition() - ahead;
    for (const Ref<FaceTextField>& line : lines_)
        line->visible(line->y() + line->height() >= top && line->y() <= top + scroll->height() + 2 * ahead);
}
