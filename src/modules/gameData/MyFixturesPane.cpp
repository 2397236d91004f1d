#include "modules/gameData/MyFixturesPane.h"

#include "common/Global.h"

namespace gameData {

namespace {

struct FixtureKind {
    const char* match; // a shared word
    const char* event; // none: the fixture has a name of its own
};
const std::map<int, FixtureKind> fixtureKinds {{1, {"pktype5", "cupGroup"}}, {2, {"pktype5", "cupOut"}},
    {3, {"pktype1", "leaugeGage"}}, {4, {"pktype1", "leagueDefend"}}, {5, {"pktype8", nullptr}}};

}

MyFixturesPane::MyFixturesPane(GameDataMediator& mediator, const MyCourseDataList& fixtures)
    : TitledList("GD_MyFixturesPane", "GameData")
{
    name = "MyFixturesPane";
    mediator.addTabs(*this, GameDataMediator::myFixture);
    showTitles("GD_FixtureHead", {"time", "type", "gamename"});
    for (const Ref<MyCourseData>& fixture : fixtures.list) {
        const Ref<RowMC> row = addRow("GD_MyFixturesRow");
        row->write("time", fixture->time);
        if (!fixtureKinds.contains(fixture->type))
            continue;
        const FixtureKind& kind = fixtureKinds.at(fixture->type);
        row->write("type", Global::word(kind.match));
        row->write("gamename", kind.event ? w(kind.event) : fixture->name);
    }
    showRows(w("noFixtures"));
}

}
