#include "modules/main/BottomBar.h"

#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "engine/PadTest.h"
#include "modules/main/showModule.h"
#include "records/club.h"

namespace hub {

namespace {

struct BarButton {
    std::string name;
    std::string opens;
    int level = 0;
};

const BarButton barButtons[] = {
    {"cityBtn", "City"},
    {"officeBtn", "Office"},
    {"courtBtn", "Court"},
    {"pkHallBtn", "PkHall"},
    {"taskBtn", "Task"},
    {"toolBtn", "Prop"},
    {"shopBtn", "Shop"},
    {"friendBtn", "Friend"},
    {"rankBtn", "RankTop"},
    {"leagueBtn", "League", RookieConst::leagueBtn},
    {"collectBtn", "Collect", RookieConst::collectBtn},
    {"btn_ring", "Aureole", RookieConst::ringBtn},
    {"btn_rookie", "Newbie"},
};

constexpr double barMargin = 10;

// The menu of modes may have waited beneath the room that he leaves.
void goToCity()
{
    showModule("City");
    tell("City", "closeGameHall");
}

// Their list lies in the chat's panel, out of view.
void goToFriends(const Value&)
{
    PadTest::enterChat();
    tell("Friend", "createMain");
}

}

BottomBar::BottomBar()
    : View("Main_BottomBar", "Main")
{
    name = "bottomBar";
    for (const BarButton& button : barButtons) {
        write(button.name + "/txt", w(button.name));
        onTap(button.name, [&button] {
            if (button.opens == "City")
                goToCity();
            else if (button.opens == "Aureole")
                EngineInter::openPanel(button.opens);
            else if (button.opens == "Friend")
                showModule(button.opens, Value::Function(goToFriends));
            else
                showModule(button.opens);
        });
    }
}

void BottomBar::fit(double width)
{
    part("ground")->width(width);
    updateBtns();
}

void BottomBar::showGuideButton(bool show)
{
    guide_ = show;
    updateBtns();
}

void BottomBar::updateBtns()
{
    std::vector<Ref<DisplayObject>> shown;
    for (const BarButton& button : barButtons) {
        const Ref<DisplayObject> tile = part(button.name);
        tile->visible(button.opens == "Newbie" ? guide_ : Global::myTeamInfo->grade >= button.level);
        tile->x(artWidth / 2); // what is hidden adds no width
        if (tile->visible())
            shown.push_back(tile);
    }
    const double step = (part("ground")->width() - 2 * barMargin) / shown.size();
    for (std::size_t i = 0; i < shown.size(); ++i)
        shown[i]->x(std::round(barMargin + step * (i + 0.5)));
}

}
