#include "modules/act/ThankDay.h"

#include "common/ConstantNames.h"
#include "common/Service.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "modules/act/eventParts.h"

namespace act {

namespace {

enum ThankPage { blessingPage = 1, rulesPage, restPage, lotteryPage };
constexpr double pageButtonGap = 10;
constexpr int restTerms = 3;

}

ThankDay::ThankDay(ThankDayMediator& mediator)
    : BaseMC("thankDay", "Act")
    , mediator_(mediator)
{
    name = "ThankDay";
    fillScreen("thankDayBack");
    if (const std::string time = runTimeOf(ConstantNames::ACT_THANKDAY); !time.empty())
        timeLine_ = "<br>" + w("actTime") + ObjUtil::swapColor(time, "#ff0000");
    write("nameTxt", w("thankName"));
    const Rect column = part("buttonsTxt")->bounds();
    for (int page = blessingPage; page <= lotteryPage; ++page) {
        const Ref<BaseButton> button = buttons_[page] = add(make<BaseButton>());
        button->name = "thankBtn" + std::to_string(page);
        button->upSkin(art::make("thankBtnUp"));
        button->overSkin(art::make("thankBtnOver"));
        button->text(w("thankTitle" + std::to_string(page)));
        button->setTxtPos(button->at(1)->x(), (button->height() - button->at(1)->height()) / 2);
        button->place(column.x, column.y + (page - 1) * (button->height() + pageButtonGap));
        ObjUtil::partButton(button, [this, page] { choosePage(page); });
    }
    addCross(&mediator);
    choosePage(blessingPage);
}

void ThankDay::choosePage(int page)
{
    if (const int before = std::exchange(page_, page); before != page) {
        if (before != 0) {
            buttons_[before]->selected(false);
            pages_[before]->leave();
        }
        buttons_[page]->selected(true);
    }
    const std::string timeLine = page == lotteryPage ? "" : timeLine_;
    writeHtml("thankLine/txt",
        "<b><font size='28' color='#ffc845'>" + w("thankPage" + std::to_string(page)) + "</font></b>" + timeLine);
    part<Clip>("thankLine/line")->stopAt(timeLine.empty() ? 2 : 1);
    if (!pages_.contains(page))
        pages_[page] = build(page);
    add(pages_[page]);
    if (page == blessingPage)
        mediator_.ask(Service::SINGLE_PLAYER_INFO);
    else if (page == lotteryPage)
        mediator_.ask(Service::ACT_AUTUMN_MAIN_LOTTERY);
}

Ref<DisplayObject> ThankDay::build(int page)
{
    if (page == lotteryPage)
        return lottery = make<ThankLottery>(mediator_);
    if (page == blessingPage) {
        const Ref<TouchScrollPane> pane = TouchScrollPane::downOver(*part("pageTxt"));
        pane->source(blessings = make<ThankYell>(mediator_, *this, *pane));
        return pane;
    }
    const Ref<View> text = make<View>(page == rulesPage ? "thankRules" : "thankRest");
    text->writeHtml("txt", w(page == rulesPage ? "thankBless" : "thankRest"));
    for (int term = 1; page == restPage && term <= restTerms; ++term)
        text->writeHtml("term" + std::to_string(term), w("thankRest" + std::to_string(term)));
    return text;
}

}
