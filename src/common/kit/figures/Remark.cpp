/*
 * Makes a speech bubble that times its own life. It grows in half a second, starts to shrink at 3
 * seconds and leaves at 3.7, when the half second of shrinking is over.
 */
#include "common/kit/figures/Remark.h"

#include "common/util/ObjUtil.h"

Remark::Remark(const std::string& html, Mood mood, bool toTheLeft)
    : View(toTheLeft ? "OtherSpeak_Effect" : "Speak_Effect", "Pk")
{
    name = symbol;
    const Value phrases = w.raw(mood == boast ? "hasScoreArr" : "noScoreArr");
    writeHtml("msg",
        ObjUtil::swapColor(html, "#ffcc00") + "<br/>" + phrases[ObjUtil::getRandomInt(0, phrases.list().count() - 1)].text());
    // The tween below starts from these zeros.
    scale(0);
    alpha(0);
    later(3000, this, [this] { Tween::to(this, 0.5, {.scaleX = 0, .scaleY = 0, .alpha = 0}); });
    later(3700, this, [this] { leave(); });
    Tween::to(this, 0.5, {.scaleX = 1, .scaleY = 1, .alpha = 1}, Ease::backOut);
}
