#pragma once

#include "common/base/EngineInter.h"

enum class Overlay { none, shown };

// How the screens of a module ask the server; its mediators hear the answers. Nothing goes out once it has closed.
//
//     inline constexpr Asker ask {"PkHall"};
//     ask(Service::DELSERVICE, {{"key", 12}});
struct Asker {
    const char* module;

    void operator()(int service, Value params = Value::emptyTable(), Overlay overlay = Overlay::shown) const
    {
        EngineInter::sendAs(module, std::move(params), service, overlay == Overlay::shown);
    }
};
