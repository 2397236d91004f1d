#include "modules/friend/ChatPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Friend.h"
#include "display/Drag.h"
#include "display/Sight.h"
#include "display/Stage.h"
#include "modules/chat/ChatConst.h"
#include "platform/Text.h"

namespace friends {

namespace {

constexpr std::size_t maxUser = 20;
constexpr int maxText = 240; // beyond it no character is taken; entities count as they travel
constexpr double headGap = 6;
constexpr Point titleLeft {160, 60}; // what stays of the window when he puts it aside

Ref<RichTextArea> areaOf(const Rect& room)
{
    const Ref<RichTextArea> area = make<RichTextArea>(room.width - 12, room.height);
    ChatConst::setTextFormat(*area);
    return area;
}

}

ChatPane::ChatPane(Ref<FriendProxy> proxy)
    : View("Friend_ChatPane", "Friend")
    , proxy_(std::move(proxy))
    , scrollUsers(add(make<TouchScrollPane>()))
    , showScroll(add(make<TouchScrollPane>()))
    , strip_(make<Container>())
    , showTxt(areaOf(part("pos_log")->bounds()))
    , inputTxt(add(areaOf(part("pos_input")->bounds())))
    , facePane(make<FacePane>([this](const std::string& code) {
        inputTxt->insertRichText(code);
        inputTxt->textField->select(inputTxt->textField->length(), inputTxt->textField->length());
    }))
{
    name = "friend_chatPane";
    const Rect heads = part("pos_head")->bounds(), log = part("pos_log")->bounds();
    scrollUsers->verticalScrollPolicy = showScroll->horizontalScrollPolicy = TouchScrollPane::OFF;
    scrollUsers->isDisBar = false;
    scrollUsers->setScroll(heads.x, heads.y, heads.width, heads.height);
    scrollUsers->source(strip_);
    showTxt->name = "showTxt";
    showTxt->textField->autoSize("left");
    showTxt->textField->format()->leading = 4;
    showTxt->textField->format()->bold = true; // its grey is pale
    showScroll->setScroll(log.x, log.y, log.width, log.height);
    showScroll->source(showTxt);
    buildInput();

    Drag::by(part("drag"), this, {CommonUIGet::startDrag, CommonUIGet::stopDrag}, titleLeft);
    on(events::press, [this] {
        if (parent())
            parent()->add(Ref(this));
    });
}

void ChatPane::addAction(const char* button, const char* word, Task act)
{
    write(std::string(button) + "/txt", Global::word(word));
    onTap(button, std::move(act));
}

// --- The heads ------------------------------------------------------------------------------------------------------

void ChatPane::addUser(const Ref<FriendUserData>& peer)
{
    const double id = ObjUtil::toNumber(peer->teamId);
    const auto head = [this, id] { return users.find([id](const Ref<ChatHead>& one) { return one->teamId() == id; }); };
    const Ref<ChatHead> first = head() ? head()
                                       : make<ChatHead>(
                                           peer, [this, head] { select(head()); }, [this, head] { removeUser(head()); });
    users.remove(first);
    users.insert(0, first);
    if (users.size() > maxUser)
        users.removeAt(maxUser);
    layHeads();
    scrollUsers->refreshPane();
    select(first);
}

void ChatPane::updateUser(double teamId, const std::string& logo, int grade)
{
    for (const Ref<ChatHead>& head : users)
        if (head->teamId() == teamId) {
            head->data->teamLogo = logo;
            head->data->grade = grade;
            head->draw();
        }
    layHeads();
}

void ChatPane::removeUser(const Ref<ChatHead>& head)
{
    users.remove(head);
    layHeads();
    scrollUsers->refreshPane();
    currentUser = nullptr;
    if (users.empty())
        ObjUtil::closeMC(parent(), this);
    else
        select(users[0]);
}

void ChatPane::layHeads()
{
    strip_->clear();
    double x = 0;
    for (const Ref<ChatHead>& head : users) {
        strip_->add(head)->x(x);
        x += head->width() + headGap;
    }
    scrollUsers->update(false);
}

void ChatPane::select(const Ref<ChatHead>& head)
{
    currentUser = head;
    for (const Ref<ChatHead>& one : users)
        one->select(one == head);
    showRelation();
    showHistory();
}

void ChatPane::showRelation()
{
    const bool known = currentUser && Friend::checkFriend(currentUser->teamId());
    part("addBtn")->visible(!known);
    part("delBtn")->visible(known);
}

void ChatPane::showHistory()
{
    std::vector<std::string> lines;
    for (const Value& line : proxy_->getChatData(currentUser->teamId()))
        lines.push_back(FriendProxy::toChatString(line));
    showTxt->richText(text::join(lines, "<br/>"));
    sayEmpty("empty", lines.empty(), w("noHistory"));
    showScroll->update();
    showScroll->verticalScrollPosition(showScroll->maxVerticalScrollPosition);
}

bool ChatPane::historySeen() const
{
    return sight::seen(*showScroll);
}

// --- The input ------------------------------------------------------------------------------------------------------

void ChatPane::buildInput()
{
    const Ref<TextField>& field = inputTxt->textField;
    inputTxt->place(part("pos_input")->x(), part("pos_input")->y());
    field->name = "inputTxt";
    field->input(true);
    field->text(w("inputSay"));
    written();
    field->on(events::focusIn, [this] {
        if (std::exchange(hinting_, false))
            inputTxt->clear();
    });
    field->on(events::change, [this] { written(); });
    on(events::key, [this](Event& key) {
        key.stop();
        if (key.text != "enter")
            return;
        key.keepFromField();
        send();
    });
    addButton("sendBtn", Global::word("SEND"), [this] { send(); });
    onTap("faceBtn", [this] { facePane->show(*this, (part("drag")->width() - facePane->width()) / 2, -48); });
    on(events::removed, [this] { facePane->leave(); });
}

// The line with the caret stays in view.
void ChatPane::written()
{
    TextField& field = *inputTxt->textField;
    const int entities = text::length(inputTxt->richText()) - text::length(field.text());
    field.maxCharacters(std::max(1, maxText + 1 - entities));
    field.scrollLine(field.lineOf(field.caret()) - 1);
}

void ChatPane::send()
{
    const std::string said = text::replaced(inputTxt->textField->text(), "\n", "");
    if (hinting_ || !currentUser || ObjUtil::trim(said).empty())
        return;
    inputTxt->clear();
    written();
    onSend(text::escaped(ObjUtil::filterChatWord(said)));
}

}
