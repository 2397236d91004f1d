#include "modules/pk/Match.h"

#include "common/Global.h"
#include "common/base/LoginState.h"
#include "common/stores/TacticsInfo.h"

namespace pk {

namespace {

// What was learned of the opponent last, in which match, and with which tactics he played then.
struct Scouted {
    int pkId = 0, tacticsJG = 0, tacticsFS = 0;
    std::string tacEnAtt, tacEnDef;
};
Scouted& scouted = perAccount<Scouted>();

bool mayBeSame(int tactic, int before) // a server need not tell the opponent's
{
    return tactic == before || tactic == 0 || before == 0;
}

// A rank fight is known by how it was asked for. Of the own match the status has told the kind, should the record not say it.
int kindOf(const PKMainData& record, bool isStandBy)
{
    if (Global::RFightPk)
        return ConstantNames::RankFight_Pk;
    return isStandBy || record.pkType.present() ? *record.pkType : Global::pkType;
}

}

Match::Match(const Ref<PKMainData>& record)
    : Sides(*record)
    , pkData(record)
    , kind(kindOf(*record, isStandBy))
{
    const PKTeamInfoData& opponent = *opp.info;
    if (isStandBy || record->pkid == 0 || record->pkid != scouted.pkId || !mayBeSame(opponent.tacticsJG, scouted.tacticsJG)
        || !mayBeSame(opponent.tacticsFS, scouted.tacticsFS))
        return;
    tacEnAtt = scouted.tacEnAtt;
    tacEnDef = scouted.tacEnDef;
}

void Match::learn(const std::string& attack, const std::string& defence)
{
    tacEnAtt = attack;
    tacEnDef = defence;
    if (!isStandBy)
        scouted = {pkData->pkid, opp.info->tacticsJG, opp.info->tacticsFS, attack, defence};
}

void Match::opponentChanged(int type, int tacticId)
{
    (type == TacticsInfo::attack ? opp.info->tacticsJG : opp.info->tacticsFS) = tacticId;
    learn("", "");
}

std::string Match::kindName() const
{
    return Global::word("pktype" + std::to_string(kind));
}

}
