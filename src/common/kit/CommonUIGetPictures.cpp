/*
 * Supplies text formats with defaults filled in, and pictures looked up by kind and id.
 */
#include "common/kit/CommonUIGet.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Markup.h"

#include <map>

Ref<TextFormat> CommonUIGet::setTextFormat(const FormatOptions& options)
{
    // A format passed in is changed in place and returned, so everyone who holds that object sees
    // the change.
    const Ref<TextFormat> format = options.format ? options.format : make<TextFormat>();
    format->bold = options.bold;
    format->font = options.font.empty() ? StateUtil::font : options.font;
    // A size outside 5 to 500 falls back to the default: 4 gives StateUtil::fontSize, 5 stays 5.
    format->size = options.size >= 5 && options.size <= 500 ? options.size : StateUtil::fontSize;
    format->color = colorOf(options.color);
    format->leading = options.leading >= 0 && options.leading <= 50 ? options.leading : StateUtil::fontLeading;
    format->align = options.align;
    return format;
}

// Club spirits share one object, so that a new picture of them takes the last one away.
Ref<DisplayObject> CommonUIGet::getImgData(const std::string& kind, const std::string& id)
{
    static const std::map<std::string, std::string> sheets {{"player", "player"}, {"teamlogo", "teamlogo"}, {"talent", "talents"},
        {"teamWill", "spirits"}, {"prop", "items"}, {"equ", "equipment"}, {"ring", "ring"}};
    const Ref<DisplayObject> picture = sheets.contains(kind) ? art::picture(sheets.at(kind), id) : nullptr;
    // An unknown kind ends here with null. So does a spirit without a picture, before the shared
    // container is cleared, which leaves the previous one in place.
    if (!picture || kind != "teamWill")
        return picture;
    static auto* const spirits = new Ref<Container>(make<Container>());
    (*spirits)->clear();
    (*spirits)->add(picture);
    return *spirits;
}
