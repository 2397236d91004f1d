#pragma once

#include "common/kit/chat/FaceTextField.h"
#include "common/kit/lists/TouchScrollPane.h"

#include <deque>

// The lines of a chat, one below the other, in a window that scrolls. A tap on a name comes up as events::link.
class ChatTextField final : public Container {
public:
    static constexpr std::size_t maxLines = 240;
    explicit ChatTextField(const Rect& room);

    // Shows these lines, oldest first. Those that it shows already are kept, and the reader stays at his.
    void show(const std::deque<std::string>& markups);
    void toEnd(); // unless a finger holds it
    double belowTop() const; // how much of the lines lies below the window's upper edge
    double behind() const; // and below its lower one
    bool empty() const { return lines_.empty(); }

    const Ref<TouchScrollPane> scroll;

private:
    void hideUnseen();

    const double lineWidth_;
    const Ref<Container> content_;
    std::deque<Ref<FaceTextField>> lines_;
};
