#pragma once

#include "display/Clip.h"

#include <string>

// What the account server tells everybody who comes to the login screen. Its text is markup.
class NoticePane final : public Clip {
public:
    explicit NoticePane(const std::string& html);
};
