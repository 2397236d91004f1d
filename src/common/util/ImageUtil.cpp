/*
 * Puts pictures from the sheets into the display, and makes small bitmaps, shades and bars. Most
 * loaders differ only in the sheet, the stand-by symbol and the default name that they hand to
 * placed, which does the work; loadRing adds a light on top, and loadTeamWillPic goes its own way.
 * The bitmap helpers draw into a display object first and then take a snapshot of it at scale 1.
 */
#include "common/util/ImageUtil.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/GradualBar.h"
#include "common/kit/figures/PlayerBlood.h"
#include "common/stores/Prop.h"
#include "display/Art.h"
#include "display/Shape.h"

namespace {

// Gives the picture of that id, or the stand-by symbol when the sheet has none. It works without a
// parent too: the picture is then handed over through the callback and the return value alone.
Ref<DisplayObject> placed(
    const std::string& sheet, const std::string& id, const char* standBy, const char* name, const PictureOptions& options)
{
    Ref<DisplayObject> picture = CommonUIGet::getImgData(sheet, id);
    if (!picture)
        picture = art::make(standBy);
    picture->name = options.name.empty() ? name : options.name;
    picture->place(options.at.x, options.at.y);
    options.size(*picture);
    if (options.parent) {
        // The name marks the place of a picture in its parent: an earlier one of the same name
        // makes room, so loading again replaces it. Two pictures of one kind in the same parent
        // therefore need names of their own in the options.
        options.parent->remove(options.parent->find(picture->name).get());
        options.parent->insert(picture, options.index);
    }
    // Comes last, so the callback finds the picture named, sized and already in its parent.
    if (options.callback)
        options.callback(picture);
    return picture;
}

// A light that runs over a precious ring now and then, and shows only on it.
void addLight(const Ref<Container>& ring, const std::string& id)
{
    const Ref<DisplayObject> shape = CommonUIGet::getImgData("ring", id);
    if (!ring || !shape) // a picture of plain pixels holds nothing
        return;
    const Ref<Container> group = make<Container>();
    const Ref<Clip> light = group->add(art::make("EquPurpleFluxay"));
    // The ring is measured before the group joins it, so the light does not count towards the size
    // it is fitted to.
    light->size(ring->extent().width, ring->extent().height);
    light->mask(group->add(shape));
    group->deaf = true;
    ring->add(group);
}

}

void PictureOptions::size(DisplayObject& picture) const
{
    // Both must be given; with either at 0 the picture keeps its own size.
    if (at.width != 0 && at.height != 0)
        picture.size(at.width, at.height);
}

void ImageUtil::loadPlayer(int id, const PictureOptions& options)
{
    placed("player", std::to_string(id), "DefaultPlayerMC", "PlayerImgMc", options);
}

void ImageUtil::loadTeamLogo(const std::string& id, const PictureOptions& options)
{
    placed("teamlogo", id, "DefaultTeamLogo", "TeamLogoMc", options);
}

void ImageUtil::loadProp(int id, const PictureOptions& options)
{
    placed("prop", std::to_string(id), "DefaultPropMc", "PropImgMc", options);
}

void ImageUtil::loadEqu(int id, const PictureOptions& options)
{
    placed("equ", std::to_string(id), "DefaultEquMC", "EquImgMc", options);
}

void ImageUtil::loadRing(int id, const PictureOptions& options)
{
    constexpr int precious = 3;
    const std::string ring = std::to_string(id);
    const Ref<DisplayObject> picture = placed("ring", ring, "DefaultPropMc", "PropImgMc", options);
    const Ref<PlayerRingConfigData> known = Prop::ringConfigListObj[id];
    // A ring that is missing from the configuration gets no light, nor does one shown at a width
    // of 50.
    if (known && known->ringColor >= precious && options.at.width != 50)
        addLight(picture.as<Container>(), ring);
}

void ImageUtil::loadTalent(int id, const PictureOptions& options)
{
    placed("talent", std::to_string(id), "DefaultTalentMc", "TalentImgMc", options);
}

