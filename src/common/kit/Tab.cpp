#include "common/kit/Tab.h"

#include "display/Art.h"

Tab::Tab(int index) : index(index), ui(add(art::make("Source_Tab"))) {}
