#include "modules/honor/HonorRow.h"

#include "common/stores/Honor.h"
#include "common/util/ImageUtil.h"
#include "common/util/MCUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace honor {

namespace {

constexpr double barLength = 477;
constexpr double infoAlone = 27, infoOverBar = 10;

}

HonorRow::HonorRow(const Achievement& achievement)
    : RowMC("Honor_HonorRow", "Honor")
{
    name = "honor" + std::to_string(achievement.id);
    const Value& definition = achievement.definition;
    write("nameTxt", definition["name"]);
    write("badge/txt", achievement.points());
    const std::string title(text::trimmed(definition["title"].truth() ? definition["title"].text() : ""));
    writeHtml("infoTxt",
        (definition.has("info") ? definition["info"].text() : "")
            + (title.empty() ? "" : w("grants") + ObjUtil::swapColor(title, "#ffc845")));
    part("bar/txt")->filters({StateUtil::glow_black});
    const Rect room = part("picTxt")->bounds();
    ImageUtil::loadHonor(achievement.id, {.parent = add(picture_), .at = room});
    setBack(art::make("HonorRowOpen"));
    insert(onBack, indexOf(part("back").get()));
}

void HonorRow::init(const Achievement& achievement)
{
    for (const char* const ground : {"back", "badge/ground"})
        part<Clip>(ground)->stopAt(achievement.done() ? 1 : 2);
    MCUtil::setFilter(this, achievement.done() ? nullptr : StateUtil::grayFilter, picture_);

    const bool counts = achievement.definition["iscount"] == 1 && achievement.cur > 0;
    const double reached = achievement.max > 0 ? std::floor(barLength * achievement.cur / achievement.max) : 0;
    part("bar")->visible(counts);
    part("bar/fill")->clipRect(Rect {0, 0, std::clamp(reached, 0.0, barLength), part("bar/fill")->extent().height});
    write("bar/txt", std::to_string(achievement.cur) + "/" + std::to_string(achievement.max));
    part("infoTxt")->y(counts ? infoOverBar : infoAlone);
}

}
