#include "modules/friend/AddFriendPane.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Friend.h"
#include "display/Stage.h"
#include "modules/friend/FriendConst.h"
#include "platform/Text.h"
#include "records/club.h"

namespace friends {

AddFriendPane::AddFriendPane(std::function<void(const std::string&)> add)
    : BoxView("AddFriendMC", "Friend")
{
    name = "addFriendPane";
    write("infoTxt", w("friendName"));
    const Task ok = [this, add = std::move(add)] {
        const std::string name = ObjUtil::trim(part<TextField>("inputTxt")->text()), why = objection(name);
        showError(why);
        if (why.empty())
            add(name);
    };
    addBoxButton("okBtn", Global::word("Ok"), ok);
    takeText(part<TextField>("inputTxt"));
    on(events::key, [ok](Event& key) {
        if (key.text == "enter")
            ok();
    });
}

void AddFriendPane::show(const Counted* owner)
{
    constexpr int title = 3; // of the box's table
    part<TextField>("inputTxt")->text("");
    showError("");
    open(owner, title);
}

std::string AddFriendPane::objection(const std::string& name) const
{
    constexpr int longestName = 200;
    const std::size_t most = FriendConst::most(Global::myTeamInfo->grade);
    if (name.empty())
        return w("blank");
    if (text::length(name) > longestName)
        return w("tooLong");
    if (Friend::friendArr.size() >= most)
        return w("tooMany", most);
    return Friend::friendArr.find([&](const Ref<FriendUserData>& club) { return club->teamName == name; }) ? w("hasAdd") : "";
}

}
