#pragma once

#include "modules/league/LeagueLines.h"
#include "modules/league/LeagueRules.h"
#include "modules/league/ManageMenu.h"
#include "modules/league/MemberApplyList.h"
#include "modules/league/NameBox.h"
#include "modules/league/ask.h"

class CheckBox_Btn;

namespace league {

// The members of the own league. The menu acts on the row that was tapped last.
class MemberListPane final : public LeagueLines {
public:
    static Value everybody() { return {{"pageNo", 1}, {"pageSize", 200}}; } // the request that fills it

    MemberListPane();

    void open();
    void askForMembers(Overlay overlay, Value request = everybody()); // of those who are online, while the box is ticked
    void show(Ref<LeagerTeamList> members, const Value& searched);
    void showApplicants(Ref<LeagerTeamList> applicants, const Value& searched);

    Ref<NameBox> invitePane;
    Task leaveLeague;

private:
    void addSortButton(const std::string& button, const std::string& word, SortType rising, SortType falling);
    void redraw();
    void addMember(const Ref<LeagerTeamData>& member);

    void initBtn();
    void openApplicants();
    bool anotherIsPicked();
    void invite();
    void kick();
    void givePost();
    void handOver();
    void showPostRights();

    const Ref<CheckBox_Btn> onlineOnly_;
    ManageMenu menu_ {*this};
    Ref<LeagerTeamList> data_;
    Ref<LeagerTeamData> picked_;
    Ref<MemberApplyList> applyList_;
    SortType sortType_ = byPost;
};

}
