#include "modules/draft/FlopBack.h"

#include "common/Global.h"
#include "common/util/DateFormatUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "modules/draft/DraftConst.h"

namespace draft {

FlopBack::FlopBack()
    : View("Draft_FlopBack", "Draft")
{
    name = "CardPanel";
    write("title", w("drawTitle"));
    write("ctime", w("NoStart"));
    write("remark", w("SystemCard"));
    const Rect table = part("pos_cards")->bounds();
    for (int i = 0; i < DraftConst::seats; ++i) {
        const Ref<View> card = add(make<View>("Draft_Card"));
        card->name = "Card_" + std::to_string(i + 1);
        card->place(table.x + i * table.width / DraftConst::seats, table.y);
        card->clipRect(card->extent()); // the back slides out of it
        card->part("bc/cb")->filters({StateUtil::grayFilter});
        card->deaf = true;
        cards_.push_back({card});
    }
}

void FlopBack::startClock(double milliseconds)
{
    clock_.start(this, std::round(milliseconds / 1000), [this, milliseconds](int passed) {
        const double left = std::max(0.0, milliseconds - 1000.0 * passed);
        writeHtml("ctime", "<b>" + DateFormatUtil::getTimeLeft(left, " ") + "</b>");
    });
}

void FlopBack::allowDraw(const std::function<void(int)>& draw)
{
    int number = 0;
    for (const Card& card : cards_)
        ObjUtil::partButton(card.art, [draw, number = ++number] { draw(number); })->deaf = false;
}

void FlopBack::endDraw()
{
    for (const Card& card : cards_)
        card.art->deaf = true;
}

bool FlopBack::overTurn(int number, double teamId, int position)
{
    const bool own = teamId == Global::myTeamId;
    if (number == 0 && std::ranges::count(cards_, teamId, &Card::teamId) > 0)
        return false;
    if (number == 0)
        number = int(std::ranges::find(cards_, false, &Card::isOpen) - cards_.begin()) + 1;
    if (number < 1 || number > DraftConst::seats || std::exchange(cards_[number - 1].isOpen, true))
        return false;
    cards_[number - 1].teamId = teamId;
    View& card = *cards_[number - 1].art;
    card.deaf = true;
    card.write("fc/numtxt", position > 0 ? std::to_string(position) : "");
    card.part("fc/own")->visible(own);
    const Ref<DisplayObject> back = card.part("bc");
    if (!own)
        back->filters({StateUtil::grayFilter});
    Tween::to(
        back, 1, {.y = back->y() + back->height()}, Ease::standard, {back.get(), [back = back.get()] { back->visible(false); }});
    return true;
}

}
