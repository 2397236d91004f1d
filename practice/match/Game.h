#pragma once

#include "practice/match/Dice.h"
#include "practice/match/Team.h"

#include <optional>

namespace practice {

// What a script may ask of a match. It is played all the same, point by point; only luck takes a side.
struct Wishes {
    int winner = 0; // a club's id; below 0: that club loses
    int overtimes = 0; // up to 2
    int foulOuts = 0; // of each side
    bool operator==(const Wishes&) const = default;
};

// The basketball of a match: it knows no clock and no connection. Every call tells what has happened, as the records that the
// viewers get.
class Game {
public:
    static constexpr int quarters = 4, timeOutsAllowed = 2;
    using Tell = std::function<void(int service, const Value& record)>;

    Game(const Club& home, const Club& away, unsigned seed, Wishes wishes, Tell tell);

    Team home, away;
    // The home club's lead by then, where a match tells a story: luck keeps within a basket of it, but for the last plays.
    std::function<int(int period, int played)> story;
    Team* teamOf(int clubId) { return clubId == home.id ? &home : clubId == away.id ? &away : nullptr; }
    Team& otherThan(const Team& team) { return &team == &home ? away : home; }

    void next(); // one play, or the end of a pause
    int period() const { return period_; } // 0 before the tip-off
    bool paused() const { return paused_; }
    bool over() const { return over_; }
    // How much better than usual the attack stands against this defence: 0 between equals, about 0.1 for a strong favourite.
    double edge();

    // --- What coaches do; whether they may is not asked here ---
    void swap(Team& team, Athlete& one, Athlete& other);
    void changeTactic(Team& team, Team::Play play, int tacticId);
    void timeOut(Team* team); // none: half-time
    void event(const std::string& type, int clubId, const std::string& msg = "", const std::string& temp = "") const;
    void useItem(Team& team, int item, int playerId = 0);
    static bool isMatchItem(int item);
    static std::string resultOf(int item); // behind whoever used it
    static bool isDrink(int item) { return item >= 128; } // of those

    Value boxScore(const Team& team) const; // PKPlayerScoreDataList

private:
    struct Play {
        int kind = 0;
        Value round = Value::emptyTable(); // PKRoundData
        List<Value> changes; // PKTopicPlayerMsgDate
    };
    using Weight = std::function<double(const Athlete&)>;

    void beginPeriod();
    void endPeriod();
    void possession();
    void loseBall(int kind);
    void defensiveFoul();
    void shoot(std::optional<int> wished);
    void freeThrows();
    void rebound();

    Team& attackers() { return homeBall_ ? home : away; }
    Team& defenders() { return homeBall_ ? away : home; }
    Athlete& pick(Team& team, const Weight& weight, const Athlete* besides = nullptr);
    Athlete& shooter();
    Athlete& fouler(Team& team);
    bool wantsFouls(const Team& team) const;
    std::optional<int> wishedPoints();
    bool mayEnd() const;

    void describe(int kind);
    void role(const std::string& prefix, const Team& team, const Athlete& athlete);
    void credit(Team& team, Athlete& athlete, const char* attr, int value = 1);
    void score(Athlete& athlete, int points);
    void tellPlay();
    void tire(Team& team);

    void replaceFouledOut(Team& team, Athlete& athlete);
    void coach(Team& team);
    bool inFoulTrouble(const Team& team, const Athlete& one) const;
    bool needsRest(const Team& team, const Athlete& one) const;
    int newTactic(Team& team, Team::Play play);
    void changeLinesAtBreak();
    void sortOut(Team& team);
    std::vector<std::pair<Athlete*, Athlete*>> restsFor(Team& team);

    Dice dice_;
    const Wishes wishes_;
    const Tell tell_;
    int period_ = 0, plays_ = 0, played_ = 0; // of this period
    bool homeBall_ = true, welcomed_ = false, paused_ = false, rested_ = false, over_ = false;
    struct {
        int slot = 0, count = 0;
        std::optional<int> made;
    } owed_; // free throws
    bool loose_ = false; // the next play is the rebound
    struct {
        int club = 0, points = 0;
    } run_;
    Play play_;
    std::vector<std::function<void()>> afterPlay_;
};

}
