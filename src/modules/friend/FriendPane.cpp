#include "modules/friend/FriendPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Friend.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"
#include "modules/friend/FriendRow.h"
#include "platform/Text.h"
#include "records/club.h"

namespace friends {

namespace {

constexpr std::size_t groupCount = 4, groupSize = 10; // the last group takes all that are left
constexpr int mottoLength = 25;
constexpr double rowGap = 4;

}

FriendPane::FriendPane()
    : View("Friend_FriendPane", "Friend")
    , scrollPane(add(TouchScrollPane::downOver(*part("pos_content"))))
    , column_(make<Container>())
    , motto_(part<TextField>("mc_myTeam/txt_selfdom"))
    , blackRow(make<PaneRow>("blackRow", w("black"), SIZE_MAX))
{
    name = "friendPane";
    scrollPane->isDisBar = false;
    scrollPane->source(column_);

    for (std::size_t group = 1; group <= groupCount; ++group)
        groups_.push_back(make<PaneRow>("friendRow" + std::to_string(group), w("myFriend") + std::to_string(group), groupSize));
    groups_.back()->visible(false);
    groups_.push_back(blackRow);
    for (const Ref<PaneRow>& heading : groups_)
        heading->on(events::click, this, [this, heading = heading.get()] { tapped(*heading); });
    write("mc_friend/txt", w("myFriend"));
    write("mc_recent/txt", w("linkFriend"));
    select(friendsTab);

    motto_->input(true);
    motto_->maxCharacters(mottoLength);
    motto_->on(events::focusIn, [this] { mottoEntered(); });
    motto_->on(events::focusOut, [this] { mottoLeft(); });
    motto_->on(events::click, [this] {
        if (std::exchange(mottoJustEntered_, false))
            motto_->select(0, motto_->length());
    });
    motto_->on(events::key, [this](Event& key) {
        if (key.text == "enter")
            stage()->focus(nullptr);
    });
    part("mc_myTeam/editing")->visible(false);
}

void FriendPane::select(Tab tab)
{
    status = tab;
    part<Clip>("mc_friend/back")->stopAt(tab == friendsTab ? 2 : 1);
    part<Clip>("mc_recent/back")->stopAt(tab == recentTab ? 2 : 1);
    sayEmpty("noRecent", false, w("noRecent"));
}

// --- The lists ------------------------------------------------------------------------------------------------------

void FriendPane::showFriends(bool folded)
{
    std::ranges::stable_sort(
        Friend::friendArr, std::greater(), [](const Ref<FriendUserData>& club) { return std::pair(*club->online, club->grade); });
    std::vector<List<Ref<FriendUserData>>> members(groups_.size());
    std::size_t friends = 0;
    for (const Ref<FriendUserData>& club : Friend::friendArr) {
        const bool isFriend
            = club->type == FriendUserData::FRIEND_TYPE_ONE_WAY || club->type == FriendUserData::FRIEND_TYPE_TWO_WAY;
        members[isFriend ? std::min(friends++ / groupSize, groupCount - 1) : groupCount].push(club);
    }
    for (std::size_t group = 0; group < groups_.size(); ++group) {
        groups_[group]->fill(members[group]);
        if (!members[group].empty())
            groups_[group]->visible(true);
        if (folded && groups_[group] != blackRow)
            groups_[group]->open(false);
    }
    layGroups();
}

// One group of friends is open at most; the black list stays as it is.
void FriendPane::tapped(PaneRow& heading)
{
    heading.open(!heading.open());
    for (const Ref<PaneRow>& other : groups_)
        if (other != &heading && other != blackRow)
            other->open(false);
    layGroups();
}

void FriendPane::layGroups()
{
    column_->clear();
    for (const Ref<PaneRow>& heading : groups_) {
        if (!heading->visible())
            continue;
        append(heading);
        if (!heading->open())
            continue;
        for (const Ref<FriendUserData>& club : heading->members())
            append(make<FriendRow>(club));
        if (heading->members().empty()) {
            const Ref<View> note = make<View>("Friend_NobodyRow");
            note->write("txt", w("nobody"));
            append(note);
        }
    }
    scrollPane->follow();
}

void FriendPane::showRecent(const List<Ref<FriendUserData>>& clubs)
{
    column_->clear();
    for (const Ref<FriendUserData>& club : clubs)
        append(make<FriendRow>(club));
    sayEmpty("noRecent", clubs.empty(), w("noRecent"));
    scrollPane->update();
}

void FriendPane::append(const Ref<DisplayObject>& row)
{
    row->y(column_->count() == 0 ? 0 : column_->extent().bottom() + rowGap);
    column_->add(row);
}

// --- The own club and its motto -------------------------------------------------------------------------------------

void FriendPane::showMyTeam()
{
    const TeamData& club = *Global::myTeamInfo;
    const Ref<Clip> logo = make<Clip>();
    ImageUtil::loadTeamLogo(
        club.teamLogo, {.parent = logo, .at = {0, 0, part("mc_myTeam/logoTxt")->width(), part("mc_myTeam/logoTxt")->height()}});
    put("mc_myTeam/logoTxt", logo);
    write("mc_myTeam/nameTxt", club.teamName);
    write("mc_myTeam/gradeTxt", "LV." + std::to_string(club.grade));
    if (!motto_->focused())
        showMotto(club.description);
}

void FriendPane::showMotto(const std::string& motto)
{
    motto_->text(motto.empty() ? w("defText") : motto);
}

void FriendPane::mottoEntered()
{
    mottoJustEntered_ = true;
    part("mc_myTeam/editing")->visible(true);
    if (ObjUtil::trim(motto_->text()) == w("defText"))
        motto_->text("");
}

void FriendPane::mottoLeft()
{
    if (!stage() || !Global::myTeamInfo)
        return;
    part("mc_myTeam/editing")->visible(false);
    const std::string motto = ObjUtil::trim(motto_->text());
    if (const std::string word = ObjUtil::filterKeyWord(motto); !word.empty()) {
        CommonUIGet::alertBox(w("mottoRefused", text::escaped(word)));
        return showMotto("");
    }
    if (motto != w("defText") && motto != *Global::myTeamInfo->description)
        onMotto(motto);
    showMotto(motto);
}

}
