#include "display/TextField.h"

#include "display/Canvas.h"
#include "display/Clip.h"
#include "display/Letters.h"
#include "display/Markup.h"
#include "display/SettlingScale.h"
#include "display/Sight.h"
#include "display/Stage.h"
#include "platform/App.h"
#include "platform/Text.h"

#include <pango/pangocairo.h>

namespace {

constexpr double gutter = 2; // between the box and its text, on every side
constexpr char32_t pictureMark = 0xfffc; // stands in the text where a picture is
// Nobody reads on, and what comes from outside could take minutes to lay out and to draw.
constexpr std::size_t mostCharacters = 20'000;
constexpr int mostPictures = 200;

double units(int pango)
{
    return static_cast<double>(pango) / PANGO_SCALE;
}

// Pictures in a line are not on the stage, so their field moves them on. True when one of their clips plays.
bool playOn(const Ref<DisplayObject>& picture)
{
    const Ref<Clip> clip = picture.as<Clip>();
    if (!clip)
        return false;
    bool plays = clip->playing() && clip->frames() > 1;
    if (plays)
        clip->playFrom(clip->frame() % clip->frames() + 1);
    for (const Ref<DisplayObject>& part : clip->children())
        plays = playOn(part) || plays;
    return plays;
}

int pangoUnits(double units)
{
    return static_cast<int>(std::clamp(units, -1e5, 1e5) * PANGO_SCALE);
}

}

struct TextField::Works {
    struct Character {
        char32_t code;
        std::uint16_t look;
        Ref<DisplayObject> picture; // with its code in place of the character
        std::string pictureCode;
    };

    Ref<TextFormat> format = make<TextFormat>();
    std::vector<TextRun> looks; // each character's look by index; their text is not used
    std::vector<Character> text;

    double width = 100, height = 100;
    bool wraps = false, multiline = false, input = false, masked = false;
    std::string autoSize = "none";
    int most = 0;
    std::u32string allowed; // pairs of first and last
    int scrollLine = 0;
    double lowered = 0;
    int caret = 0, anchor = 0; // the selection lies between them
    bool writing = false; // the keyboard is on it
    std::u32string composed;
    int ticks = 0;
    std::vector<std::u32string> codes;
    PictureMaker maker;
    bool picturesPlay = false; // as far as is known: a new one may

    PangoLayout* layout = nullptr;
    std::vector<int> byteOf; // of each character in the layout, and the end
    std::vector<int> shownOf; // where a character stands in the layout once composed text is in it
    Ref<Pixels> drawn;
    double drawnScale = 0;
    SettlingScale scale;
    Point drawnAt; // its corner in the field
    std::optional<Rect> drawnFor; // where it is all that there is to see, when the text is too long for one picture

    ~Works() { forget(); }

    // One for the whole field: what its first character got from the markup.
    const std::string& align() const { return text.empty() ? format->align : looks[text.front().look].format.align; }

    void forget()
    {
        if (layout)
            g_object_unref(layout);
        layout = nullptr;
        drawn = nullptr;
    }

    std::uint16_t lookFor(const TextFormat& format, const std::string& link)
    {
        for (std::size_t i = 0; i < looks.size(); ++i) {
            const TextFormat& one = looks[i].format;
            if (looks[i].link == link && one.size == format.size && one.color == format.color && one.bold == format.bold
                && one.underline == format.underline && one.font == format.font && one.align == format.align
                && one.letterSpacing == format.letterSpacing)
                return static_cast<std::uint16_t>(i);
        }
        if (looks.size() >= 0xffff)
            return 0;
        looks.push_back({{}, format, link});
        return static_cast<std::uint16_t>(looks.size() - 1);
    }

    std::vector<Character> of(const std::vector<TextRun>& runs)
    {
        std::vector<Character> result;
        for (const TextRun& run : runs) {
            const std::uint16_t look = lookFor(run.format, run.link);
            for (const char32_t code : run.text)
                if (code != '\r' && result.size() < mostCharacters)
                    result.push_back({code == pictureMark ? U' ' : code, look, nullptr, {}});
        }
        return result;
    }

