/*
 * Shows a choice in a field and opens a list of rows to change it. setData fills the rows, with
 * keys_ in the same order and data_ leading from label to key, and fit then sizes field and list.
 * A click on the opener runs show, which places the list and marks the chosen row; choose closes
 * it, sets the title and tells the owner. The list is a clip of its own, back, which can hang in
 * another container than the pane.
 */
#include "common/kit/inputs/SelectPane.h"

#include "common/GameEvent.h"
#include "common/Global.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Stage.h"

namespace {

constexpr const char* rowName = "item_";
constexpr unsigned gold = 0xffc845;
constexpr double besideText = 20; // in a row, on each side
constexpr double blink = 300; // milliseconds; a list that opens again so soon has only got other rows
constexpr double widestOpener = 400; // a list is as wide as what opens it, up to here

}

SelectPane::SelectPane()
{
    tf->size = StateUtil::fontSize;
    tf->bold = true;
    tf->align = "center";

    u_ = add(art::make("Source_SelectPane"));
    u_->childrenDeaf = true;
    button = true;
    ObjUtil::sinkWhenPressed(*this, u_);
    titleTxt = ownTitle_ = u_->child<TextField>("txt");
    ui = this;
    openedBy(*this);
    on(events::removed, this, [this] { hide(); });

    back = u_->child<Clip>("mc_items");
    back->leave();
    focusBack_ = back->child<Clip>("mc_focus");
    focusBack_->leave();
    focusBack_->place(0, 0);
    focusBack_->deaf = true;
    const auto place = back->child<Clip>("pos_content");
    // Only the measure of pos_content is needed: its place is the margin around the rows, its
    // height the default for the most that shows without scrolling.
    place->leave();
    place_ = place->bounds();
    maxHeight = place_.height;
    back->child<Clip>("mc_bg")->childrenDeaf = true;

    scollPane = back->add(make<TouchScrollPane>());
    scollPane->horizontalScrollPolicy = TouchScrollPane::OFF;
    scollPane->isHideBar = false; // a list that ends at a whole row would not tell that it goes on
    scollPane->place(place_.x, place_.y);
    rows_ = make<Container>();
    rows_->on(GameEvent::CLICK, this, [this](Event& click) { choose(click); });
    rows_->on(GameEvent::MOUSE_OVER, this, [this](Event& over) { light(over); });
    rows_->on(GameEvent::ROLL_OUT, this, [this] { focusBack_->leave(); });
}

SelectPane::~SelectPane()
{
    back->leave(); // it may be open in another container
}

void SelectPane::init(const Value& entries, const Value& chosen, double rowWidth, double, bool upwards, bool widthOfText)
{
    iw = rowWidth;
    dirUp = upwards;
    autoW = widthOfText;
    if (!entries.none())
        setData(entries, chosen);
}

void SelectPane::setData(const Value& entries, const Value& chosen)
{
    rows_->clear();
    keys_.clear();
    data_ = Value::emptyTable();
    shown_.clear(); // what the title shows may have another key now
    key_ = {};
    bool titled = false;
    const Ref<Table> before = chosen.table(), all = entries.table();
    for (const auto& [key, label] : *before) {
        // A chosen label gets its key even when it is not among the entries, so val can find it,
        // but it gets no row.
        data_.set(label.text(), key);
        titled = !label.text().empty();
        if (titled)
            title(label.text(), key);
    }
    // With no chosen label to show, the pane's own field is hidden; an opener set by setUI can
    // still open the list.
    if (!titled)
        hideUI(true);

    double widest = 0;
    for (const auto& [key, label] : *all) {
        data_.set(label.text(), key);
        keys_.push_back(key);
        widest = std::max(widest, addRow(label.text()));
    }
    if (keys_.empty()) {
        data_ = {};
        return;
    }
    fit(widest);
    hide();
}

