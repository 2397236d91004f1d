#include "modules/main/SpeakerBar.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/cards/UserTips.h"
#include "common/util/ObjUtil.h"
#include "display/Drag.h"
#include "platform/Text.h"

namespace hub {

namespace {

constexpr double showTime = 10'000, graceTime = 5000;
constexpr double speakerFromRight = 5, speakerFromBottom = 120, speakerAbovePlates = 158; // those of the city's buildings

}

SpeakerBar::SpeakerBar(const std::string& barName, int barsBelow)
    : View("Main_SpeakerBar")
    , barsBelow_(barsBelow)
    , room_(part("txt")->bounds())
    , club_(add(make<Shape>()))
{
    name = barName;
    visible(false);
    part("ground")->deaf = part("txt")->deaf = true;
    club_->name = "club";
    club_->on(events::click, [this](Event& event) {
        openMenu();
        event.stop();
    });
    const Ref<Clip> handle = part<Clip>("dragbar");
    ObjUtil::setButton(handle);
    Drag::by(handle, Ref<DisplayObject>(this), {CommonUIGet::startDrag, CommonUIGet::stopDrag});
}

void SpeakerBar::addMsg(const Ref<ChatData>& line)
{
    msgArr.push_back(line);
    if (!visible())
        showMsg();
}

void SpeakerBar::showMsg()
{
    hasYan = false;
    shown_ = msgArr.front();
    msgArr.pop_front();
    shown_->msg = text::replaced(shown_->msg, "'", "\"");
    writeLine(ObjUtil::swapColor("<u>" + text::escaped(shown_->teamName) + "</u>", "#01c4FE") + ":" + text::escaped(shown_->msg));

    const Rect size = part("ground")->bounds();
    const bool inCity = Global::main == Global::centerMain && EngineInter::curBigModule == "City";
    place(Global::mainWidth - speakerFromRight - size.width,
        Global::mainHeight - (inCity ? speakerAbovePlates : speakerFromBottom) - size.height * (1 + barsBelow_));
    visible(true);
    Global::main->add(Ref<SpeakerBar>(this));
    later(showTime, this, [this] { closeMsg(); });
}

// The bar is no longer than its line, so that it covers little.
void SpeakerBar::writeLine(const std::string& html)
{
    constexpr double behindLine = 16;
    const Ref<TextField> line = part<TextField>("txt");
    const Ref<DisplayObject> ground = part("ground");
    line->size(room_.width, room_.height);
    line->fitHtml(html);
    if (line->lines() == 1)
        line->width(std::min(room_.width, std::ceil(line->textWidth()) + 8));
    line->y(std::max(room_.y, std::round((ground->height() - line->textHeight()) / 2) - 1));
    ground->width(line->bounds().right() + behindLine);
    const int lastOfName = std::max(1, text::length(shown_->teamName)) - 1;
    club_->clear();
    club_->rect({line->x(), 0, line->place(lastOfName).right(), ground->height()}, {0, 0});
}

void SpeakerBar::closeMsg()
{
    if (!msgArr.empty())
        showMsg();
    else if (!std::exchange(hasYan, true))
        later(graceTime, this, [this] { closeMsg(); });
    else
        visible(false);
}

void SpeakerBar::openMenu() const
{
    const Ref<ChatData> club = OtherClub::whoSaid(shown_->teamId, shown_->teamName, shown_->msg);
    CommonUIGet::getUserTips(club, {}, {"msg", "viewInfo", "pk", "trade", "addBlack", "report"});
}

}
