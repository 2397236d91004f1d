#include "common/kit/windows/Common_Tip.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "display/Art.h"
#include "display/Stage.h"

Ref<Common_Tip> Common_Tip::_tip;

Common_Tip::Common_Tip(double width, double height, const std::string& html, const std::string& font, const std::string& color,
    double size, double leading, bool show)
    : u(add(art::make("Source_Common_Tip")))
    , tf(make<TextFormat>())
{
    on(events::rollOut, [this] { removeTips(); });
    init(width, height, html, font, color, size, leading, show);
}

Ref<Common_Tip> Common_Tip::getInstance(double width, double height, const std::string& html, const std::string& font,
    const std::string& color, double size, double leading, bool show)
{
    if (!_tip) {
        _tip = make<Common_Tip>(width, height, html, font, color, size, leading, show);
        return _tip;
    }
    const Ref<Common_Tip> tip = _tip;
    while (tip->count() > 1)
        tip->removeAt(1);
    tip->init(width, height, html, font, color, size, leading, show);
    return tip;
}

void Common_Tip::init(double width, double height, const std::string& html, const std::string& font, const std::string& color,
    double size, double leading, bool show)
{
    if (html.empty()) {
        if (msgTxt)
            msgTxt->text("");
        u->size(width, height);
        return;
    }
    if (msgTxt)
        msgTxt->leave();
    msgTxt = add(make<TextField>());
    msgTxt->place(10, 10);
    msgTxt->format(CommonUIGet::setTextFormat({.format = tf, .font = font, .color = color, .size = size, .leading = leading}));
    msgTxt->html(html);
    const double textWidth = std::ceil(msgTxt->textWidth());
    msgTxt->wraps(textWidth > width);
    msgTxt->width(std::min(width, textWidth) + 5);
    const double textHeight = std::ceil(msgTxt->textHeight());
    msgTxt->height(textHeight + 3);
    u->size(std::min(width, textWidth) + 25, textHeight + 23);
    if (!show)
        return;
    removeTips();
    _tip = this;
    presses_ = Global::stage->on(events::press, this, [this](Event& event) {
        if (!event.target->isInside(_tip.get()))
            removeTips();
    });
    CommonUIGet::setTipsPos(this);
    Global::main->add(_tip);
}

void Common_Tip::removeTips()
{
    presses_.remove();
    if (_tip)
        _tip->leave();
}
