#pragma once

#include "common/kit/lists/TitledList.h"
#include "modules/gameData/GameDataMediator.h"

namespace gameData {

// The matches that the club has yet to play.
class MyFixturesPane final : public TitledList {
public:
    MyFixturesPane(GameDataMediator& mediator, const MyCourseDataList& fixtures);
};

}
