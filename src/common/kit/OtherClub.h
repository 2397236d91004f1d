#pragma once

#include "records/social.h"

// Another manager's club wherever its name can be tapped. The hub takes such a record with "wantMsg", "wantPK" and the like.
//
//     onTap("name", [club = OtherClub::of(entry.teamId, entry.teamName)] { OtherClub::openMenu(club); });
struct OtherClub {
    static Ref<ChatData> of(const Int64& id, const std::string& name, const std::string& logo = "", int grade = 0);
    static Ref<ChatData> whoSaid(const Int64& id, const std::string& name, const std::string& line); // it can be reported

    static bool isOwn(const Int64& id); // it is the manager's after all

    static bool canJoinTeam(); // the own team room is open, and its match still to come

    static void watchMatch(const Int64& id); // its running one
    static void openMenu(const Ref<ChatData>& club); // of a club in a list
    static void showProfile(const Ref<ChatData>& club);
};
