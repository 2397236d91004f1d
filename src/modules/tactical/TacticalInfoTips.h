#pragma once

#include "common/base/View.h"

namespace tactical {

// What a tactic does to each of the five positions at the club's grade, and outside a match at the next one too.
class TacticalInfoTips final : public Clip {
public:
    TacticalInfoTips(int type, int id, bool inMatch);
    void offerChoice(Task choose);

private:
    struct Rows {
        std::string label, value, bar; // the parts, without their numbers
        std::string mark;
    };
    void showEffects(const Rows& rows, int grade, bool learned);

    const int type_, id_;
    const Ref<View> body_;
};

}
