#include "practice/Ratings.h"

#include "common/stores/twins.h"
#include "platform/Text.h"
#include "practice/Clubs.h"
#include "practice/League.h"
#include "practice/Talents.h"

namespace practice::ratings {

namespace {

using Factors = RatingRules::Factors;

RatingRules::Person personOf(const Club& club, int playerId)
{
    const Value sums = league::sums(playerId);
    const auto of = [&sums](const char* figure) { return sums[figure].number(); };
    const int favourite = club.team()["talentTeamId"].integer();
    return {.base = base(playerId),
        .figures = RatingRules::Figures {of("pts"), of("fgm"), of("ftm"), of("threePm"), of("ast"), of("reb"), of("stl"),
            of("blk"), of("min"), of("to"), of("pf")},
        .honour = league::honour(playerId),
        .favourite = favourite != 0 && (favourite == playerId || favourite == twinOf(playerId))};
}

Factors learned(const Club& club)
{
    Factors factors;
    factors.learn([&club](int talent) { return talents::worth(club, talents::Id(talent)); });
    return factors;
}

Factors wearing(Factors factors, const List<Value>& articles)
{
    for (const Value& article : articles)
        for (const std::string& effect : text::split(league::article(article["equiId"].integer())["config"].text(), ";"))
            factors.wear(effect, article["grade"].integer());
    return factors;
}

}

Rating base(int playerId)
{
    const Value row = league::player(playerId);
    return {row["attrCap"].number(), row["guaCap"].number()};
}

List<Value> wornBy(const Club& club, int playerId)
{
    const List<Value> worn;
    for (const Value& article : club.equipment())
        if (article["playerId"] == playerId)
            worn.push(article);
    return worn;
}

RatingRules::Ability aboveBase(const Club& club, int playerId, const List<Value>& articles)
{
    const Factors talents = learned(club);
    return personOf(club, playerId).aboveBase(talents, wearing(talents, articles));
}

RingWorth::ByType ringsOf(const Club& club, int playerId)
{
    RingWorth::ByType worn {};
    for (const Value& ring : club.rings())
        if (ring["ringPlayerId"] == playerId) {
            const Value kind = league::ring(ring["ringId"].integer());
            worn.at(std::size_t(kind["ringType"].integer()))
                += kind["baseVal"].number() + (ring["ringGrade"].integer() - 1) * kind["increVal"].number();
        }
    return worn;
}

Rating ofRings(const RingWorth::ByType& worn)
{
    Rating sum;
    for (int type = 0; type < RingWorth::types; ++type) {
        const Rating more = RingWorth::rating(type, worn[std::size_t(type)]);
        sum = {sum.attack + more.attack, sum.defence + more.defence};
    }
    return sum;
}

Rating full(const Club& club, int playerId)
{
    return personOf(club, playerId).full(wearing(learned(club), wornBy(club, playerId)));
}

int yardstick(const Club& club, int playerId)
{
    constexpr int middlePlace = 3;
    const Rating own = base(playerId);
    const RatingRules::Ability usual = aboveBase(club, playerId, clubs::usualSet(club.level(), middlePlace));
    return int(own.attack + own.defence + usual.equAttack + usual.equDefence);
}

}
