#include "modules/activeInfo/ActiveInfoBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/stores/Player.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "common/util/StateUtil.h"
#include "modules/activeInfo/ActiveInfoMediator.h"
#include "modules/activeInfo/ActiveTaskRow.h"
#include "modules/activeInfo/ActiveUpdateMC.h"
#include "records/club.h"

namespace activeInfo {

namespace {

constexpr int iconsALine = 3;
constexpr double taskGap = 2, iconGap = 8;

}

ActiveInfoBack::ActiveInfoBack()
    : BaseMC("", "ActiveInfo")
    , taskPage_(add(make<View>("Active_ActiveInfoBack")))
    , todoPage_(add(make<View>("Active_ActiveTodayTodoMc")))
    , tasks_(taskPage_->add(TouchScrollPane::downOver(*taskPage_->part("taskTxt"))))
    , icons_(todoPage_->add(TouchScrollPane::downOver(*todoPage_->part("iconTxt"))))
{
    name = "ActiveInfoBack";
    addWindow();
    for (const char* const caption : {"totalCaption", "todayCaption", "pointsHint"})
        taskPage_->write(caption, w(caption));
    todoPage_->write("todayFuliTxt", w("noWelfare"));
    const Rect her = todoPage_->part("secretary")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = todoPage_, .at = her, .kind = 2});
}

void ActiveInfoBack::initMedia(ActiveInfoMediator& mediator)
{
    mediator_ = &mediator;
    closesModule(mediator_);
    taskPage_->addButton(
        "refreshBtn", w("refresh"), [this] { mediator_->refresh(); }, GeneralBtn::quiet);
    if (Global::myTeamInfo->leagerID != 0)
        taskPage_->addButton("lShopBtnTxt", w("lshopTxt"), [this] { mediator_->go(Place::leagueShop); })->name = "lShopBtn";
    const Rect tabs = taskPage_->part("tabTxt")->bounds();
    add(CommonUIGet::getTabs({w("todayTodo"), w("activeTask")}, {[this] { showTodayTodo(); }, [this] { showActiveTask(); }},
            {.x = tabs.x, .y = tabs.y}))
        ->name
        = "tab";
    showTodayTodo();
}

void ActiveInfoBack::showTodayTodo()
{
    todoPage_->visible(true);
    taskPage_->visible(false);
}

void ActiveInfoBack::showActiveTask()
{
    todoPage_->visible(false);
    taskPage_->visible(true);
}

void ActiveInfoBack::initData(const ActivityData& points)
{
    showTasks(points);
    todoPage_->put("updateTxt", make<ActiveUpdateMC>([this](Place place) { mediator_->go(place); }));
    if (icons_->source())
        return;
    showEvents();
    if (const std::string welfare = welfareOf(Global::quickTipObj); !welfare.empty())
        todoPage_->writeHtml("todayFuliTxt", welfare);
}

void ActiveInfoBack::showTasks(const ActivityData& points)
{
    const Ref<Container> rows = make<Container>();
    for (const Ref<ActivityInfoData>& task : points.infoList) {
        const std::optional<Todo> todo = todoOf(*task);
        if (!todo)
            continue;
        const Ref<ActiveTaskRow> row = make<ActiveTaskRow>(*todo, *task, [this, place = todo->place] { mediator_->go(place); });
        row->y(rows->count() * (row->height() + taskGap));
        rows->add(row);
    }
    tasks_->source(rows);
    taskPage_->sayEmpty("taskTxt", rows->count() == 0, w("noTasks"));
    taskPage_->write("activeNum", std::to_string(points.liveCount) + w("dot"));
    taskPage_->write("todayActiveNum", std::to_string(points.currentCount) + w("dot"));
}

void ActiveInfoBack::showEvents()
{
    const Ref<Container> grid = make<Container>();
    const auto show = [&](const Ref<View>& icon) {
        const int at = grid->count();
        grid->add(icon)->place(at % iconsALine * (icon->width() + iconGap), at / iconsALine * (icon->height() + iconGap));
    };
    if (Player::hasActivity(ConstantNames::ACT_Luck))
        show(createActRow("Luck", "ACT_Luck", Place::luck));
    if (Player::hasActivity(ConstantNames::ACT_FirstPay) && Global::lang == "zh-cn")
        show(createActRow("FirstPay", "ACT_FirstPay", Place::firstPay));
    if (Player::hasActivity(ConstantNames::ACT_MatchQuiz))
        show(createActRow("MatchQuiz", "ACT_MatchQuiz", Place::matchQuiz));
    show(createActRow("DaySign", "ACT_DaySign", Place::daySign));
    icons_->source(grid);
}

Ref<View> ActiveInfoBack::createActRow(const std::string& event, const std::string& picture, Place place)
{
    const Ref<View> row = make<View>("ActiveRow");
    const Ref<View> medal = make<View>(picture);
    row->name = "Act_" + event;
    row->put("picTxt", medal);
    row->write("nameTxt", w("name" + event));
    row->write("actMc/txt", w(place == Place::firstPay ? "clickView" : "click"));
    row->on(events::rollOver, [medal = medal.get()] { medal->filters({StateUtil::glow_white}); });
    row->on(events::rollOut, [medal = medal.get()] { medal->filters({}); });
    ObjUtil::partButton(row, [this, place] { mediator_->go(place); });
    ObjUtil::sinkWhenPressed(*row, row->part("actMc"));
    return row;
}

}