double SelectPane::addRow(const std::string& label)
{
    const Ref<Clip> row = art::make("Source_Select_item");
    row->name = rowName + label;
    row->childrenDeaf = true;
    row->y(rows_->count() * gapH);
    row->child<Clip>("line")->visible(rows_->count() > 0);
    const auto text = row->add(make<TextField>());
    text->name = "txt";
    text->format(tf->copy());
    text->html(label);
    text->height(text->textHeight() + 3);
    text->y((row->height() - text->height()) / 2);
    rows_->add(row);
    return text->textWidth();
}

// The field and the list take the size of what they show.
void SelectPane::fit(double widest)
{
    widest = std::min(widest, Global::mainWidth - 2 * (place_.x + besideText)); // a server may send any name
    const auto field = u_->child<Clip>("bg"), arrow = u_->child<Clip>("triAngle");
    if (autoW)
        iw = std::max(widest, titleTxt == ownTitle_ ? ownTitle_->textWidth() : 0) + arrow->width();
    field->width(iw + left + right);
    arrow->x(field->width() - arrow->width());
    arrow->stopAt(dirUp ? 2 : 1);
    ownTitle_->width(field->width() - arrow->width());

    const Ref<DisplayObject> opener = ui.lock();
    // An opener other than the pane lends its width, less the margins that the background adds
    // again below: with margins of 10, one 500 wide counts as 400 and asks for rows of 380.
    const double beside = opener && opener != this ? std::min(opener->width(), widestOpener) : field->width();
    const double width = std::max({place_.width, widest + 2 * besideText, beside - 2 * place_.x});
    // With gapH at 40 and maxHeight at 200, 3 rows make a list 120 high; 8 rows need 320, so it
    // stays at 200 and scrolls.
    const double whole = rows_->count() * gapH, height = std::min(whole, maxHeight);
    for (const Ref<DisplayObject>& row : rows_->children()) {
        row.as<Clip>()->child<Clip>("bg")->width(width);
        row.as<Clip>()->child<Clip>("line")->width(width - 2 * besideText);
        const auto text = row.as<Clip>()->child<TextField>("txt");
        text->width(width);
        if (text->textWidth() > width)
            text->fitHtml(row->name.substr(std::string_view(rowName).size()));
    }
    focusBack_->width(width);
    scollPane->setSize(width, height);
    scollPane->source(rows_);
    scollPane->scrollEnable = whole > maxHeight;
    backH_ = height + 2 * place_.y;
    back->child<Clip>("mc_bg")->size(width + 2 * place_.x, backH_);
}

// --- Open and closed ------------------------------------------------------------------------------------------------

void SelectPane::show()
{
    const Ref<DisplayObject> opener = ui.lock();
    if (data_.none() || !opener || !opener->parent())
        return;
    if (!showParent)
        showParent = parent();
    const Ref<Container> where = showParent.lock();
    if (!where || !where->stage())
        return;

    const double width = back->child<Clip>("mc_bg")->width();
    // Centred on the opener: at x 100 and 200 wide, a list of 300 starts at 50. The sums are done
    // in stage coordinates, so the list can be held within the screen whatever container it goes
    // into.
    Point at = opener->parent()->onStage({opener->x() + (opener->width() - width) / 2, opener->y()});
    at.x = std::max(0.0, std::min(at.x, Global::mainWidth - width));
    at.y += dirUp ? -backH_ - sy : opener->height() + sy;
    at.y = std::max(0.0, std::min(at.y, Global::mainHeight - backH_));
    at = where->fromStage(at);
    back->place(at.x, at.y);
    where->add(back);

    markChosen();
    if (!RookieConst::rookieMask)
        outside_ = where->stage()->onCapture(GameEvent::MOUSE_DOWN, this, [this](Event& press) {
            hide(&press);
            justClosed_ = !back->parent() && ui.lock() && press.target->isInside(ui.lock().get());
        });
    if (Clock::now() - closedAt_ > blink) {
        back->alpha(0);
        Tween::to(back, 0.12, {.alpha = 1});
    }
    dispatch(Event(LIST_SHOW));
}