    std::vector<TextRun> runs() const
    {
        std::vector<TextRun> result;
        const std::uint16_t* before = nullptr;
        for (const Character& one : text) {
            if (!before || *before != one.look)
                result.push_back({{}, looks[one.look].format, looks[one.look].link});
            before = &one.look;
            result.back().text += one.picture ? text::characters(one.pictureCode) : std::u32string(1, one.code);
        }
        return result;
    }

    void draw(const TextField& field, double scale, const Rect& seen);
    void showPictures(const TextField& field, Canvas& canvas) const;

    std::string plain(int from, int to) const
    {
        std::string result;
        for (int i = from; i < to; ++i) {
            const Character& one = text[static_cast<std::size_t>(i)];
            result += one.picture ? one.pictureCode : text::ofCharacters(std::u32string(1, one.code));
        }
        return result;
    }

    // Turns complete codes into pictures; the caret stays behind what it stood behind.
    void findPictures()
    {
        if (!maker)
            return;
        auto room = mostPictures - std::ranges::count_if(text, [](const Character& one) { return bool(one.picture); });
        for (std::size_t i = 0; i < text.size() && room > 0; ++i) {
            for (const std::u32string& code : codes) {
                if (code.empty() || i + code.size() > text.size())
                    continue;
                std::size_t same = 0;
                while (same < code.size() && !text[i + same].picture && text[i + same].code == code[same])
                    ++same;
                if (same < code.size())
                    continue;
                const std::string name = text::ofCharacters(code);
                const Ref<DisplayObject> picture = maker(name);
                if (!picture)
                    continue;
                text[i] = {pictureMark, text[i].look, picture, name};
                picturesPlay = true;
                --room;
                text.erase(text.begin() + static_cast<std::ptrdiff_t>(i + 1),
                    text.begin() + static_cast<std::ptrdiff_t>(i + code.size()));
                const int from = static_cast<int>(i), shorter = static_cast<int>(code.size()) - 1;
                for (int* place : {&caret, &anchor})
                    if (*place > from)
                        *place = std::max(from + 1, *place - shorter);
                break;
            }
        }
    }

    PangoLayout* laidOut()
    {
        if (layout)
            return layout;
        layout = letters::newLayout(format->size, format->bold);
        std::string shown;
        byteOf.clear();
        PangoAttrList* const attributes = pango_attr_list_new();
        const auto attribute = [&](PangoAttribute* one, std::size_t from) {
            one->start_index = static_cast<guint>(from);
            one->end_index = static_cast<guint>(shown.size());
            pango_attr_list_insert(attributes, one);
        };
        const auto style = [&](const TextFormat& format, bool link, std::size_t from) {
            attribute(pango_attr_size_new_absolute(pangoUnits(format.size)), from);
            attribute(pango_attr_weight_new(format.bold ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL), from);
            const auto part = [&](int shift) { return static_cast<guint16>((format.color >> shift & 255) * 257); };
            attribute(pango_attr_foreground_new(part(16), part(8), part(0)), from);
            if (format.underline || link)
                attribute(pango_attr_underline_new(PANGO_UNDERLINE_SINGLE), from);
            if (format.letterSpacing != 0)
                attribute(pango_attr_letter_spacing_new(pangoUnits(format.letterSpacing)), from);
        };
        std::size_t styledFrom = 0;
        std::size_t composedFrom = 0, composedTo = 0;
        for (std::size_t i = 0; i <= text.size(); ++i) {
            if (static_cast<int>(i) == caret && !composed.empty()) {
                composedFrom = shown.size();
                shown += text::ofCharacters(composed);
                composedTo = shown.size();
            }
            byteOf.push_back(static_cast<int>(shown.size()));
            if (i == text.size())
                break;
            const Character& one = text[i];
            if (one.picture) {
                const std::size_t from = shown.size();
                shown += text::ofCharacters(std::u32string(1, pictureMark));
                // A picture stands on the line, a little below the letters' feet, as wide as it is.
                const double height = one.picture->height(), drop = height * 0.2;
                const PangoRectangle box {0, -pangoUnits(height - drop), pangoUnits(one.picture->width()), pangoUnits(height)};
                attribute(pango_attr_shape_new(&box, &box), from);
            } else {
                shown += masked ? "•" : text::ofCharacters(std::u32string(1, one.code));
            }
            if (i + 1 == text.size() || text[i + 1].look != one.look) {
                style(looks[one.look].format, !looks[one.look].link.empty(), styledFrom);
                styledFrom = shown.size();
            }
        }
        if (composedTo > composedFrom) {
            PangoAttribute* const mark = pango_attr_underline_new(PANGO_UNDERLINE_SINGLE);
            mark->start_index = static_cast<guint>(composedFrom);
            mark->end_index = static_cast<guint>(composedTo);
            pango_attr_list_insert(attributes, mark);
        }
        pango_layout_set_text(layout, shown.data(), static_cast<int>(shown.size()));
        pango_layout_set_attributes(layout, attributes);
        pango_attr_list_unref(attributes);
        pango_layout_set_spacing(layout, pangoUnits(format->leading));
        pango_layout_set_alignment(layout,
            align() == "center"      ? PANGO_ALIGN_CENTER
                : align() == "right" ? PANGO_ALIGN_RIGHT
                                     : PANGO_ALIGN_LEFT);
        if (wraps) {
            pango_layout_set_width(layout, pangoUnits(std::max(1.0, width - 2 * gutter)));
            pango_layout_set_wrap(layout, PANGO_WRAP_WORD_CHAR);
        }
        return layout;
    }

