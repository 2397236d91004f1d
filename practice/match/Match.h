#pragma once

#include "common/ConstantNames.h"
#include "platform/Loop.h"
#include "practice/Guest.h"
#include "practice/match/Game.h"

namespace practice {

class Match;

// What a mode of the game asks for.
struct Fixture {
    Club home, away;
    int kind = ConstantNames::Friends_Pk;
    double pace = 0; // milliseconds a play; 0: the usual one
    bool items = true; // may be used
    double homeStrength = 1, awayStrength = 1, homeEffort = 1;
    // Further fields of the start record and of its two clubs: a bracket (groupPkName, …), bonuses (areanaBuff, starFansBuff).
    Value extras, homeExtras, awayExtras;
    // The games of one combination share this list. Each keeps its row in it (PKCombinationScore) and tells its viewers.
    std::optional<List<Value>> siblings;
    Wishes wishes;
    std::function<int(int period, int played)> story; // see Game
    std::function<bool(Match&)> waits; // the clock does not move it while this holds
    // The record PKWinData of a manager's club. Its money, items and equipment are given; a card is the mode's to give.
    std::function<Value(Match&, const Club&)> rewards;
    std::function<void(Match&)> ended; // the last thing that happens; both clubs are free again
};

// A game on the server's clock, with those who watch it and the managers who steer it. A command gives the code of its
// refusal, or nothing.
class Match final : public Counted {
public:
    Match(PracticeServer& server, int id, Fixture fixture);

    PracticeServer& server;
    const int id;
    const Fixture fixture;
    Game game;
    // A match that is over, as the history keeps it.
    static Value forHistory(int id, const Fixture& fixture, const Game& game, const std::string& stopTime);
    Team& winner() { return game.home.score() > game.away.score() ? game.home : game.away; }

    bool held = false; // for scripts: the clock does not move it

    void begin();
    void raise(Value& rewards, const Club& club); // by the club's talents and its card, once the match is over
    void playOn(int plays); // at once, without waiting for the clock
    void finish() { playOn(std::numeric_limits<int>::max()); }

    // --- Viewers ---
    Value join(Guest& guest); // the start record
    void leave(int clubId);
    bool watchedBy(int clubId) const { return std::ranges::find(viewers_, clubId, &Viewer::club) != viewers_.end(); }
    void arrive(const Club& spectator);
    std::string cheer(const Club& spectator, int clubId);
    int cheersFor(int clubId) const
    {
        return static_cast<int>(std::ranges::count(cheered_, clubId, &std::pair<const int, int>::second));
    }

    // --- Managers ---
    void remind(const Club& club, const std::string& words); // his secretary does, in the feed
    std::string changeTactic(int clubId, int type, int tacticId);
    std::string substitute(int clubId, int playerId, int slot);
    std::string timeOut(int clubId);
    std::string useItem(int clubId, int item, int playerId = 0); // the caller takes it out of the bag

private:
    enum Command { substitution, tactics, items };
    struct Viewer {
        int club;
        Weak<Guest> guest;
        double from; // his screen is ready
        std::vector<std::pair<int, Value>> held;
    };

    void wait(double milliseconds);
    void beat();
    void crowd();
    void remindOfTired();
    void remindOfTalents();
    void tell(int service, const Value& record);
    void deliver(bool all);
    void tellSiblings();
    bool mayGive(const Team& team, Command command);
    Value infoOf(const Team& team, const Value& extras) const;
    void end();
    void settle(Team& team);
    bool toldElsewhere(const Team& team) const;
    void tellResult(const Team& team, const Value& rewards);
    void reward(const Club& club, const Value& rewards) const;
    void remember();

    bool quarterBegan_ = false;
    double forReading_ = 0;
    unsigned next_ = 0; // only the newest wait counts
    double due_ = 0;
    std::vector<Viewer> viewers_;
    List<Value> spectators_; // PKSeeTeamData
    std::map<int, int> cheered_; // by whom, for whom
    std::map<std::pair<int, Command>, double> coolUntil_;
    Value row_; // among its siblings
};

}
