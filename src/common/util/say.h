#pragma once

#include <string>

// Figures as every screen tells them. Dates, and the durations that drop their empty parts, are DateFormatUtil's.
namespace say {

std::string millions(double amount); // of funds, salaries and prices: "120万"
std::string lowestPrice(int amount); // with its title; 0 is not known
std::string record(int wins, int losses, const char* between = ""); // "12胜3负"
std::string hoursLeft(int seconds); // hours, minutes and seconds, each with its unit

// Markup.
std::string usedOf(int used, int allowed); // "1/3", green until all are used
std::string withBonus(double rating, double bonus); // "80+5", the bonus in red

}
