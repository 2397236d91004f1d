#pragma once

#include "common/Global.h"
#include "common/base/Mediator.h"
#include "records/generic.h"

// For an answer of which only a refusal is known: true when it reads as one. The manager has been told then.
inline bool refusedIn(const Bytes& answer)
{
    try {
        const Ref<DefaultData> reply = readRecord<DefaultData>(answer);
        return !Global::error(reply->val).empty() && Mediator::refused(*reply);
    } catch (const RecordError&) {
        return false;
    }
}

// For a reply whose `val` is the answer itself: true when that is an error's code instead. The manager has been told then.
inline bool refusedInstead(const DefaultData& reply)
{
    return !reply.hasGamedatetime() && !Global::error(reply.val).empty() && Mediator::refused(reply);
}
