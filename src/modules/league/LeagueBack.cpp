#include "modules/league/LeagueBack.h"

namespace league {

LeagueBack::LeagueBack()
    : BaseMC("", "League")
{
    addWindow();
}

void LeagueBack::show(const Ref<DisplayObject>& pane)
{
    if (pane->parent() != this)
        add(pane);
}

void LeagueBack::closeOther(const std::string& name)
{
    for (const char* const pane : {"leagueInfoPane", "memberList", "LeagueLog", "servicePane", "leagueShopPanel", "leaguePkPanel",
             "LeaguePkListPanel", "LeagueList"})
        if (pane != name)
            remove(find(pane).get());
}

}
