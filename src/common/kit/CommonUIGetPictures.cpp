#include "common/kit/CommonUIGet.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Markup.h"

#include <set>

Ref<TextFormat> CommonUIGet::setTextFormat(Ref<TextFormat> format, const std::string& font, const std::string& color, double size,
    double leading, bool bold, const std::string& align)
{
    if (!format)
        format = make<TextFormat>();
    format->bold = bold;
    format->font = font.empty() ? StateUtil::font : font;
    format->size = size >= 5 && size <= 500 ? size : StateUtil::fontSize;
    format->color = colorOf(color);
    format->leading = leading >= 0 && leading <= 50 ? leading : StateUtil::fontLeading;
    format->align = align;
    return format;
}

// Club spirits share one object, so that a new picture of them takes the last one away.
Ref<DisplayObject> CommonUIGet::getImgData(const std::string& kind, const std::string& id)
{
    static const std::set<std::string> sheets {"player", "teamlogo", "talent", "teamWill", "prop", "equ", "ring"};
    const Ref<DisplayObject> picture = sheets.count(kind) ? art::picture(kind, id) : nullptr;
    if (!picture || kind != "teamWill")
        return picture;
    static auto* const spirits = new Ref<Container>(make<Container>());
    (*spirits)->clear();
    (*spirits)->add(picture);
    return *spirits;
}
