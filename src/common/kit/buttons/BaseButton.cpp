#include "common/kit/buttons/BaseButton.h"

#include "display/Art.h"

void BaseButton::upSkin(const Ref<DisplayObject>& skin)
{
    upSkin_ = skin;
    insert(skin, 0);
}

void BaseButton::overSkin(const Ref<DisplayObject>& skin)
{
    overSkin_ = skin;
}

void BaseButton::text(const std::string& html)
{
    const double middle = width() / 2;
    caption_ = add(art::make("ActTxt"));
    caption_->deaf = true;
    const auto txt = caption_->child<TextField>("txt");
    txt->html(html);
    txt->width(std::ceil(txt->textWidth()) + 5);
    setTxtPos(std::round(middle - caption_->width() / 2), 5);
}

void BaseButton::setTxtPos(double x, double y)
{
    caption_->place(x, y);
}

void BaseButton::selected(bool selected)
{
    remove((selected ? upSkin_ : overSkin_).get());
    insert(selected ? overSkin_ : upSkin_, 0);
}