    // What the text covers, without the gutter. An empty field is one line high and has no width.
    Rect textBox()
    {
        PangoRectangle box;
        pango_layout_get_extents(laidOut(), nullptr, &box);
        return {units(box.x), units(box.y), units(box.width), units(box.height)};
    }

    // Where the layout's origin is in the field.
    Point origin()
    {
        const Rect box = textBox();
        double x = gutter;
        if (!wraps) {
            const double room = width - 2 * gutter - box.width;
            if (align() == "center")
                x += room / 2;
            else if (align() == "right")
                x += room;
            if (input && writing && room < 0) {
                // The caret stays in view.
                const double caretX = units(cursor(caret).x);
                x = gutter + std::min(0.0, width - 2 * gutter - 2 - caretX);
            }
        }
        return {x, gutter + lowered - lineTop(scrollLine)};
    }

    PangoRectangle cursor(int character)
    {
        PangoLayout* const layout = laidOut();
        PangoRectangle place;
        pango_layout_get_cursor_pos(layout,
            byteOf[static_cast<std::size_t>(std::clamp<int>(character, 0, static_cast<int>(text.size())))], &place, nullptr);
        return place;
    }

    // The part of the box that the letters cover.
    Rect inked()
    {
        PangoRectangle ink;
        pango_layout_get_extents(laidOut(), &ink, nullptr);
        const Point at = origin();
        return overlap({0, 0, width, height},
            {at.x + units(ink.x) - 1, at.y + units(ink.y) - 1, units(ink.width) + 2, units(ink.height) + 2});
    }

    double lineTop(int line)
    {
        if (line <= 0)
            return 0;
        PangoLayoutIter* const at = pango_layout_get_iter(laidOut());
        while (line > 0 && pango_layout_iter_next_line(at))
            --line;
        PangoRectangle box;
        pango_layout_iter_get_line_extents(at, nullptr, &box);
        pango_layout_iter_free(at);
        return units(box.y);
    }

    bool takes(char32_t c) const
    {
        if (c == '\n')
            return multiline;
        if (c < 0x20 || c == 0x7f || c == pictureMark)
            return false;
        if (allowed.empty())
            return true;
        for (std::size_t i = 0; i + 1 < allowed.size(); i += 2)
            if (c >= allowed[i] && c <= allowed[i + 1])
                return true;
        return false;
    }
};

TextField::TextField()
    : works_(std::make_unique<Works>())
{
}
TextField::~TextField() = default;

// --- Content --------------------------------------------------------------------------------------------------------

