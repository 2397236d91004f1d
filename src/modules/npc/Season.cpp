#include "modules/npc/Season.h"

#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "platform/Text.h"

#include <chrono>

namespace npc {

namespace {

constexpr int firstYear = 2010;
constexpr std::array seasonMonths {10, 11, 12, 1, 2, 3, 4};
}

void Season::sort(const List<Ref<PKLeagueRank>>& lines)
{
    lines.sort([](const Ref<PKLeagueRank>& a, const Ref<PKLeagueRank>& b) {
        return std::tie(*b->win, *a->loss, *b->score) < std::tie(*a->win, *b->loss, *a->score);
    });
    int place = 0;
    for (const Ref<PKLeagueRank>& line : lines)
        line->rank = ++place;
}

std::string Season::recordOf(const PKLeagueRank& line)
{
    return say::record(line.win, line.loss);
}

CalendarPage::CalendarPage(int number, const List<Ref<PKLeagueVsDate>>& fixtures, int days, int nextTeamId, std::string known)
    : year(number >= seasonMonths.front() ? firstYear : firstYear + 1)
    , month(text::twoDigits(number))
    , nextPkDate(std::move(known))
{
    const auto entry = std::ranges::find(seasonMonths, number);
    if (entry == seasonMonths.end()) {
        before = seasonMonths.back();
        return;
    }
    before = number == seasonMonths.front() ? 0 : entry[-1];
    after = number == seasonMonths.back() ? 0 : entry[1];

    const std::size_t first = std::chrono::weekday(std::chrono::year(year) / number / 1).c_encoding();
    for (std::size_t at = first; at < cells.size() && int(at - first) < days; ++at) {
        Cell& cell = cells[at];
        cell.day = int(at - first) + 1;
        const std::string date = std::to_string(year) + "-" + month + "-" + text::twoDigits(cell.day);
        const Ref<PKLeagueVsDate> fixture = fixtures.find(
            [&](const Ref<PKLeagueVsDate>& one) { return one->pkTime->substr(0, one->pkTime->find(' ')) == date; });
        if (!fixture)
            continue;
        cell.opponent = int(ObjUtil::toNumber(fixture->teamId));
        cell.score = fixture->score;
        cell.next
            = cell.score.empty() && (nextPkDate.empty() ? nextTeamId != 0 && cell.opponent == nextTeamId : date == nextPkDate);
        if (cell.next)
            nextPkDate = date;
    }
}

}
