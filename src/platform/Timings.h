#pragma once

#include <string>
#include <utility>
#include <vector>

// How long things took, in real time, whatever the client's clock says.
namespace timings {

double now(); // milliseconds since the program started
double worked(); // milliseconds of processor time that this thread has had: other programs do not count
void note(const std::string& what, double milliseconds); // the slowest of each is kept, in the order of their first time
const std::vector<std::pair<std::string, double>>& all();
double memory(); // MB that the program holds now
double allocated(); // MB that it has asked the heap for and not given back; 0 where the heap does not tell

}
