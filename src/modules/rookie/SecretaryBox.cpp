#include "modules/rookie/SecretaryBox.h"

#include "common/Global.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "records/club.h"

namespace rookie {

std::string SecretaryBox::secName()
{
    return Global::publicWord["sectyInfoArr"][std::to_string(ownSecretary())]["name"].text();
}

SecretaryBox::SecretaryBox(std::string_view symbol)
    : View(symbol, "Rookie")
{
    constexpr int largePicture = 3;
    constexpr double pictureWidth = 228, pictureHeight = 380;
    const Rect room = part("girlPane/pos")->bounds();
    const Ref<Container> pane = part<Container>("girlPane");
    ImageUtil::loadSecImg(ownSecretary(),
        {.parent = pane, .at = {(room.width - pictureWidth) / 2, 0, pictureWidth, pictureHeight}, .kind = largePicture});
    pane->clipRect(room);
    write("nameTxt", secName());
    on(events::press, [](Event& press) { press.stop(); });
    keepClearOf({});
}

void SecretaryBox::say(std::string_view field, const std::string& html)
{
    const Ref<TextField> text = part<TextField>(field);
    text->fitHtml(html);
    text->y(text->y() + std::max(0.0, std::floor((text->height() - text->textHeight()) / 2)));
}

void SecretaryBox::keepClearOf(const Rect& taken)
{
    constexpr double margin = 8;
    const Rect size = extent();
    const double right = Global::screeWidth - size.width - margin, bottom = Global::screeHeight - size.height - margin;
    const double middle = std::round((Global::screeHeight - size.height) / 2);
    double least = std::numeric_limits<double>::max();
    for (const double left : {std::round((Global::screeWidth - size.width) / 2), margin, right})
        for (const double top : {middle, bottom, margin}) {
            const Rect covered = overlap({left, top, size.width, size.height}, taken);
            if (const double area = covered.empty() ? 0 : covered.width * covered.height; area < least) {
                least = area;
                place(left, top);
            }
        }
}

}
