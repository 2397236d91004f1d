#include "common/StateUtil.h"
#include "common/kit/CommonUIGet.h"
#include "display/Markup.h"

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
