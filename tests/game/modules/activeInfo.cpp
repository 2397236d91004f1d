/*
 * Checks which activities the hub lists at a manager's level and how it words the tips for those
 * still open. tipsFor puts a single record into a store and hands it to quickTipsOf, while the
 * second test opens the real panel with a picture in place of the tips. Both lean on values in
 * Global, so what one step sets there holds for the steps after it.
 */
#include "game/modules/events.h"
#include "modules/activeInfo/todos.h"
#include "records/club.h"
#include "records/hotNumbers.h"

namespace {

std::vector<activeInfo::Todo> tipsFor(int id, int count, int most = 3)
{
    const Ref<HotNumData> tip = make<HotNumData>();
    tip->id = id;
    tip->curr = count;
    tip->max = most;
    Value store = Value::emptyTable();
    store.set(std::to_string(id), tip);
    return activeInfo::quickTipsOf(store);
}

}

TEST_F(Events, TheHubListsWhatTheLevelAllows)
{
    const auto listed = [](int level, int target = 1) {
        // The grade stays as set when the lambda returns, so the tips below are asked for at level
        // 9 and the counters at 13.
        Global::myTeamInfo->grade = level;
        std::vector<int> ids;
        for (int id = 0; id <= 14; ++id) {
            const Ref<ActivityInfoData> task = make<ActivityInfoData>();
            task->activityId = id;
            task->maxNum = target;
            if (activeInfo::todoOf(*task))
                ids.push_back(id);
        }
        return ids;
    };
    EXPECT_EQ(listed(9), (std::vector {2, 3, 7}));
    EXPECT_TRUE(tipsFor(7, 0).empty() && tipsFor(1, 0).empty() && tipsFor(21, 0).empty());
    EXPECT_EQ(listed(13), (std::vector {1, 2, 3, 4, 7, 13}));
    EXPECT_TRUE(listed(13, 0).empty());

    // For id 6 the count runs on through stages: 2 opens one of five at 0 and 8 opens one of ten,
    // so 13 reads 13 - 8 = 5.
    const struct {
        int id, count;
        const char* shown;
    } counters[] = {{6, 1, "00ff00'>（1/2）"}, {6, 2, "00ff00'>（0/5）"}, {6, 7, "ff0000'>（5/5）"}, {6, 8, "00ff00'>（0/10）"},
        {6, 13, "ff0000'>（5/10）"}, {7, 2, "00ff00'>（2/3）"}, {7, 3, "ff0000'>（3/3）"}, {5, 3, "00ff00'>（3/3）"}};
    for (const auto& one : counters)
        EXPECT_NE(tipsFor(one.id, one.count).at(0).label.find(one.shown), std::string::npos) << one.shown;
    EXPECT_TRUE(tipsFor(6, 17).empty());
}

TEST_F(Events, TheHubShowsAPictureWhenTheLanguageFileSaysSo)
{
    Value words = Global::langObject["ActiveInfoWord"];
    words.set("flag", "1");
    words.set("imgUrl", "images/sec/sec3/1.png");
    EngineInter::openPanel("ActiveInfo");
    act({"wait ActiveUpdateMC", "pass 1", "not wait QuickPane", "not see 今天还可以做"});
    // langObject is global, so the picture is switched off again for whatever runs next.
    words.set("flag", "0");
    words.set("imgUrl", "");
}