void TextField::relayout()
{
    Works& w = *works_;
    w.forget();
    const int end = length();
    w.caret = std::clamp(w.caret, 0, end);
    w.anchor = std::clamp(w.anchor, 0, end);
    if (w.autoSize != "none") {
        const Rect box = w.textBox();
        const double before = w.width;
        if (!w.wraps)
            w.width = box.width + 2 * gutter;
        w.height = box.height + 2 * gutter;
        if (w.autoSize != "left" && w.width != before)
            x(x() + (before - w.width) * scaleX() / (w.autoSize == "center" ? 2 : 1));
    }
    resized();
}

void TextField::lower(double by)
{
    works_->lowered = by;
}

std::string TextField::text() const
{
    return works_->plain(0, length());
}

void TextField::text(std::string_view plain)
{
    works_->looks.clear();
    works_->text = works_->of({{text::characters(plain), *works_->format, {}}});
    works_->findPictures();
    works_->scrollLine = 0;
    works_->lowered = 0;
    works_->caret = works_->anchor = length();
    relayout();
}

void TextField::html(std::string_view markup)
{
    works_->looks.clear();
    works_->text = works_->of(readMarkup(markup, *works_->format));
    works_->findPictures();
    works_->scrollLine = 0;
    works_->lowered = 0;
    works_->caret = works_->anchor = length();
    relayout();
}

std::string TextField::html() const
{
    return writeMarkup(works_->runs(), *works_->format);
}

void TextField::appendHtml(std::string_view markup)
{
    for (auto& one : works_->of(readMarkup(markup, *works_->format)))
        works_->text.push_back(std::move(one));
    works_->findPictures();
    relayout();
}

void TextField::replace(int from, int to, std::string_view plain)
{
    Works& w = *works_;
    from = std::clamp(from, 0, length());
    to = std::clamp(to, from, length());
    const auto fresh = w.of({{text::characters(plain), *w.format, {}}});
    const int longer = static_cast<int>(fresh.size()) - (to - from);
    w.text.erase(w.text.begin() + from, w.text.begin() + to);
    w.text.insert(w.text.begin() + from, fresh.begin(), fresh.end());
    for (int* place : {&w.caret, &w.anchor})
        if (*place >= to)
            *place += longer;
        else if (*place > from)
            *place = from;
    w.findPictures();
    relayout();
}

int TextField::length() const
{
    return static_cast<int>(works_->text.size());
}

// --- Look -----------------------------------------------------------------------------------------------------------

const Ref<TextFormat>& TextField::format() const
{
    return works_->format;
}

void TextField::format(Ref<TextFormat> format)
{
    // Text keeps what its markup gave it; the rest takes the new look.
    const TextFormat before = *works_->format;
    works_->format = std::move(format);
    const TextFormat& now = *works_->format;
    for (TextRun& look : works_->looks) {
        TextFormat& one = look.format;
        if (one.size == before.size)
            one.size = now.size;
        if (one.color == before.color)
            one.color = now.color;
        if (one.bold == before.bold)
            one.bold = now.bold;
        if (one.underline == before.underline)
            one.underline = now.underline;
        if (one.align == before.align)
            one.align = now.align;
        one.letterSpacing = now.letterSpacing;
        one.font = now.font;
    }
    relayout();
}

void TextField::formatPart(const TextFormat& format, int from, int to)
{
    to = std::min(to, length());
    for (int i = std::max(0, from); i < to; ++i) {
        auto& one = works_->text[static_cast<std::size_t>(i)];
        one.look = works_->lookFor(format, works_->looks[one.look].link);
    }
    relayout();
}

// --- Size -----------------------------------------------------------------------------------------------------------

void TextField::width(double width)
{
    works_->width = std::max(0.0, width / std::max(1e-9, std::abs(scaleX())));
    relayout();
}

void TextField::height(double height)
{
    works_->height = std::max(0.0, height / std::max(1e-9, std::abs(scaleY())));
    works_->drawn = nullptr;
    resized();
}

bool TextField::wraps() const
{
    return works_->wraps;
}

void TextField::wraps(bool wraps)
{
    works_->wraps = wraps;
    relayout();
}

void TextField::multiline(bool several)
{
    works_->multiline = several;
}

void TextField::autoSize(std::string_view side)
{
    works_->autoSize = side;
    relayout();
}

double TextField::textWidth() const
{
    return works_->textBox().width;
}

