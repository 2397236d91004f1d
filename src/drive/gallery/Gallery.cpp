#include "drive/gallery/Gallery.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "display/Shape.h"

void galleryScene(Gallery& page);
void galleryButtons(Gallery& page);
void galleryChoices(Gallery& page);
void galleryNumbers(Gallery& page);
void galleryNotices(Gallery& page);
void galleryTips(Gallery& page);
void galleryInputs(Gallery& page);
void galleryChat(Gallery& page);
void galleryList(Gallery& page);
void galleryTitledList(Gallery& page);
void galleryClubRows(Gallery& page);
void galleryBoxScore(Gallery& page);
void galleryGrid(Gallery& page);
void galleryWindows(Gallery& page);
void galleryTitles(Gallery& page);
void galleryMarket(Gallery& page);
void galleryPages(Gallery& page);
void galleryPlates(Gallery& page);
void galleryLoudspeaker(Gallery& page);
void galleryFigures(Gallery& page);
void galleryMarks(Gallery& page);
void galleryPlayerCards(Gallery& page);
void galleryPlayerInfo(Gallery& page);
void galleryCells(Gallery& page);
void galleryTable(Gallery& page);
void galleryCards(Gallery& page);
void galleryPrizes(Gallery& page);
void galleryPeople(Gallery& page);
void galleryLogos(Gallery& page);
void galleryThings(Gallery& page);

namespace {

constexpr double left = 24, right = 936, top = 80, gap = 28;

struct Page {
    const char* name;
    void (*fill)(Gallery& page);
};
constexpr Page table[] = {
    {"scene", galleryScene},
    {"buttons", galleryButtons},
    {"choices", galleryChoices},
    {"numbers", galleryNumbers},
    {"inputs", galleryInputs},
    {"chat", galleryChat},
    {"list", galleryList},
    {"titledList", galleryTitledList},
    {"clubRows", galleryClubRows},
    {"boxScore", galleryBoxScore},
    {"grid", galleryGrid},
    {"pages", galleryPages},
    {"notices", galleryNotices},
    {"tips", galleryTips},
    {"window", galleryWindows},
    {"titles", galleryTitles},
    {"market", galleryMarket},
    {"plates", galleryPlates},
    {"loudspeaker", galleryLoudspeaker},
    {"figures", galleryFigures},
    {"marks", galleryMarks},
    {"player", galleryPlayerCards},
    {"info", galleryPlayerInfo},
    {"cells", galleryCells},
    {"table", galleryTable},
    {"cards", galleryCards},
    {"prizes", galleryPrizes},
    {"people", galleryPeople},
    {"logos", galleryLogos},
    {"things", galleryThings},
};
}

Gallery::Gallery()
{
    open(table[0].name);
}

std::vector<std::string> Gallery::pages()
{
    std::vector<std::string> names;
    for (const Page& page : table)
        names.emplace_back(page.name);
    return names;
}

void Gallery::open(const std::string& wanted)
{
    clear();
    shown.clear();
    const auto ground = add(make<Shape>());
    ground->gradient({0, 0, 960, 640}, {{0, 0x16263d}, {1, 0x0b1526}});
    x_ = left;
    y_ = bottom_ = top;
    // The names of all pages lead to them.
    double x = left, y = 12;
    for (const Page& page : table) {
        const auto name = add(make<TextField>());
        name->autoSize("left");
        name->html(std::string("<font size='15' color='") + (page.name == wanted ? "#ffc845" : "#9fb4d3") + "'>" + page.name
            + "</font>");
        if (x + name->width() > right) {
            x = left;
            y += 28;
        }
        name->place(x, y);
        name->on(events::click, [this, &page] { open(page.name); });
        x += name->width() + 8;
    }
    for (const Page& page : table)
        if (page.name == wanted)
            page.fill(*this);
}

Ref<GeneralBtn> Gallery::button(const std::string& text, const char* art)
{
    const auto button = make<GeneralBtn>(true, art);
    button->init(text);
    return button;
}

void Gallery::newLine()
{
    x_ = left;
    y_ = bottom_ + gap;
}

void Gallery::put(const std::string& state, const Ref<DisplayObject>& piece)
{
    const auto caption = make<TextField>();
    const auto format = make<TextFormat>();
    format->size = 14;
    format->color = 0x7f95b5;
    caption->format(format);
    caption->autoSize("left");
    caption->text(state);
    const double width = std::max(piece->width(), caption->width());
    if (x_ > left && x_ + width > right)
        newLine();
    const Rect own = piece->bounds();
    piece->place(std::round(x_ + piece->x() - own.x), std::round(y_ + piece->y() - own.y));
    caption->place(x_, y_ + piece->height() + 4);
    add(piece);
    add(caption);
    shown.push_back(piece);
    x_ += width + gap;
    bottom_ = std::max(bottom_, caption->y() + caption->height());
}
