#pragma once

#include "framework/Component.h"

// Base of every feature module: the module City is the class CityModule, and "City/*" its address.
class Module : public Component {
public:
    using Component::Component;
    // A new clip of an art class, or none.
    Ref<Clip> getClassByName(std::string_view name) const;
    bool holdsSeat() const; // one of its mediators says so
    std::optional<std::string> leavingAsks() const;
};