double TextField::textHeight() const
{
    return works_->textBox().height;
}

int TextField::lines() const
{
    return pango_layout_get_line_count(works_->laidOut());
}

Rect TextField::place(int character) const
{
    if (character < 0 || character >= length())
        return {};
    Works& w = *works_;
    PangoRectangle box;
    pango_layout_index_to_pos(w.laidOut(), w.byteOf[static_cast<std::size_t>(character)], &box);
    const Point origin = w.origin();
    const Rect place {origin.x + units(std::min(box.x, box.x + box.width)), origin.y + units(box.y), units(std::abs(box.width)),
        units(box.height)};
    return place.bottom() <= 0 || place.y >= w.height ? Rect {} : place;
}

int TextField::characterAt(Point own) const
{
    Works& w = *works_;
    const Point origin = w.origin();
    int byte = 0, trailing = 0;
    if (!pango_layout_xy_to_index(w.laidOut(), pangoUnits(own.x - origin.x), pangoUnits(own.y - origin.y), &byte, &trailing))
        return -1;
    const auto behind = std::upper_bound(w.byteOf.begin(), w.byteOf.end(), byte);
    const int character = static_cast<int>(behind - w.byteOf.begin()) - 1;
    return character >= 0 && character < length() ? character : -1;
}

int TextField::lineOf(int character) const
{
    Works& w = *works_;
    int line = 0;
    PangoLayout* const layout = w.laidOut();
    pango_layout_index_to_line_x(
        layout, w.byteOf[static_cast<std::size_t>(std::clamp(character, 0, length()))], false, &line, nullptr);
    return line;
}

void TextField::scrollLine(int line)
{
    line = std::clamp(line, 0, lines() - 1);
    if (line == works_->scrollLine)
        return;
    works_->scrollLine = line;
    works_->drawn = nullptr;
    changed();
    dispatch(Event(events::scroll));
}

// --- Input ----------------------------------------------------------------------------------------------------------

void TextField::input(bool takesText)
{
    works_->input = takesText;
    works_->drawn = nullptr;
    changed();
}

bool TextField::input() const
{
    return works_->input;
}

void TextField::maxCharacters(int most)
{
    works_->most = most;
}

void TextField::allowed(std::string_view characters)
{
    const std::u32string all = text::characters(characters);
    works_->allowed.clear();
    for (std::size_t i = 0; i < all.size(); ++i) {
        const bool range = i + 2 < all.size() && all[i + 1] == '-';
        works_->allowed += {all[i], range ? all[i + 2] : all[i]};
        if (range)
            i += 2;
    }
}

bool TextField::masked() const
{
    return works_->masked;
}

void TextField::masked(bool password)
{
    works_->masked = password;
    relayout();
}

int TextField::caret() const
{
    return works_->caret;
}

void TextField::select(int from, int to)
{
    works_->anchor = std::clamp(from, 0, length());
    works_->caret = std::clamp(to, 0, length());
    works_->ticks = 0;
    works_->drawn = nullptr;
    changed();
}

std::pair<int, int> TextField::selection() const
{
    return std::minmax({works_->anchor, works_->caret});
}

bool TextField::focused() const
{
    return stage() && stage()->focus() == this;
}

void TextField::pictures(std::vector<std::string> codes, PictureMaker maker)
{
    works_->codes.clear();
    for (const std::string& code : codes)
        works_->codes.push_back(text::characters(code));
    works_->maker = std::move(maker);
    works_->findPictures();
    relayout();
}

// Puts text in place of the selection, as the manager would: with the field's limits and a change event.
void TextField::enter(std::u32string_view wanted)
{
    Works& w = *works_;
    const auto [from, to] = selection();
    int room = w.most > 0 ? w.most : static_cast<int>(wanted.size());
    for (int i = 0; w.most > 0 && i < length(); ++i)
        if (i < from || i >= to) // a picture takes the room of its code
            room -= std::max(1, text::length(w.text[static_cast<std::size_t>(i)].pictureCode));
    std::u32string taken;
    for (const char32_t c : wanted)
        if (w.takes(c) && room-- > 0)
            taken += c;
    if (taken.empty() && from == to)
        return;
    w.anchor = w.caret = to;
    replace(from, to, text::ofCharacters(taken));
    w.anchor = w.caret;
    dispatch(Event(events::change));
}

