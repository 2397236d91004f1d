#pragma once

#include "common/base/View.h"
#include "common/kit/buttons/CheckBox_Btn.h"
#include "modules/swap/Deal.h"

namespace swapping {

// The panel under the balance: what the swap does to a squad.
class SwapInfoMc : public View {
public:
    virtual void showFigures(const Deal& deal) = 0;

protected:
    explicit SwapInfoMc(std::string_view symbol);
    void writeFigures(const std::string& prefix, const Deal& deal, const Side& side);
};

// For a club at the table: its own figures, why it cannot agree yet, and the controls.
class MeSwapInfoMc final : public SwapInfoMc {
public:
    MeSwapInfoMc(Task agree, Task confirm, Task leave);
    void showFigures(const Deal& deal) override { writeFigures("", deal, deal.own); }
    void changeOkBtnStyle(int style = 0); // 0: dull; else lit
    void tell(const std::string& error, const std::string& nextStep); // the step only while there is no error

    const Ref<CheckBox_Btn> homeCheckBox = make<CheckBox_Btn>(), awayCheckBox = make<CheckBox_Btn>();
    const Ref<Clip> okBtn;
};

// For an onlooker: the figures of both.
class ViewSwapInfoMc final : public SwapInfoMc {
public:
    ViewSwapInfoMc();
    void showFigures(const Deal& deal) override;
};

}
