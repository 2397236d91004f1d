// What a manager works and pays for makes his team stronger.
#include "client.h"

#include "common/stores/TacticRules.h"
#include "practice/Ratings.h"
#include "practice/World.h"
#include "practice/match/Game.h"

using namespace practice;

namespace {

struct Strength : OnPracticeServer {
    const Club club = clubs::ready(server, "wang", "澜星", 40);

    double strength() const
    {
        const Team team(club);
        return std::sqrt(team.worth(Team::attack) * team.worth(Team::defence));
    }
    // All that is worn becomes the first article of its type that has this quality.
    void wear(int quality, int grade)
    {
        for (Value article : club.equipment())
            if (article["playerId"].truth()) {
                const Value type = league::article(article["equiId"].integer())["type"];
                const auto isThat = [&](const Value& row) { return row["type"] == type && row["color"] == quality; };
                article.set("equiId", league::articles().find(isThat)["id"]);
                article.set("grade", grade);
            }
    }
};

}

TEST_F(Strength, GrowsWithWhateverRaisesTheFigures)
{
    constexpr int white = 1, green = 2, blue = 3, purple = 4, gold = 5;
    const std::pair<const char*, std::function<void()>> steps[] {
        {"white", [&] { wear(white, 0); }},
        {"green", [&] { wear(green, 3); }},
        {"blue", [&] { wear(blue, 3); }},
        {"purple", [&] { wear(purple, 3); }},
        {"gold", [&] { wear(gold, 3); }},
        {"strengthened", [&] { wear(gold, 4); }},
        {"a ring", [&] { server.order("ring 101 1 " + club.players().first()["playerId"].text()); }},
        {"a team of the album", [&] { club.team().set("colTeamCap", 40); }},
        {"the favourite star", [&] { club.team().set("talentTeamId", club.players().first()["playerId"]); }},
    };
    double before = 0;
    for (const auto& [what, takes] : steps) {
        takes();
        EXPECT_GT(strength(), before) << what;
        before = strength();
    }
}

TEST_F(Strength, ComesAlsoFromRingsOfStaminaMoraleAndRest)
{
    server.order("stamina 50");
    const auto idAt = [this](int place) {
        return club.players().find([place](const Value& one) { return one["position"] == place; })["playerId"].integer();
    };
    const std::string center = std::to_string(idAt(3)), substitute = std::to_string(idAt(0));
    for (const std::string& ring : {"508 12 " + center, "510 12 " + center, "511 12 " + substitute})
        server.order("ring " + ring);
    Game game(club, clubs::of(server, 9001), 1, {}, [](int, const Value&) {});
    EXPECT_GT(game.home.at(3).freshness(), game.home.at(1).freshness());
    EXPECT_EQ(game.home.morale, game.away.morale + 17);
    for (int plays = 0; plays < 40; ++plays)
        game.next();
    EXPECT_GT(game.home.find(idAt(0))->stamina, 50);
}

TEST_F(Strength, IsRatedByTheRulesOfTheScreensOnAnyDay)
{
    for (const int days : {0, 40}) {
        server.skip(days * PracticeServer::aDay);
        for (const Value& player : league::players()) {
            const int id = player["playerid"].integer();
            const ratings::Rating base = ratings::base(id);
            const RatingRules::Ability more = ratings::aboveBase(club, id, {});
            if (ratings::wornBy(club, id).empty()) {
                EXPECT_EQ(ratings::full(club, id).attack, base.attack + more.otherAttack) << id << " after " << days;
                EXPECT_EQ(ratings::full(club, id).defence, base.defence + more.otherDefence) << id << " after " << days;
            }
        }
    }
}

TEST_F(Strength, ATacticThatAnswersTheOpponentsIsWorthAFewPerCent)
{
    Game game(club, clubs::of(server, 9001), 1, {}, [](int, const Value&) {});
    const auto edgeOf = [&](int attack, int defence) {
        game.home.tactic[Team::attack] = attack;
        game.away.tactic[Team::defence] = defence;
        return game.edge() - 0.17 * std::log(game.home.worth(Team::attack) / game.away.worth(Team::defence) / 2.4);
    };
    const double answered = edgeOf(2, 1), answers = edgeOf(1, 1);
    EXPECT_NEAR(answered, 0.17 * std::log(1.05), 1e-9);
    EXPECT_NEAR(answers, -answered, 1e-9);
}