void TextField::typed(const std::string& text)
{
    if (!works_->input)
        return;
    works_->composed.clear();
    works_->forget();
    enter(text::characters(text));
    changed();
}

void TextField::composing(const std::string& text, int)
{
    if (!works_->input)
        return;
    works_->composed = text::characters(text);
    works_->forget();
    changed();
}

void TextField::key(const std::string& key, bool shift, bool control)
{
    Works& w = *works_;
    if (!w.input || !w.composed.empty())
        return; // the input method has the keys
    const auto [from, to] = selection();
    const auto moveTo = [&](int place) { select(shift ? w.anchor : place, place); };
    if (control && key == "a") {
        select(0, length());
    } else if (control && (key == "c" || key == "x")) {
        if (from == to || w.masked)
            return;
        App::copy(w.plain(from, to));
        if (key == "x")
            enter(U"");
    } else if (control && key == "v") {
        enter(text::characters(App::paste()));
    } else if (key == "backspace" || key == "delete") {
        if (from == to)
            select(key == "delete" ? from + 1 : from - 1, from);
        enter(U"");
    } else if (key == "left") {
        moveTo(!shift && from != to ? from : w.caret - 1);
    } else if (key == "right") {
        moveTo(!shift && from != to ? to : w.caret + 1);
    } else if (key == "up" || key == "down") {
        const PangoRectangle now = w.cursor(w.caret);
        const Point origin = w.origin();
        const double y = origin.y + units(now.y) + (key == "up" ? -1 : units(now.height) + 1 + w.format->leading);
        moveTo(caretAt({origin.x + units(now.x), y}));
    } else if (key == "home") {
        moveTo(0);
    } else if (key == "end") {
        moveTo(length());
    } else if (key == "enter" && w.multiline) {
        enter(U"\n");
    }
}

int TextField::caretAt(Point own) const
{
    Works& w = *works_;
    const Point origin = w.origin();
    int byte = 0, trailing = 0;
    pango_layout_xy_to_index(w.laidOut(), pangoUnits(own.x - origin.x), pangoUnits(own.y - origin.y), &byte, &trailing);
    const auto behind = std::upper_bound(w.byteOf.begin(), w.byteOf.end(), byte);
    return std::clamp(static_cast<int>(behind - w.byteOf.begin()) - 1 + (trailing > 0), 0, length());
}

void TextField::fingered(events::Type type, Point own)
{
    Works& w = *works_;
    if (type == events::click) {
        const int character = characterAt(own);
        const std::string link = character < 0 ? "" : w.looks[w.text[static_cast<std::size_t>(character)].look].link;
        if (!link.empty()) {
            Event event(events::link);
            event.text = link;
            dispatch(event);
        }
    } else if (w.input) {
        const int place = caretAt(own);
        select(type == events::press ? place : w.anchor, place);
    }
}

// --- Drawing --------------------------------------------------------------------------------------------------------

Rect TextField::measure() const
{
    return {0, 0, works_->width, works_->height};
}

bool TextField::hasLinks() const
{
    return std::ranges::any_of(works_->looks, [](const TextRun& look) { return !look.link.empty(); });
}

bool TextField::takesPointer() const
{
    return works_->input || hasLinks() || DisplayObject::takesPointer();
}

bool TextField::wantsTicks() const
{
    return focused() || works_->picturesPlay || works_->scale.rough() || DisplayObject::wantsTicks();
}

void TextField::ticked()
{
    if (works_->scale.settles())
        changed();
    if (std::exchange(works_->picturesPlay, false))
        for (const auto& one : works_->text)
            works_->picturesPlay = playOn(one.picture) || works_->picturesPlay;
    if (works_->picturesPlay && sight::seen(*this))
        changed();
    if (!works_->input || !focused() || works_->ticks++ % 15 != 0)
        return;
    works_->drawn = nullptr;
    changed();
}

