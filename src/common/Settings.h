#pragma once

#include <string>
#include <string_view>

// What a build decides and the code does not: server addresses, the ids and keys of the channels' SDKs. They stand in
// assets/settings.json; the command line may replace single ones.
namespace settings {

void load();
void set(std::string_view name, std::string_view value);
std::string text(std::string_view name); // empty when it is not set
int number(std::string_view name);

}
