#include "modules/swap/SwapRoomBack.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/say.h"

namespace swapping {

namespace {

constexpr int seatCount = 12;
constexpr double flight = 500, restAfterFlight = 500; // milliseconds

}

SwapRoomBack::SwapRoomBack(const Deal& deal, Acts acts)
    : BaseMC("Swap_SwapRoomBack", "Swap")
    , meInfo(deal.onlooker ? nullptr : make<MeSwapInfoMc>(acts.agree, acts.confirm, acts.leave))
    , info_(meInfo ? Ref<SwapInfoMc>(meInfo) : Ref<SwapInfoMc>(make<ViewSwapInfoMc>()))
    , own_ {std::move(acts.tappedOwn), bar->pans("home")}
    , other_ {std::move(acts.tappedOther), bar->pans("away")}
{
    name = "SwapRoomBack";
    fillScreen("swapBack");
    write("homeTeamName", *deal.own.club->teamName);
    write("awayTeamName", *deal.other.club->teamName);
    write("homepmc", w("MeTitle"));
    write("awaypmc", w("OppTitle"));
    for (const char* const mark : {"homepmc", "awaypmc"})
        part(mark)->visible(!deal.onlooker);
    put("doortxt", CommonUIGet::getDoor(std::move(acts.leave)));
    add(bar)->place(part("barPos")->x(), part("barPos")->y());
    add(info_)->place(part("infotxt")->x(), part("infotxt")->y());

    const Ref<TouchScrollPane> list = add(TouchScrollPane::downOver(*part("lptxt")));
    list->name = "ownSquad";
    list->source(drawSquad(own_, deal.own, "Swap_OwnSeat", 1, {0, 135}));
    const Ref<Container> grid = add(drawSquad(other_, deal.other, "Swap_OtherSeat", 6, {part("rptxt")->width() / 6, 99}));
    grid->name = "otherSquad";
    grid->place(part("rptxt")->x(), part("rptxt")->y());
    showOffers(deal, false);
}

Ref<Container> SwapRoomBack::drawSquad(Squad& squad, const Side& side, const char* seatArt, int columns, Point step)
{
    const Ref<Container> seats = make<Container>();
    const std::vector<Ref<SwapPlayerData>> players = side.squad();
    for (int i = 0; i < seatCount; ++i) {
        const Ref<View> seat = seats->add(make<View>(seatArt));
        seat->name = "seat";
        seat->place(step.x * (i % columns), step.y * (i / columns));
        if (i >= std::ssize(players))
            continue;
        const int id = players[std::size_t(i)]->playerId;
        squad.seats[id] = seat->part<Container>("place");
        squad.seats[id]->add(pictureOf(squad, side, id));
    }
    return seats;
}

Ref<SwapPlayerImg> SwapRoomBack::pictureOf(Squad& squad, const Side& side, int playerId)
{
    Ref<SwapPlayerImg>& picture = squad.pictures[playerId];
    if (!picture) {
        const Ref<SwapPlayerData> entry = side.player(playerId);
        picture = make<SwapPlayerImg>(playerId, entry ? entry->buyPrice : -1);
        picture->on(events::click, this, [&squad, playerId] { squad.tapped(playerId); });
    }
    return picture;
}

// --- Offers ---------------------------------------------------------------------------------------------------------

void SwapRoomBack::showOffers(const Deal& deal, bool flying)
{
    land();
    info_->showFigures(deal);
    for (const auto& [id, place] : own_.seats)
        if (place) // none: beyond the seats
            place->parent()->child<TextField>("valueTxt")->fit(say::millions(valueOf({id})));
    const bool ownMoved = rearrange(own_, deal.own);
    rearrange(other_, deal.other);
    cancel(weighing_);
    if (!flying) {
        land();
        return bar->payMoney(deal.own.offer, deal.other.offer);
    }
    if (ownMoved)
        ownRestAt_ = Clock::now() + flight + restAfterFlight;
    weighing_ = later(flight, this, [this, left = deal.own.offer, right = deal.other.offer] { bar->payMoney(left, right); });
}

bool SwapRoomBack::rearrange(Squad& squad, const Side& side)
{
    const auto before = squad.standsOn;
    for (const auto& [id, pan] : before)
        if (!side.offers(id)) {
            squad.standsOn.erase(id);
            fly(squad.pictures[id], squad.seats[id]);
        }
    for (const int id : side.offer) {
        const auto free = std::ranges::find_if(squad.pans, [&](const Ref<Container>& pan) {
            return std::ranges::none_of(squad.standsOn, [&](const auto& one) { return one.second == pan; });
        });
        if (!squad.standsOn.contains(id) && free != squad.pans.end())
            fly(pictureOf(squad, side, id), squad.standsOn[id] = *free);
    }
    return squad.standsOn != before;
}

// A player beyond the seats comes from nowhere, and goes there.
void SwapRoomBack::fly(const Ref<SwapPlayerImg>& picture, const Ref<Container>& target)
{
    if (!target)
        return picture->leave();
    const Point to = fromStage(target->onStage({0, 0}));
    const Point from = picture->parent() ? fromStage(picture->onStage({0, 0})) : to;
    add(picture)->place(from.x, from.y);
    flights_.push_back(Tween::to(picture, flight / 1000, {.x = to.x, .y = to.y}, Ease::quadInOut,
        {this, [picture = picture.get(), target = target.get()] { target->add(Ref(picture))->place(0, 0); }}));
}

void SwapRoomBack::land()
{
    for (const Ref<Tween>& running : std::exchange(flights_, {}))
        running->finish();
}

// --- Marks ----------------------------------------------------------------------------------------------------------

void SwapRoomBack::showAgreements(const Deal& deal)
{
    for (const auto& [id, picture] : own_.pictures)
        picture->grey(deal.own.agreed);
    for (const auto& [id, picture] : other_.pictures)
        picture->grey(deal.other.agreed);
}

void SwapRoomBack::flushLocks()
{
    for (const auto& [id, picture] : own_.pictures)
        picture->flushLock();
}

}
