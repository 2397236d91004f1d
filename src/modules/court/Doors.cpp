#include "modules/court/Doors.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "modules/court/CourtConst.h"
#include "platform/Text.h"
#include "records/club.h"

namespace court {

namespace {

constexpr int pulseHalves = 10;
constexpr double bubbleWidth = 350, letterMilliseconds = 100, readingMilliseconds = 1000;

}

Doors::Doors(View& court)
    : court_(court)
{
    explain("scoutsBtn", "scout");
    explain("tacticalBtn", "tactical");
    explain("trainCamp", nullptr);
    court_.part("trainCamp")->visible(Global::myTeamInfo->grade >= RookieConst::trainCampMd);
    if (Global::myTeamInfo->grade <= CourtConst::lastPulseLevel)
        showSt();
}

void Doors::explain(const char* name, const char* word)
{
    const std::string door = name;
    court_.write(door + "/face/txt", court_.w(door));
    DisplayObject* const glow = court_.part(door + "/glow").get();
    glow->alpha(0);
    const Ref<DisplayObject> button = court_.part(door);
    button->on(events::rollOver, this, [=, this] {
        if (pulsing_ == (word ? door : "scoutsBtn"))
            stopPulse();
        if (word)
            removeTips();
        glow->alpha(1);
    });
    for (const events::Type type : {events::rollOut, events::release})
        button->on(type, [glow] { glow->alpha(0); });
    if (word) // none while he exchanges players, as it lies over them
        HoverTip::on(
            button, [&court = court_, word] { return court.part("changeFinishBtn")->visible() ? "" : court.w(word); }, 180);
}

// --- The first visits -----------------------------------------------------------------------------------------------

void Doors::showSt()
{
    const bool scouts = ObjUtil::getRandomInt(0, 1) == 0;
    pulsing_ = scouts ? "scoutsBtn" : "tacticalBtn";
    pulse();
    if (RookieConst::step() >= CourtConst::freeStep)
        speakWords(*court_.part(pulsing_), court_.w(scouts ? "scout" : "tactical"));
}

void Doors::pulse()
{
    if (count++ < pulseHalves)
        tm = Tween::to(court_.part(pulsing_ + "/glow"), 0.5, {.alpha = count % 2}, Ease::sineInOut, {this, [this] { pulse(); }});
}

void Doors::stopPulse()
{
    tm->stop();
    court_.part(std::exchange(pulsing_, "") + "/glow")->alpha(0);
}

void Doors::speakWords(const DisplayObject& door, const std::string& words)
{
    const Ref<TextField> line
        = CommonUIGet::getText(words, {.w = bubbleWidth - 24, .x = 12, .y = 8, .multiline = true, .align = "left"});
    line->filters({StateUtil::glow_black});
    line->height(line->textHeight() + 4);
    tips = make<Common_Tip>(bubbleWidth, line->textHeight() + 20);
    tips->name = "CourtTips";
    tips->deaf = tips->childrenDeaf = true;
    tips->place(door.x() - bubbleWidth - 5, door.y());
    tips->add(line);
    court_.add(tips);
    typing_.type(
        line, words, letterMilliseconds, [this] { reading_ = later(readingMilliseconds, this, [this] { removeTips(); }); });
}

void Doors::removeTips()
{
    cancel(reading_);
    if (tips)
        std::exchange(tips, nullptr)->leave();
}

}
