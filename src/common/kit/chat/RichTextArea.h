#pragma once

#include "display/Container.h"
#include "display/TextField.h"

// A text, to be read or written, in which codes show as icons as soon as they are complete. An icon is one character for
// the caret; reading or copying the text gives its code back.
class RichTextArea final : public Container {
public:
    struct Icon {
        std::string iconStr; // the code
        std::string iconUrl; // a symbol of the art, or the path of a file
        std::string iconType = "movieClip"; // or "jpg"
    };

    RichTextArea(double width, double height);
    void config(std::vector<Icon> icons); // one that cannot be made shows as a small crossed square

    std::string richText() const { return textField->html(); }
    void richText(const std::string& markup) { textField->html(markup); }
    void appendRichText(const std::string& markup) { textField->appendHtml(markup); }
    // In place of these characters, or else of the selection. The area takes the focus.
    void insertRichText(const std::string& text, int begin = -1, int end = -1);
    void resizeTo(double width, double height) { textField->size(width, height); }
    void clear() { textField->text(""); }

    const Ref<TextField> textField;
};
