#include "modules/league/GivePane.h"

#include "common/Global.h"
#include "common/stores/LeagueConst.h"
#include "common/util/ObjUtil.h"
#include "modules/league/LeagueRules.h"
#include "modules/league/ask.h"
#include "platform/Text.h"

namespace league {

GivePane::GivePane(DisplayObject& pane, const LeagerTeamData& member)
    : LeagueBox("League_GivePane", "GivePane", pane)
{
    writeHtml("askTxt", w("askPos", ObjUtil::swapColor(text::escaped(member.teamName), "#01c4FE"), postName(member.type)));
    for (int post = 0; post < LeagueConst::lead; ++post) {
        const std::string button = "post" + std::to_string(post);
        write(button + "/txt", postName(post));
        onTap(button, [this, post] { choose(post); });
    }
    choose(LeagueConst::otherLead);
    addBoxButton("okBtn", Global::word("Ok"), [this, id = ObjUtil::toNumber(member.teamid)] {
        ask(Service::GIVEPOS, {{"teamId", id}, {"type", post_}});
    });
}

void GivePane::choose(int post)
{
    post_ = post;
    for (int any = 0; any < LeagueConst::lead; ++any)
        part("post" + std::to_string(any) + "/chosen")->visible(any == post);
}

}
