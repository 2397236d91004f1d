#include "modules/gameData/SeasonStatisticsBack.h"

#include "common/stores/Player.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace gameData {

namespace {

struct Statistic {
    const char* title;
    decltype(&PlayerData::pts) figure;
};
const std::map<int, Statistic> statistics {{1, {"dflist", &PlayerData::pts}}, {2, {"lblist", &PlayerData::reb}},
    {3, {"zglist", &PlayerData::ast}}, {4, {"qdlist", &PlayerData::stl}}, {5, {"gmlist", &PlayerData::blk}}};
constexpr std::size_t leadersListed = 3;
constexpr double cardStep = 167, aroundCard = 7, leaderStep = 80;

std::vector<Ref<PlayerData>> getPlayerRankByType(const List<Ref<PlayerData>>& players, int kind)
{
    std::vector<Ref<PlayerData>> best(std::min(leadersListed, players.size()));
    std::partial_sort_copy(players.begin(), players.end(), best.begin(), best.end(),
        [figure = statistics.at(kind).figure](const auto& a, const auto& b) { return (*a).*figure > (*b).*figure; });
    return best;
}

}

SeasonStatisticsBack::SeasonStatisticsBack(GameDataMediator& mediator, const PlayerList& catalogue)
    : BaseMC("GD_SeasonStatisticsBack", "GameData")
    , light_(art::make("Light_yellow"))
{
    name = "SeasonStatisticsBack";
    closesModule(&mediator);
    addWindow();
    mediator.addTabs(*this, GameDataMediator::seasonCount);
    if (catalogue.list.empty())
        return;
    add(light_);
    for (const auto& [kind, statistic] : statistics) {
        leaders_[kind] = getPlayerRankByType(catalogue.list, kind);
        showTopPlayer(kind);
    }
    showRankList(1);
}

Ref<View> SeasonStatisticsBack::showLeader(std::string_view symbol, const PlayerData& player, int kind) const
{
    const Ref<View> view = make<View>(symbol);
    const Ref<Container> picture = make<Container>();
    ImageUtil::loadPlayer(player.playerid, {.parent = picture});
    view->put("picture", picture);
    view->write("pname", player.shortName);
    view->write("val", text::fixed(player.*statistics.at(kind).figure, 1));
    return view;
}

void SeasonStatisticsBack::showTopPlayer(int kind)
{
    const Ref<View> card = add(showLeader("BestPlayerBackMC", *leaders_[kind].front(), kind));
    card->name = "pimg" + std::to_string(kind);
    card->write("title", w(statistics.at(kind).title));
    card->place(part("cards")->x() + (kind - 1) * cardStep, part("cards")->y());
    ObjUtil::partButton(card, [this, kind] { showRankList(kind); });
}

void SeasonStatisticsBack::showRankList(int kind)
{
    if (kind == std::exchange(curType, kind))
        return;
    const Ref<DisplayObject> card = part("pimg" + std::to_string(kind));
    light_->place(card->x() - aroundCard, card->y() - aroundCard);
    const Ref<Container> rows = make<Container>();
    rows->name = "rowPane";
    for (const Ref<PlayerData>& player : leaders_[kind]) {
        View* const row = rows->add(showLeader("SeasonStatisticsRow", *player, kind)).get();
        row->name = "row";
        row->y((rows->count() - 1) * leaderStep);
        row->write("rank", rows->count());
        row->write("tname", Player::getKXLTeamName(player->teamid));
        ObjUtil::lightUnderPointer(*row, *row->part("bg"));
    }
    put("rows", rows);
}

}
