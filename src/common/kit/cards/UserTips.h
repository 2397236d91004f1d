#pragma once

#include "common/kit/lists/UserItem.h"
#include "common/kit/windows/Common_Tip.h"

#include <string>
#include <vector>

// The menu of another club: what the manager can do with it. There is one, and opening it again fills and moves it. What
// depends on the own club's rights and friends is added here.
class UserTips final : public Counted {
public:
    static Ref<UserTips> getInstance(
        const Ref<ChatData>& club = nullptr, const std::vector<int>& show = {}, const std::vector<std::string>& names = {});
    UserTips();

    // Either a flag for each action in the order of UserItem::Type, or their names; "fellow" among them says that
    // the club is in the manager's league already.
    void init(const Ref<ChatData>& club, const std::vector<int>& show = {}, const std::vector<std::string>& names = {});
    void removeUserTips();

    const Ref<Common_Tip> usertips = make<Common_Tip>(100, 50);
    const Ref<Container> userMC = usertips->add(make<Container>());
    std::vector<Ref<UserItem>> arr; // the actions

private:
    std::vector<std::string> flagged(const std::vector<int>& show) const;
    std::vector<std::string> chosen(const Ref<ChatData>& club, const std::vector<std::string>& names) const;
    void lay(const std::vector<std::string>& names, const Ref<ChatData>& club);

    const Ref<TextField> title_;
    const Ref<Clip> line_;
    Listening presses_; // anywhere
};
