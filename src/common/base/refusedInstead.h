#pragma once

#include "common/Global.h"
#include "common/base/Mediator.h"
#include "records/generic.h"

// For a reply whose `val` is the answer itself: true when that is an error's code instead. The manager has been told then.
inline bool refusedInstead(const DefaultData& reply)
{
    return !reply.hasGamedatetime() && !Global::error(reply.val).empty() && Mediator::refused(reply);
}
