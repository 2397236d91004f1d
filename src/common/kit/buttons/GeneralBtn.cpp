#include "common/kit/buttons/GeneralBtn.h"

#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"

GeneralBtn::GeneralBtn(bool hover, std::string_view art)
    : u(art::make(art))
    , face_(make<Container>())
    , bg1_(u->child<DisplayObject>("bg1"))
    , bg2_(u->child<DisplayObject>("bg2"))
{
    face_->add(u);
    add(face_);
    ObjUtil::setButton(this);
    ObjUtil::sinkWhenPressed(*this, face_);
    if (!hover)
        return;
    // A finger that was lifted is over nothing, though the pointer stays where it was.
    for (const events::Type type : {events::rollOver, events::move})
        on(type, [this] { select(true); });
    for (const events::Type type : {events::rollOut, events::release})
        on(type, [this] { select(false); });
}

void GeneralBtn::init(
    const std::string& text, Hear callBack, double x, double y, const std::string& font, const std::string& color, double size)
{
    format_ = CommonUIGet::setTextFormat({.font = font, .color = color, .size = size});
    this->text(text);
    if (x != keep && y != keep)
        place(x, y);
    this->callBack(std::move(callBack));
}

void GeneralBtn::callBack(Hear act)
{
    pressed_ = act ? Listening(on(events::press, std::move(act))) : Listening();
}

void GeneralBtn::text(const std::string& caption)
{
    if (txt && txt->text() == caption)
        return;
    if (!txt) {
        txt = make<TextField>();
        txt->filters({StateUtil::textShade});
        face_->add(txt);
    }
    txt->format(format_ ? format_ : CommonUIGet::setTextFormat());
    txt->text(caption);
    const double width = std::ceil(txt->textWidth()) + 5;
    txt->size(width, std::ceil(txt->textHeight()) + 2);
    bg1_->width(width + 20);
    bg2_->width(width + 20);
    txt->place(std::floor((u->width() - txt->width()) / 2), std::floor((u->height() - txt->height()) / 2));
}

void GeneralBtn::select(bool lit)
{
    bg1_->visible(!lit);
    bg2_->visible(lit);
}

void GeneralBtn::splashBtn()
{
    if (blink_)
        blink_->stop();
    bg2_->visible(true);
    bg1_->visible(true);
    u->add(bg1_);
    blink_ = ObjUtil::hideOrShowMc(bg1_, 1, 1, 0.2);
}

void GeneralBtn::clearSplash()
{
    bg1_->visible(false);
    if (blink_)
        blink_->stop();
    blink_ = nullptr;
    bg1_->alpha(1);
}

void GeneralBtn::isGray(bool gray)
{
    u->filters(gray ? std::vector<Ref<Filter>> {StateUtil::grayFilter} : std::vector<Ref<Filter>> {});
    button = !gray;
    deaf = gray;
}
