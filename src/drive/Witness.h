#pragma once

#include "platform/Loop.h"
#include "platform/Signal.h"

#include <iosfwd>
#include <map>
#include <set>
#include <vector>

class PracticeServer;
struct SocketVO;

// Stands between the client and its practice server during a roam, and holds them to this:
//
// - No request that spends something goes out twice for one tap, and whatever took something is known to spend.
// - When a request that the manager waits for meets silence or a refusal, or the link is cut, a notice or a box shows.
// - A message that the server broke may be reported, and no other; one that cannot be unpacked must be.
// - He is not told of silence unless there was some.
class Witness final : public Counted {
public:
    // It takes the reports that are in order out of the list.
    Witness(PracticeServer& server, std::vector<std::string>& reports);

    void touched();
    void expectNoTrouble() const; // throws Script::Failed
    void print(std::ostream& out) const;

private:
    struct Request {
        bool awaited, spends;
    };
    struct Due {
        std::string what;
        double from, until;
    };
    void sent(const SocketVO& asked);
    void mischief(const std::string& what, int type);
    void spoilt(int type);
    void look();

    PracticeServer& server_;
    std::vector<std::string>& reports_;
    std::set<std::string> spent_; // since the last tap
    std::map<int, Request> last_; // by type
    std::map<int, double> broken_; // by type: when last
    std::map<int, int> unreported_; // by type
    std::vector<Due> dues_; // what the manager has yet to be told
    std::map<std::string, int> counts_;
    std::set<int> asked_;
    double silentAt_ = -1e9;
    std::string trouble_;
};
