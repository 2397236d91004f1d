#pragma once

#include "common/kit/windows/FloatingText.h"

// The message box: it fades in and out at one height.
class MSGalertBox final : public FloatingText {
public:
    static MSGalertBox& getInstance();
    void showBox(const std::string& html, double milliseconds = 2000, double y = -1);

private:
    MSGalertBox()
        : FloatingText("MSGalertBox")
    {
    }
};
