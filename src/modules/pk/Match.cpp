#include "modules/pk/Match.h"

#include "common/Global.h"

namespace pk {

namespace {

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
}

std::string Match::kindName() const
{
    return Global::word("pktype" + std::to_string(kind));
}

}
