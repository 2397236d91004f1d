#include "modules/league/LeagueBox.h"

#include "display/Stage.h"

namespace league {

LeagueBox::LeagueBox(std::string_view symbol, std::string name, DisplayObject& pane)
    : BoxView(symbol, "League")
    , pane_(&pane)
{
    this->name = std::move(name);
    if (const Ref<TextField> field = find("inputTxt").as<TextField>())
        takeText(field);
    pane.on(events::removed, this, [this] { later(0, this, [this] { close(); }); });
}

void LeagueBox::show(int title)
{
    open(pane_.lock().get(), title);
}

}
