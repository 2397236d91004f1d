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
        while (field.lines() > 1 && field.textHeight() > field.height() && size > smallestLetters) {
            const double atLeast = field.textHeight() * std::pow(smallestLetters / size, 2); // its height in the smallest
            size = atLeast > 2 * field.height() ? smallestLetters : size - 1;
            showAt(size);
        }
        return;
    }
    const double room = field.width() - sideMargins, wanted = field.textWidth();
    if (wanted > room)
        showAt(std::max(smallestLetters, std::floor(size * room / wanted)));
}

// Keeps as many characters as fit with "…" behind them, and at least one.
void cutOff(TextField& field)
{
    const auto tooLong = [&] {
        return field.wraps() ? field.lines() > 1 && field.textHeight() > field.height() : field.textWidth() > field.width();
    };
    const int length = field.length();
    if (length <= 2 || !tooLong())
        return;
    const std::string whole = field.html();
    TextFormat small = *field.format();
    small.size = smallestLetters;
    const auto keep = [&](int characters) {
        field.html(whole);
        field.replace(characters, length, "…");
        field.formatPart(small, characters, characters + 1);
    };
    int fitting = 1, tooMany = length - 1;
    while (tooMany - fitting > 1) {
        const int middle = std::min((fitting + tooMany) / 2, 2 * fitting); // of a long text only the beginning is laid out
        keep(middle);
        (tooLong() ? tooMany : fitting) = middle;
    }
    keep(fitting);
}

}

// A line in smaller letters stands in the middle of where the full ones would.
void TextField::squeeze(const std::function<void(double size)>& showAt)
{
    const double full = textHeight();
    shrink(*this, showAt);
    cutOff(*this);
    if (!wraps())
        lower((full - textHeight()) / 2);
}

void TextField::fit(std::string_view plain)
{
    text(plain);
    squeeze([this](double size) {
        const Ref<TextFormat> smaller = format()->copy();
        smaller->size = size;
        formatPart(*smaller, 0, length());
    });
}

void TextField::fitHtml(const std::string& markup)
{
    html(markup);
    squeeze([&](double size) { html("<font size='" + text::ofNumber(size) + "'>" + markup + "</font>"); });
}
