#pragma once

#include "platform/Loop.h"

class Mediator;

// For a panel that stays open while it sends the manager to a big module, as some of those lie under all panels: it steps
// behind them until he is back in the city.
void waitBehind(const Mediator& panel);

// The same from now on, whoever sends him there: for a panel whose shortcuts open panels that lead further. It hears when he is
// back in the city.
void yieldToRooms(const Mediator& panel, const Task& back);
