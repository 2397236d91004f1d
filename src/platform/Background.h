#pragma once

#include "platform/Loop.h"

// Does the work on a thread of its own, so that the screen goes on, then runs `then` as an event. Works are done one after
// another, in the order in which they were asked for.
//
// The work may touch nothing that the event thread owns: no Ref, List or Value, no timers, no reports. It hands over what
// it found through a std::shared_ptr that both hold, and it may not throw.
void inBackground(Task work, Task then);
