#include "common/kit/cards/PlayerCard.h"

#include "common/Global.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Bitmap.h"
#include "display/DrawnAhead.h"
#include "platform/Screen.h"
#include "platform/Text.h"

namespace {

constexpr double margin = 15;
constexpr int artParts = 2; // of a strip; its pictures stand behind them

void clearStrip(const Container& strip)
{
    while (strip.count() > artParts)
        strip.at(artParts)->leave();
}

}

PlayerCard::PlayerCard()
    : Clip("Player_Tip")
    , equs_(child<Container>("mc_equs"))
    , ring_(child<Container>("mc_ring"))
    , lessTime_(child<Container>("mc_lessTime"))
    , pos_(child<Container>("mc_pos"))
    , fireBtn_(child<Container>("fireBtn"))
    , moreBtn_(child<Container>("moreBtn"))
    , stripsTop_(equs_->y())
{
    for (const Ref<DisplayObject>& part : children())
        part->deaf = part != fireBtn_ && part != moreBtn_;
    for (const Ref<Container>& button : {fireBtn_, moreBtn_}) {
        ObjUtil::setButton(button);
        ObjUtil::sinkWhenPressed(*button, button->child<DisplayObject>("face"));
    }
    equs_->clipRect(Rect {0, 0, equs_->width(), equs_->height()});
    bg->name = "Player_Tip_Common_Tip";
    bg->place(-margin, -margin);
    insert(bg, 0);
}

void PlayerCard::drawAhead()
{
    constexpr double quiet = 500;
    static bool started = false;
    if (std::exchange(started, true))
        return;
    const auto draw = [] {
        const int id = Player::myPlayers.empty() ? 0 : Player::myPlayers.first()->playerId;
        const Ref<PlayerCard> card = make<PlayerCard>();
        card->fill(id, {.equipment = Equ::getMyEqu(Equ::allTypes, id), .lessTime = "0123456789", .position = "%"});
        make<DrawnAhead>()->add(*card); // the pixel cache keeps them
    };
    later(quiet, nullptr, draw, Through::always);
}

void PlayerCard::fill(int playerId, const CardOptions& options)
{
    // Whoever the catalogue lacks has a card without name and numbers.
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(playerId);
    const Ref<PlayerData> player = known ? known : make<PlayerData>();
    const Rings rings = options.rings ? *options.rings : Prop::myRingListObj[playerId];
    bg->init(10, 10); // it does not count in the size of the card
    writeWho(playerId, options, player);
    showTrend(player);
    writeRatings(playerId, options, player, rings);
    layStrips(options, rings);
    fitGround();
    showCollected(player);
    if (options.more)
        more_ = moreBtn_->on(events::press, options.more);
    if (options.fire)
        fire_ = fireBtn_->on(events::press, options.fire);
}

void PlayerCard::write(const char* field, const std::string& word, const std::string& html) const
{
    child<TextField>(field)->html(text::escaped(Global::word(word)) + "：" + html);
}

void PlayerCard::writeWho(int playerId, const CardOptions& options, const Ref<PlayerData>& player) const
{
    const std::string colour = Player::getColorByGrade(player->grade);
    const std::string positions = player->position.empty() ? "" : "(" + text::escaped(player->position) + ")";
    child<TextField>("pname")->fitHtml(ObjUtil::swapColor(text::escaped(player->name), colour) + positions);
    write("grade", "Grade", ObjUtil::swapColor(text::escaped(player->grade), colour));

    Ref<TeamPlayerData> own;
    if (options.kind == 0)
        own = options.room ? Player::getMyRoomPlayerById(playerId) : Player::getMyPlayerById(playerId);
    const int salary = options.salary != 0 ? options.salary
        : own                              ? Player::getRingSale(own->playerId, own->buyPrice)
                                           : player->price;
    const std::string money = text::escaped(Global::word("Million"));
    write("power", "Power", std::to_string(own ? own->power : 100));
    write("salay", "Salay", std::to_string(salary) + money);
    write("money", "Money", std::to_string(player->price) + money);
}

void PlayerCard::showTrend(const Ref<PlayerData>& player)
{
    constexpr int rise = 1, fall = 2;
    ObjUtil::closeMC(Ref<PlayerCard>(this), "Rise_Mc_Down_Mc", false);
    if (player->beforePrice == player->price)
        return;
    const Ref<Clip> arrow = add(CommonUIGet::getRiseDownMc(player->beforePrice < player->price ? rise : fall));
    arrow->name = "Rise_Mc_Down_Mc";
    arrow->deaf = true;
    const Ref<TextField> money = child<TextField>("money");
    arrow->place(money->x() + money->textWidth() - 2, money->y());
}

