#pragma once

#include <cstddef>
#include <vector>

// What is still on its way between sockets of this process: bytes that have not reached the other end, connections that
// are being made or not yet taken in. It changes while something moves and is 0 when everything has arrived, to be read.
// Descriptors that are no TCP sockets carry nothing.
std::size_t onTheWay(const std::vector<int>& descriptors);
