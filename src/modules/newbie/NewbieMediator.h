#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"

namespace newbie {

// Opens the beginner guide, and what its links name. The guide stays open beneath.
class NewbieMediator final : public Mediator {
public:
    explicit NewbieMediator(const Ref<View>& view);

private:
    void respondToShowNewbieGrade();
    void openMoudle(const std::string& word);
};

}
