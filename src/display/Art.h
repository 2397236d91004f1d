#pragma once

#include "display/Clip.h"

#include <string>
#include <string_view>

// The art libraries. A library is an SVG file, assets/art/<name>/library.svg; a group directly under its root is a symbol,
// named by its id, and every symbol of every loaded library is found by that name. A library may be split into several
// files of its folder, which are loaded together.
namespace art {

// Loads a library once; a second call does nothing. A broken file is reported and left out; false when no file of it is good.
bool load(std::string_view library);
// The same as an event of its own, as for a file that has to arrive first.
void load(std::string_view library, std::function<void(bool good)> loaded);
bool loaded(std::string_view library);

bool has(std::string_view symbol);
// A new instance. A symbol of one frame is a clip that stands. When no loaded library has the symbol, that is reported
// and an empty clip stands in.
Ref<Clip> make(std::string_view symbol);
// A new instance, or none.
Ref<Clip> find(std::string_view symbol);
// Puts the parts of a symbol into a clip that has none yet.
void fill(Clip& clip, std::string_view symbol);

// A picture sheet is a folder, assets/art/<sheet>/, with one PNG, JPEG or SVG file a picture, each as large as its file says.
// A labelled group directly under the root of an SVG file is a part of that name, so that it can be hidden.
bool hasPicture(std::string_view sheet, std::string_view picture);
Ref<DisplayObject> picture(std::string_view sheet, std::string_view picture); // none when it is missing or broken

// Symbols of what is loaded, for tests that build them all.
std::vector<std::string> symbols();

}
