#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/LeagueInfo.h"
#include "common/kit/cards/PropTips.h"
#include "common/kit/cards/UserTips.h"
#include "common/kit/figures/CollectHead.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/figures/Remark.h"
#include "common/stores/Friend.h"
#include "common/stores/Honor.h"
#include "common/stores/LeagueConst.h"
#include "common/stores/Player.h"
#include "common/util/StateUtil.h"
#include "drive/gallery/Gallery.h"
#include "drive/gallery/GallerySamples.h"
#include "records/club.h"

namespace {

void opener(Gallery& page, const std::string& state, Task open)
{
    const auto opens = page.show(state, make<GeneralBtn>());
    opens->init("打开", [open = std::move(open)] { open(); });
}

Ref<ChatData> club(int id)
{
    const Ref<ChatData> club = make<ChatData>();
    club->teamId = {std::uint32_t(id), 0};
    club->teamName = "<篮球小子>";
    return club;
}

void openMenu(int club_, int post, int honour)
{
    if (!Global::myTeamInfo)
        Global::myTeamInfo = make<TeamData>();
    Global::myTeamInfo->leagerType = post;
    Global::myTeamInfo->honorId = honour;
    CommonUIGet::getUserTips(club(club_), {}, {"msg", "viewInfo", "pk", "trade", "friend", "addBlack", "report"});
}

}

void galleryPlayerCards(Gallery& page)
{
    samples::load();
    const auto& players = samples::players;
    const auto rings = samples::rings();
    page.show("much",
        CommonUIGet::getPlayerTips(players[1].id,
            {.equipment = samples::fullSet(5, 12),
                .lessTime = "2 天 4 小时",
                .position = "<font color='#ffc845'>追雷</font> 在这个位置只能发挥 80%",
                .rings = &rings,
                .show = false}));
    page.show("little", CommonUIGet::getPlayerTips(players[4].id, {.kind = 1, .buttons = 1, .show = false}));
}

void galleryPrizes(Gallery& page)
{
    samples::load();
    const Prize prizes[] {{Prize::item, samples::item, 5}, {Prize::item, samples::item}, {Prize::equipment, 101},
        {Prize::equipment, 514, 2}, {Prize::card, samples::players[1].id, 3}};
    for (const Prize& prize : prizes)
        page.show("icon", prize.icon());
    page.newLine();
    for (const Prize& prize : prizes)
        page.show("picture", prize.picture(70));
    page.newLine();
    const Ref<Container> spot = make<Container>();
    page.show("a player's remark", Gallery::button("说一句"))->callBack([spot = spot.get()] {
        spot->add(make<Remark>("连中 4 球！", Remark::boast));
    });
    page.show("", spot);
}

void galleryCards(Gallery& page)
{
    samples::load();
    page.show("item", CommonUIGet::getProp(samples::item, {.num = 12}));
    page.show("equipment", CommonUIGet::getEqu(610, {.grade = 11}));
    page.show("equipment", CommonUIGet::getEqu(108));
    opener(page, "stranger", [] { openMenu(1, 0, 0); });
    opener(page, "friend", [] {
        const Ref<FriendUserData> known = make<FriendUserData>();
        known->teamId = {2, 0};
        known->type = FriendUserData::FRIEND_TYPE_TWO_WAY;
        Friend::addFriend(known);
        openMenu(2, 0, 0);
    });
    opener(page, "a league", [] {
        const Ref<LeagerData> league = make<LeagerData>();
        league->leagerName = "<北岸联盟>";
        league->leagerAdminName = "<篮球小子>";
        league->leagerLogo = "101";
        league->grade = 3;
        LeagueInfo::getInstance()->init(league, nullptr, Global::main);
    });
    opener(page, "moderator, league leader", [] { openMenu(1, LeagueConst::lead, Honor::moderator); });
    page.newLine();
    const auto head = [&](const char* state, int player, int stars, int cards) {
        const auto head = make<CollectHead>();
        head->setHead(player, stars, cards);
        return page.show(state, head);
    };
    head("3 stars, 4 cards", samples::players[1].id, 3, 4);
    head("chosen", samples::players[0].id, 5, 0)->lightVisible(true);
    head("not collected", samples::players[2].id, 0, 0)->filter(StateUtil::grayFilter);
    const auto team = [&](const char* state, int id) {
        const auto tile = make<CollectHead>();
        tile->setTeamLogo(id);
        tile->setTeamName("星港灯塔");
        return page.show(state, tile);
    };
    team("team", 101)->setRate("7/15");
    team("complete", 102)->setFull();
}
