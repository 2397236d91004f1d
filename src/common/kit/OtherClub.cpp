#include "common/kit/OtherClub.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/UserTips.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"

Ref<ChatData> OtherClub::of(const Int64& id, const std::string& name, const std::string& logo, int grade)
{
    const Ref<ChatData> club = make<ChatData>();
    club->teamId = id;
    club->teamName = name;
    if (!logo.empty())
        club->logo = logo;
    club->grade = grade;
    return club;
}

// A line tells neither logo nor level.
Ref<ChatData> OtherClub::whoSaid(const Int64& id, const std::string& name, const std::string& line)
{
    const Ref<ChatData> club = of(id, name, "-1", -1);
    club->msg = line;
    return club;
}

bool OtherClub::isOwn(const Int64& id)
{
    return ObjUtil::toNumber(id) == Global::myTeamId;
}

bool OtherClub::canJoinTeam()
{
    const Ref<Module> hall = RunTime::getInstance().getMod("PkHall");
    return hall && hall->holdsSeat();
}

void OtherClub::watchMatch(const Int64& id)
{
    tell("Main", "viewPk", ObjUtil::toNumber(id));
}

void OtherClub::openMenu(const Ref<ChatData>& club)
{
    CommonUIGet::getUserTips(club, {}, {"msg", "viewInfo", "pk", "trade", "friend", "addBlack"});
}

void OtherClub::showProfile(const Ref<ChatData>& club)
{
    tell("Main", "wantViewInfo", club);
}
