#include "common/kit/windows/BoxScorePane.h"

#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"

BoxScorePane::BoxScorePane(const std::string& title, std::vector<SidewaysTable::Column> leading)
    : BaseMC("Source_BoxScore")
{
    constexpr double shots = 84, figure = 60;
    constexpr double rowHeight = 56; // the sixth row shows in part, and tells that there are more
    addWindow(title);
    for (const char* const period : {"1", "2", "3", "4"})
        write(std::string("period") + period, period);
    write("period5", w("overtime"));
    leading.insert(leading.end(),
        {{"tl", w("gameShots"), shots}, {"sf", w("gameThrees"), shots}, {"fq", w("gameFreeThrows"), shots},
            {"lb", w("Lb"), figure}, {"zg", w("Zg"), figure}, {"qd", w("Qd"), figure}, {"gm", w("Gm"), figure},
            {"sw", w("Sw"), figure}, {"fg", w("Fg"), figure}, {"df", w("Df"), figure}});
    table = add(make<SidewaysTable>(part("scrollTxt")->bounds(), std::move(leading), rowHeight));
}

void BoxScorePane::show(const Side& left, const Side& right)
{
    const bool decided = left.total && right.total;
    showSide(true, left, decided && left.total > right.total);
    showSide(false, right, decided && right.total > left.total);
    choose(true);
}

void BoxScorePane::showSide(bool left, const Side& side, bool wins)
{
    const auto cell = [](std::optional<int> points) { return points ? std::to_string(*points) : ""; };
    write(left ? "mename" : "oppname", side.name);
    writeHtml(left ? "meScore" : "oppScore", ObjUtil::swapColor(cell(side.total), wins ? "#ff0000" : "#ffffff"));
    for (std::size_t i = 0; i < side.periods.size(); ++i)
        write((left ? "ms" : "os") + std::to_string(i + 1), cell(side.periods[i]));
    const Ref<Clip> logo = ObjUtil::partButton(CommonUIGet::getTeamLogo(side.logo), [this, left] { choose(left); });
    logo->name = left ? "homeLogo" : "guestLogo";
    put(left ? "place1" : "place2", logo);
}

void BoxScorePane::choose(bool left)
{
    part("mc_logo1")->visible(left);
    part("mc_logo2")->visible(!left);
    table->clearRows();
    addLines(left);
    for (const Ref<DisplayObject>& row : table->rows->children())
        if (row.as<Container>()->find("pn"))
            SidewaysTable::darken(*row.as<Container>(), "pn");
    table->update();
    sayEmpty("nobody", table->rows->count() == 0, w("noLines"));
}
