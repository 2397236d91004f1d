#pragma once

#include "practice/Answers.h"

#include <string>

namespace practice {

// The kinds of money, by their fields in the club record.
inline constexpr const char* coupons = "moneyFK";
inline constexpr const char* funds = "moneyFP";
inline constexpr const char* experience = "moneyRP";
inline constexpr const char* points = "moneyJF";

// The refusals that every subject has.
Reply tooLittle(const std::string& money);
Reply lacksItem();

// Whether the client is told of a change. Some it works out by itself, and would count twice.
enum class Tell { yes, no };

// What the server keeps of one club: a handle to plain tables, which last. The records of the first load stand in it under
// their names. It is the same for a manager who is connected, one who is not, and a neighbour that the server plays: what
// is pushed reaches whoever is there.
class Club {
public:
    Club() = default; // none
    Club(PracticeServer& server, Value all)
        : all(std::move(all))
        , server_(&server)
    {
    }
    // A new club with the squad ("3:9000108,1:5017,…") that its manager was offered.
    static Club found(PracticeServer& server, int teamId, const std::string& name, const std::string& squad, int secretary);
    static int experienceFor(int level);
    static int salaryCapOf(int level);

    Value all;
    explicit operator bool() const { return !all.none(); }
    friend bool operator==(const Club& a, const Club& b) { return a.all == b.all; }
    PracticeServer& server() const; // throws for none

    // --- What it is and has ---
    Value team() const { return all["teamInfo"]["team"]; } // TeamData
    List<Value> players() const { return all["teamInfo"]["players"].list(); } // TeamPlayerData
    List<Value> equipment() const { return all["teamInfo"]["equiList"].list(); } // EquiData
    List<Value> rings() const { return all["teamInfo"]["playerRingList"]["ringList"].list(); } // PlayerRingData
    List<Value> items() const { return all["items"].list(); } // MyPropsData
    List<Value> friends() const { return all["friends"].list(); } // FriendUserData

    int id() const { return team()["teamId"].integer(); }
    std::string name() const { return team()["teamName"].text(); }
    int level() const { return team()["grade"].integer(); }
    bool neighbour() const; // the server plays it
    bool online() const; // its manager is connected
    Value player(int id) const; // none when he is not on the roster
    Value article(int id) const; // of its equipment; none when it has no such
    int owns(int item) const; // how many
    int salaryOf(const Value& player) const; // less what his rings save
    int salaries() const;
    int salaryCap() const;
    bool capAllows(int moreSalary) const; // what adds no salary is always allowed
    bool hasSeat() const; // for one more player

    // A subject's own table, empty at first. That of today() is empty again each new day.
    Value kept(const std::string& subject) const;
    Value today(const std::string& subject) const;
    int freshId() const; // for a new article of equipment, a ring and the like

    // --- Changes. Each is written into the ledger with its reason, in the words that the manager reads, and is pushed. ---
    // pay() and take() do nothing and say false when the club has too little. Experience may raise the level.
    bool pay(const std::string& money, int amount, const std::string& why) const;
    void earn(const std::string& money, int amount, const std::string& why) const;
    bool take(int item, int count, const std::string& why, Tell tell = Tell::yes) const;
    void give(int item, int count, const std::string& why, Tell tell = Tell::yes) const;
    Value giveEquipment(int kind, const std::string& why, Tell tell = Tell::yes) const; // the new article
    void takeEquipment(int id, const std::string& why, Tell tell = Tell::yes) const;
    // He comes to the bench; `more` holds further fields of his record. Seat, cap and price are the caller's to check.
    Value sign(int playerId, int salary, const std::string& why, const Value& more = {}) const;
    // He leaves the roster, and what he wore goes back into the bag. Gives his record; none when he was not there.
    Value release(int playerId, const std::string& why) const;

    // --- The ledger ---
    // Its books are the kinds of money, "players", "items", "equipment" and whatever else a subject writes. A line has
    // time, why, id, change and value: the balance of the money, the salary of the player.
    void note(const std::string& book, int id, int change, int value, const std::string& why) const;
    List<Value> ledger(const std::string& book, int daysAgo = 0) const; // oldest first; a week is kept

    // Says what the club did ("strengthen", "winMatch") to whoever follows it, as missions do: see OnDeed. It is also
    // counted, in kept("deeds") and today("deeds").
    void did(const std::string& deed, int times = 1) const;

    // --- To its manager, if he is there ---
    void push(int service, const Reply& record) const;
    void tellMoney() const; // with level, wins and losses
    void tellSalaryCap() const;
    void tellPlayers() const;
    void tellEquipment() const;

private:
    void changeStack(int item, int change, const std::string& why, Tell tell) const;

    PracticeServer* server_ = nullptr;
};

}
