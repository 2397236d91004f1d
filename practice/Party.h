#pragma once

#include "practice/Hooks.h"
#include "practice/Matches.h"

#include <list>
#include <set>

// What the match hall and the famous challenge have in common: neighbours keep a lone manager company.
namespace practice {

// Clubs that gather in a room to play side by side. The owner counts as ready.
struct Party {
    int id = 0;
    std::vector<Club> seats; // none: it is free
    Club owner;
    std::set<int> ready;
    std::vector<Ref<Match>> games; // by seat, once they have begun

    std::vector<Club> members() const;
    std::vector<Club> managers() const;
    int level() const; // on average
    bool has(const Club& club) const { return std::ranges::find(seats, club) != seats.end(); }
    bool full() const { return !has(Club()); }
    bool isReady(const Club& club) const { return club == owner || ready.contains(club.id()); }
    bool allReady() const;
    bool mayKickOff() const; // and no manager plays elsewhere
    int wins() const;

    void sit(const Club& club); // the first one owns it
    void stand(const Club& club);
    void setReady(const Club& club, bool is) { is ? void(ready.insert(club.id())) : void(ready.erase(club.id())); }
    void openChat(int channel) const; // for its members of just now
    // The neighbours in it get ready, and this one joins if there is a seat. False when there was nothing to do.
    bool gather(const Club& newcomer);
    // Each seat plays at home. The neighbours win and lose by turns, so that the managers decide it, and are through as soon
    // as those are. Then comes `over`.
    void kickOff(const std::function<Fixture(std::size_t seat)>& fixtureOf, const Task& over);
};

// The rooms of one mode; each is a Party.
template <class Room>
struct Parties {
    std::list<Room> all;
    int lastId = 100;
    bool lively = false; // see keepBusy

    Room* first(const std::function<bool(const Room&)>& test)
    {
        const auto found = std::ranges::find_if(all, test);
        return found == all.end() ? nullptr : &*found;
    }
    Room* of(const Club& club)
    {
        return first([&](const Room& room) { return room.has(club); });
    }
    Room* withId(int id)
    {
        return first([id](const Room& room) { return room.id == id; });
    }
    bool hasNeighboursRoom()
    {
        return first([](const Room& room) { return room.managers().empty(); });
    }
    void remove(int id)
    {
        std::erase_if(all, [id](const Room& room) { return room.id == id; });
    }
    Room& open(const Club& owner, std::size_t seats)
    {
        Room& room = all.emplace_back();
        room.id = ++lastId;
        room.seats.resize(seats);
        room.sit(owner);
        return room;
    }
};

namespace regulars {

// Neighbours who do not play and are not taken, those nearest to the level first. There may be fewer, and of one none.
std::vector<Club> idle(PracticeServer& server, int level, std::size_t count, const std::function<bool(const Club&)>& taken);
Club oneIdle(PracticeServer& server, int level, const std::function<bool(const Club&)>& taken);
// A match of neighbours that was only there to be looked at is over without a result, unless somebody does look.
void sendHome(Match& match);
// Runs the step every two seconds, for as long as it says true. One that runs already goes on.
void keepBusy(PracticeServer& server, bool& running, const std::function<bool()>& step);

}

// A manager has left his part of the match hall: for another, or altogether.
using OnHallLeft = Hook<struct HallLeft, const Club&>;
// For two who have agreed on it; each with what he says of his attack and defence. It is the room that the first is in, if
// a seat is free there. The hall opens on it for both; or it says no, when one of them has started already.
Reply openTeamRoom(const Club& owner, const Value& ownerSays, const Club& guest, const Value& guestSays);

}
