#pragma once

#include <string>

// How each store channel is asked for money. None of them says whether it was paid: only the club's balance does.
namespace buyTicket::payments {

void throughAppStore(int packs);
void throughPP(int packs, const std::string& bill);
bool throughSdk(int packs); // false: this channel has no way to pay on this device

bool takesAnyAmount();
void ofAnyAmount();

}
