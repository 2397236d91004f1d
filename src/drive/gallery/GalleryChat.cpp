#include "common/kit/chat/ChatTextField.h"
#include "common/kit/chat/FacePane.h"
#include "common/kit/chat/RichTextArea.h"
#include "drive/gallery/Gallery.h"
#include "modules/chat/ChatConst.h"

void galleryChat(Gallery& page)
{
    std::string faces;
    for (int face = 1; face <= FaceTextField::faceCount; ++face)
        faces += FaceTextField::codeOf(face);
    const auto lines = make<ChatTextField>(Rect {0, 0, 880, 170});
    lines->show({"竞技之王   追光者:好球/02 慈善达人   半场王:再来一场/41", faces});
    page.show("lines", lines);
    const auto area = make<RichTextArea>(380, 120);
    ChatConst::setTextFormat(*area);
    area->textField->input(true);
    area->richText("写一个斜杠和两位数字/05");
    const auto picker = make<FacePane>([area](const std::string& code) { area->insertRichText(code); });
    picker->scale(1);
    page.show("faces", picker);
    page.show("rich text", area);
}
