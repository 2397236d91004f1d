#pragma once

#include "common/base/Module.h"

#include <map>
#include <string>

// A part of the screen that lives on when the module that shows it closes (the match-mode menu): it is taken out, whole.
struct Lasting { };

// The modules that are open, the art libraries that they have loaded, and pictures by name.
class RunTime {
public:
    static RunTime& getInstance();

    bool hasModule(const std::string& key) const;
    void addModule(const std::string& key, Ref<Module> module); // an earlier one of the key is forgotten, not closed
    Ref<Module> getMod(const std::string& key) const;
    bool removeModule(const std::string& key); // false: there was none
    void removeAll();
    // Takes the element out of its parent and apart: its listeners for the pointer and frames, and all that is in it.
    void removeAllChildFormMc(Ref<DisplayObject> element);

    // Puts a background (a picture of the sheet "back") at the bottom of the parent.
    void setPicBack(const std::string& name, const Ref<Container>& parent, int x = -88, int y = 0);

    void addPic(const std::string& name, Ref<DisplayObject> picture);
    Ref<DisplayObject> getPic(const std::string& name) const;
    bool removePic(const std::string& name);

    std::map<std::string, Value> artLibraryMap; // art libraries that their modules have loaded

private:
    std::map<std::string, Ref<Module>> modules_;
    std::map<std::string, Ref<DisplayObject>> pictures_;
};
