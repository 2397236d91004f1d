#include "common/base/ModuleOf.h"
#include "modules/buyTicket/BuyTicketMediator.h"

ModuleMaker BuyTicketModule = moduleOf<buyTicket::BuyTicketBack, buyTicket::BuyTicketMediator>;
