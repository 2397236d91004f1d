/*
 * Builds an album card from art and fills its named fields, as a player's card in head_ or a
 * team's in team_. setHead makes fresh art and passes on to updateInfo, which has updateHead load
 * the picture. The other setters of a player or a team do nothing until setHead or setTeamLogo has
 * made their art. The light and the full mark are made when first needed, and afterwards only
 * shown or hidden.
 */
#include "common/kit/figures/CollectHead.h"

#include "common/Global.h"
#include "common/kit/figures/PlayerFigure.h"
#include "common/stores/Player.h"
#include "common/util/ImageUtil.h"
#include "common/util/MCUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace {
constexpr int mostStars = 5;
}

void CollectHead::setHead(int playerId, int stars, int cards)
{
    if (head_)
        head_->leave();
    head_ = art::make("Colloect_Head");
    // At the bottom, so that a light or full mark kept from an earlier record stays above the new
    // art.
    insert(head_, 0);
    // The old stars went with the old art. updateInfo reaches stars by index, so the list must
    // hold the new ones alone.
    stars_.clear();
    for (int i = 0; i < mostStars; ++i) {
        stars_.push_back(head_->add(art::make("Collect_Star")));
        // The five stand 29 apart, at x 2, 31, 60, 89 and 118.
        stars_.back()->place(2 + 29 * i, 130);
    }
    updateInfo(playerId, stars, cards);
}

void CollectHead::updateHead(int playerId, int)
{
    if (!head_)
        return;
    if (const Ref<DisplayObject> before = head_->find("PlayerImg"))
        before->leave();
    const Ref<Container> holder = make<Container>();
    holder->name = "PlayerImg";
    holder->place(23, 20);
    // Taking the index of cardNum puts the picture just beneath the number, which would otherwise
    // be covered.
    head_->insert(holder, head_->indexOf(head_->find("cardNum").get()));
    const Point at = Global::flg == channel::own ? Point {0, 0} : Point {13, 25};
    ImageUtil::loadPlayer(playerId, {.parent = holder, .at = {at.x, at.y, 0, 0}});
    PlayerFigure::cutOut(holder->at(0));
}

void CollectHead::updateInfo(int playerId, int stars, int cards)
{
    if (!head_)
        return;
    updateHead(playerId);
    head_->child<TextField>("cardNum")->text(cards == 0 ? "" : std::to_string(cards));
    // With 3 stars, indexes 0 to 2 lose their filter and 3 and 4 turn grey.
    for (int i = 0; i < mostStars; ++i)
        MCUtil::setFilter(stars_[std::size_t(i)], i < stars ? nullptr : StateUtil::grayFilter);
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    const std::string colour = player ? Player::getColorByGrade(player->grade) : "";
    const auto write = [&](const char* field, const std::string& text) {
        // The words are escaped before the colour goes round them, as the field reads the result
        // as markup. An unknown player empties the field, so nothing of the last record stays.
        head_->child<TextField>(field)->fitHtml(player ? ObjUtil::swapColor(text::escaped(text), colour) : "");
    };
    write("grade", player ? player->grade : "");
    write("pName", player ? player->shortName : "");
    PlayerFigure::showGrade(head_, player ? player->grade : "");
}

void CollectHead::setPlayerName(const std::string& name)
{
    if (head_)
        head_->child<TextField>("pName")->text(name);
}

void CollectHead::setTeamLogo(int teamId)
{
    if (team_)
        team_->leave();
    team_ = art::make("Collect_Logo");
    // Just above a player's art if there is one, else at the bottom; a light or full mark stays on
    // top either way.
    insert(team_, head_ ? 1 : 0);
    ImageUtil::loadTeamLogo(std::to_string(teamId), {.parent = team_, .at = {26, 10, 90, 90}, .index = 1});
}

void CollectHead::setTeamName(const std::string& name)
{
    if (team_)
        team_->child<TextField>("tName")->text(name);
}

void CollectHead::setRate(const std::string& rate)
{
    if (team_)
        team_->child<TextField>("rate")->text(rate);
}

void CollectHead::setFull(bool full)
{
    if (full && !full_) {
        full_ = add(art::make("Collect_Full"));
        full_->name = "full";
    }
    if (full_)
        full_->visible(full);
}

void CollectHead::lightVisible(bool lit)
{
    if (!light_) {
        light_ = add(art::make("Collect_Light"));
        light_->place(-4, -3);
        // Measured once, when the light is made, so the team's art has to be there before the
        // first call.
        if (team_ && !head_) // a team's card is smaller
            light_->size(team_->width() + 8, team_->height() + 7);
    }
    light_->visible(lit);
}

void CollectHead::filter(const Ref<Filter>& filter)
{
    for (const Ref<Clip>& art : {team_, head_})
        if (art)
            MCUtil::setFilter(art, filter ? StateUtil::grayFilter : nullptr);
}
