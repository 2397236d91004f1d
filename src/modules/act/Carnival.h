#pragma once

#include "common/base/BaseMC.h"
#include "modules/act/CarnivalPage0.h"
#include "modules/act/CarnivalPage1.h"
#include "modules/act/CarnivalPage2.h"

namespace act {

// The carnival and its three pages. Its cross only takes it off the screen; a page asks for its data whenever it comes on.
class Carnival final : public BaseMC {
public:
    explicit Carnival(Mediator& mediator);
    void beClose() override;

    const Ref<CarnivalPage0> sharing;
    const Ref<CarnivalPage1> matchArea;
    const Ref<CarnivalPage2> auction;

private:
    void selectPage(int page);

    Mediator& mediator_;
};

}
