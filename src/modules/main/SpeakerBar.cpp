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
    , line_(part<TextField>("txt"))
    , room_(line_->bounds())
    , club_(make<Shape>())
{
    name = barName;
    visible(false);
    const Ref<Container> touchable = add(make<Container>());
    touchable->name = "txt";
    touchable->add(line_);
    touchable->add(club_);
    line_->name = "line";
    club_->name = "club";
    line_->deaf = part("ground")->deaf = true;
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
    const Ref<DisplayObject> ground = part("ground");
    line_->size(room_.width, room_.height);
    line_->fitHtml(html);
    if (line_->lines() == 1)
        line_->width(std::min(room_.width, std::ceil(line_->textWidth()) + 8));
    line_->y(std::max(room_.y, std::round((ground->height() - line_->textHeight()) / 2) - 1));
    ground->width(line_->bounds().right() + behindLine);
    const int lastOfName = std::max(1, text::length(shown_->teamName)) - 1;
    club_->clear();
    club_->rect({line_->x(), 0, line_->place(lastOfName).right(), ground->height()}, {0, 0});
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
