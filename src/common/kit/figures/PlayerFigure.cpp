/*
 * Stands a figure on a guide of a screen, and changes the grade frame or the ground of a photo in
 * art that heads and cards share. The parts are found by their names.
 */
#include "common/kit/figures/PlayerFigure.h"

#include "display/Art.h"

void PlayerFigure::standOn(Container& screen, std::string_view guide)
{
    const Ref<DisplayObject> place = screen.child<DisplayObject>(guide);
    const Rect room = place->bounds(), frame = (find("bg") ? find("bg") : child<DisplayObject>("PlayerImg"))->bounds();
    // One factor for both directions keeps his proportions: a guide 60 wide and a frame 120 wide
    // give 0.5. The frame's offset shrinks alike, so it is scaled before it is taken off.
    const double factor = room.width / frame.width;
    scale(factor);
    this->place(room.x - frame.x * factor, room.bottom() - frame.bottom() * factor);
    // He leaves before the index is read; if he already stood in this screen, his own place would
    // be counted too.
    leave();
    screen.insert(this, screen.indexOf(place.get()) + 1);
}

void PlayerFigure::showGrade(const Ref<Clip>& art, const std::string& grade)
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
    // At the index of pos_grade, so the frame lies just beneath it.
    art->insert(frame, art->indexOf(place.get()));
}

void PlayerFigure::cutOut(const Ref<DisplayObject>& photo)
{
    const Ref<Container> picture = photo.as<Container>();
    if (const Ref<DisplayObject> ground = picture ? picture->find("ground") : nullptr)
        ground->visible(false);
}
