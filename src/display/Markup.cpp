#include "display/Markup.h"

#include "platform/Text.h"

#include <charconv>
#include <optional>

namespace {

struct Tag {
    std::string name; // lower case
    bool closing = false;
    std::vector<std::pair<std::string, std::string>> attributes;

    std::string operator[](std::string_view attribute) const
    {
        for (const auto& [name, value] : attributes)
            if (name == attribute)
                return value;
        return {};
    }
};

// How many tags may be open at once; deeper ones change nothing.
constexpr std::size_t deepest = 100;
// A tag that does not end within so many bytes, or before the next one, is plain text: so each byte is looked at once.
constexpr std::size_t longestTag = 1000;

bool letter(char c)
{
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

bool space(char c)
{
    return c == ' ' || (c >= '\t' && c <= '\r');
}

void appendEntity(std::string_view name, std::u32string& into)
{
    static const std::pair<std::string_view, char32_t> known[]
        = {{"amp", '&'}, {"lt", '<'}, {"gt", '>'}, {"quot", '"'}, {"apos", '\''}, {"nbsp", 0xa0}};
    for (const auto& [entity, character] : known)
        if (entity == name) {
            into += character;
            return;
        }
    unsigned code = 0;
    if (name.size() > 1 && name[0] == '#') {
        const bool hex = name[1] == 'x';
        const char* const end = name.data() + name.size();
        const auto read = std::from_chars(name.data() + (hex ? 2 : 1), end, code, hex ? 16 : 10);
        if (read.ec == std::errc() && read.ptr == end && code > 0 && code < 0x110000 && (code < 0xd800 || code > 0xdfff)) {
            into += static_cast<char32_t>(code);
            return;
        }
    }
    into += text::characters("&" + std::string(name) + ";");
}

// Text between tags, with its entities.
std::u32string plain(std::string_view markup)
{
    std::u32string result;
    while (!markup.empty()) {
        const std::size_t mark = markup.find('&');
        result += text::characters(markup.substr(0, mark));
        if (mark == std::string_view::npos)
            break;
        markup.remove_prefix(mark);
        const std::size_t end = markup.substr(0, 12).find(';');
        if (end == std::string_view::npos) {
            result += '&';
            markup.remove_prefix(1);
        } else {
            appendEntity(markup.substr(1, end - 1), result);
            markup.remove_prefix(end + 1);
        }
    }
    return result;
}

// The tag at the start of the markup, which is taken off; none when this "<" is plain text.
std::optional<Tag> takeTag(std::string_view& whole)
{
    std::string_view markup = whole.substr(0, longestTag);
    markup = markup.substr(0, markup.find('<', 1));
    std::size_t at = 1;
    Tag tag;
    if (at < markup.size() && markup[at] == '/') {
        tag.closing = true;
        ++at;
    }
    const std::size_t nameStart = at;
    while (at < markup.size() && letter(markup[at]))
        ++at;
    tag.name = text::lower(markup.substr(nameStart, at - nameStart));
    static const std::string_view known[] = {"font", "b", "i", "u", "br", "p", "a", "span", "textformat", "li"};
    if (std::find(std::begin(known), std::end(known), tag.name) == std::end(known))
        return std::nullopt;
    while (at < markup.size() && markup[at] != '>') {
        if (!letter(markup[at])) {
            ++at;
            continue;
        }
        const std::size_t start = at;
        while (at < markup.size() && (letter(markup[at]) || markup[at] == '-'))
            ++at;
        const std::string attribute = text::lower(markup.substr(start, at - start));
        while (at < markup.size() && space(markup[at]))
            ++at;
        if (at >= markup.size() || markup[at] != '=')
            continue;
        do
            ++at;
        while (at < markup.size() && space(markup[at]));
        if (at >= markup.size())
            break;
        const char quote = markup[at] == '"' || markup[at] == '\'' ? markup[at] : 0;
        const std::size_t valueStart = quote ? ++at : at;
        while (at < markup.size() && (quote ? markup[at] != quote : !space(markup[at]) && markup[at] != '>'))
            ++at;
        tag.attributes.emplace_back(attribute, text::ofCharacters(plain(markup.substr(valueStart, at - valueStart))));
        if (quote && at < markup.size())
            ++at;
    }
    if (at >= markup.size())
        return std::nullopt; // never closed
    whole.remove_prefix(at + 1);
    return tag;
}

void apply(const Tag& tag, TextRun& look)
{
    TextFormat& format = look.format;
    if (tag.name == "b") {
        format.bold = true;
    } else if (tag.name == "u") {
        format.underline = true;
    } else if (tag.name == "a") {
        const std::string target = tag["href"];
        look.link = target.starts_with("event:") ? target.substr(6) : target;
    } else {
        if (const std::string color = tag["color"]; !color.empty())
            format.color = colorOf(color);
        if (const std::string size = tag["size"]; !size.empty())
            format.size = std::clamp<double>(text::toInt(size), 1, 500);
        if (const std::string face = tag["face"]; !face.empty())
            format.font = face;
        if (const std::string align = tag["align"]; !align.empty())
            format.align = text::lower(align);
    }
}

bool sameLook(const TextFormat& a, const TextFormat& b)
{
    return a.font == b.font && a.size == b.size && a.color == b.color && a.bold == b.bold && a.underline == b.underline;
}

}

unsigned colorOf(std::string_view text)
{
    int base = 10;
    if (text.starts_with("#")) {
        text.remove_prefix(1);
        base = 16;
    } else if (text.starts_with("0x") || text.starts_with("0X")) {
        text.remove_prefix(2);
        base = 16;
    }
    unsigned color = 0;
    std::from_chars(text.data(), text.data() + text.size(), color, base);
    return color & 0xffffff;
}

std::string colorText(unsigned color)
{
    constexpr char digits[] = "0123456789abcdef";
    std::string text = "#";
    for (int shift = 20; shift >= 0; shift -= 4)
        text += digits[color >> shift & 15];
    return text;
}

std::vector<TextRun> readMarkup(std::string_view markup, const TextFormat& base)
{
    std::vector<TextRun> runs;
    std::vector<std::pair<std::string, TextRun>> open {{"", {{}, base, {}}}};
    const auto add = [&](std::u32string_view text) {
        const TextRun& look = open.back().second;
        if (text.empty())
            return;
        if (runs.empty() || runs.back().link != look.link || !sameLook(runs.back().format, look.format))
            runs.push_back({{}, look.format, look.link});
        runs.back().text += text;
    };
    while (!markup.empty()) {
        const std::size_t mark = markup.find('<');
        add(plain(markup.substr(0, mark)));
        if (mark == std::string_view::npos)
            break;
        markup.remove_prefix(mark);
        const std::optional<Tag> tag = takeTag(markup);
        if (!tag) {
            add(U"<");
            markup.remove_prefix(1);
        } else if (tag->name == "br") {
            add(U"\n");
        } else if (tag->closing) {
            for (std::size_t i = open.size(); i-- > 1;)
                if (open[i].first == tag->name) {
                    open.resize(i);
                    break;
                }
            if ((tag->name == "p" || tag->name == "li") && !markup.empty())
                add(U"\n");
        } else if (open.size() < deepest) {
            open.emplace_back(tag->name, open.back().second);
            apply(*tag, open.back().second);
        }
    }
    return runs;
}

std::string writeMarkup(const std::vector<TextRun>& runs, const TextFormat& base)
{
    std::string markup;
    for (const TextRun& run : runs) {
        std::string inner = text::replaced(text::escaped(text::ofCharacters(run.text)), "\n", "<br/>");
        const TextFormat& format = run.format;
        if (format.bold && !base.bold)
            inner = "<b>" + inner + "</b>";
        if (format.underline && !base.underline)
            inner = "<u>" + inner + "</u>";
        std::string font;
        if (format.color != base.color)
            font += " color='" + colorText(format.color) + "'";
        if (format.size != base.size)
            font += " size='" + text::ofNumber(format.size) + "'";
        if (format.font != base.font)
            font += " face='" + text::escaped(format.font) + "'";
        if (!font.empty())
            inner = "<font" + font + ">" + inner + "</font>";
        if (!run.link.empty())
            inner = "<a href='event:" + text::escaped(run.link) + "'>" + inner + "</a>";
        markup += inner;
    }
    return markup;
}
