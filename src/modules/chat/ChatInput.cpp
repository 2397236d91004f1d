/*
 * Handles the input line of a chat: typing, sending, faces and the recall of earlier lines. Enter
 * or the button raises onSend; take() then hands over the text and empties the field, and
 * storeWord adds a line to the history that the arrow keys walk through.
 */
#include "modules/chat/ChatInput.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "display/Stage.h"

namespace chat {

ChatInput::ChatInput(std::string_view art, const std::string& sendCaption)
    : View(art, "Chat")
    , inputTxt(part<TextField>("inputTxt"))
    , facePane(make<FacePane>([this](const std::string& code) { addFace(code); }))
{
    name = "chatInput";
    inputTxt->input(true);
    inputTxt->on(events::key, [this](Event& key) { keyed(key); });
    // An edit ends the recall, so the next "up" starts at the newest line again.
    inputTxt->on(events::change, [this] { curPos = -1; });
    addButton("sendBtn", sendCaption, [this] { onSend(); });
    onTap("faceBtn", [this] {
        showFaces(*facePane);
        stage()->focus(inputTxt);
    });
    on(events::removed, [this] { facePane->leave(); });
}

std::string ChatInput::take()
{
    const std::string text = inputTxt->text();
    inputTxt->text("");
    curPos = -1;
    return text;
}

void ChatInput::storeWord(const std::string& text)
{
    constexpr std::size_t most = 10;
    // The oldest of ten lines makes room for the new one.
    if (store.size() == most)
        store.pop_front();
    store.push_back(text);
}

void ChatInput::keyed(Event& key)
{
    const int newest = static_cast<int>(store.size()) - 1, before = curPos;
    // With three lines stored, "up" goes to 2, 1, 0 and stays there, and "down" climbs back to 2.
    // With none stored, newest is -1 and the field is left alone.
    if (key.text == "up")
        curPos = curPos < 0 ? newest : std::max(0, curPos - 1);
    else if (key.text == "down" && curPos >= 0)
        curPos = std::min(newest, curPos + 1);
    else
        curPos = -1;
    if (curPos >= 0 && curPos != before)
        inputTxt->text(store[static_cast<std::size_t>(curPos)]);
    if (key.text == "up" || key.text == "down")
        key.keepFromField();
    if (key.text == "enter" && inputTxt->length() > 0)
        onSend();
}

void ChatInput::addFace(const std::string& code)
{
    inputTxt->text(inputTxt->text() + code);
    if (stage())
        stage()->focus(inputTxt);
}

}
