#include "display/TextField.h"
#include "platform/Text.h"

namespace {

constexpr double smallestLetters = 12;
constexpr double sideMargins = 5;

// Shows the field's text again in smaller letters, until it fits.
void shrink(const TextField& field, const std::function<void(double size)>& showAt)
{
    double size = field.format()->size;
    if (field.wraps()) {
        while (field.lines() > 1 && field.textHeight() > field.height() && size > smallestLetters)
            showAt(--size);
        return;
    }
    const double room = field.width() - sideMargins, wanted = field.textWidth();
    if (wanted > room)
        showAt(std::max(smallestLetters, std::floor(size * room / wanted)));
}

void cutOff(TextField& field)
{
    const auto tooLong = [&] {
        return field.wraps() ? field.lines() > 1 && field.textHeight() > field.height() : field.textWidth() > field.width();
    };
    while (field.length() > 2 && tooLong()) {
        TextFormat small = *field.format();
        small.size = smallestLetters;
        field.replace(field.length() - 2, field.length(), "…");
        field.formatPart(small, field.length() - 1, field.length());
    }
}

}

void TextField::fit(std::string_view plain)
{
    text(plain);
    shrink(*this, [this](double size) {
        const Ref<TextFormat> smaller = format()->copy();
        smaller->size = size;
        formatPart(*smaller, 0, length());
    });
    cutOff(*this);
}

void TextField::fitHtml(const std::string& markup)
{
    html(markup);
    shrink(*this, [&](double size) { html("<font size='" + text::ofNumber(size) + "'>" + markup + "</font>"); });
    cutOff(*this);
}
