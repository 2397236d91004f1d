#include "common/stores/NpcConst.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/stores/npcArticles.h"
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
};

constexpr Meeting meetings[] {{1, 0, 50}, {2, 10, 70}, {3, 20, 85}};

struct Star {
    int teamId, grade, power, logo;
};

constexpr Star stars[] {
    {3133, 35, 90, 133},
    {4131, 40, 95, 4131},
    {4134, 40, 95, 4134},
    {4135, 40, 95, 4135},
    {4136, 40, 95, 4136},
    {4137, 40, 95, 4137},
    {4138, 40, 95, 4138},
    {4139, 40, 95, 4139},
    {4140, 40, 95, 4140},
    {4141, 40, 95, 4141},
    {4142, 45, 100, 4142},
    {4144, 40, 95, 4144},
};

std::string nameOf(int team)
{
    return Global::word("NpcWord", "kxlTeams" + std::to_string(team));
}

void add(int teamId, int grade, int power, int logo)
{
    const int type = teamId / 1000, team = teamId % 1000;
    NpcConst::listTeam.set(teamId, make<NpcConfig>(type, teamId, grade, power, logo, nameOf(team), npcArticles(teamId)));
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
            add(idOf(meeting.type, team), grades[team - ConstantNames::First_Team] + meeting.moreGrades, meeting.power, team);
    for (const Star& star : stars)
        add(star.teamId, star.grade, star.power, star.logo);
}

void NpcConst::init2()
{
    for (int team = ConstantNames::First_Team; team <= ConstantNames::Last_Team; ++team)
        kxlTeams.set(team, nameOf(team));
}
