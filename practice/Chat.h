#pragma once

#include "practice/Club.h"

#include <vector>

// The channels of the chat, each known by its message type. The world, the leagues and the matches know their members by
// themselves; any other room names its own:
//
//     chat::open(server, Service::TRADE, {one.id(), other.id()});
//     chat::say(other, Service::TRADE, "这个价，换不换？");
//
// A neighbour in the room answers a manager's line.
namespace practice::chat {

// One room of these clubs. A club is in one room a channel, so it leaves the one before.
void open(PracticeServer& server, int channel, const std::vector<int>& clubIds);
void leave(PracticeServer& server, int channel, int clubId);

void say(const Club& club, int channel, const std::string& text); // to the others of its room
void shout(const Club& club, const std::string& text); // by loudspeaker, to everybody
// It waits for a club that is away, and never reaches one that has blocked the writer.
void whisper(const Club& from, const Club& to, const std::string& text);
void announce(PracticeServer& server, const std::string& markup); // a notice to everybody
void notify(const Club& club, const std::string& markup); // a message to its manager alone; it waits while he is away

bool present(const Club& club); // its manager is connected; most neighbours always are

}
