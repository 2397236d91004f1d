#include "common/Global.h"
#include "common/base/ListMC.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/lists/ClubRow.h"
#include "common/kit/lists/EmptyNote.h"
#include "common/kit/lists/GridMC.h"
#include "common/kit/lists/PageBar.h"
#include "common/kit/lists/TitledList.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/BoxScorePane.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "drive/gallery/Gallery.h"
#include "platform/Text.h"

namespace {

constexpr double column = 152;

// What a row of the game's lists has: a ground, a picture, a few texts and a drawing.
struct NumberedRow final : RowMC {
    explicit NumberedRow(int number)
    {
        isme = number == 4;
        ObjUtil::setButton(Ref(this));
        add(art::make("Source_ListRow"))->stopAt(isme ? 2 : 1);
        setBack(art::make("Source_ListRowLit"));
        add(onBack);
        constexpr int faces[] = {1006, 1007, 1015, 1017, 1018};
        ImageUtil::loadPlayer(faces[number % 5], {.parent = Ref<Container>(this), .at = {10, 7, 52, 48}, .index = count()});
        const std::string texts[] = {"球员 " + std::to_string(number), "后卫", std::to_string(50 + number % 50),
            std::to_string(99 - number % 50), std::to_string(number * 37) + " 万"};
        for (int i = 0; i < 5; ++i)
            add(CommonUIGet::getText(
                texts[i], {.w = column - (i == 0 ? 48 : 0), .h = 32, .x = i * column + (i == 0 ? 62 : 0), .y = 15}));
        add(CommonUIGet::getLv(1 + number % 50))->place(5 * column + 56, 11);
    }
};

}

void galleryList(Gallery& page)
{
    const auto panel = page.add(make<Container>());
    const auto frame = CommonUIGet::addCommBg(panel, panel, "排行榜");
    const auto head = make<Container>();
    for (int i = 0; i < 6; ++i)
        head->add(CommonUIGet::getText("", {.w = 140, .x = i * column}));
    const Ref<DisplayObject> inside = frame->pos_center;
    CommonUIGet::addCommHeader(head, {"球员", "位置", "进攻", "防守", "身价", "等级"}, panel, inside->x(), inside->y());
    const auto list = panel->add(make<ListMC>());
    list->setScrollPane(inside->x() - 2, inside->y() + 50, 924, 400);
    list->scrollPane->horizontalScrollPolicy = TouchScrollPane::OFF;
    list->setPage(406, 556, 500);
    list->pageBar->setPage(1, 12);
    list->cur = 6;
    list->showdelay = 0;
    for (int i = 0; i < 500; ++i)
        list->rowArr.push(make<NumberedRow>(i));
    list->flush();
    page.shown.push_back(list);
}

void galleryTitledList(Gallery& page)
{
    struct Sample final : TitledList {
        Sample()
            : TitledList("Office_DailyPane", "Office")
        {
            CommonUIGet::setCommTitle(bg, "每日报告");
            showTitles("DailyShortHead", {"timeTxt", "opTxt"})->write("changeTxt", "变化");
            for (int hour = 20; hour > 8; --hour) {
                const Ref<RowMC> row = addRow("Office_DailyPropRow");
                row->write("timeTxt", std::to_string(hour) + ":00");
                row->write("changeTxt", "获得矿泉水");
                row->write("opTxt", "比赛奖励");
            }
            showRows("");
        }
    };
    art::load("office");
    page.shown.push_back(page.add(make<Sample>()));
}

void galleryClubRows(Gallery& page)
{
    art::load("rankTop");
    const std::string own = text::ofNumber(Global::myTeamId);
    for (int place = 1; place <= 5; ++place) {
        const auto row = make<ClubRow>("RFightTopRow");
        row->showPlace("rank", place);
        row->showClub("club", ObjUtil::toInt64(place == 4 ? own : "9001"), place == 4 ? "我们的球队" : "别人的球队");
        row->write("score", 900 - 70 * place);
        page.show("place " + std::to_string(place), row);
        page.newLine();
    }
}

void galleryBoxScore(Gallery& page)
{
    struct Sample final : BoxScorePane {
        Sample()
            : BoxScorePane("技术统计", {{"pn", "球员", 260}})
        {
            show({"名字很长的主队", "101", 128, {30, 28, 26, 24, 20}}, {"客队", "102", 121, {24, 26, 28, 30, 13}});
        }
        void addLines(bool left) override
        {
            for (int i = 0; left && i < 8; ++i)
                table->addRow({"球员", "12-24", "4-9", "10-10", "15", "12", "3", "2", "4", "5", "38"});
        }
    };
    page.shown.push_back(page.add(make<Sample>()));
}

void galleryGrid(Gallery& page)
{
    art::load("prop");
    const auto grid = page.add(make<GridMC>("Prop_PropPane", "Prop", 7, 124));
    grid->y(75);
    grid->part("empty")->leave();
    for (int i = 0; i < 40; ++i) {
        const auto cell = make<RowMC>();
        cell->add(CommonUIGet::getTeamLogo(std::to_string(101 + i % 30)));
        grid->rowArr.push(cell);
    }
    grid->flush();
    page.shown.push_back(grid->scrollPane);
}

void galleryPages(Gallery& page)
{
    const auto strip = make<Container>();
    for (int i = 0; i < 8; ++i) {
        strip->add(CommonUIGet::getTipsBg(200, 260))->x(i * 220);
        const auto logo = strip->add(CommonUIGet::getTeamLogo(std::to_string(i + 1)));
        logo->place(i * 220 + 50, 40);
        strip->add(CommonUIGet::getText("第 " + std::to_string(i + 1) + " 张", {.w = 200, .h = 40, .x = i * 220.0, .y = 190}));
    }
    const auto pane = make<TouchScrollPane>();
    pane->verticalScrollPolicy = TouchScrollPane::OFF;
    pane->setSize(660, 330);
    pane->pointMove(true);
    pane->source(strip);
    page.show("pages with dots", pane);
    page.newLine();
    page.show("an empty list", make<EmptyNote>("今天还没有比赛", 600));
    page.show("in a narrow one", make<EmptyNote>("替补席上已经没有人了", 252));
}
