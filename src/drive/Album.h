#pragma once

#include "display/Stage.h"

#include <filesystem>
#include <set>

// A folder with one picture of every screen and pane that scripts come by, numbered as they came. Its file `contents` says
// what each picture shows for the first time, so that the next script goes on where this one ended, and what falls short on
// the way: letters under 18 pixels, and things to touch under 44.
class Album {
public:
    explicit Album(std::filesystem::path folder);

    // Takes a picture when something new shows, once that has come to rest. Time passes for it.
    void lookAt(Stage& stage);

private:
    std::vector<std::string> newPanes(Stage& stage) const;
    void noteShortfalls(const Ref<DisplayObject>& object, std::string place);
    void noteCovered(const Ref<DisplayObject>& object, const std::string& place);
    void note(const std::string& kind, const std::string& name, const std::string& remark);

    const std::filesystem::path folder_;
    std::set<std::string> noted_; // the first two words of each line of the contents
    int pictures_ = 0;
};
