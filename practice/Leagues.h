#pragma once

#include "common/stores/LeagueConst.h"
#include "practice/Club.h"

#include <vector>

namespace practice {

// A league of clubs: a handle to plain tables, which last. The neighbours have seven (practice/data/leagues.json).
class ClubLeague {
public:
    ClubLeague() = default; // none
    ClubLeague(PracticeServer& server, Value all)
        : all(std::move(all))
        , server_(&server)
    {
    }

    // The fields of LeagerData that are not worked out: name, logo, texts, moneyFP, moneyJS, moneyFR, allWin, allLoss, …
    Value all;
    explicit operator bool() const { return !all.none(); }
    friend bool operator==(const ClubLeague& a, const ClubLeague& b) { return a.all == b.all; }

    int id() const { return all["leagerId"].integer(); }
    std::string name() const { return all["leagerName"].text(); }
    int grade() const; // that of its main building
    int rank() const; // by prosperity
    bool full() const;
    Value record() const; // LeagerData
    Value summary(int type = 0) const; // LeagerSignData

    // --- Members ---
    List<Value> seats() const { return all["seats"].list(); } // teamid, type (the post), moneyFP, moneyJS, createTime
    Value seat(int clubId) const; // none when it is no member
    int postOf(const Club& club) const; // -1 when it is no member
    std::vector<Club> members() const;
    Club leader() const;
    // These write the log, and tell the club. The caller has checked the rights.
    void admit(const Club& club, int post = LeagueConst::member) const;
    void dismiss(const Club& club, const std::string& why) const;
    void appoint(const Club& club, int post, Tell tell = Tell::yes) const;

    // --- Buildings ---
    List<Value> buildings() const { return all["buildings"].list(); } // LeagerServiceData, by type
    Value building(int type) const; // none for a type that there is not
    int welfare(const Club& club, int type) const;
    // After a change of its name, logo, buildings or donations: the members' records and salary caps follow.
    void tellMembers() const;

    void add(const char* figure, int amount) const; // "moneyFP", "moneyJS", "moneyFR", "allWin", "allLoss", "liveCount"
    void credit(const Club& member, int construction, int prosperity) const;
    void log(const std::string& clubName, const std::string& text) const;
    void announce(const std::string& text) const; // a notice in its chat
    Value kept(const std::string& subject) const; // a subject's own table, empty at first

private:
    PracticeServer* server_ = nullptr;
};

namespace leagues {

std::vector<ClubLeague> all(PracticeServer& server); // by rank
ClubLeague of(PracticeServer& server, int leagueId); // none when there is none
ClubLeague of(const Club& club);
double factor(const Club& club, int building); // of a welfare that is in percent; 1 without a league
ClubLeague found(const Club& leader, const std::string& name, const std::string& logo, const std::string& declaration);

// A manager hears of his membership also while he looks elsewhere, or when he comes back.
void tellManager(const Club& club, const std::string& news);

// The LeagerList that a request asks for by page and leagerName.
Reply listed(PracticeServer& server, const Value& asked);

Reply notInOne();
Reply notAllowed(); // to its post

}

}
