/*
 * Swaps the grade frame in an art clip and hides the ground of a photo, finding the parts by name.
 */
#include "common/kit/figures/playerLook.h"

#include "display/Art.h"

void showGrade(const Ref<Clip>& art, const std::string& grade)
{
    if (const Ref<DisplayObject> before = art->find("gradeMc"))
        before->leave();
    const Ref<Clip> frame = grade.empty() ? nullptr : art::find("PlayerGrade_" + grade.substr(0, 1));
    if (!frame)
        return;
    const Ref<DisplayObject> place = art->child<DisplayObject>("pos_grade");
    frame->name = "gradeMc";
    frame->place(place->x(), place->y());
    frame->size(place->width(), place->height());
    // Taking the placeholder's index gives the frame its depth, so what lay above pos_grade stays
    // above the frame.
    art->insert(frame, art->indexOf(place.get()));
}

void cutOut(const Ref<DisplayObject>& photo)
{
    const Ref<Container> picture = photo.as<Container>();
    if (const Ref<DisplayObject> ground = picture ? picture->find("ground") : nullptr)
        ground->visible(false);
}
