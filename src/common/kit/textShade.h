#pragma once

#include "display/Filter.h"

// White on orange needs an edge to be read at a glance.
const Ref<Filter>& textShade();
