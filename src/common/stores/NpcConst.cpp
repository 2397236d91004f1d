#include "common/stores/NpcConst.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "records/club.h"

namespace {

// Of the league's teams when they are met first.
constexpr int grades[] {
    12, 12, 9, 9, 12, 8, 12, 11, 11, 10, // 101 to 110
    8, 10, 10, 12, 8, 9, 9, 11, 8, 10, // 111 to 120
    11, 10, 11, 8, 10, 12, 9, 9, 8, 11, // 121 to 130
};

// A league team is met three times, each time stronger. Its id is then 1101, 2101 and 3101.
struct Meeting {
    int type, moreGrades, power;
    const char* equips;
};

constexpr Meeting meetings[] {
    {1, 0, 50, "103,104,107,108,109,603,604,607,608,609"},
    {2, 10, 70, "107,108,109,110,111,607,608,609,610,611"},
    {3, 20, 85, "108,110,111,112,113,114,608,610,611,612,613,614"},
};

struct Star {
    int teamId, grade, power, logo;
    const char* equips;
};

constexpr Star stars[] {
    {3133, 35, 90, 133, "112,113,114,115,124,612,613,614,615,624"},
    {4131, 40, 95, 4131, "112,113,114,115,125,612,613,614,615,625"},
    {4134, 40, 95, 4134, "112,113,114,115,119,612,613,614,615,619"},
    {4135, 40, 95, 4135, "112,113,114,115,118,612,613,614,615,618"},
    {4136, 40, 95, 4136, "112,113,114,115,116,612,613,614,615,616"},
    {4137, 40, 95, 4137, "112,113,114,115,123,612,613,614,615,623"},
    {4138, 40, 95, 4138, "112,113,114,115,122,612,613,614,615,622"},
    {4139, 40, 95, 4139, "112,113,114,115,120,612,613,614,615,620"},
    {4140, 40, 95, 4140, "112,113,114,115,121,612,613,614,615,621"},
    {4141, 40, 95, 4141, "112,113,114,115,117,612,613,614,615,617"},
    {4142, 45, 100, 4142, "113,114,115,118,119,613,614,615,618,619"},
    {4144, 40, 95, 4144, "112,113,114,115,126,612,613,614,615,626"},
};

std::string nameOf(int team)
{
    return Global::word("NpcWord", "kxlTeams" + std::to_string(team));
}

void add(int teamId, int grade, int power, int logo, const char* equips)
{
    const int type = teamId / 1000, team = teamId % 1000;
    NpcConst::listTeam.set(teamId, make<NpcConfig>(type, teamId, grade, power, logo, nameOf(team), equips));
}

}

int NpcConst::ownTeam()
{
    return Global::myTeamInfo->leagueTeamId;
}

void NpcConst::init()
{
    for (const Meeting& meeting : meetings)
        for (int team = ConstantNames::First_Team; team <= ConstantNames::Last_Team; ++team)
            add(idOf(meeting.type, team), grades[team - ConstantNames::First_Team] + meeting.moreGrades, meeting.power, team,
                meeting.equips);
    for (const Star& star : stars)
        add(star.teamId, star.grade, star.power, star.logo, star.equips);
}

void NpcConst::init2()
{
    for (int team = ConstantNames::First_Team; team <= ConstantNames::Last_Team; ++team)
        kxlTeams.set(team, nameOf(team));
}