// Unlike the other loaders it has no stand-by and sets no name, and it neither removes an earlier
// picture nor calls back. Of the place in the options only the size counts; x is fixed.
void ImageUtil::loadTeamWillPic(int id, const PictureOptions& options)
{
    if (!options.parent)
        return;
    const Ref<DisplayObject> picture = CommonUIGet::getImgData("teamWill", std::to_string(id));
    if (!picture)
        return;
    picture->x(-2);
    picture->size(options.at.width, options.at.height);
    options.parent->add(picture);
}

// --- Small pictures ------------------------------------------------------------------------------------------------

Ref<Pixels> ImageUtil::getColorBack(int width, int height, unsigned color, bool transparent)
{
    const Ref<Shape> shape = make<Shape>();
    // With transparent set, the top byte of the colour is its opacity: 0x80ff0000 is red at 128 /
    // 255, about one half. Otherwise that byte is ignored and the colour is solid.
    shape->rect({0, 0, double(width), double(height)}, {color & 0xffffff, transparent ? (color >> 24) / 255.0 : 1});
    return snapshot(*shape, 1);
}

Ref<Bitmap> ImageUtil::getColorPic(int width, int height, unsigned color, bool transparent)
{
    // An area without a single pixel gives an empty bitmap instead of a snapshot of nothing.
    return width < 1 || height < 1 ? make<Bitmap>() : make<Bitmap>(getColorBack(width, height, color, transparent));
}

void ImageUtil::addChild(const Ref<DisplayObject>& element, const Ref<Container>& parent, double x, double y, double alpha)
{
    element->alpha(alpha);
    element->place(x, y);
    parent->add(element);
}

Ref<Pixels> ImageUtil::splitImage(const Ref<Pixels>& source, const Rect& rect)
{
    const Ref<Container> view = make<Container>();
    // A solid black ground of the source's size lies below it, so see-through parts of the source
    // come out on black.
    view->add(getColorPic(source->width(), source->height(), 0, false));
    view->add(make<Bitmap>(source));
    view->clipRect(rect);
    return snapshot(*view, 1);
}

Ref<Pixels> ImageUtil::getFilterBitmapData(const Ref<DisplayObject>& source, const Ref<Filter>& filter)
{
    // The filter works on the snapshot, so the source keeps its look. Where there is no snapshot,
    // the caller gets none either.
    const Ref<Pixels> copy = snapshot(*source, 1);
    if (copy)
        filter->apply(*copy, 1);
    return copy;
}

Ref<Bitmap> ImageUtil::getFilterPic(const Ref<DisplayObject>& source, const Ref<Filter>& filter)
{
    return make<Bitmap>(getFilterBitmapData(source, filter));
}

void ImageUtil::setTextFilter(const Ref<TextField>& field, const Ref<Filter>& filter)
{
    // Replaces the whole list of filters; a null filter clears it.
    field->filters(filter ? std::vector {filter} : std::vector<Ref<Filter>>());
}

Ref<Container> ImageUtil::drawOutRect(double areaWidth, double areaHeight, double x, double y, double width, double height)
{
    const Shape::Paint dark(0, 0.5);
    const Ref<Shape> shape = make<Shape>();
    // Four strips leave the window free. They do not overlap, as the half-dark paint would be
    // darker there. For an area of 100 by 60 and a window of 30 by 15 at 10, 20, the left strip is
    // 10 wide, the right one 60 from x 40, the upper one 20 high and the lower one 25 from y 35.
    // The window must lie inside the area, or a strip gets a negative side.
    shape->rect({0, 0, x, areaHeight}, dark);
    shape->rect({x + width, 0, areaWidth - x - width, areaHeight}, dark);
    shape->rect({x, 0, width, y}, dark);
    shape->rect({x, y + height, width, areaHeight - y - height}, dark);
    const Ref<Container> around = make<Container>();
    around->add(shape);
    return around;
}

Ref<PlayerBlood> ImageUtil::getBloodByPower(double power, double width)
{
    const Ref<PlayerBlood> blood = make<PlayerBlood>(width);
    blood->power(power);
    return blood;
}

Ref<GradualBar> ImageUtil::getGradualBar(
    int percent, double width, double height, bool animate, bool withBack, const std::vector<unsigned>& colors)
{
    const Ref<GradualBar> bar = make<GradualBar>();
    bar->init(percent, width, height, animate, withBack, colors);
    return bar;
}
