#pragma once

#include "practice/Club.h"

// The tables at which two clubs swap players. A neighbour at a table counters each offer, agrees and confirms.
namespace practice::swaps {

int open(const Club& home, const Club& away); // gives the table's id; each club sits down by StartSwap
bool seated(const Club& club);

}

namespace practice {

Reply inShort(const Club& club); // as the pushes between clubs name it

}
