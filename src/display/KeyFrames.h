#pragma once

#include "display/Tween.h"

#include <string>
#include <vector>

// How a piece of art moves through the frames of its clip: "1: y=0 alpha=0; 10 backOut: y=-40 alpha=1; 30: alpha=0".
// Each property runs between the keys that name it, with the ease of the key that it runs to, and stands before the first
// and behind the last of them.
class KeyFrames {
public:
    KeyFrames() = default;
    explicit KeyFrames(const std::string& notation); // throws at what it cannot read

    // Where the art has put an object: what the keys add to, or multiply.
    struct Rest {
        double x = 0, y = 0, scaleX = 1, scaleY = 1, rotation = 0, alpha = 1;
        friend bool operator==(const Rest&, const Rest&) = default;
    };
    // Leaves alone what no key names.
    void show(DisplayObject& object, const Rest& rest, int frame) const;
    int lastFrame() const { return lastFrame_; } // 0: there are no keys

private:
    struct Key {
        int frame;
        Ease ease;
        double value;
    };
    using Track = std::vector<Key>;
    static double valueAt(const Track& track, int frame);
    void add(const std::string& property, const Key& key);

    Track x_, y_, scaleX_, scaleY_, rotation_, alpha_;
    int lastFrame_ = 0;
};
