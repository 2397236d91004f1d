#include "modules/act/ThankYell.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Friend.h"
#include "modules/act/eventParts.h"
#include "platform/Text.h"

namespace act {

namespace {

constexpr int blessersShown = 5, longestClubName = 20, longestBlessing = 50, blackListed = 0;

}

ThankYell::ThankYell(ThankDayMediator& mediator, Container& panel, TouchScrollPane& pane)
    : View("thankYell", "Act")
    , mediator_(mediator)
    , tname(part<TextField>("tname"))
    , yellCon(part<TextField>("yellCon"))
{
    name = "thankYell";
    writeHtml("des", w("thankBlessp"));
    for (const char* const caption : {"rankHead", "tnameHead", "numHead"})
        write(caption, w(caption));
    writeHtml("note", ObjUtil::swapColor(w("yellNote"), "#00ff00"));
    for (const Ref<TextField>& field : {tname, yellCon}) {
        field->deaf = false;
        field->input(true);
        field->maxCharacters(field == tname ? longestClubName : longestBlessing);
    }
    tname->text(w("enterTname"));
    tname->on(events::focusIn, [this] {
        if (tname->text() == w("enterTname"))
            tname->text("");
    });
    addChooser(panel, pane);
    const Ref<GeneralBtn> send = addButton("yellBtn", w("yell"), [this] { sendYell(); });
    tname->on(events::focusOut, [this, send = send.get()] {
        const std::string message = yellCon->text();
        const bool own = !message.empty() && message != offered_;
        address(tname->text());
        if (own && send->extent().contains(send->pointer())) // this tap sends what he has written, and nothing else
            yellCon->text(message);
    });
}

void ThankYell::addChooser(Container& panel, TouchScrollPane& pane)
{
    const Value nobody = {{"0", w("yellFriend")}};
    Value friends = nobody.copy();
    for (const Ref<FriendUserData>& club : Friend::friendArr)
        if (club->type != blackListed)
            friends.set(text::ofNumber(ObjUtil::toNumber(club->teamId)), text::escaped(club->teamName));

    const Rect room = part("chooserTxt")->bounds();
    const Ref<SelectPane> chooser = add(make<SelectPane>());
    chooser->name = "friends";
    chooser->showParent = &panel;
    chooser->init(friends, nobody, room.width - chooser->left - chooser->right, room.height, false, false);
    chooser->place(room.x, room.y);
    chooser->selectedCall = [this, chooser = chooser.get()] {
        if (const Ref<FriendUserData> club = Friend::checkFriend(text::toNumber(chooser->val().text())))
            address(club->teamName);
    };
    chooser->on(SelectPane::LIST_SHOW, &pane, [&pane] { pane.scrollEnable = false; });
    chooser->on(SelectPane::LIST_HIDE, &pane, [&pane] { pane.scrollEnable = true; });
}

void ThankYell::address(const std::string& club)
{
    tname->text(club.empty() ? w("enterTname") : club);
    if (!club.empty())
        yellCon->text(offered_ = w("thankBlessStr", club));
}

void ThankYell::sendYell()
{
    const std::string club = tname->text(), message = yellCon->text();
    if (club.empty() || club == w("enterTname"))
        return CommonUIGet::alertBox(w("enterTname"));
    if (message.empty() || message == w("enterBless"))
        return CommonUIGet::alertBox(w("enterBless"));
    if (const std::string forbidden = ObjUtil::filterKeyWord(message); !forbidden.empty()) {
        markInRed(forbidden);
        return CommonUIGet::alertBox(w("yellRefused"));
    }
    mediator_.bless(club, message);
}

void ThankYell::markInRed(const std::string& word)
{
    const std::string message = yellCon->text();
    const int at = text::find(text::lower(message), text::lower(word));
    const Ref<TextFormat> red = yellCon->format()->copy();
    red->color = 0xff0000;
    yellCon->text(message);
    if (at >= 0)
        yellCon->formatPart(*red, at, at + text::length(word));
}

void ThankYell::updatePlayerInfo(const std::string& ranks)
{
    for (int rank = 1; const Ranked& club : ranksIn(ranks, blessersShown)) {
        const std::string row = std::to_string(rank++);
        write("rank" + row, row);
        write("tname" + row, club.name);
        write("num" + row, club.count);
    }
    if (part<TextField>("rank1")->text().empty())
        write("tname1", w("noBlessers"));
}

void ThankYell::showBlessCount(int count)
{
    writeHtml("content", w("thankBlessTime") + "：" + ObjUtil::swapColor(count, "#ff0000"));
}

}
