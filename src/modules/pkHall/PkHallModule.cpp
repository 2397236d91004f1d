#include "common/base/ModuleOf.h"
#include "modules/pkHall/CombinationMediator.h"
#include "modules/pkHall/PkHallMediator.h"
#include "modules/pkHall/TableMediator.h"

// The match hall: tables for two clubs in the rooms of the levels and in the friends' room, and rooms for teams of clubs.
ModuleMaker PkHallModule
    = moduleOf<pkHall::PkHallBack, pkHall::TableMediator, pkHall::CombinationMediator, pkHall::PkHallMediator>;
