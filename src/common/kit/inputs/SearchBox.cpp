/*
 * Shows the hint as the field's own text in another colour, so the text itself tells whether
 * something was typed: focus clears the hint, leaving an empty field brings it back, and a search
 * while it shows passes an empty keyword. Enter and the button search alike.
 */
#include "common/kit/inputs/SearchBox.h"

#include "common/GameEvent.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

SearchBox::SearchBox()
    : u(add(art::make("Source_SearchBox")))
    , txt_(u->child<TextField>("txt"))
{
    txt_->input(true);
    written_ = txt_->format();
    hint_ = written_->copy();
    hint_->color = 0x7f95b5;
    txt_->on(events::focusIn, this, [this] { onFocusIn(); });
    txt_->on(events::focusOut, this, [this] { onFocusOut(); });
    txt_->on(events::key, this, [this](Event& key) {
        if (key.text == "enter")
            onSearch();
    });
    const auto search = u->child<Clip>("sbtn");
    ObjUtil::setButton(search);
    ObjUtil::sinkWhenPressed(*search, search->child<Clip>("face"));
    search->on(GameEvent::CLICK, this, [this] { onSearch(); });
}

void SearchBox::init(std::function<void(const std::string&)> search, const std::string& hint, double x, double y)
{
    place(x, y);
    searchFun = std::move(search);
    defaultText = hint;
    // Needs defaultText to be set already: text compares with it to pick the format.
    text(hint);
}

void SearchBox::text(const std::string& text)
{
    txt_->format(text == defaultText ? hint_ : written_);
    txt_->text(text);
}

void SearchBox::onSearch()
{
    if (const auto search = searchFun)
        search(keyword());
}

void SearchBox::onFocusIn()
{
    if (ObjUtil::trim(text()) != defaultText)
        return;
    txt_->format(written_);
    txt_->text("");
}

void SearchBox::onFocusOut()
{
    if (text().empty())
        text(defaultText);
}

void SearchBox::width(double width)
{
    const auto search = u->child<Clip>("sbtn");
    u->child<Clip>("mc_bg")->width(width);
    // The button goes to the right edge first, and the field then ends where it starts: with a
    // width of 300 and a button of 40, at 260.
    search->x(width - search->width());
    txt_->width(search->x() - txt_->x());
}