// The row that the title shows is gold and in view.
void SelectPane::markChosen()
{
    const Value chosen = val();
    for (int i = 0; i < rows_->count(); ++i) {
        const Ref<TextFormat> format = tf->copy();
        if (keys_[static_cast<std::size_t>(i)] == chosen) {
            format->color = gold;
            // Centres the row: index 5 at 40 each starts at 200; in a view 200 high the list
            // scrolls to 120, leaving 80 above and below.
            scollPane->verticalScrollPosition(i * gapH - (scollPane->height() - gapH) / 2);
        }
        rows_->at(i).as<Clip>()->child<TextField>("txt")->format(format);
    }
}

void SelectPane::hide(Event* press)
{
    // A press inside the list is left to its rows; a call without a press closes it in any case.
    if (!back->parent() || (press && press->target->isInside(back.get())))
        return;
    back->leave();
    focusBack_->leave();
    outside_.remove();
    closedAt_ = Clock::now();
    dispatch(Event(LIST_HIDE));
}

void SelectPane::choose(Event& click)
{
    const int index = rows_->indexOf(click.target);
    if (index < 0)
        return;
    const std::string label = click.target->name.substr(std::string_view(rowName).size());
    // Closed and titled before anyone is told, so the listener finds the new value in val and may
    // fill the list anew.
    hide();
    title(label, keys_[static_cast<std::size_t>(index)]);
    if (const Task tell = selectedCall)
        tell();
    else
        dispatch(Event(events::change));
}

void SelectPane::light(Event& over)
{
    // One highlight clip serves all rows: inserting moves it into the row under the pointer, just
    // above that row's lowest child.
    if (over.target->parent() == rows_.get())
        static_cast<Container*>(over.target)->insert(focusBack_, 1);
}

// --- The field ------------------------------------------------------------------------------------------------------

void SelectPane::title(const std::string& label, const Value& key)
{
    if (autoW || keys_.empty()) // the field has yet to get its width
        titleTxt->html(label);
    else
        titleTxt->fitHtml(label);
    // Read back from the field, because val compares with its text, which need not equal a label
    // with markup.
    shown_ = titleTxt->text();
    key_ = key;
}

Value SelectPane::val() const
{
    if (data_.none())
        return {};
    const std::string now = titleTxt->text();
    // An unchanged title gives its key even if two entries share a label; a text written into the
    // field from elsewhere is looked up as a label.
    return now == shown_ ? key_ : data_[now];
}

void SelectPane::val(const std::string& label)
{
    if (data_.has(label))
        title(label, data_[label]);
}

void SelectPane::setUI(const Ref<DisplayObject>& opener, const Ref<TextField>& title)
{
    // Has to come before setData for its sizes to count: fit reads the opener and the title field
    // only then.
    titleTxt = title ? title : ownTitle_;
    ui = opener ? opener.get() : this;
    if (opener)
        openedBy(*opener);
}

// The press closes an open list, as any press outside it does; its click must not open that again.
void SelectPane::openedBy(DisplayObject& opener)
{
    // Pressing the opener of an open list: the capture in show closes it and sets justClosed_,
    // this moves the flag to closes_, and the click does nothing. The next press finds the flag
    // false, so its click opens the list.
    opener.on(GameEvent::MOUSE_DOWN, this, [this] { closes_ = std::exchange(justClosed_, false); });
    opener.on(GameEvent::CLICK, this, [this] {
        if (!closes_)
            show();
    });
}

void SelectPane::hideUI(bool textToo)
{
    u_->child<Clip>("bg")->visible(false);
    u_->child<Clip>("triAngle")->visible(false);
    if (textToo)
        ownTitle_->visible(false);
}

void SelectPane::showUI()
{
    for (const char* part : {"bg", "triAngle", "txt"})
        u_->child<DisplayObject>(part)->visible(true);
}
