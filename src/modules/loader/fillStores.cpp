#include "modules/loader/fillStores.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/PKGroupConstants.h"
#include "common/stores/Equ.h"
#include "common/stores/Friend.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/Talent.h"
#include "common/util/ObjUtil.h"
#include "records/load.h"

namespace loader {

namespace {

template <class T>
Ref<T> orEmpty(const Ref<T>& part)
{
    return part ? part : make<T>();
}

void fillRings(const PlayerRingConfigList& catalogue, const TeamPlayerList& club)
{
    Prop::ringConfigListObj.clear();
    for (const Ref<PlayerRingConfigData>& ring : catalogue.ringConfigList)
        Prop::ringConfigListObj.set(ring->ringId, ring);

    Prop::myRingList = orEmpty(club.playerRingList)->ringList;
    Prop::myRingListObj.clear();
    for (const Ref<TeamPlayerData>& player : club.players)
        Prop::myRingListObj.set(player->playerId, {});
    for (const Ref<PlayerRingData>& ring : Prop::myRingList) {
        if (!Prop::myRingListObj.has(ring->ringPlayerId))
            Prop::myRingListObj.set(ring->ringPlayerId, {});
        Prop::myRingListObj[ring->ringPlayerId].push(ring);
    }
}

void fillThings(const PropsList& things)
{
    Prop::propList = things.propsList;
    for (const Ref<EquiConfigData>& row : things.equiList)
        Equ::list.set(row->id,
            make<EquConfig>(row->id, row->type, row->name, row->color, row->grade, row->playerGrade, row->config, row->info,
                row->playerId, row->moneyJF, row->moneyFP, row->salFP, row->xz));
    for (const Ref<PKGroupConfigData>& settings : things.pkGroupList)
        if (const Ref<GameRule> rule = PKGroupConstants::gameRuleArr[settings->pkId])
            rule->config = settings;
}

void fillState(const StatData& state)
{
    if (state.pkStat != 0) {
        Global::isPkNow = true;
        Global::pkType = state.pkStat;
    }
    if (state.pkStat != ConstantNames::RankFight_Pk)
        Global::initiate = false; // his rank fight ended while the link was broken
    Global::hasTask = state.missionIsOk;
    Global::chatArr = state.chatList.copy();
    std::reverse(Global::chatArr.begin(), Global::chatArr.end());
    Global::giftStep = state.giftStep;
    Global::giftLessTime = ObjUtil::toNumber(state.giftLastTime);
}

void fillClub(const Ref<TeamPlayerList>& club)
{
    const Ref<TeamData> record = club->team;
    Global::myTeamInfo = record;
    Global::myTeamId = ObjUtil::toNumber(record->teamId);
    Global::myHonorIds = club->honorIdGroup;
    Global::topMoney = record->priceGrade + record->priceLeager + record->priceTalent + record->priceFk + record->priceSNS;
    Player::myPlayers = club->players;
    Player::teamInfo = club;
    Equ::myEquList = club->equiList;
    Talent::myTalentList = make<TeamTalentList>();
    Talent::myTalentList->talentList = club->talentList;
    Talent::myTalentList->talentCount = record->giftCount;
}

}

void fillStores(const Ref<PlayerList>& catalogue)
{
    Player::vsList = catalogue->vsList;
    Player::initKXLPlayers(catalogue);
    Player::initHurtPlayers(catalogue->injuredPlayers);
    Player::initWeekOrMonth(catalogue->playerTypeList);
}

void fillStores(const LoadInfoList& load)
{
    const Ref<PropsList> things = orEmpty(load.otherData);
    Prop::myPropList = things->myPropsList;
    Prop::myService = things->myServiceList;
    if (load.playerRingConfigList)
        fillRings(*load.playerRingConfigList, *load.teamInfo);
    fillThings(*things);

    fillState(*orEmpty(load.statData));
    Global::mainAutoShowDaySign = true;
    Global::teamDrinkNum = load.bottle;
    Global::wareHouseTime = load.wareHouseTime;
    Friend::friendArr = orEmpty(load.friendList)->friendList;
    Global::activityArr = orEmpty(load.activeData)->sysAtvDataList;

    fillClub(load.teamInfo);
    Player::count();
}

}
