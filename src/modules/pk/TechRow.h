#pragma once

#include "common/base/RowMC.h"
#include "records/pk.h"

namespace pk {

// One line of the box score: a player's, or the club's total.
class TechRow final : public RowMC {
public:
    TechRow();
    void init(const PKPlayerScoreData& line);
    void showTotal(const List<Ref<PKPlayerScoreData>>& lines);

private:
    using Figure = Optional<std::int32_t> PKPlayerScoreData::*;
    void writeFigures(const std::function<int(Figure)>& valueOf);
};

}
