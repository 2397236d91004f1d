#include "modules/gameData/MyFixturesPane.h"

#include "common/Global.h"
#include "common/util/DateFormatUtil.h"

namespace gameData {

namespace {

struct FixtureKind {
    const char* match; // a shared word
    const char* event; // none: the fixture has a name of its own
};
const std::map<int, FixtureKind> fixtureKinds {{1, {"pktype5", "cupGroup"}}, {2, {"pktype5", "cupOut"}},
    {3, {"pktype1", "leaugeGage"}}, {4, {"pktype1", "leagueDefend"}}, {5, {"pktype8", nullptr}}};
constexpr int otherKind = 6;

// The server's "2024-3-1 15:00:01".
bool isToday(const std::string& time)
{
    int year = 0, month = 0, day = 0;
    return std::sscanf(time.c_str(), "%4d-%2d-%2d", &year, &month, &day) == 3 && year == DateFormatUtil::getDatePart(0, 1)
        && month == DateFormatUtil::getDatePart(0, 2) && day == DateFormatUtil::getDatePart(0, 3);
}

}

MyFixturesPane::MyFixturesPane(GameDataMediator& mediator, const MyCourseDataList& fixtures)
    : TitledList("GD_MyFixturesPane", "GameData")
{
    name = "MyFixturesPane";
    mediator.addTabs(*this, GameDataMediator::myFixture);
    for (const Ref<MyCourseData>& fixture : fixtures.list) {
        const Ref<RowMC> row = addRow("GD_MyFixturesRow");
        row->write("time", fixture->time);
        row->write("today/txt", w("today"));
        row->part("today")->visible(isToday(fixture->time));
        const bool known = fixtureKinds.contains(fixture->type);
        row->part<Clip>("kind")->stopAt(known ? int(fixture->type) : otherKind);
        if (!known)
            continue;
        const FixtureKind& kind = fixtureKinds.at(fixture->type);
        row->write("type", Global::word(kind.match));
        row->write("gamename", kind.event ? w(kind.event) : fixture->name);
    }
    showRows(w("noFixtures"));
}

}
