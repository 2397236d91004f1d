/*
 * Lets a text field show codes as icons. config hands the field the codes and a maker that builds
 * the picture for one of them, and insertRichText writes over a range or the selection.
 */
#include "common/kit/chat/RichTextArea.h"

#include "display/Art.h"
#include "display/Bitmap.h"
#include "display/Stage.h"
#include "platform/Files.h"

namespace {

Ref<DisplayObject> pictureOf(const RichTextArea::Icon& icon)
{
    if (icon.iconType == "movieClip" && art::has(icon.iconUrl))
        return art::make(icon.iconUrl);
    if (const Ref<Pixels> pixels = icon.iconType == "jpg" ? Pixels::decode(files::read(icon.iconUrl).value_or("")) : nullptr)
        return make<Bitmap>(pixels);
    return art::make("Source_LostIcon");
}

}

RichTextArea::RichTextArea(double width, double height)
    : textField(add(make<TextField>()))
{
    resizeTo(width, height);
}

void RichTextArea::config(std::vector<Icon> icons)
{
    std::vector<std::string> codes;
    for (const Icon& icon : icons)
        codes.push_back(icon.iconStr);
    // The maker owns the icons, so they outlive this call. Its lookup relies on being asked only
    // for a code from the list passed beside it.
    textField->pictures(std::move(codes), [icons = std::move(icons)](const std::string& code) {
        return pictureOf(*std::ranges::find(icons, code, &Icon::iconStr));
    });
}

void RichTextArea::insertRichText(const std::string& text, int begin, int end)
{
    if (stage())
        stage()->focus(textField);
    const auto [from, to] = textField->selection();
    // Each end falls back by itself: begin -1 with end 5 replaces from the selection's start up to
    // 5.
    textField->replace(begin < 0 ? from : begin, end < 0 ? to : end, text);
    textField->dispatch(Event(events::change));
}
