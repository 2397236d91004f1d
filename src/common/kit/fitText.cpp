#include "common/kit/fitText.h"

namespace {
constexpr double smallest = 12;
constexpr double margin = 5;
}

void fitText(TextField& field, const std::string& text)
{
    field.text(text);
    const double room = field.width() - margin, wanted = field.textWidth();
    if (wanted <= room)
        return;
    const Ref<TextFormat> smaller = field.format()->copy();
    smaller->size = std::max(smallest, std::floor(smaller->size * room / wanted));
    field.format(smaller);
}
