#pragma once

#include <string>

// Whether what comes of such a request is still to be expected: for five seconds at most, and a moment longer than its answer, as
// the push that tells of it may come behind that.
bool underWay(int service);
// Why the last such request was refused, where the server's no stood in place of the record; otherwise empty.
std::string refusalOf(int service);
