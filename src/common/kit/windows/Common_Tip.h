#pragma once

#include "common/util/RunTime.h"
#include "display/Clip.h"
#include "display/TextField.h"

// The text bubble. There is one on the screen at most: it is filled anew, comes up beside the finger, and goes when the
// pointer leaves it or presses elsewhere. Without a text it is the plain ground that cards put under their content.
class Common_Tip final : public Clip, public Lasting {
public:
    explicit Common_Tip(double width, double height, const std::string& html = "", const std::string& font = "",
        const std::string& color = "#FFFFFF", double size = 0, double leading = 0, bool show = true);
    static Ref<Common_Tip> getInstance(double width, double height, const std::string& html = "", const std::string& font = "",
        const std::string& color = "#FFFFFF", double size = 0, double leading = 0, bool show = true);
    // A text wider than the width wraps; the bubble is as high as its text needs.
    void init(double width, double height, const std::string& html = "", const std::string& font = "",
        const std::string& color = "#FFFFFF", double size = 0, double leading = 0, bool show = true);
    void removeTips();

    const Ref<Clip> u;
    const Ref<TextFormat> tf;
    Ref<TextField> msgTxt;

private:
    static Ref<Common_Tip> _tip;
    Listening presses_; // anywhere
};
