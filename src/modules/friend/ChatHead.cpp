#include "modules/friend/ChatHead.h"

#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace friends {

ChatHead::ChatHead(Ref<FriendUserData> peer, Task chosen, Task closed)
    : View("friend_head")
    , data(std::move(peer))
{
    name = "user_" + text::ofNumber(teamId());
    on(events::click, std::move(chosen));
    ObjUtil::setButton(part("mc_del"));
    part("mc_del")->on(events::click, [closed = std::move(closed)](Event& tap) {
        tap.stop();
        closed();
    });
    draw();
}

double ChatHead::teamId() const
{
    return ObjUtil::toNumber(data->teamId);
}

void ChatHead::draw()
{
    constexpr double widestName = 220;
    const Ref<TextField> name = part<TextField>("nameTxt"), grade = part<TextField>("gradeTxt");
    name->width(widestName);
    name->fit(data->teamName);
    grade->text(data->grade < 0 ? "" : "LV." + std::to_string(data->grade));
    const double texts = std::min(widestName, std::ceil(std::max(name->textWidth(), grade->textWidth())) + 6);
    name->width(texts);
    grade->width(texts);
    part("mc_del")->x(name->x() + texts);
    for (const char* const ground : {"txt_bg", "bg"})
        part(ground)->width(part("mc_del")->bounds().right());
    if (data->teamLogo.empty() || data->teamLogo == "-1")
        return;
    const Ref<Clip> logo = make<Clip>();
    ImageUtil::loadTeamLogo(data->teamLogo, {.parent = logo, .at = {0, 0, part("headTxt")->width(), part("headTxt")->height()}});
    put("headTxt", logo);
}

void ChatHead::select(bool selected)
{
    part("bg")->visible(selected);
    part("mc_del")->visible(selected);
}

}
