#include "modules/pk/TechRow.h"

#include "common/kit/figures/gradedName.h"
#include "common/stores/Player.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace pk {

TechRow::TechRow()
    : RowMC("Pk_TechRow", "Pk")
{
    name = "techRow";
    setBack(art::make("TechRowLight"));
}

void TechRow::init(const PKPlayerScoreData& line)
{
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(line.playerId);
    writeHtml("pname", known ? gradedName(*known) : w("somePlayer"));
    part<Clip>("ground")->stopAt(line.order ? "court" : "bench");
    const Ref<Container> face = part<Container>("face");
    face->clear();
    ImageUtil::loadPlayer(line.playerId, {.parent = face, .at = {0, 0, 44, 42}});
    writeFigures([&](Figure figure) { return *(line.*figure); });
}

void TechRow::showTotal(const List<Ref<PKPlayerScoreData>>& lines)
{
    write("pname", w("tech_total"));
    part<Clip>("ground")->stopAt("total");
    writeFigures([&](Figure figure) {
        unsigned sum = 0;
        for (const Ref<PKPlayerScoreData>& line : lines)
            sum += unsigned(*((*line).*figure));
        return int(sum);
    });
}

void TechRow::writeFigures(const std::function<int(Figure)>& valueOf)
{
    using Line = PKPlayerScoreData;
    const struct {
        const char* field;
        Figure count, of = nullptr;
    } columns[] {{"fg", &Line::fgm, &Line::fga}, {"three", &Line::threePm, &Line::threePa}, {"ft", &Line::ftm, &Line::fta},
        {"reb", &Line::reb}, {"ast", &Line::ast}, {"stl", &Line::stl}, {"blk", &Line::blk}, {"to", &Line::to}, {"pf", &Line::pf},
        {"pts", &Line::pts}};
    for (const auto& column : columns)
        write(column.field, std::to_string(valueOf(column.count)) + (column.of ? "-" + std::to_string(valueOf(column.of)) : ""));
}

}
