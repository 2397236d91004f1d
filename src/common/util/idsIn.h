#pragma once

#include "platform/Text.h"

// The ids of a list as the server joins them: "12,7", also with a comma at its ends.
inline std::vector<int> idsIn(std::string_view joined)
{
    std::vector<int> ids;
    for (const std::string& id : text::split(joined, ","))
        if (!id.empty())
            ids.push_back(text::toInt(id));
    return ids;
}
