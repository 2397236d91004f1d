#include "common/kit/windows/BoxView.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/PopBox.h"
#include "display/Stage.h"

void BoxView::open(const Counted* owner, const Value& title)
{
    CommonUIGet::alertPopBox2(this, owner, title, buttons_, false);
}

void BoxView::close() const
{
    PopBox::withdraw(*this);
}

void BoxView::takeText(const Ref<TextField>& field)
{
    field->input(true);
    field->on(events::added, [field = field.get()] { field->stage()->focus(field); });
}

void BoxView::addBoxButton(const std::string& name, const std::string& caption, Task act, std::string_view art)
{
    const Ref<GeneralBtn> button = make<GeneralBtn>(true, art);
    button->name = name;
    button->init(caption);
    button->on(events::press, this, std::move(act));
    buttons_.push_back(button);
}
