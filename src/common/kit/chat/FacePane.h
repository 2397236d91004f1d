#pragma once

#include "common/kit/windows/Fleeting.h"

// The sixty faces to choose from. The one under the finger shows larger in a corner; lifting the finger takes it.
class FacePane final : public Fleeting {
public:
    explicit FacePane(std::function<void(const std::string& code)> chosen);

    // With its top left corner there, as far as the screen allows.
    void show(Container& parent, double x, double y);
    std::string getFaceCode(double x, double y) const; // in its own units; empty beside the faces

private:
    void preview(Point finger);

    std::string curFaceName;
};
