#pragma once

#include "platform/Loop.h"

// Does the work on a thread of its own, so that the screen goes on, then runs `then` as an event. Works are done one after
// another, in the order in which they were asked for.
//
// The work may touch nothing that the event thread owns: no Ref, List or Value, no timers, no reports. It hands over what
// it found through a std::shared_ptr that both hold, and it may not throw.
void inBackground(Task work, Task then);

// The same for what may take long, or never end, as a name to be looked up: it has a thread to itself and holds up nothing.
void inAThreadOfItsOwn(Task work, Task then);

// Does the parts 0 to count - 1 of a work on several cores, and returns when all are done. The caller's thread takes part, so
// it waits for no core that is busy otherwise. The same limits hold for this work.
void sideBySide(int count, const std::function<void(int part)>& work);
