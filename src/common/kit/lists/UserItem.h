#pragma once

#include "display/Clip.h"
#include "display/TextField.h"
#include "records/social.h"

// An action of the menu of another club: an icon with its name below. A tap asks the hub to carry it out.
class UserItem final : public Clip {
public:
    enum Type {
        VIEWINFO = 1,
        TRADE,
        MSG,
        PK,
        FRIEND,
        ADDBLACK,
        DEL,
        UNSAY,
        NOSAY,
        VIEWPK,
        GOPK,
        VIEWSCOUT,
        REPORT,
        ADDLEAGUE,
    };

    UserItem();
    void setType(int type, const Ref<ChatData>& club);
    void onClick() const;

    int type = 0;
    Ref<ChatData> data; // the club
    const Ref<Clip> u;

private:
    void showLabel(const char* color) const;

    std::string label_;
};
