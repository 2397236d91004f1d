#include "common/kit/windows/CommonRuleBack.h"

#include "common/kit/buttons/Close_Btn.h"
#include "common/kit/windows/veilBeneath.h"

const Ref<CommonRuleBack>& CommonRuleBack::getInstance()
{
    static const Ref<CommonRuleBack> one = make<CommonRuleBack>();
    return one;
}

CommonRuleBack::CommonRuleBack()
    : BaseMC("Source_CommonRuleBack")
    , scrollPane(add(make<TouchScrollPane>()))
    , rules_(part<TextField>("rules"))
{
    name = "CommonRuleBack";
    const Rect area = rules_->bounds();
    constexpr double besideBar = 16;
    rules_->place(0, 0);
    rules_->deaf = true;
    scrollPane->horizontalScrollPolicy = TouchScrollPane::OFF;
    scrollPane->isHideBar = false; // it tells that there is more to read
    scrollPane->setScroll(area.x, area.y, area.width + besideBar, area.height);
    scrollPane->source(rules_);

    const Ref<Close_Btn> cross = add(make<Close_Btn>());
    cross->name = "closeRules";
    cross->init([this] { close(); }, part("pos_close")->x(), part("pos_close")->y());
}

void CommonRuleBack::closeFor(const DisplayObject& opener)
{
    if (getInstance()->opener_.peek() == &opener)
        getInstance()->close();
}

void CommonRuleBack::show(const std::string& html, DisplayObject* opener, const std::string& title)
{
    opener_ = opener;
    openerGoes_.remove();
    if (opener)
        openerGoes_ = opener->on(events::removed, this, [this] { close(); });
    write("title", title.empty() ? w("rulesTitle") : title);
    rules_->html(html);
    rules_->height(std::ceil(rules_->textHeight()) + 20);
    scrollPane->update();
    showOverVeil(this);
}
