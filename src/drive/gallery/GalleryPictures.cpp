#include "display/Art.h"
#include "drive/gallery/Gallery.h"
#include "platform/Files.h"

namespace {

// All pictures of some sheets, as many as the page holds.
void contactSheet(Gallery& page, std::initializer_list<const char*> sheets, double size)
{
    constexpr double left = 24, right = 936, top = 84, bottom = 620, gap = 6;
    const Ref<Container> all = page.add(make<Container>());
    page.shown.push_back(all);
    double x = left, y = top;
    for (const char* const sheet : sheets)
        for (const std::string& file : files::list(files::application(std::string("art/") + sheet))) {
            const Ref<DisplayObject> picture = art::picture(sheet, file.substr(0, file.rfind('.')));
            if (y + size > bottom || !picture)
                return;
            picture->scale(size / picture->height());
            picture->place(x, y);
            all->add(picture);
            x += picture->width() + gap;
            if (x + picture->width() > right) {
                x = left;
                y += size + gap;
            }
        }
}

}

void galleryPeople(Gallery& page)
{
    contactSheet(page, {"images/sec/sec1", "player"}, 70);
}

void galleryLogos(Gallery& page)
{
    contactSheet(page, {"teamlogo", "images/league"}, 56);
}

void galleryThings(Gallery& page)
{
    contactSheet(page, {"items", "equipment", "ring", "talents"}, 36);
}
