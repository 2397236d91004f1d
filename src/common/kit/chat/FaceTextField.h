#pragma once

#include "display/Container.h"
#include "display/TextField.h"

// One line of a chat, as high as its text: "/01" to "/60" show as faces, and two honour titles as badges. A tap on a name
// comes up as events::link.
class FaceTextField final : public Container {
public:
    static constexpr int faceCount = 60;
    static std::string codeOf(int face); // 7: "/07"
    static std::string artOf(int face); // 7: "F07"
    static Ref<DisplayObject> getFace(const std::string& codeOrTitle); // none for any other text
    static std::string replaceCodes(const std::string& text, const std::string& by); // every slash with two digits

    explicit FaceTextField(double width, bool centred = false);
    void appendChatText(const std::string& markup); // in place of what it showed
    const std::string& markup() const { return markup_; }

    const Ref<TextField> txtField;

private:
    std::string markup_;
};
