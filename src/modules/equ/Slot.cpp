/*
 * Draws one article or one item in a square, with its level or count in the corner. Both ways of
 * filling go through newPicture(), which empties the slot first, so an article and an item cannot
 * lie there together. The slot keeps only ids, and article() asks the store each time.
 */
#include "modules/equ/Slot.h"

#include "common/kit/CommonUIGet.h"
#include "common/stores/Equ.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"

namespace equ {

namespace {

constexpr double pictureShare = 0.84;

}

Slot::Slot(double size)
    : View("Equ_Slot")
    , size_(size)
{
    part("area")->size(size, size);
    part("label")->place(size - part("label")->width() - 3, size - part("label")->height() - 3);
    ObjUtil::setButton(this);
    label("");
}

Ref<Container> Slot::newPicture()
{
    empty();
    picture_ = make<Container>();
    picture_->name = "pic";
    picture_->place(size_ / 2, size_ / 2);
    // Goes in at the label's index, beneath it, so that the picture does not cover the number.
    insert(picture_, indexOf(part("label").get()));
    return picture_;
}

void Slot::fill(const Ref<EquiData>& article, bool sheen)
{
    // The picture's origin is the slot's middle, so its content starts at minus half its size: a
    // slot of 50 gives 42, drawn from -21 to 21.
    const double size = std::round(size_ * pictureShare);
    ImageUtil::loadEqu(article->equiId, {.parent = newPicture(), .at = {-size / 2, -size / 2, size, size}});
    if (sheen)
        CommonUIGet::addEquFluxay(article->equiId, picture_, -size / 2, -size / 2, size, size);
    // Has to follow newPicture(), whose empty() sets both ids to 0.
    equId_ = article->id;
    showLevel();
}

void Slot::fill(int item, int count)
{
    const double size = std::round(size_ * pictureShare);
    ImageUtil::loadProp(item, {.parent = newPicture(), .at = {-size / 2, -size / 2, size, size}});
    item_ = item;
    showCount(count);
}

void Slot::empty()
{
    remove(std::exchange(picture_, nullptr).get());
    equId_ = item_ = 0;
    label("");
}

Ref<EquiData> Slot::article() const
{
    return equId_ == 0 ? nullptr : Equ::getEquById(equId_);
}

void Slot::showLevel()
{
    // An article that the store no longer has counts as level 0, which shows no label.
    const int level = article() ? article()->grade : 0;
    label(level > 0 ? ObjUtil::swapColor("+" + std::to_string(level), Equ::getColor(level)) : "");
}

void Slot::showCount(int count)
{
    label(count > 0 ? std::to_string(count) : "");
}

void Slot::label(const std::string& html)
{
    part("label")->visible(!html.empty());
    writeHtml("label/lvTxt", html);
}

Point Slot::middle() const
{
    return {x() + size_ / 2, y() + size_ / 2};
}

}
