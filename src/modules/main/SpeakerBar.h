#pragma once

#include "common/base/View.h"
#include "common/util/RunTime.h"
#include "display/Shape.h"
#include "records/social.h"

#include <deque>

namespace hub {

// Shows loudspeaker lines one after the other, on whichever panel is in view. A tap on the club's name opens its menu, and by
// its handle the bar can be dragged out of the way; other touches are for what lies beneath.
class SpeakerBar final : public View, public Lasting {
public:
    SpeakerBar(const std::string& name, int barsBelow);
    void addMsg(const Ref<ChatData>& line);

private:
    void showMsg();
    void writeLine(const std::string& html);
    void closeMsg();
    void openMenu() const;

    const int barsBelow_;
    const Ref<TextField> line_;
    const Rect room_; // for the longest line
    const Ref<Shape> club_; // over its name: what takes the touches of the line
    std::deque<Ref<ChatData>> msgArr;
    Ref<ChatData> shown_;
    bool hasYan = false; // the last line has had its time of grace
};

}
