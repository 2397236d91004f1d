#pragma once

#include "platform/Loop.h"
#include "platform/Value.h"

#include <functional>
#include <string>

// The account web server: a form goes there, a table comes back.
namespace accountServer {

using Answered = std::function<void(const Value& reply)>;

// When no reply comes, or none that can be read, `lost` runs instead. In a test build without the internet, login and
// registration go through the pages of a local server; the reply is the same.
void ask(const std::string& address, const Value& form, Answered answered, Task lost = {}, bool showLoading = true);
Value read(const std::string& reply); // none when it cannot be read
// Why it refuses, as markup.
std::string reason(const Value& reply);

}
