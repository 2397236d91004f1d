#include "modules/court/CourtBack.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "platform/Text.h"

namespace court {

namespace {

constexpr int fullJar = 10000;
constexpr double liftedBy = 18;

// The sign and the digits of a shift in strength.
Ref<Container> getPKNum(int shift)
{
    constexpr double advance = 17;
    const Ref<Container> number = make<Container>();
    number->add(art::make(shift < 0 ? "CNUM_R" : "CNUM_A"))->y(3);
    for (const char digit : std::to_string(std::abs(shift))) {
        const double x = advance * number->count();
        number->add(art::make(std::string(shift < 0 ? "DNUM_" : "CNUM_") + digit))->x(x);
    }
    return number;
}

void standOver(Container& number, const Place& place)
{
    const Rect card = place.bounds();
    number.place(card.x + (card.width - number.width()) / 2, card.y - 16);
}

}

CourtBack::CourtBack()
    : View("Court_CourtBack", "Court")
{
    fillScreen("courtBack");
    add(benchSeat);
    add(marks_);
    for (int slot = 1; slot <= Lineup::slots; ++slot) {
        const std::string code = text::lower(CommonUIGet::getPos(slot));
        const Ref<DisplayObject> anchor = part("pos_" + code);
        posArr.push_back(add(make<Place>(slot)));
        posArr.back()->name = code;
        posArr.back()->place(anchor->x(), anchor->y());
    }
    for (const std::string button : {"changeStartBtn", "changeFinishBtn"}) {
        add(part(button)); // above the bench's floor
        write(button + "/face/txt", w(button));
    }
    write("mc_water/face/bubble/txt", w("water"));
    write("changeMack/hint", w("changeHint"));
    part<Clip>("changeMack")->stop();
    for (const char* const hidden : {"changeMack", "changeFinishBtn"})
        part(hidden)->visible(false);
    part("changeMack")->deaf = marks_->deaf = drag->deaf = true;
    part<Clip>("changeMack")->childrenDeaf = marks_->childrenDeaf = drag->childrenDeaf = true;
    drag->name = "drag";
    drawSlots();
    doors_ = make<Doors>(*this);
}

std::vector<Ref<Place>> CourtBack::places() const
{
    std::vector<Ref<Place>> all = posArr;
    all.insert(all.end(), benchSeat->benArr.begin(), benchSeat->benArr.end());
    return all;
}

void CourtBack::flush()
{
    putDown();
    drawSlots();
    benchSeat->flush();
    for (const Ref<Place>& place : places())
        if (const Ref<Container> number = numbers_[place->playerId].lock())
            standOver(*number, *place);
}

void CourtBack::drawSlots()
{
    for (const Ref<Place>& slot : posArr) {
        const Ref<TeamPlayerData> starter = Player::myPlayers.find([&](const auto& one) { return one->position == slot->posId; });
        slot->setPlayer(starter ? starter->playerId : 0);
    }
    const bool wantWater = std::ranges::any_of(Player::myPlayers, [](const auto& one) { return one->power < 100; });
    part("mc_water")->visible(wantWater);
    const Ref<Clip> drop = part<Clip>("mc_water/face");
    wantWater ? drop->play() : drop->stop();
}

void CourtBack::showChangeMode(bool on, bool withRoom)
{
    part("changeStartBtn")->visible(!on);
    part("changeFinishBtn")->visible(on);
    const Ref<Clip> veil = part<Clip>("changeMack");
    if (fading_)
        fading_->stop();
    if (on) {
        veil->stopAt(withRoom ? 2 : 1);
        veil->alpha(0);
        veil->visible(true);
    }
    fading_ = Tween::to(veil, 0.3, {.alpha = on}, Ease::standard, {veil.get(), [veil = veil.get(), on] { veil->visible(on); }});
}

Ref<View> jarOf(int stock)
{
    const Ref<View> jar = make<View>(stock >= fullJar ? "Court_Full_VaseMC"
            : stock > 0                               ? "Court_Solid_VaseMC"
                                                      : "Court_Empty_VaseMC");
    jar->write("face/txt", Words("Court")("jar"));
    return jar;
}

void CourtBack::showDrinkStatusBar(int stock, Task tapped)
{
    const Ref<View> jar = jarOf(stock);
    jar->name = "DrinkBufMc";
    ObjUtil::partButton(jar, std::move(tapped));
    HoverTip::on(
        jar, [html = w("lessWarterNum", stock)] { return html; }, 260);
    put("jarPos", jar);
}

// --- A move ---------------------------------------------------------------------------------------------------------

void CourtBack::pickUp(Place& place)
{
    hand->from = &place;
    place.giveUp(*drag);
    add(drag)->place(place.x(), place.y());
    lifting_ = Tween::to(drag, 0.15, {.y = place.y() - liftedBy}, Ease::backOut);
    for (const int slot : Lineup::suiting(place.playerId))
        mark("CommendPlayerLight", "light" + std::to_string(marks_->count()), *posArr[slot - 1]);
    if (!place.onCourt())
        mark("Court_BenchSelect", "benchSelectMc", place);
}

bool CourtBack::holds(const DisplayObject& touched) const
{
    return hand->from && (touched.isInside(hand->from) || touched.isInside(drag.get()));
}

// A place that lights up for him comes first, unless he would make it weaker.
void CourtBack::advise()
{
    const auto worth = [](const Place& seat, const Place& slot) {
        const int gain = Lineup::gain(seat, slot);
        return std::pair(gain > 0 && std::ranges::count(Lineup::suiting(seat.playerId), slot.posId) > 0, gain);
    };
    const Place* best = nullptr;
    std::pair<bool, int> most {false, std::numeric_limits<int>::min()};
    for (const Ref<Place>& seat : benchSeat->benArr)
        for (const Ref<Place>& slot : posArr) {
            const bool may = seat->taken() && (!hand->from || hand->from == seat.get());
            if (!may || Lineup::hitTest(*seat, *slot) != Lineup::Drop::accepted || worth(*seat, *slot) <= most)
                continue;
            most = worth(*seat, *slot);
            best = hand->from ? slot.get() : seat.get();
        }
    marks_->remove(marks_->find("advised").get());
    if (!best)
        return;
    const Ref<Shape> unseen = marks_->add(make<Shape>());
    unseen->name = "advised";
    unseen->deaf = true;
    unseen->rect(best->boundsIn(marks_.get()), {0xffffff, 0});
}

void CourtBack::mark(const char* symbol, const std::string& name, const Place& place)
{
    const Ref<Clip> made = marks_->add(art::make(symbol));
    made->name = name;
    made->place(place.x(), place.y());
}

void CourtBack::putDown()
{
    Place* const place = std::exchange(hand->from, nullptr);
    if (!place)
        return;
    lifting_->stop();
    drag->clear();
    drag->leave();
    marks_->clear();
    place->setPlayer(place->playerId);
}

void CourtBack::showNumber(int shift, const Place& over)
{
    const Ref<Container> number = add(make<Container>()), digits = number->add(getPKNum(shift));
    number->name = "shift";
    number->deaf = number->childrenDeaf = true;
    number->scale(1.6);
    standOver(*number, over);
    numbers_[over.playerId] = number;
    Tween::to(digits, 2, {.y = -18, .alpha = 0.2}, Ease::quadIn, {number.get(), [number = number.get()] { number->leave(); }});
}

}
