#pragma once

#include <string_view>

// Whether there is a mail address anywhere in the text.
bool holdsMailAddress(std::string_view text);
