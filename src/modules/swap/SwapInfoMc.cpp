#include "modules/swap/SwapInfoMc.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"

namespace swapping {

namespace {

struct Column {
    const char* name;
    int Figures::*figure;
    bool money;
    bool moreIsBetter;
};
constexpr Column columns[] {
    {"att", &Figures::attack, false, true},
    {"def", &Figures::defence, false, true},
    {"salary", &Figures::salary, true, false},
    {"money", &Figures::price, true, true},
};

}

SwapInfoMc::SwapInfoMc(std::string_view symbol)
    : View(symbol, "Swap")
{
    name = "info";
}

void SwapInfoMc::writeFigures(const std::string& prefix, const Deal& deal, const Side& side)
{
    const Figures now = Deal::now(side), after = deal.after(side);
    write(prefix + "nowTitle", w("now"));
    write(prefix + "afterTitle", w("after"));
    for (const Column& column : columns) {
        const int from = now.*column.figure, to = after.*column.figure;
        const std::string unit = column.money ? Global::word("Million") : "";
        const char* const color = to == from ? "#ffffff" : (to > from) == column.moreIsBetter ? "#5fe39a" : "#ff8678";
        write(prefix + column.name + "Title", w(column.name));
        write(prefix + "f_" + column.name, std::to_string(from) + unit);
        writeHtml(prefix + "a_" + column.name, ObjUtil::swapColor(std::to_string(to) + unit, color));
    }
}

MeSwapInfoMc::MeSwapInfoMc(Task agree, Task confirm, Task leave)
    : SwapInfoMc("Swap_MeSwapInfoMc")
    , okBtn(onTap("okBtn", std::move(confirm)))
{
    homeCheckBox->name = "homeCheckBox";
    awayCheckBox->name = "awayCheckBox";
    for (const auto& [box, mark] : {std::pair {homeCheckBox, "agreeBtn/cb1txt"}, {awayCheckBox, "cb2txt"}}) {
        box->init();
        put(mark, box);
    }
    awayCheckBox->deaf = awayCheckBox->childrenDeaf = true;
    onTap("agreeBtn", std::move(agree));
    write("agreeBtn/txt", w("weAgree"));
    write("theyAgree", w("theyAgree"));
    write("okBtn/txt", w("confirm"));
    addButton("cancelBtn", w("leave"), std::move(leave), GeneralBtn::quiet);
    changeOkBtnStyle();
}

void MeSwapInfoMc::changeOkBtnStyle(int style)
{
    part("okBtn/normal")->visible(style == 0);
    part("okBtn/light")->visible(style != 0);
    part("okBtn/txt")->alpha(style == 0 ? 0.45 : 1);
}

void MeSwapInfoMc::tell(const std::string& error, const std::string& nextStep)
{
    write("errorMsg", error);
    write("hint", error.empty() ? nextStep : "");
}

ViewSwapInfoMc::ViewSwapInfoMc()
    : SwapInfoMc("Swap_ViewSwapInfoMc")
{
}

void ViewSwapInfoMc::showFigures(const Deal& deal)
{
    write("homeTeamName", *deal.own.club->teamName);
    write("awayTeamName", *deal.other.club->teamName);
    writeFigures("home_", deal, deal.own);
    writeFigures("away_", deal, deal.other);
}

}
