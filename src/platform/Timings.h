#pragma once

#include <string>
#include <vector>

// How long things took, in real time, whatever the client's clock says.
namespace timings {

double now(); // milliseconds since the program started
double worked(); // milliseconds of processor time that this thread has had: other programs do not count
double memory(); // MB that the program holds now
double allocated(); // MB that it has asked the heap for and not given back; 0 where the heap does not tell

// What the manager waits for: from a moment to the end of the next picture.
struct Wait {
    std::string what;
    double worked, passed; // the event thread's processor time, and the time on the wall
};
void waitBegins(const std::string& what);
void pictureShown(); // or there was nothing new to show; the first one ends the wait for the start
std::vector<Wait> takeWaits(); // the longest of each name since the last time, in the order of their first time

}
