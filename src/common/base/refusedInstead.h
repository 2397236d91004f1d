#pragma once

#include "common/Global.h"
#include "common/base/Mediator.h"
#include "records/generic.h"

inline bool isKnownError(const std::string& val)
{
    return !Global::error(val).empty();
}

// For an answer of which only a refusal is known: true when it reads as one. The manager has been told then.
inline bool refusedIn(const Bytes& answer, bool (*isError)(const std::string& val) = isKnownError)
{
    try {
        const Ref<DefaultData> reply = readRecord<DefaultData>(answer);
        return isError(reply->val) && Mediator::refused(*reply);
    } catch (const RecordError&) {
        return false;
    }
}

// For a reply whose `val` is the answer itself: true when that is an error's code instead. The manager has been told then.
inline bool refusedInstead(const DefaultData& reply)
{
    return !reply.hasGamedatetime() && isKnownError(reply.val) && Mediator::refused(reply);
}
