#pragma once

#include "practice/PracticeServer.h"

// Who may play: the account server lets a manager in, the game server checks it.
namespace practice::accounts {

// The account of this name, made when there is none yet.
Value of(PracticeServer& server, const std::string& name);
// What the server keeps of a password tells whether one is right, and not what it is.
void setPassword(Value account, const std::string& password);
bool hasPassword(const Value& account, const std::string& password);
// Where the club of an account is kept: it has one on each game server.
std::string placeOf(const Value& userId, const Value& shardId);
// The account server's reply to a good login: what the client takes to the game server.
Value letIn(PracticeServer& server, const std::string& name);
// Whether the game server was given what letIn() gave last.
bool letIn(const PracticeServer& server, const std::string& userId, const std::string& key);

}
