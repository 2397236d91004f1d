#pragma once

#include "common/util/ObjUtil.h"
#include "display/Clip.h"
#include "display/TextField.h"

// The text button of every screen. It grows with its caption and acts on the press.
class GeneralBtn : public Clip {
public:
    static constexpr double keep = -100000; // a place that was not given
    static constexpr const char* quiet = "Source_QuietBtn"; // for the way back: cancel, later, no

    // Hover: a pointer over it lights it up.
    explicit GeneralBtn(bool hover = true, std::string_view art = "Source_GeneralBtn");

    void init(const std::string& text, Hear callBack = {}, double x = keep, double y = keep, const std::string& font = "",
        const std::string& color = "#FFFFFF", double size = 0);
    void callBack(Hear act); // on the press; an owner that wants the click listens for it
    void text(const std::string& caption);
    std::string text() const { return txt ? txt->text() : ""; }
    void select(bool lit);
    void splashBtn(); // blinks until clearSplash
    void clearSplash();
    void isGray(bool gray); // it cannot be pressed

    const Ref<Clip> u; // its art, with the faces bg1 and bg2
    Ref<TextField> txt;
    Value saveStat = Value::emptyTable(); // the owner's own

private:
    Ref<Container> face_;
    Ref<DisplayObject> bg1_, bg2_;
    Ref<TextFormat> format_;
    Listening pressed_;
    Ref<ObjUtil::Blink> blink_;
};
