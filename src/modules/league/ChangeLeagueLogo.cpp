#include "modules/league/ChangeLeagueLogo.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/LeagueSheet.h"
#include "common/stores/LeagueConst.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "modules/league/ask.h"

namespace league {

ChangeLeagueLogo::ChangeLeagueLogo(const LeagerData& league)
    : BaseMC("League_changeLogo", "League")
    , chosenLight_(addLight())
    , pointerLight_(addLight())
{
    name = "ChangeLeagueLogoMc";
    addCross();
    write("titleTxt", w("selectLogo"));
    for (int number = 1; number <= LeagueConst::LOGONUM; ++number)
        addLogo(number, league.leagerLogo);
    addButton("okBtn", w("thatisit"), {})->on(events::click, [this, id = league.leagerId] { change(id); });
}

Ref<Clip> ChangeLeagueLogo::addLight()
{
    const Ref<Clip> light = add(art::make("League_LogoLight"));
    light->deaf = true;
    light->place(part("logos")->x(), part("logos")->y());
    light->visible(false);
    return light;
}

void ChangeLeagueLogo::addLogo(int number, const std::string& present)
{
    constexpr int columns = 5, side = 100, across = 120, down = 118;
    const int id = LeagueConst::logoId(number);
    const Ref<DisplayObject> logo = add(LeagueSheet::logo(std::to_string(id)));
    logo->size(side, side);
    logo->place(part("logos")->x() + (number - 1) % columns * across, part("logos")->y() + (number - 1) / columns * down);
    if (std::to_string(id) == present)
        return logo->filters({StateUtil::grayFilter});
    const auto shine = [x = logo->x(), y = logo->y()](Clip& light) {
        light.place(x, y);
        light.visible(true);
    };
    logo->on(events::rollOver, this, [this, shine] { shine(*pointerLight_); });
    logo->on(events::rollOut, this, [this] { pointerLight_->visible(false); });
    ObjUtil::partButton(logo.as<Clip>(), [this, shine, id] {
        chosen_ = id;
        shine(*chosenLight_);
    });
}

void ChangeLeagueLogo::change(int leagueId)
{
    if (chosen_ == 0)
        CommonUIGet::alertBox(w("SelectLogo"));
    else if (!ToShop::lacks(LeagueConst::logoCard, w("NoChangeLogoCard")))
        ask(spends(Service::LEAGUECHANGELOGO), {{"leagueLogo", chosen_}, {"leagueId", leagueId}});
    leave();
}

}
