#pragma once

#include "common/base/View.h"
#include "common/kit/lists/TouchScrollPane.h"

namespace city {

// The city: a street that the finger drags, with the buildings that the club's level has opened. A lot without its building
// is a park.
class CityBack final : public View {
public:
    CityBack();
    void build(); // for the club's level now; the street goes back to its start
    void bringIntoView(std::string_view building); // the street moves as little as it must

    const Ref<TouchScrollPane> scrollPane;
    std::function<void(const std::string& feature)> onEnter;

private:
    void showWaysOn();

    const Ref<Clip> moreLeft_, moreRight_; // the street goes on there
    const Ref<View> ui_; // keeps the buildings that are not on the street
    std::vector<Ref<DisplayObject>> buildings_;
};

}
