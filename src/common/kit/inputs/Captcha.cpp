/*
 * Draws a random code or sum as coloured text, with thin lines strewn over it, and keeps the
 * expected answer as a string. The constructor does it all: the text comes first, because the
 * lines are spread over its measured width and height.
 */
#include "common/kit/inputs/Captcha.h"

#include "common/util/ObjUtil.h"
#include "display/Shape.h"
#include "display/TextField.h"
#include "platform/Text.h"

namespace {

constexpr std::string_view codeDigits = "0123456789", codeLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
constexpr int noiseLines = 25;
const auto byChance = ObjUtil::getEvenRandomInt;

unsigned anyCodeColor()
{
    return unsigned(byChance(0, 0x888888));
}

}

Captcha::Captcha(std::string_view kind, unsigned length, bool noise, unsigned size)
    : texts_(add(make<Container>()))
    , size_(size)
{
    if (kind == "math")
        addSum();
    else
        addCode(kind == "character" ? codeLetters : codeDigits, length, kind == "character");
    // With a length of 0 there is no text to measure, so no lines either.
    if (noise && texts_->count() > 0)
        addNoise();
}

void Captcha::addCode(std::string_view alphabet, unsigned length, bool colorful)
{
    // Size 18 gives a step of 12 pixels, so characters start at 2, 14, 26 and so on.
    const double pitch = size_ * 2 / 3.0;
    for (unsigned i = 0; i < length; ++i) {
        const std::string character(1, alphabet[std::size_t(byChance(0, int(alphabet.size()) - 1))]);
        addText(character, 2 + pitch * i, colorful ? anyCodeColor() : 0xFF0000);
        // The picture keeps the case, so a typed answer has to be lowered before it is compared.
        answer_ += text::lower(character);
    }
}

void Captcha::addSum()
{
    const int a = byChance(0, 5), b = byChance(0, 10), c = byChance(0, 5), d = byChance(0, 10);
    const auto sum = [](int x, int y) { return "(" + std::to_string(x) + "+" + std::to_string(y) + ")"; };
    addText(sum(a, b) + "*" + sum(c, d), 0, anyCodeColor());
    // (3+4)*(2+5) is answered by 49; the largest answer is 15 * 15 = 225.
    answer_ = std::to_string((a + b) * (c + d));
}

void Captcha::addText(const std::string& piece, double x, unsigned color)
{
    const Ref<TextFormat> format = make<TextFormat>();
    format->font = "Arial";
    format->size = size_;
    format->bold = true;
    format->color = color;
    const Ref<TextField> field = texts_->add(make<TextField>());
    field->format(format);
    field->autoSize("left");
    field->text(piece);
    field->x(x);
}

void Captcha::addNoise()
{
    const int width = int(texts_->width()), height = int(texts_->height());
    const Ref<Shape> noise = add(make<Shape>());
    for (int line = 0; line < noiseLines; ++line) {
        const int x = byChance(1, width), y = byChance(1, height);
        // An end that falls outside is pulled to the edge: at width 60, 50 + 30 becomes 60.
        const int toX = std::clamp(x + byChance(-width, width), 1, width),
                  toY = std::clamp(y + byChance(-height, height), 1, height - 1);
        noise->line({{double(x), double(y)}, {double(toX), double(toY)}}, {unsigned(byChance(0, 0xFFFFFF)), 0.25}, 1);
    }
    noise->size(texts_->width(), texts_->height());
}
