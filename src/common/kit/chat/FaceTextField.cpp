#include "common/kit/chat/FaceTextField.h"

#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace {

struct Badge {
    const char* title;
    const char* art;
    const char* name;
};
constexpr Badge badges[] = {{"竞技之王   ", "RFightKingHonor", "rfight"}, {"慈善达人   ", "CharityHonor", "charity"}};

bool isCodeAt(const std::string& text, std::size_t at)
{
    const auto digit = [&](std::size_t i) { return i < text.size() && text[i] >= '0' && text[i] <= '9'; };
    return text[at] == '/' && digit(at + 1) && digit(at + 2);
}

// Most lines have none, and need not be searched for sixty.
std::vector<std::string> codesIn(const std::string& text)
{
    std::vector<std::string> codes;
    for (const Badge& badge : badges)
        if (text.find(badge.title) != text.npos)
            codes.emplace_back(badge.title);
    for (std::size_t at = 0; at < text.size(); ++at)
        if (isCodeAt(text, at) && std::ranges::find(codes, text.substr(at, 3)) == codes.end())
            codes.push_back(text.substr(at, 3));
    return codes;
}

}

std::string FaceTextField::codeOf(int face)
{
    return "/" + text::twoDigits(face);
}

std::string FaceTextField::artOf(int face)
{
    return "F" + text::twoDigits(face);
}

Ref<DisplayObject> FaceTextField::getFace(const std::string& codeOrTitle)
{
    for (const Badge& badge : badges)
        if (codeOrTitle == badge.title) {
            const Ref<Clip> picture = art::make(badge.art);
            picture->name = badge.name;
            return picture;
        }
    const int face = codeOrTitle.size() == 3 && isCodeAt(codeOrTitle, 0) ? std::stoi(codeOrTitle.substr(1)) : 0;
    return face >= 1 && face <= faceCount ? art::make(artOf(face)) : nullptr;
}

std::string FaceTextField::replaceCodes(const std::string& text, const std::string& by)
{
    std::string result;
    for (std::size_t at = 0; at < text.size(); at += isCodeAt(text, at) ? 3 : 1)
        result += isCodeAt(text, at) ? by : std::string(1, text[at]);
    return result;
}

FaceTextField::FaceTextField(double width, bool centred)
    : txtField(add(make<TextField>()))
{
    name = "line";
    const Ref<TextFormat> format = make<TextFormat>();
    format->size = StateUtil::fontSize;
    format->align = centred ? "center" : "left";
    txtField->format(format);
    txtField->wraps(true);
    txtField->width(width);
}

void FaceTextField::appendChatText(const std::string& markup)
{
    markup_ = markup;
    txtField->html(markup);
    if (std::vector<std::string> codes = codesIn(txtField->text()); !codes.empty())
        txtField->pictures(std::move(codes), getFace);
    txtField->height(std::ceil(txtField->textHeight()) + 5);
}
