#include "modules/chat/MsgBox.h"

#include "common/base/tell.h"
#include "common/stores/Friend.h"
#include "common/util/ObjUtil.h"

namespace chat {

namespace {

constexpr double betweenRows = 10, aroundRows = 12, aboveButton = 20, highestBox = 360;

bool isFrom(const Ref<DisplayObject>& row, double teamId)
{
    return ObjUtil::toNumber(row.as<MsgRow>()->cd->teamId) == teamId;
}

}

MsgBox::MsgBox(Ref<ChatTop> bar)
    : Fleeting("Chat_MsgBox")
    , bar_(std::move(bar))
    , pane_(add(make<TouchScrollPane>()))
    , rows_(make<Container>())
{
    name = "msgBox";
    opener = bar_->prv;
    pane_->horizontalScrollPolicy = TouchScrollPane::OFF;
    pane_->place(aroundRows, aroundRows);
    // What was unread when the link broke: its rows went with the box of that login.
    for (const Ref<DisplayObject>& old : std::exchange(Friend::rowArr, {})) {
        const Ref<MsgRow> unread = old.as<MsgRow>();
        addRow(unread->cd, unread->msgType)->setMsgNum(unread->msgNum);
    }
}

void MsgBox::addMsg(const Ref<ChatData>& said, int kind)
{
    const auto sameClub = [&](const Ref<DisplayObject>& row) { return isFrom(row, ObjUtil::toNumber(said->teamId)); };
    if (const Ref<MsgRow> row = Friend::rowArr.find(sameClub).as<MsgRow>())
        row->setMsgNum(row->msgNum + 1);
    else
        addRow(said, kind);
}

Ref<MsgRow> MsgBox::addRow(const Ref<ChatData>& said, int kind)
{
    const Ref<MsgRow> row = rows_->add(make<MsgRow>(said, kind));
    row->on(events::click, this, [this, row = row.get()] { read(row); });
    Friend::rowArr.push(row);
    lay();
    return row;
}

void MsgBox::clearMsg(double teamId, int kind)
{
    remove(Friend::rowArr.find([&](const Ref<DisplayObject>& row) {
        return row.as<MsgRow>()->msgType == kind && (kind == MsgRow::leagueNotice || isFrom(row, teamId));
    }));
    if (kind == MsgRow::privateMessage)
        showMsgBox();
}

void MsgBox::read(const Ref<MsgRow>& row)
{
    remove(row);
    if (row->msgType == MsgRow::leagueNotice)
        tell("Friend", "wantLeague", row->cd);
    else
        tell("Main", "wantMsg", row->cd);
}

void MsgBox::remove(const Ref<DisplayObject>& row)
{
    if (!row)
        return;
    row->leave();
    Friend::rowArr.remove(row);
    lay();
}

void MsgBox::toggle()
{
    parent() ? void(leave()) : showMsgBox();
}

void MsgBox::showMsgBox()
{
    if (Friend::rowArr.empty())
        return;
    bar_->parent()->add(Ref(this));
    lay();
}

void MsgBox::lay()
{
    bar_->count(static_cast<int>(Friend::rowArr.size()));
    if (Friend::rowArr.empty())
        return leave();
    double y = 0;
    for (const Ref<DisplayObject>& row : Friend::rowArr) {
        row->y(y);
        y += row->height() + betweenRows;
    }
    const double width = rows_->width() + aroundRows / 2, height = std::min(highestBox, rows_->height());
    pane_->setSize(width, height);
    pane_->source(rows_);
    const Ref<DisplayObject> back = part("back");
    back->size(rows_->width() + 2 * aroundRows, height + 2 * aroundRows);
    const Rect button = bar_->prv->u->boundsIn(bar_->parent());
    place(std::min(button.x + (button.width - back->width()) / 2, artWidth - aroundRows - back->width()),
        button.y - aboveButton - back->height());
}

}