void PlayerCard::writeRatings(int playerId, const CardOptions& options, const Ref<PlayerData>& player, const Rings& rings) const
{
    const PlayerTips::RingAdd added = PlayerTips::getRingAdd(rings);
    const bool equipped = !options.equipment.empty();
    const Player::Rating base = equipped ? Player::equPlayer(playerId, options.equipment)
                                         : Player::Rating {double(player->attrCap), double(player->guaCap)};
    const auto rating = [&](const char* field, const char* word, double value, double more) {
        write(field, word,
            ObjUtil::swapColor(text::ofNumber(std::trunc(value + more)), equipped || more > 0 ? "#ff0000" : "#CCCCCC"));
    };
    rating("att", "Att", base.attack, added[PlayerTips::attack]);
    rating("def", "Def", base.defence, added[PlayerTips::defence]);

    struct Statistic {
        const char* field;
        const char* word;
        double value;
        double better; // 1: more is better, -1: less
    };
    const Statistic statistics[] {
        {"df", "Df", player->pts, 1},
        {"zg", "Zg", player->ast, 1},
        {"lb", "Lb", player->reb, 1},
        {"gm", "Gm", player->blk, 1},
        {"qd", "Qd", player->stl, 1},
        {"sw", "Sw", player->to, -1},
        {"fg", "Fg", player->pf, -1},
    };
    for (std::size_t type = 0; type < std::size(statistics); ++type) {
        const Statistic& statistic = statistics[type];
        const double bonus = added[type], value = std::max(0.0, statistic.value + statistic.better * bonus);
        write(statistic.field, statistic.word, ObjUtil::swapColor(text::fixed(value, 1), PlayerTips::getrColor(bonus)));
        find(std::string(statistic.field) + "_lit")->visible(bonus != 0);
    }
}

// What he wears and the lines about him stand below each other; what he lacks leaves no gap.
void PlayerCard::layStrips(const CardOptions& options, const Rings& rings)
{
    double y = stripsTop_;
    const auto lay = [&](const Ref<Container>& strip, bool shown, double height) {
        if (!shown) {
            strip->leave();
            return;
        }
        strip->y(y);
        y += height;
        if (strip->parent() != this)
            add(strip);
    };
    showEquipment(options.equipment);
    showRings(rings);
    lessTime_->child<TextField>("lessTime")->text(Global::word("lessTime") + options.lessTime);
    pos_->child<TextField>("txt")->fitHtml(options.position);
    lay(equs_, !options.equipment.empty(), equs_->height() + 4);
    lay(ring_, !rings.empty(), 55);
    lay(lessTime_, !options.lessTime.empty(), lessTime_->height() + 4);
    lay(pos_, !options.position.empty(), pos_->height() + 4);

    fireBtn_->visible(options.kind == 0 && options.buttons == 0);
    moreBtn_->visible(options.kind == options.buttons && options.kind <= 1 && options.kind >= 0);
    fireBtn_->y(y + 5);
    moreBtn_->y(y + 5);
}

void PlayerCard::showEquipment(const CommonUIGet::Equipment& equipment) const
{
    clearStrip(*equs_);
    const Ref<DisplayObject> slot = equs_->child<DisplayObject>("equs");
    const double side = slot->height();
    double x = 0;
    for (const Ref<EquiData>& article : equipment) {
        const Ref<Container> holder = equs_->add(make<Container>());
        holder->x(x);
        x += side + 8;
        ImageUtil::loadEqu(article->equiId, {.parent = holder, .at = {0, slot->y(), side - 4, side - 4}});
        CommonUIGet::addEquFluxay(article->equiId, holder, -1, 7, 119, 67);
        if (article->grade <= 0)
            continue;
        const Ref<TextField> level = holder->add(make<TextField>());
        level->format(CommonUIGet::setTextFormat({.size = 16, .leading = 0}));
        level->autoSize("left");
        level->html(ObjUtil::swapColor("+" + std::to_string(article->grade), PlayerTips::getColor(article->grade)));
        level->place(23, side - 14);
        ImageUtil::setTextFilter(level, StateUtil::glow_black);
    }
}

void PlayerCard::showRings(const Rings& rings) const
{
    clearStrip(*ring_);
    double x = 0;
    for (const Ref<PlayerRingData>& ring : rings) {
        const Ref<Container> holder = ring_->add(make<Container>());
        holder->x(x);
        x += 56;
        ImageUtil::loadRing(ring->ringId, {.parent = holder, .at = {0, 5, 45, 45}, .level = ring->ringGrade});
        const Ref<Clip> badge = holder->add(art::make("AureoleLV"));
        badge->place(15, 35);
        badge->child<TextField>("level")->text(std::to_string(ring->ringGrade));
    }
}

// Hidden buttons need no room.
void PlayerCard::fitGround()
{
    double bottom = 0;
    for (const Ref<DisplayObject>& part : children())
        if (part->visible() && part != bg)
            bottom = std::max(bottom, part->bounds().bottom());
    bg->init(width(), bottom + 2 * margin);
}

void PlayerCard::showCollected(const Ref<PlayerData>& player)
{
    if (player->teamid == 0) {
        if (head_)
            head_->leave();
        head_ = nullptr;
        return;
    }
    const Ref<PlayerCollectData> card = Player::myPlayersCard[player->playerid];
    const int stars = card ? int(card->grade) : 0;
    if (head_) {
        head_->updateInfo(player->playerid, stars, 0);
    } else {
        head_ = add(make<CollectHead>());
        head_->name = "chead";
        head_->place(320, -5);
        head_->scale(0.3);
        head_->deaf = true;
        head_->setHead(player->playerid, stars, 0);
    }
    if (!card)
        head_->setPlayerName();
    head_->filter(card ? nullptr : StateUtil::grayFilter);
}
