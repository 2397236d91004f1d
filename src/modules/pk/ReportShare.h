#pragma once

#include "common/base/Words.h"
#include "engine/channels/Sharing.h"

namespace pk {

// Posts a win to a social platform.
class ReportShare final : public Counted {
public:
    ReportShare(int pkType, std::string opponent);

    void askState() { sharing_->askState(); }
    void share() { sharing_->share({w("titleTxt"), getRamdomStr(), w("linkUrlTxt"), w("imgUrITxt")}); }
    void stop() { sharing_->stop(); }

private:
    std::string getRamdomStr() const;

    const Words w {"Pk"};
    const int pkType_;
    const std::string opponent_;
    const Ref<Sharing> sharing_;
};

}
