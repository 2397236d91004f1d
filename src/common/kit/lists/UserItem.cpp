#include "common/kit/lists/UserItem.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "framework/Facade.h"
#include "platform/Text.h"

namespace {

struct Action {
    const char* word;
    const char* notification;
    const char* kind = "";
};
constexpr Action actions[] {
    {"VIEWINFO", "wantViewInfo"},
    {"TRADE", "wantTrade"},
    {"MSG", "wantMsg"},
    {"PK", "wantPK"},
    {"ADDFRIEND", "wantFriend"},
    {"ADDBLACK", "addBlack"},
    {"DELFRIEND", "wantDel"},
    {"UNSAY", "wantSay", "0"},
    {"NOSAY", "wantSay", "1"},
    {"VIEWPK", "viewPk", "1"},
    {"GOPK", "invitedTeam", "1"},
    {"VIEWSCOUT", "wantViewScout"},
    {"REPORT", "reportUser"},
    {"ADDLEAGUE", "addLeague"},
};

const Action* actionOf(int type)
{
    return type >= 1 && type <= int(std::size(actions)) ? &actions[type - 1] : nullptr;
}

constexpr const char *white = "#ffffff", *red = "#ff0000";

}

UserItem::UserItem()
    : u(add(art::make("Source_UserItem")))
{
    ObjUtil::setButton(Ref<UserItem>(this));
    ObjUtil::sinkWhenPressed(*this, u);
    on(events::over, [this] { showLabel(red); });
    on(events::out, [this] { showLabel(white); });
    on(events::click, [this] { onClick(); });
}

void UserItem::setType(int newType, const Ref<ChatData>& club)
{
    type = newType;
    data = club;
    if (const Action* const action = actionOf(type)) {
        label_ = Global::word(action->word);
        showLabel(white);
    }
}

void UserItem::showLabel(const char* color) const
{
    u->child<TextField>("nameTxt")->html(ObjUtil::swapColor(text::escaped(label_), color));
}

void UserItem::onClick() const
{
    const Action* const action = actionOf(type);
    if (!action || !data)
        return;
    const Value body = type == VIEWPK ? Value(ObjUtil::toNumber(data->teamId)) : Value(data);
    tell("Main", action->notification, body, action->kind);
}
