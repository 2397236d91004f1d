#include "common/kit/lists/ClubRow.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/cards/UserTips.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

ClubRow::ClubRow(std::string_view symbol, Words words)
    : RowMC(symbol, std::move(words))
{
    name = "row";
    markOwn(false);
}

void ClubRow::markOwn(bool own)
{
    if (const Ref<DisplayObject> mark = find("own"))
        mark->visible(own);
}

void ClubRow::showPlace(std::string_view label, int place)
{
    constexpr int plain = 4;
    part<Clip>(label)->stopAt(place >= 1 && place < plain ? place : plain);
    write(std::string(label) + "/txt", place);
}

void ClubRow::showClub(const std::string& label, const Int64& id, const std::string& club, const std::string& color,
    std::vector<std::string> actions)
{
    const bool own = OtherClub::isOwn(id), opens = !own && id != Int64();
    const Ref<Clip> cell = part<Clip>(label);
    writeHtml(label + "/txt", ObjUtil::swapColor(text::escaped(club), own ? "#ff0000" : color));
    cell->childrenDeaf = true;
    cell->button = opens;
    taps_.erase(label);
    if (own)
        markOwn(true);
    if (!opens)
        return;
    taps_[label] = cell->on(events::click, [other = OtherClub::of(id, club), actions = std::move(actions)](Event& tap) {
        tap.stop();
        if (actions.empty())
            OtherClub::openMenu(other);
        else
            CommonUIGet::getUserTips(other, {}, actions);
    });
}
