#pragma once

#include "display/Geometry.h"
#include "platform/Loop.h"
#include "platform/Signal.h"

#include <iosfwd>
#include <map>
#include <set>
#include <vector>

class PracticeServer;
struct SocketVO;
namespace practice {
struct Reply;
}

// Stands between the client and its practice server during a roam, and holds them to this:
//
// - No request that spends something goes out twice for one tap, and whatever took something said that it spends.
// - On a slow line a second tap at the same place spends nothing until he could read what came of the first, or what has come to
//   lie there since, for 0.3 s. What was answered at once he may mean once more.
// - When a request that the manager waits for meets silence, one that spends is refused, or the link is cut, he is told: by a
//   notice or a box that was not there before, or by the refusal's own words. A refusal in a broken push is lost with it, as is
//   one in a broken answer to a room that has closed.
// - A message that the server broke may be reported, and no other; one that cannot be unpacked must be. A refusal may be
//   unreadable, but no handler may fail at it.
// - He is not told of silence unless there was some.
// - What another club asks of him is answered, unless it is called off: no question goes without that.
// - The guide passes over a step only after taps in vain, after mischief, without a link, or when nobody is left whom he could
//   send on.
class Witness final : public Counted {
public:
    // It takes the reports that are in order out of the list.
    Witness(PracticeServer& server, std::vector<std::string>& reports);

    void touched(Point place);
    void touchedAgain(); // at the same place
    void expectNoTrouble() const; // throws Script::Failed
    void excuseGuide();
    void print(std::ostream& out) const;

private:
    static constexpr double never = 1e300;
    struct Request {
        bool awaited, spends;
    };
    struct Spent {
        int type;
        std::string text;
        double answered = never; // when he got the answer
    };
    // The requests of one type that went out last, at one instant.
    struct Volley {
        double at = -1;
        std::size_t heardBefore = 0; // by the server, of all types
        std::string module = {}; // that asked
        std::vector<Request> requests;
    };
    struct Due {
        std::string what;
        double from, until;
        std::string box = boxWords(); // what was to be read anyway
    };
    void sent(const SocketVO& asked);
    void replied(int type, const practice::Reply& reply);
    void costNothing(int type); // a refusal
    Request lastHeard(int type);
    void mischief(const std::string& what, int type);
    void spoilt(int type);
    void toasted(const std::string& words);
    void pushed(int type);
    bool isSlow() const;
    void feel();
    void look();
    void lookForQuestions();
    static std::string boxWords();

    PracticeServer& server_;
    std::vector<std::string>& reports_;
    std::vector<Spent> spent_; // since the last tap that was his word
    Point finger_; // where he tapped last
    std::string lies_, meant_; // what lies there now, and did when he tapped
    double liesSince_ = 0;
    bool guesses_ = false; // he taps again, and cannot have read yet what came of it
    std::set<std::string> free_; // requests that did not say that they spend
    std::map<int, Volley> last_; // by type
    std::map<int, double> broken_, refused_; // by type: when last
    std::map<int, int> unreported_; // by type
    std::vector<Due> dues_; // what the manager has yet to be told
    std::map<std::string, int> counts_;
    std::set<int> asked_;
    std::map<int, int> questions_; // by the type that asks: how many are open
    double boxAt_ = 0; // when a box was last seen
    double silentAt_ = Clock::now(); // what was asked before the roam may have met silence
    double mischiefAt_ = -1e9;
    std::string trouble_;
};
