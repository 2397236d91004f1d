#include "modules/league/LeagueBox.h"

#include "display/Stage.h"

namespace league {

LeagueBox::LeagueBox(std::string_view symbol, std::string name, DisplayObject& pane)
    : BoxView(symbol, "League")
{
    this->name = std::move(name);
    pane.on(events::removed, this, [this] { later(0, this, [this] { close(); }); });
}

void LeagueBox::show(int title)
{
    open(title);
    if (const Ref<TextField> field = find("inputTxt").as<TextField>(); field && stage()) {
        field->input(true);
        stage()->focus(field);
    }
}

}
