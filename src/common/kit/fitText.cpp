/*
 * Sets a text or markup first and measures it in the field's own letters, then shrinks it in one
 * step if it is too wide.
 */
#include "common/kit/fitText.h"

#include "platform/Text.h"

namespace {

constexpr double smallest = 12;
constexpr double margin = 5;

// The size of letters at which the field's text fits; none when it does as it is.
std::optional<double> fittingSize(const TextField& field)
{
    const double room = field.width() - margin, wanted = field.textWidth();
    if (wanted <= room)
        return std::nullopt;
    // In proportion, but not below 12: at size 20 and room 100, a text 160 wide gets 12.5, cut to
    // 12; one 400 wide gets 12 as well and still runs over.
    return std::max(smallest, std::floor(field.format()->size * room / wanted));
}

}

void fitText(TextField& field, const std::string& text)
{
    field.text(text);
    if (const auto size = fittingSize(field)) {
        const Ref<TextFormat> smaller = field.format()->copy();
        smaller->size = *size;
        field.format(smaller);
    }
}

void fitHtml(TextField& field, const std::string& html)
{
    field.html(html);
    if (const auto size = fittingSize(field))
        field.html("<font size='" + text::ofNumber(*size) + "'>" + html + "</font>");
}
