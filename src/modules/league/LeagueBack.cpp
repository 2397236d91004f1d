#include "modules/league/LeagueBack.h"

namespace league {

LeagueBack::LeagueBack()
    : BaseMC("", "League")
{
    addWindow();
}

void LeagueBack::show(const Ref<DisplayObject>& pane)
{
    if (pane->parent() == this)
        return;
    std::erase(panes_, pane);
    panes_.push_back(add(pane));
}

void LeagueBack::closeOther(const std::string& name)
{
    std::erase_if(panes_, [&](const Ref<DisplayObject>& pane) {
        if (pane->name != name)
            remove(pane.get());
        return pane->name != name;
    });
}

}
