#pragma once

#include "platform/Screen.h"

// Keeps finished pixels for whoever wants them next, up to a number of bytes; those that were not asked for longest go
// first. Who makes pixels only watches them: they live while this cache or an object that shows them holds them.
namespace pixelCache {

Ref<Pixels> used(Ref<Pixels> pixels); // they are the last to go now
void forget(const Pixels* pixels);
std::size_t bytes();
std::size_t mostBytes(); // grows with the screen's density

}