void TextField::focusMoved()
{
    works_->writing = focused();
    works_->ticks = 0;
    const std::u32string composed = std::exchange(works_->composed, {});
    works_->forget();
    changed();
    if (composed.empty())
        return;
    if (!works_->masked)
        return enter(composed); // nobody will choose from the input method any more: what he sees is what he wrote
    select(0, length()); // behind dots he sees neither the spaces of his pinyin nor that a part is missing: he types it anew
    enter(U"");
}

void TextField::paint(Canvas& canvas)
{
    Works& w = *works_;
    if (w.text.empty() && !(w.input && focused()))
        return;
    const double scale = w.scale.toDraw({canvas.sharpness(), canvas.sharpness()}).x;
    if (!w.drawn || w.drawnScale != scale || (w.drawnFor && !w.drawnFor->holds(canvas.seen())))
        w.draw(*this, scale, canvas.seen());
    canvas.show(*w.drawn, {w.drawnAt.x, w.drawnAt.y, w.drawn->width() / scale, w.drawn->height() / scale});
    if (w.maker)
        w.showPictures(*this, canvas);
}

// The letters, and while it is written in, the selection and the caret.
void TextField::Works::draw(const TextField& field, double scale, const Rect& seen)
{
    constexpr double most = 4096;
    const bool focused = input && field.focused();
    Rect area = focused ? field.extent() : inked(); // most boxes are much larger than their text
    drawnFor.reset();
    if (std::max(area.width, area.height) * scale > most) {
        drawnFor = {seen.x - seen.width / 2, seen.y - seen.height / 2, 2 * seen.width, 2 * seen.height};
        area = overlap(area, *drawnFor);
    }
    drawnAt = {std::floor(area.x * scale) / scale, std::floor(area.y * scale) / scale};
    const auto pixels
        = [&](double from, double to) { return static_cast<int>(std::clamp(std::ceil((to - from) * scale), 1.0, most)); };
    drawn = make<Pixels>(pixels(drawnAt.x, area.right()), pixels(drawnAt.y, area.bottom()));
    drawnScale = scale;

    cairo_t* const cairo = cairo_create(drawn->surface());
    cairo_scale(cairo, scale, scale);
    cairo_translate(cairo, -drawnAt.x, -drawnAt.y);
    const Point start = origin();
    const auto [from, to] = field.selection();
    if (focused && from != to) {
        cairo_set_source_rgba(cairo, 1, 0.62, 0.26, 0.45);
        const int first = byteOf[static_cast<std::size_t>(from)], last = byteOf[static_cast<std::size_t>(to - 1)];
        PangoLayoutIter* const at = pango_layout_get_iter(laidOut()); // to look up each place would read the text anew
        do {
            const int byte = pango_layout_iter_get_index(at);
            if (byte < first || byte > last)
                continue;
            PangoRectangle box;
            pango_layout_iter_get_char_extents(at, &box);
            cairo_rectangle(cairo, start.x + units(box.x), start.y + units(box.y), units(box.width) + 0.5, units(box.height));
        } while (pango_layout_iter_next_char(at));
        pango_layout_iter_free(at);
        cairo_fill(cairo);
    }
    cairo_set_source_rgb(
        cairo, (format->color >> 16 & 255) / 255.0, (format->color >> 8 & 255) / 255.0, (format->color & 255) / 255.0);
    cairo_move_to(cairo, start.x, start.y);
    pango_cairo_show_layout(cairo, laidOut());
    if (focused && ticks % 30 <= 15) {
        const PangoRectangle line = cursor(caret);
        cairo_rectangle(cairo, start.x + units(line.x), start.y + units(line.y), 2, units(line.height));
        cairo_fill(cairo);
    }
    cairo_destroy(cairo);
    drawn->touched();
}

void TextField::Works::showPictures(const TextField& field, Canvas& canvas) const
{
    for (int i = 0; i < field.length(); ++i) {
        const Ref<DisplayObject>& picture = text[static_cast<std::size_t>(i)].picture;
        const Rect box = picture ? field.place(i) : Rect {};
        if (box.empty())
            continue;
        const Rect own = picture->bounds();
        picture->place(picture->x() + box.x - own.x, picture->y() + box.y + (box.height - own.height) / 2 - own.y);
        picture->draw(canvas);
    }
}
