#include "modules/league/NameBox.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "platform/Text.h"

namespace league {

NameBox::NameBox(
    std::string name, DisplayObject& pane, const std::string& prompt, std::function<std::string(const std::string&)> take)
    : LeagueBox("InviteMC", std::move(name), pane)
{
    write("promptTxt", prompt);
    addBoxButton("okBtn", Global::word("Ok"),
        [this, take = std::move(take)] { say(take(std::string(text::trimmed(part<TextField>("inputTxt")->text())))); });
}

void NameBox::say(const std::string& problem)
{
    write("errorTxt", problem);
    if (!stage())
        CommonUIGet::alertBox(problem);
}

}
