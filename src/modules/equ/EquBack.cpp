#include "modules/equ/EquBack.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/CommonRuleBack.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "display/Stage.h"
#include "modules/equ/EquChangePane.h"
#include "modules/equ/EquDisPane.h"
#include "modules/equ/EquOrangePane.h"
#include "modules/equ/EquPronTips.h"
#include "modules/equ/EquStonePane.h"
#include "modules/equ/EquStrongPane.h"
#include "modules/equ/EquSynPane.h"
#include "platform/Text.h"

namespace equ {

namespace {

template <class B>
Ref<Bench> newBench(EquBack& back)
{
    return make<B>(back);
}

// In the order of Kind.
constexpr struct {
    const char *name, *rule, *button;
    Ref<Bench> (*make)(EquBack&);
} benches[] = {
    {"strong", "equRule", "strongBtn", newBench<EquStrongPane>},
    {"change", "changeRule", "changeBtn", newBench<EquChangePane>},
    {"orange", "orangeRule", "orangeBtn", newBench<EquOrangePane>},
    {"syn", "synRule", "synStoneBtn", newBench<EquSynPane>},
    {"stone", "stoneRule", "synBtn", newBench<EquStonePane>},
    {"dis", "disRule", "disBtn", newBench<EquDisPane>},
};

constexpr events::Type picked = "zidingshi";
constexpr int columns = 3, leastCells = 9, cellSize = 74, cellsApart = 78;

}

EquBack::EquBack()
    : BaseMC("Equ_EquBack", "Equ")
{
    fillScreen("commonBack");
    for (const char* const label : {"propsLabel", "rateLabel"})
        write(label, w(label));
    equList_ = addList("equScrollTxt", "equList");
    propList_ = addList("propScrollTxt", "propList");
    addButton(
        "ruleBtn", w("viewRule"), [this] { showRulePane(); }, GeneralBtn::quiet);
    addFilter();
    addSelector();
    show(strong);
}

// --- The guide ------------------------------------------------------------------------------------------------------

bool EquBack::guided(int step)
{
    return RookieConst::rookieMask && RookieConst::step() == step;
}

// --- Benches --------------------------------------------------------------------------------------------------------

void EquBack::addSelector()
{
    Value entries;
    for (const auto& one : benches)
        entries.set(std::to_string(&one - benches), w(one.name));
    selector_ = add(make<SelectPane>());
    selector_->name = "benches";
    selector_->maxHeight = 360;
    selector_->setUI(onTap("title", {}), part<TextField>("title/txt"));
    selector_->init(entries);
    selector_->selectedCall = [this] {
        const bool taught = guided(RookieConst::change); // the guide's frame also takes the edges of the entries beside its own
        show(taught ? change : Kind(selector_->val().integer()));
        if (taught)
            tell("Rookie", "go");
    };
    part("title")->on(events::click, [] {
        if (guided(RookieConst::change))
            tell("Rookie", "pushChStep");
    });
}

void EquBack::show(Kind kind)
{
    kind_ = kind;
    selector_->val(w(benches[kind].name));
    closeCard();
    remove(bench_.get());
    bench_ = benches[kind].make(*this);
    bench_->place(part("benchPos")->x(), part("benchPos")->y());
    insert(bench_, indexOf(part("benchPos").get()) + 1);
    for (const Ref<DisplayObject>& one : bench_->children())
        if (one->name.ends_with("Label"))
            bench_->write(one->name, w(one->name));
    bench_->addButton(benches[kind].button, w(benches[kind].button), [this] { onAct(kind_); });
    flushEqu();
    flushProp();
}

void EquBack::showCost(int funds, int rate)
{
    write("moneyTypeTxt", Global::word("JF") + ":");
    part<Clip>("coin")->stopAt(2);
    write("moneyTxt", say::millions(funds));
    write("perTxt", std::to_string(rate) + "%");
    part("rateBar")->clipRect(Rect {0, 0, part("rateBar")->extent().width * rate / 100, part("rateBar")->extent().height});
}

void EquBack::showCouponCost(int coupons)
{
    showCost(0, 100);
    write("moneyTypeTxt", Global::word("DQ") + ":");
    part<Clip>("coin")->stopAt(1);
    writeHtml(
        "moneyTxt", Global::myTeamInfo->moneyFK < coupons ? ObjUtil::swapColor(coupons, "#ff0000") : std::to_string(coupons));
}

void EquBack::showRulePane()
{
    CommonRuleBack::getInstance()->show(w(benches[kind_].rule), bench_.get(), w("ruleTitle", w(benches[kind_].name)));
}

// --- Lists ----------------------------------------------------------------------------------------------------------

void EquBack::addFilter()
{
    const auto worn = [](const Ref<TeamPlayerData>& one) { return Equ::getMyEqu(Equ::allTypes, one->playerId).count(); };
    const List<Ref<TeamPlayerData>> players = Player::myPlayers.copy();
    players.sort([&](const auto& a, const auto& b) { return worn(a) > worn(b); });
    Value entries = {{"0", w("packet")}};
    for (const Ref<TeamPlayerData>& one : players)
        if (const Ref<PlayerData> row = Player::getSingleKXLPlayer(one->playerId); row && worn(one) > 0)
            entries.set(std::to_string(one->playerId), text::escaped(row->shortName));

    const Rect place = part("selTxt")->bounds();
    filter_ = add(make<SelectPane>());
    filter_->name = "wearers";
    filter_->init(entries, {{"0", w("packet")}}, place.width - 10, 40, false, false);
    filter_->place(place.x, place.y);
    const auto report = [] {
        if (guided(RookieConst::strong))
            tell("Rookie", "go");
    };
    filter_->on(events::click, report);
    filter_->selectedCall = [this, report] {
        flushEqu(filter_->val().integer());
        report();
    };
}

Ref<TouchScrollPane> EquBack::addList(const char* guide, const char* listName)
{
    const Ref<TouchScrollPane> list = add(TouchScrollPane::downOver(*part(guide)));
    list->name = listName;
    return list;
}

void EquBack::fill(TouchScrollPane& list, const std::vector<Ref<Slot>>& cells)
{
    const Ref<Container> content = make<Container>();
    for (int i = 0; i < std::max(leastCells, int(cells.size())); ++i) {
        const Point at {double(i % columns * cellsApart), double(i / columns * cellsApart)};
        const Ref<Slot> cell = i < std::ssize(cells) ? cells[std::size_t(i)] : nullptr;
        const Ref<Clip> frame = content->add(art::make(cell ? "Equ_EquRow" : "EquStrongPicBack"));
        frame->place(at.x, at.y);
        if (!cell)
            continue;
        frame->stopAt(cell->article() ? std::clamp(Equ::configOf(*cell->article())->quality, 1, 5) : 1);
        content->add(cell)->place(at.x, at.y);
    }
    list.source(content);
}

List<Ref<EquiData>> EquBack::listed() const
{
    const auto rank = [](const Ref<EquiData>& one) {
        const bool forTheGuide = Global::myTeamInfo->grade == RookieConst::equMd && (one->equiId == 101 || one->equiId == 102);
        return std::tuple(forTheGuide, one->type, one->quality, one->equiId, one->grade);
    };
    const List<Ref<EquiData>> articles;
    for (const Ref<EquiData>& one : Equ::getMyEqu(Equ::allTypes, playerId_))
        if (!bench_->holds(*one))
            articles.push(one);
    articles.sort([&](const auto& a, const auto& b) { return rank(a) > rank(b); });
    return articles;
}

// The lesson strengthens the plainest article, and hands its level on to the best one.
Ref<EquiData> EquBack::advisedOf(const List<Ref<EquiData>>& open) const
{
    const bool oneIsPlaced = open.count() < Equ::getMyEqu(Equ::allTypes, playerId_).count();
    const auto rank = [](const Ref<EquiData>& one) { return std::pair(one->quality, one->equiId); };
    if (open.empty())
        return nullptr;
    return oneIsPlaced ? std::ranges::max(open, {}, rank) : std::ranges::min(open, {}, rank);
}

void EquBack::markForTheGuide(Slot& cell)
{
    const Ref<Shape> unseen = cell.add(make<Shape>());
    unseen->name = "advised";
    unseen->deaf = true;
    unseen->rect({0, 0, cellSize, cellSize}, {0xffffff, 0});
}

void EquBack::flushEqu(int wearer)
{
    const double place = equList_->verticalScrollPosition();
    playerId_ = wearer;
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(wearer);
    filter_->val(wearer != Equ::bag && player ? text::escaped(player->shortName) : w("packet"));
    std::vector<Ref<Slot>> cells;
    const List<Ref<EquiData>> articles = listed();
    const Ref<EquiData> advised = advisedOf(articles);
    const Ref<EquTips> card = card_.as<EquTips>();
    for (const Ref<EquiData>& article : articles) {
        cells.push_back(cellOf(article));
        if (card && card->data->id == article->id)
            card->equRow = cells.back(); // its button still chooses the article
        if (article == advised)
            markForTheGuide(*cells.back());
    }
    fill(*equList_, cells);
    equList_->verticalScrollPosition(std::clamp(place, 0.0, std::max(0.0, equList_->maxVerticalScrollPosition)));
    bench_->count();
}

void EquBack::flushProp()
{
    std::vector<Ref<Slot>> cells;
    for (const Ref<MyPropsData>& stack : Prop::getEquProp())
        if (const int left = stack->num - bench_->placed(stack->id); left > 0)
            cells.push_back(cellOf(stack->id, left));
    fill(*propList_, cells);
    bench_->count();
}

// --- Cells and their cards ------------------------------------------------------------------------------------------

Ref<Slot> EquBack::cellOf(const Ref<EquiData>& article)
{
    const Ref<Slot> cell = make<Slot>(cellSize);
    cell->name = "equ";
    cell->fill(article, true);
    cell->picture()->name = "kind" + std::to_string(article->equiId);
    cell->on(events::click, [this, article, cell = cell.get()] { showEquCard(article, cell); });
    for (const events::Type type : {picked, events::doubleTap})
        cell->on(type, [this, article] {
            closeCard();
            bench_->selEqu(article);
        });
    return cell;
}

Ref<Slot> EquBack::cellOf(int item, int count)
{
    const Ref<Slot> cell = make<Slot>(cellSize);
    cell->name = "item";
    cell->fill(item, count);
    cell->picture()->name = "item" + std::to_string(item);
    cell->on(events::click, [this, item, cell = cell.get()] { showItemHint(item, cell); });
    for (const events::Type type : {picked, events::doubleTap})
        cell->on(type, [this, item] {
            closeCard();
            if (const Ref<MyPropsData> stack = Prop::getMyProp(item); stack && stack->num > bench_->placed(item))
                bench_->selProp(item);
        });
    return cell;
}

void EquBack::showEquCard(const Ref<EquiData>& article, const Ref<Slot>& cell)
{
    closeCard();
    const Ref<EquTips> card = EquTips::getInstance();
    card->init(article, cell);
    showCard(card, 24);
    RookieConst::okBtnPosx = int(card->x() + card->okBtn->x());
    RookieConst::okBtnPosy = int(card->y() + card->okBtn->y());
    const std::string at = std::to_string(int(pointer().x));
    if (guided(RookieConst::strong))
        tell("Rookie", "pushStStep1", at);
    else if (guided(RookieConst::change) && transferTaps_ < 2)
        tell("Rookie", ++transferTaps_ == 1 ? "pushChStep2" : "pushChStep3", at);
}

void EquBack::showItemHint(int item, const Ref<Slot>& cell)
{
    closeCard();
    const Ref<PropsData> row = Prop::getProp(item);
    if (!row)
        return;
    const Ref<EquPronTips> hint = make<EquPronTips>(*row, [cell] { cell->dispatch(Event(picked)); });
    showCard(hint, pointer().y - hint->height());
    if (RookieConst::step() == RookieConst::strong)
        tell("Rookie", "pushStStep2",
            std::to_string(int(hint->x() + hint->width() / 2 - 40)) + "|" + std::to_string(int(hint->y() + hint->height() - 70)));
}

// To the left of the lists, so that it never lies under a second tap.
void EquBack::showCard(const Ref<DisplayObject>& card, double y)
{
    card_ = add(card);
    card->place(std::round(equList_->x() - card->width() - 12),
        std::round(std::clamp(y, 0.0, std::max(0.0, Global::mainHeight - card->height()))));
    if (RookieConst::cardIsGuided())
        return;
    cardTaps_ = card->on(events::click, this, [this] { closeCard(); });
    cardPresses_ = Global::stage->onCapture(events::press, this, [this](Event& event) {
        if (!event.target->isInside(card_.get()))
            closeCard();
    });
}

void EquBack::closeCard()
{
    cardTaps_.remove();
    cardPresses_.remove();
    remove(std::exchange(card_, nullptr).get());
}

}
