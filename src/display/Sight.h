#pragma once

#include "display/TextField.h"

#include <functional>
#include <string>
#include <vector>

// What an eye finds on the screen.
namespace sight {

// Whether any of it is drawn: neither hidden nor clipped away nor outside the screen.
bool seen(const DisplayObject& object);
Rect onScreen(const DisplayObject& object); // the part of the screen that it shows in

// The object and all in it that is not hidden, in drawing order.
void walk(const Ref<DisplayObject>& object, const std::function<void(const Ref<DisplayObject>&)>& visit);

std::string read(const TextField& field); // a password is dots
std::string textOf(const Ref<DisplayObject>& object); // all that can be read in it, a line a field

// What can be seen below the root, in drawing order. An object is named by its name, by `a/b` for a b anywhere below an a,
// or by the "text" that it shows, also as the last step of a path; `#2` behind a step means its second match. `/` is the root.
// `row*` is any name that begins so.
std::vector<Ref<DisplayObject>> find(const Ref<DisplayObject>& root, const std::string& path);

}
