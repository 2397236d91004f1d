#include "engine/login/LoginForm.h"

#include "common/util/ObjUtil.h"
#include "display/Stage.h"

#include <memory>

LoginForm::LoginForm(const Ref<Container>& pane, const std::vector<std::string>& passwords, Task enter)
    : enter_(std::move(enter))
{
    for (const Ref<DisplayObject>& part : pane->children())
        if (part->name == "row")
            take(part.as<Container>());
    for (const std::string& password : passwords)
        (*this)[password]->masked(true);
}

// The field stands on top of its row. The first touch selects what is in it, so that another name takes its place.
void LoginForm::take(const Ref<Container>& row)
{
    const Ref<TextField> field = row->at(row->count() - 1).as<TextField>();
    const Ref<DisplayObject> lit = row->child<DisplayObject>("lit");
    field->input(true);
    lit->visible(false);
    field->on(events::focusIn, [lit] { lit->visible(true); });
    const auto touched = std::make_shared<bool>(false);
    field->on(events::focusOut, [lit, touched] {
        lit->visible(false);
        *touched = false;
    });
    row->on(events::press, [field, touched] {
        field->stage()->focus(field);
        if (!std::exchange(*touched, true))
            field->select(0, field->length());
    });
    field->on(events::key, [this, place = fields_.size()](Event& key) {
        if (key.text == "enter")
            next(place + 1);
        else if (key.text == "tab")
            next((place + 1) % fields_.size());
    });
    fields_.push_back(field);
}

void LoginForm::next(std::size_t place)
{
    const Ref<Stage> stage = fields_[0]->stage();
    if (place < fields_.size()) {
        stage->focus(fields_[place]);
        return fields_[place]->select(0, fields_[place]->length()); // what is typed replaces another account's password
    }
    stage->focus(nullptr);
    enter_();
}

Ref<TextField> LoginForm::operator[](std::string_view name) const
{
    for (const Ref<TextField>& field : fields_)
        if (field->name == name)
            return field;
    return nullptr;
}

std::string LoginForm::text(std::string_view name) const
{
    return ObjUtil::trim((*this)[name]->text());
}

void LoginForm::clear() const
{
    for (const Ref<TextField>& field : fields_)
        field->text("");
}
