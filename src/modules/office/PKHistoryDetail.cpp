#include "modules/office/PKHistoryDetail.h"

#include "common/Global.h"
#include "common/kit/OtherClub.h"
#include "common/kit/figures/gradedName.h"
#include "modules/office/FightHistory.h"

namespace office {

namespace {

bool isOwn(const Int64& teamId)
{
    return OtherClub::isOwn(teamId);
}

}

PKHistoryDetail::PKHistoryDetail(Ref<PKInfoScoreStepData> match)
    : BoxScorePane(Words("Office")("techCount"), {{"pn", Global::word("PLAYER"), 150}})
    , match_(std::move(match))
{
    name = "PKHistoryDetail";
    match_->scoreList.sort([](const auto& a, const auto& b) { return *a->pts > *b->pts; });
    const PastMatch sides(*match_->info);
    Side own {sides.own.name, sides.own.logo, sides.own.score}, rival {sides.rival.name, sides.rival.logo, sides.rival.score};
    for (const Ref<PKInfoStepData>& steps : match_->stepList)
        (isOwn(steps->teamId) ? own : rival).periods = {*steps->step1, *steps->step2, *steps->step3, *steps->step4, *steps->ot};
    show(own, rival);
}

void PKHistoryDetail::addLines(bool own)
{
    const auto shots = [](int made, int tried) { return std::to_string(made) + "-" + std::to_string(tried); };
    for (const Ref<PKInfoScoreData>& line : match_->scoreList) {
        const Ref<PlayerData> player = Player::getSingleKXLPlayer(line->playerId);
        if (!player || isOwn(line->teamId) != own)
            continue;
        std::vector cells {
            gradedName(*player), shots(line->fgm, line->fga), shots(line->threePm, line->threePa), shots(line->ftm, line->fta)};
        for (const int figure : {line->reb, line->ast, line->stl, line->blk, line->to, line->pf, line->pts})
            cells.push_back(std::to_string(figure));
        table->addRow(cells);
    }
}

}
