/*
 * Centres the letters of a position on a badge and brings the badge to the front of its parent.
 * init can be called again for another position.
 */
#include "common/kit/figures/FieldPos.h"

#include "common/util/StateUtil.h"
#include "display/Art.h"

FieldPos::FieldPos()
    : u(add(art::make("Source_FieldPos")))
{
}

void FieldPos::init(const std::string& position, double x, double y)
{
    if (const Ref<Clip> letters = art::find("Pos_" + position)) {
        if (const Ref<DisplayObject> before = u->find("position"))
            before->leave();
        // Measured while neither the old letters nor the new ones are in the badge, so they cannot
        // alter the size they are centred in.
        const double width = u->width(), height = u->height();
        letters->name = "position";
        letters->place((width - letters->width()) / 2, (height - letters->height()) / 2);
        letters->filters({StateUtil::textShade});
        u->add(letters);
    }
    place(x, y);
    if (parent())
        parent()->add(Ref<FieldPos>(this));
}
