#include "modules/pk/TechCount.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "modules/pk/PkMediator.h"
#include "modules/pk/TechRow.h"

namespace pk {

TechCount::TechCount(PkMediator& media, const Ref<Match>& match)
    : ListMC("Pk_TechCount", "Pk")
    , media_(media)
    , match_(match)
{
    name = "TechCount";
    centre();
    CommonUIGet::addCommBg(Ref(this), Ref(this));
    const Ref<Container> head = part<Container>("head");
    const Point at {head->x(), head->y()};
    head->place(0, 0);
    std::vector<std::string> titles;
    for (const char* const key : {"PlayerName", "TL", "SF", "FQ", "LB", "ZG", "QD", "GM", "SW", "FG", "DF"})
        titles.push_back(w(key));
    CommonUIGet::addCommHeader(head, titles, Ref(this), at.x, at.y);

    scrollDown("list");
    cur = 3;
    total_ = make<TechRow>();
    total_->name = "total";
    put("totalPos", total_);
    tabs_ = add(make<TabPanel>());
    tabs_->name = "tabs";
}

TechCount::~TechCount() = default;

void TechCount::init()
{
    const Ref<DisplayObject> place = part("tabsPos");
    tabs_->init({match_->me.info->teamName, match_->opp.info->teamName},
        {[this] { select(match_->me); }, [this] { select(match_->opp); }}, 0, place->x(), place->y(), true);
    select(match_->me);
}

void TechCount::select(const Side& side)
{
    if (std::exchange(selected_, &side) != &side) {
        list({});
        sayEmpty("empty", false, ""); // whether there is any the answer tells
    }
    media_.sendViewTechStat(match_->pkData->pkid, side.id);
}

// Those on the court first, and the dearer before the cheaper.
void TechCount::showData(const PKPlayerScoreDataList& box)
{
    if (!selected_ || ObjUtil::toNumber(box.teamId) != selected_->id)
        return;
    for (const Ref<PKPlayerScoreData>& line : box.playerList)
        if (const Ref<PKPlayerPosData> playing = selected_->player(line->playerId)) {
            const Ref<PlayerData> known = Player::getSingleKXLPlayer(line->playerId);
            line->order = playing->pos != 0;
            line->price = known ? known->price : 0;
        }
    box.playerList.sort([](const auto& a, const auto& b) {
        return std::pair<int, int>(a->order, a->price) > std::pair<int, int>(b->order, b->price);
    });
    list(box.playerList);
}

void TechCount::list(const List<Ref<PKPlayerScoreData>>& lines)
{
    clearAll();
    for (const Ref<PKPlayerScoreData>& line : lines) {
        if (rowArr.size() == pool_.size())
            pool_.push_back(make<TechRow>());
        pool_[rowArr.size()]->init(*line);
        rowArr.push(pool_[rowArr.size()]);
    }
    flush();
    total_->showTotal(lines);
    sayEmpty("empty", lines.empty(), w("techEmpty"));
}

}
