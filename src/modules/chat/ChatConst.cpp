/*
 * Looks up a channel's entry by its message code and prepares text areas for chat, with face icons
 * and the common font.
 */
#include "modules/chat/ChatConst.h"

#include "common/kit/chat/FaceTextField.h"
#include "common/kit/chat/RichTextArea.h"
#include "common/util/StateUtil.h"

const ChatConst::Channel* ChatConst::channel(int code)
{
    // No match gives a null pointer, which callers must test, as inAll does.
    const Channel* const found = std::ranges::find(channels, code, &Channel::code);
    return found == std::end(channels) ? nullptr : found;
}

void ChatConst::setTextFormat(RichTextArea& area, unsigned color)
{
    std::vector<RichTextArea::Icon> faces;
    // Faces are numbered from 1, so the last one is faceCount itself.
    for (int face = 1; face <= FaceTextField::faceCount; ++face)
        faces.push_back({FaceTextField::codeOf(face), FaceTextField::artOf(face)});
    area.config(std::move(faces));
    area.place(1, 1);
    area.textField->wraps(true);
    area.textField->multiline(true);
    const Ref<TextFormat> format = make<TextFormat>();
    format->color = color;
    format->font = StateUtil::font;
    format->size = StateUtil::fontSize;
    area.textField->format(format);
}
