#pragma once

#include "practice/PracticeServer.h"

namespace practice {

// Writes down all that the server remembers, if that has changed. Should it not be possible, as on a full disk, every manager who
// plays meanwhile is told of it once, and once more when it is over.
void save(PracticeServer& server, const std::string& file);

}
