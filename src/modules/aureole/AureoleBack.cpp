#include "modules/aureole/AureoleBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/BaseButton.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/kit/lists/PageBar.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "modules/aureole/PlayerColumn.h"
#include "modules/aureole/RingGrid.h"
#include "modules/aureole/RingRules.h"

namespace aureole {

namespace {

constexpr int bonusLines = 6, ringTypes = 11;
constexpr double awaySeconds = 0.5;

}

AureoleBack::AureoleBack()
    : ListMC("AureoleBg", "Aureole")
    , own(RookieConst::ringType == 0)
    , players_(make<PlayerColumn>())
    , grid_(make<RingGrid>())
    , bar_(make<SelectedAureole>())
    , cover_(make<View>("AureoleCover"))
    , bagBtn_(make<BaseButton>())
{
    addWindow(w("title"));
    scrollDown("players");
    setPage(part("pos_page")->x(), part("pos_page")->y(), RingGrid::ringsAPage);
    insert(grid_, indexOf(part("grid").get()) + 1);
    grid_->place(part("grid")->x(), part("grid")->y());
    add(bar_)->visible(own);
    players_->onChoose = [this](int playerId) { choosePlayer(playerId); };
    grid_->onTap = bar_->onTap = [this](const Ref<AureoleCell>& cell) { updateIconInfo(cell); };
    write("pInfo/title", w("bonus"));
    write("des", w("tapOne"));
    writeInColor(*this, "lightName", "", rules::white);
    cover_->name = "cover";
    cover_->write("hint", w("whom"));
    cover_->addButton(
        "cancelBtn", w("cancel"), [this] { cover_->leave(); }, GeneralBtn::quiet);
    if (own)
        addButtons();
    show(bag);
}

AureoleBack::~AureoleBack() = default;

void AureoleBack::addButtons()
{
    addRules("ruleBtn", w("ruleBtn"), w("rule"));
    addButton("searchBtn", w("searchBtn"), [this] { explore(); });
    wearBtn_ = addButton("takeon", w("wearBtn"), [this] { wear(); });
    addButton("mergeBtn", w("mergeBtn"), [this] { merge(); });
    chooseAllBtn_ = addButton(
        "choose", w("chooseAllBtn"), [this] { chooseAll(); }, GeneralBtn::quiet);
    bar_->addButton(
        "cancel", w("undo"), [this] { cancel(nullptr); }, GeneralBtn::quiet);

    const auto skin = [this](const char* symbol) {
        const Ref<View> made = make<View>(symbol);
        made->write("txt", w("bag"));
        return made;
    };
    bagBtn_->name = "bagBtn";
    bagBtn_->upSkin(skin("AureoleBagBtnUp"));
    bagBtn_->overSkin(skin("AureoleBagBtnDown"));
    bagBtn_->on(events::click, [this] { show(bag); });
    put("pos_bag", bagBtn_);
}

// --- What is shown --------------------------------------------------------------------------------------------------

void AureoleBack::setPlayer(const List<Ref<TeamPlayerData>>& players)
{
    players_->setPlayer(players, own);
    scrollPane->source(players_);
}

void AureoleBack::setdata(const List<Ref<PlayerRingData>>& rings, const List<Ref<TeamPlayerData>>& players)
{
    dataObj.clear();
    dataObj.set(bag, {});
    for (const Ref<TeamPlayerData>& player : players)
        dataObj.set(player->playerId, {});
    for (const Ref<PlayerRingData>& ring : rings)
        if (dataObj.has(ring->ringPlayerId))
            dataObj[ring->ringPlayerId].push(make<RingData>(ring));
    for (const auto& [wearer, worn] : dataObj)
        dataSort(worn);
    bar_->empty();
    cover_->leave();
    if (own)
        showChooseAll(true);
    show(bag);
}

void AureoleBack::show(int wearer)
{
    shown_ = wearer;
    const bool inBag = wearer == bag;
    players_->light(wearer);
    if (own) {
        wearBtn_->name = inBag ? "takeon" : "takeoff";
        wearBtn_->text(w(inBag ? "wearBtn" : "takeOffBtn"));
        chooseAllBtn_->visible(inBag);
        bagBtn_->selected(inBag);
    }
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(wearer);
    write("whose", !own && player ? w("viewHint", player->name) : "");
    updatePageAureole();
}

void AureoleBack::flushPage(int page)
{
    page_ = page;
    updatePageAureole();
}

void AureoleBack::updatePageAureole()
{
    const Rings rings = dataObj[shown_];
    page_ = pageBar->showPage(page_, rings.count());
    grid_->show(rings, page_, shown_ == bag ? AureoleCell::inBag : AureoleCell::onPlayer);
    sayEmpty("grid", shown_ == bag && rings.empty() && !dataObj.empty(), w("emptyBag"));
    sayEmpty("playerGrid", shown_ != bag && rings.empty(), w("emptyPlayer"));
    showBonus();
}

void AureoleBack::showBonus()
{
    part("pInfo")->visible(shown_ != bag);
    if (shown_ == bag)
        return;
    const PlayerTips::RingAdd added = PlayerTips::getRingAdd(recordsOf(dataObj[shown_]));
    int lines = 0;
    const auto line
        = [&](const std::string& text, int color) { writeInColor(*this, "pInfo/t" + std::to_string(++lines), text, color); };
    for (std::size_t type = 0; type < ringTypes && lines < bonusLines; ++type)
        if (added[type] != 0)
            line(effectOf(int(type), added[type]), int(added[PlayerTips::colour + type]));
    while (lines < bonusLines)
        line("", rules::white);
}

void AureoleBack::showDetails(const RingData& ring)
{
    const int grade = ring.record->ringGrade;
    writeInColor(*this, "lightName", w("lightName", ring.kind->ringName), ring.color());
    write("level", w("level", grade));
    write("experience", w("experience", *ring.record->ringExp, rules::expOfGrade(std::min(grade, rules::topGrade) + 1)));
    writeHtml("des", ring.description());
}

// --- Picking --------------------------------------------------------------------------------------------------------

bool AureoleBack::chooseFirstRing()
{
    const Ref<AureoleCell> first = grid_->first();
    if (first)
        updateIconInfo(first);
    return bool(first);
}

void AureoleBack::updateIconInfo(const Ref<AureoleCell>& cell)
{
    showDetails(*cell->data);
    if (!own)
        return;
    if (cell->inBar()) {
        if (bar_->tapAgain(cell))
            cancel(cell->data);
        return;
    }
    bar_->hideLight();
    if (cell->data->selected)
        bar_->takeOut(cell->data);
    else
        addAur(*cell);
    updatePageAureole();
}

void AureoleBack::addAur(const AureoleCell& cell)
{
    if (cell.role == AureoleCell::onPlayer && bar_->worn())
        bar_->takeOut(bar_->worn());
    if (bar_->rlen() >= rules::mostPicked)
        return CommonUIGet::alertBox(w("tooMany"));
    bar_->fly(cell.data, cell.part("picture")->onStage({}));
}

// It takes the poorest rings of the bag, which is in the order of their colours.
void AureoleBack::chooseAll()
{
    const bool choose = chooseAllBtn_->name == "choose";
    showChooseAll(!choose);
    if (choose) {
        bar_->land();
        const Rings all = dataObj[bag], more;
        for (int at = std::max(0, all.count() - (rules::mostPicked - bar_->rlen())); at < all.count(); ++at)
            if (!all[std::size_t(at)]->selected)
                more.push(all[std::size_t(at)]);
        bar_->append(more);
    } else {
        bar_->empty();
    }
    updatePageAureole();
}

void AureoleBack::showChooseAll(bool choose)
{
    chooseAllBtn_->name = choose ? "choose" : "cancelAll";
    chooseAllBtn_->text(w(choose ? "chooseAllBtn" : "cancel"));
}

// None: the last one.
void AureoleBack::cancel(Ref<RingData> ring)
{
    if (bar_->aurs.empty())
        return;
    bar_->forgetTaps();
    bar_->takeOut(ring ? ring : bar_->aurs.last()->data);
    updatePageAureole();
}

// A ring that was just tapped is meant too, although it is still on its way.
bool AureoleBack::nothingPicked()
{
    bar_->land();
    if (bar_->aurs.empty())
        CommonUIGet::alertBox(w("pickFirst"));
    return bar_->aurs.empty();
}

// --- Wearing --------------------------------------------------------------------------------------------------------

void AureoleBack::wear()
{
    if (!own || nothingPicked())
        return;
    if (shown_ == bag)
        add(cover_);
    else if (const Ref<RingData> worn = bar_->worn())
        operate(takeOff, worn->wearer(), worn->id());
    else
        CommonUIGet::alertBox(w("pickWornFirst"));
}

void AureoleBack::chooseFirstPlayer()
{
    if (const int best = players_->best())
        choosePlayer(best);
}

void AureoleBack::choosePlayer(int playerId)
{
    if (!cover_->parent())
        return show(playerId);
    cover_->leave();
    if (dataObj[playerId].count() >= rules::mostWorn)
        return CommonUIGet::alertBox(w("sixWorn"));
    if (nothingPicked())
        return;
    operate(takeOn, playerId, bar_->aurs.last()->data->id());
}

void AureoleBack::updatePlayerAureole(int id)
{
    Ref<RingData> ring;
    for (const auto& [wearer, rings] : dataObj)
        if (const Ref<RingData> found = rings.find([id](const Ref<RingData>& one) { return one->id() == id; })) {
            ring = found;
            rings.remove(found);
        }
    if (!ring)
        return;
    const bool worn = ring->wearer() != bag;
    CommonUIGet::alertBox(w(worn ? "worn" : "takenOff"));
    flyAway(bar_->takeOut(ring), worn ? players_->placeOf(ring->wearer()) : bagBtn_->onStage({}));
    dataObj[ring->wearer()].push(ring);
    dataSort(dataObj[bag]);
    updatePageAureole();
}

void AureoleBack::flyAway(const Ref<AureoleCell>& cell, Point toOnStage)
{
    if (!cell)
        return;
    const Point from = fromStage({cell->x(), cell->y()}), to = fromStage(toOnStage);
    cell->name = "flying";
    cell->deaf = true;
    add(cell)->place(from.x, from.y);
    Tween::to(cell, awaySeconds, {.x = to.x, .y = to.y}, Ease::backIn, {cell.get(), [cell = cell.get()] { cell->leave(); }});
}

// --- Merging --------------------------------------------------------------------------------------------------------

void AureoleBack::merge()
{
    if (nothingPicked())
        return;
    const Ref<RingData> base = bar_->aurs.first()->data;
    std::string ids;
    bool precious = false;
    for (const Ref<AureoleCell>& cell : bar_->aurs) {
        const RingData& ring = *cell->data;
        if (cell->data == base)
            continue;
        if (base->wearer() != bag && ring.color() > base->color())
            return CommonUIGet::alertBox(w("baseTooLow"));
        if (ring.color() == rules::gold && ring.record->ringGrade == rules::topGrade)
            return CommonUIGet::alertBox(Global::error("103368"));
        precious |= ring.color() >= rules::purple;
        ids += std::to_string(ring.id()) + ",";
    }
    const Task send = [this, ids, baseId = base->id()] {
        mergeMany(ids, baseId);
        showChooseAll(true);
    };
    if (precious)
        CommonUIGet::confirmBox(w("precious"), this, send);
    else
        send();
}

}
