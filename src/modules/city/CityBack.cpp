#include "modules/city/CityBack.h"

#include "common/Global.h"
#include "common/stores/RookieConst.h"
#include "common/util/RunTime.h"
#include "display/Art.h"
#include "records/club.h"

namespace city {

namespace {

struct Building {
    std::string name;
    std::string feature;
    int level = 0;
};

const Building buildings[] = {
    {"officeBtn", "Office"},
    {"courtBtn", "Court"},
    {"PKHallBtn", "PkHall"},
    {"draftBtn", "Draft", RookieConst::draftMd},
    {"equBtn", "Equ", RookieConst::equMd},
    {"swapBtn", "SwapHall", RookieConst::swapMd},
    {"instanceBtn", "Duplicate", RookieConst::vireoMd},
    {"honorPalaceBtn", "Famous", RookieConst::famousMd},
    {"rFightBtn", "RankFight", RookieConst::rFightMd},
};

constexpr double lotWidth = 320, skyWidth = 1136, arrowHeight = 400;
constexpr int kindsOfLot = 3;

}

CityBack::CityBack()
    : View("", "City")
    , scrollPane(add(make<TouchScrollPane>()))
    , moreLeft_(add(art::make("City_More")))
    , moreRight_(add(art::make("City_More")))
    , ui_(make<View>("City_CityBack"))
{
    RunTime::getInstance().setPicBack("cityBack", this, int(Global::mainWidth - skyWidth) / 2);
    scrollPane->name = "street";
    scrollPane->verticalScrollPolicy = TouchScrollPane::OFF;
    scrollPane->isDisBar = false;
    scrollPane->setScroll(0, 0, Global::mainWidth, ui_->part("scrollTxt")->height());
    scrollPane->onHorizontalPosOffset = [this](double) { showWaysOn(); };
    scrollPane->pushedBy(moreLeft_, -2 * lotWidth);
    scrollPane->pushedBy(moreRight_, 2 * lotWidth);
    moreLeft_->scaleX(-1);
    moreLeft_->place(0, arrowHeight);
    moreRight_->place(Global::mainWidth, arrowHeight);

    for (const Building& building : buildings) {
        ui_->write(building.name + "/txt", w(building.name));
        buildings_.push_back(ui_->onTap(building.name, [this, &building] { onEnter(building.feature); }));
    }
    build();
}

void CityBack::build()
{
    const Ref<Container> houses = make<Container>();
    double end = artWidth; // also for a club that a server puts below every level
    for (std::size_t i = 0; i < buildings_.size(); ++i)
        if (Global::myTeamInfo->grade >= buildings[i].level)
            end = std::max(end, houses->add(buildings_[i])->x() + lotWidth / 2);
    if (end > artWidth)
        end += lotWidth / 2; // a longer street ends in half a park

    // The lots go on beyond both ends, where a finger may pull the street.
    for (int lot = -2; lot * lotWidth < end + 2 * lotWidth; ++lot) {
        const Ref<Clip> ground = art::make("City_Street" + std::to_string((lot + kindsOfLot) % kindsOfLot));
        ground->x(lot * lotWidth);
        houses->insert(ground, 0);
    }
    const double margin = (Global::mainWidth - artWidth) / 2;
    houses->x(margin);
    const Ref<Container> street = make<Container>();
    street->add(houses);
    scrollPane->source(street);
    scrollPane->update();
    scrollPane->maxHorizontalScrollPosition = end - artWidth;
    showWaysOn();
}

void CityBack::bringIntoView(std::string_view building)
{
    for (const Ref<DisplayObject>& one : buildings_)
        if (one->name == building) {
            const double at = std::clamp<double>(
                scrollPane->horizontalScrollPosition(), one->x() + lotWidth / 2 - artWidth, one->x() - lotWidth / 2);
            scrollPane->horizontalScrollPosition(std::clamp<double>(at, 0, scrollPane->maxHorizontalScrollPosition));
        }
}

void CityBack::showWaysOn()
{
    const double at = scrollPane->horizontalScrollPosition(), last = scrollPane->maxHorizontalScrollPosition;
    moreLeft_->visible(last > 0 && at > lotWidth / 2);
    moreRight_->visible(last > 0 && at < last - lotWidth);
}

}
