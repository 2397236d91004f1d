#pragma once

#include "common/base/Request.h"

// How the screens of a module ask the server, with the words that its mediators use; the mediators hear the answers. Nothing
// goes out once the module has closed.
//
//     inline constexpr Asker ask {"PkHall"};
//     ask(Service::DELSERVICE, {{"key", 12}});
struct Asker {
    const char* module;

    void operator()(RequestType type, Value params = {}, Overlay overlay = Overlay::shown, Answer then = {}) const;
    void operator()(RequestType type, Value params, Answer then) const;
};
