#pragma once

// All that a file of answers works with.
#include "practice/Clubs.h"
#include "practice/Hooks.h"
#include "practice/League.h"
#include "practice/Orders.h"
#include "practice/PracticeServer.h"
