#pragma once

#include "display/Geometry.h"
#include "platform/Loop.h"

#include <iosfwd>
#include <map>
#include <set>
#include <vector>

class PracticeServer;
struct SocketVO;

// Three witnesses stand between the client and its practice server during a roam. Each reports where its rule is broken.

// A tap pays once: no request that spends something goes out twice for one, and whatever took something said that it spends.
// On a slow line a second tap at the same place spends nothing until he could read what came of the first, or what has come to
// lie there since, for 0.3 s. What was answered at once he may mean once more.
class PaidTaps final : public Counted {
public:
    explicit PaidTaps(PracticeServer& server);
    void touched(Point place);
    void touchedAgain(); // at the same place

private:
    static constexpr double never = 1e300;
    struct Spent {
        int type;
        std::string text;
        double answered = never; // when he got the answer
    };
    void sent(const SocketVO& asked);
    void replied(int type, bool refused);
    void feel();

    const double lag_; // of a slow line
    std::vector<Spent> spent_; // since the last tap that was his word
    std::set<int> free_; // types that last went out without saying that they spend
    Point finger_; // where he tapped last
    std::string lies_, meant_; // what lies there now, and did when he tapped
    double liesSince_ = 0;
    bool guesses_ = false; // he taps again, and cannot have read yet what came of it
};

// What the server does wrong is told to whom it concerns, and nothing else is.
//
// - When a request that the manager waits for meets silence, one that spends is refused, or the link is cut, he is told: by a
//   notice or a box that was not there before, or by the refusal's own words. A refusal in a broken push is lost with it, as is
//   one in a broken answer to a room that has closed, or to what waits for none. He is not told of silence unless there was some.
// - A message that the server broke may be reported, and no other; one that cannot be unpacked must be. A refusal may be
//   unreadable, but no handler may fail at it.
// - The guide passes over a step only after taps in vain, after mischief, without a link, or when nobody is left whom he could
//   send on.
class Failures final : public Counted {
public:
    // It takes the reports that are in order out of the list.
    Failures(PracticeServer& server, std::vector<std::string>& reports);
    void look(); // also before each tap, which may close what tells him
    void excuseGuide();
    void print(std::ostream& out) const;

private:
    static constexpr double never = 1e300;
    struct Failure {
        std::string what;
        int type;
        double at;
        double due = never; // when the manager is to hear of it, unless he has
        std::string box {}; // what it says anyway
    };
    struct Sent { // last of its type; of several at one instant, what holds for all
        double at = -1;
        std::string module {};
        bool awaited = false, spends = false;
    };
    void sent(const SocketVO& asked);
    void happened(const std::string& what, int type);
    void settle(const std::function<bool(Failure& one)>& which);
    void toasted(const std::string& words);
    void spoilt(int type);

    std::vector<std::string>& reports_;
    std::map<int, Sent> sent_; // by type
    std::vector<Failure> failures_;
    std::multiset<int> unreported_; // types of what cannot be unpacked
    double silentAt_ = Clock::now(); // what was asked before the roam may have met silence
    double mischiefAt_ = -1e9;
    std::map<std::string, int> counts_;
};

// What another club asks of the manager is answered, unless it is called off: once no box shows, no question is open.
class Questions final : public Counted {
public:
    explicit Questions(PracticeServer& server);

private:
    void ended(int type);
    void look();

    std::map<int, int> open_; // by the type that asks: how many
    double boxAt_ = 0; // when one was last seen
};
