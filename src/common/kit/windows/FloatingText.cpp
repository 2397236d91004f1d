#include "common/kit/windows/FloatingText.h"

#include "common/Global.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Stage.h"

namespace {
constexpr double fade = 0.5; // seconds
constexpr double besideText = 36, aboveText = 18;
constexpr double widest = 640;
}

FloatingText::FloatingText(const std::string& name)
    : u(add(art::make("Source_AlertBox")))
    , back_(u->child<DisplayObject>("back"))
    , txt_(u->child<TextField>("txt"))
{
    this->name = name;
    deaf = true;
    txt_->filters({StateUtil::glow_black});
}

// The box is as large as its text needs: one line stands in its middle, several start at the left.
void FloatingText::write(const std::string& html)
{
    msg = html;
    txt_->width(widest);
    txt_->html(html);
    const auto format = txt_->format()->copy();
    format->align = txt_->lines() < 2 ? "center" : "left";
    txt_->format(format);
    const double width = std::ceil(txt_->textWidth()) + 5, height = std::ceil(txt_->textHeight()) + 4;
    txt_->size(width, height);
    back_->size(std::max(240.0, width + 2 * besideText), height + 2 * aboveText);
    txt_->place(std::round((back_->width() - width) / 2), std::round((back_->height() - height) / 2));
}

void FloatingText::appear(double x, double y, double rise, double milliseconds)
{
    if (moving_)
        moving_->stop();
    cancel(next_);
    place(x, y + rise);
    alpha(0);
    Global::stage->add(Ref<DisplayObject>(this));
    moving_ = Tween::to(this, fade, {.y = y, .alpha = 1});
    next_ = later(
        fade * 1000 + milliseconds, this, [this, y, rise] { disappear(y - rise); }, Through::always);
}

void FloatingText::disappear(double y)
{
    moving_->stop();
    moving_ = Tween::to(this, fade, {.y = y, .alpha = 0});
    next_ = later(
        fade * 1000, this, [this] { leave(); }, Through::always);
}
