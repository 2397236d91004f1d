#pragma once

#include "common/base/View.h"
#include "common/kit/figures/Typewriter.h"
#include "common/kit/windows/Common_Tip.h"
#include "display/Tween.h"

namespace court {

// What the doors of the court do to be noticed: they glow under the pointer and say where they lead, and for a young club one
// of them pulses and speaks up by itself.
class Doors final : public Counted {
public:
    explicit Doors(View& court); // which holds this

private:
    void explain(const char* door, const char* word);
    void showSt();
    void pulse();
    void stopPulse();
    void speakWords(const DisplayObject& door, const std::string& words);
    void removeTips();

    View& court_;
    std::string pulsing_; // the name of that door
    int count = 0; // halves of the pulse
    Ref<Tween> tm;
    Ref<Common_Tip> tips;
    Typewriter typing_;
    TimerId reading_ = 0;
};

}
