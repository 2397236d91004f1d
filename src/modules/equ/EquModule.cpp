/*
 * Ties the workshop's back and its mediator together as one module.
 */
#include "common/base/ModuleOf.h"
#include "modules/equ/EquMediator.h"

ModuleMaker EquModule = moduleOf<equ::EquBack, equ::EquMediator>;
