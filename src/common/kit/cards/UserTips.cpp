#include "common/kit/cards/UserTips.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/stores/Friend.h"
#include "common/stores/Honor.h"
#include "common/stores/LeagueConst.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"
#include "platform/Text.h"
#include "records/club.h"

namespace {

struct Entry {
    const char* name;
    const char* icon;
};
constexpr Entry entries[] {
    {"viewInfo", "VIEWINFO"},
    {"trade", "TRADE"},
    {"msg", "PRIVATEMSG"},
    {"pk", "WANTPK"},
    {"friend", "ADDFRIEND"},
    {"addBlack", "ADDBLACK"},
    {"del", "DELFRIEND"},
    {"unSay", "UNSAY"},
    {"noSay", "UNSAY"},
    {"viewPk", "WANTPK"},
    {"goPk", "GOPK"},
    {"viewScout", "VIEWSCOUT"},
    {"report", "REPORT"},
    {"addLeague", "ADDLEAGUE"},
};

constexpr int columns = 3;
constexpr double left = 15, top = 55, across = 130, down = 95;

// An action has led to a question or to another screen.
bool liesUnderWindow(const DisplayObject& menu)
{
    const Container* const panel = menu.parent();
    return panel && (Global::stage->find("PopBox") || panel->at(panel->count() - 1)->height() > menu.height());
}

// What the own club may do.
bool invitesIntoLeague()
{
    const int post = Global::myTeamInfo ? int(Global::myTeamInfo->leagerType) : -1;
    return post >= LeagueConst::manager && post <= LeagueConst::lead;
}
int moderates() // how much
{
    const int title = Global::myTeamInfo ? int(Global::myTeamInfo->honorId) : 0;
    return title == Honor::moderator ? 2 : title == Honor::juniorModerator ? 1 : 0;
}

}

Ref<UserTips> UserTips::getInstance(
    const Ref<ChatData>& club, const std::vector<int>& show, const std::vector<std::string>& names)
{
    static const Ref<UserTips> menu = make<UserTips>();
    menu->init(club, show, names);
    return menu;
}

UserTips::UserTips()
    : title_(userMC->add(CommonUIGet::getText("", {.w = 80, .h = 32, .y = 7})))
    , line_(CommonUIGet::getHorLine(80, 10, 39, userMC))
{
    for (const Entry& entry : entries) {
        const Ref<UserItem> item = userMC->add(make<UserItem>());
        item->name = entry.name;
        item->type = int(arr.size()) + 1;
        const Ref<DisplayObject> slot = item->u->child<DisplayObject>("icon");
        item->u->add(art::make(entry.icon))->place(slot->x(), slot->y());
        arr.push_back(item);
    }
    usertips->on(events::rollOut, this, [this] { removeUserTips(); });
    usertips->on(events::frame, this, [this] {
        if (liesUnderWindow(*usertips))
            removeUserTips();
    });
}

void UserTips::init(const Ref<ChatData>& club, const std::vector<int>& show, const std::vector<std::string>& names)
{
    removeUserTips();
    if (!club || OtherClub::isOwn(club->teamId))
        return;
    lay(names.empty() ? flagged(show) : chosen(club, names), club);
    CommonUIGet::setTipsPos(usertips, true);
    ObjUtil::keepOnPanel(usertips);
    presses_ = Global::stage->on(events::press, this, [this](Event& event) {
        if (!event.target->isInside(usertips.get()))
            removeUserTips();
    });
}

std::vector<std::string> UserTips::flagged(const std::vector<int>& show) const
{
    std::vector<std::string> shown;
    for (std::size_t i = 0; i < arr.size() && i < show.size(); ++i)
        if (show[i] == 1)
            shown.push_back(arr[i]->name);
    return shown;
}

// In the order of the names, but the trade and the report stand at the end, with what the own club may do between them.
std::vector<std::string> UserTips::chosen(const Ref<ChatData>& club, const std::vector<std::string>& names) const
{
    const Ref<FriendUserData> known = Friend::checkFriend(ObjUtil::toNumber(club->teamId));
    const bool isFriend = known && known->type != FriendUserData::FRIEND_TYPE_BLACK_LIST;
    const auto named = [&](const char* name) { return std::find(names.begin(), names.end(), name) != names.end(); };
    std::vector<std::string> shown;
    for (const std::string& name : names)
        if (name != "trade" && name != "report" && !(name == "friend" && isFriend))
            shown.push_back(name);
    const std::pair<const char*, bool> atTheEnd[] {
        {"trade", named("trade")},
        {"addLeague", invitesIntoLeague() && !named("fellow")},
        {"viewScout", isFriend},
        {"unSay", moderates() >= 1},
        {"noSay", moderates() >= 2},
        {"report", named("report")},
    };
    for (const auto& [name, wanted] : atTheEnd)
        if (wanted)
            shown.emplace_back(name);
    return shown;
}

void UserTips::lay(const std::vector<std::string>& names, const Ref<ChatData>& club)
{
    for (const Ref<UserItem>& item : arr) {
        item->visible(false);
        item->place(left, top); // a hidden one makes the bubble no larger
    }
    int slot = 0;
    for (const std::string& name : names) {
        const Ref<UserItem> item = userMC->find(name).as<UserItem>();
        if (!item || item->visible())
            continue;
        item->place(left + slot % columns * across, top + slot / columns * down);
        item->visible(true);
        item->setType(item->type, club);
        ++slot;
    }
    title_->html(ObjUtil::swapColor(text::escaped(club->teamName), "#01c4FE"));
    title_->width(0);
    line_->width(1);
    const double width = std::max(userMC->bounds().right(), title_->textWidth() + 20);
    title_->width(width);
    line_->width(width - 20);
    usertips->init(width + 15, userMC->height() + 15);
}

void UserTips::removeUserTips()
{
    presses_.remove();
    usertips->leave();
}
