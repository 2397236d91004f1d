#pragma once

#include "common/base/Mediator.h"
#include "records/generic.h"
#include "records/office.h"

namespace office {

class OfficeBack;
class Off_GirlPane;
class SecAnswer;

// The secretary: her pane, her daily reports, her quiz, and the change to another one.
class GirlMediator final : public Mediator {
public:
    explicit GirlMediator(const Ref<OfficeBack>& view);
    ~GirlMediator() override;

private:
    void respondToShowGirl(Value talents);
    void showGirlPane();

    void showDaily();
    template <class Report>
    void respondToReport(Ref<Report> report, const Echo& asked);

    void showChangeSecty();
    void respondToChangeSecty(Ref<DefaultData> reply, const Echo& asked);

    void respondToEnterSecAnswer(Ref<AnswerList> quiz);

    const Ref<OfficeBack> officeBack;
    Ref<Off_GirlPane> girlPane;
};

}
