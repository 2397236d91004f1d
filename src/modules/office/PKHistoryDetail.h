#pragma once

#include "common/kit/windows/BoxScorePane.h"
#include "records/history.h"

namespace office {

// The box score of a past match. The own club stands on the left, wherever it played.
class PKHistoryDetail final : public BoxScorePane {
public:
    explicit PKHistoryDetail(Ref<PKInfoScoreStepData> match);

private:
    void addLines(bool own) override;

    const Ref<PKInfoScoreStepData> match_;
};

}
