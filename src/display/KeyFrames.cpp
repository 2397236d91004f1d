/*
 * Reads key frames from text into one track per property and sets an object's properties from them
 * at a given frame. The constructor insists on rising frames, which leaves each track sorted for
 * the search in valueAt. show combines the value found with the object's rest state, so calls for
 * frames in any order do not add up.
 */
#include "display/KeyFrames.h"

#include "platform/Text.h"

#include <map>
#include <sstream>

namespace {

Ease easeNamed(const std::string& name)
{
    static const std::map<std::string, Ease> eases = {{"", Ease::linear}, {"linear", Ease::linear}, {"quadIn", Ease::quadIn},
        {"quadOut", Ease::quadOut}, {"quadInOut", Ease::quadInOut}, {"sineIn", Ease::sineIn}, {"sineOut", Ease::sineOut},
        {"sineInOut", Ease::sineInOut}, {"backIn", Ease::backIn}, {"backOut", Ease::backOut}, {"bounceOut", Ease::bounceOut}};
    const auto found = eases.find(name);
    if (found == eases.end())
        throw std::runtime_error("there is no ease " + name);
    return found->second;
}

}

KeyFrames::KeyFrames(const std::string& notation)
{
    for (const std::string& key : text::split(notation, ";")) {
        if (key.find_first_not_of(" \t\r\n") == std::string::npos)
            continue;
        const std::size_t colon = key.find(':');
        std::istringstream head(key.substr(0, colon)), settings(key.substr(colon + 1));
        int frame = 0;
        std::string ease;
        head >> frame >> ease;
        // A missing number leaves frame at 0, which fails here as well, since lastFrame_ starts at
        // 0. The colon is tested only now: without one, npos + 1 wraps to 0 and both streams
        // merely hold the whole key.
        if (colon == std::string::npos || frame <= lastFrame_)
            throw std::runtime_error("the key \"" + key + "\" does not begin with a later frame and a colon");
        // Counts even for a key without settings, so "30:" alone moves the last frame to 30.
        lastFrame_ = frame;
        for (std::string setting; settings >> setting;) {
            const std::vector<std::string> sides = text::split(setting, "=");
            if (sides.size() != 2 || sides[1].empty() || std::isnan(text::toNumber(sides[1])))
                throw std::runtime_error("\"" + setting + "\" is no property with a number");
            add(sides[0], {frame, easeNamed(ease), text::toNumber(sides[1])});
        }
    }
}

void KeyFrames::add(const std::string& property, const Key& key)
{
    if (property == "scale") {
        scaleX_.push_back(key);
        scaleY_.push_back(key);
        return;
    }
    const std::map<std::string, Track*> tracks
        = {{"x", &x_}, {"y", &y_}, {"scaleX", &scaleX_}, {"scaleY", &scaleY_}, {"rotation", &rotation_}, {"alpha", &alpha_}};
    if (!tracks.contains(property))
        throw std::runtime_error("keys cannot move " + property);
    tracks.at(property)->push_back(key);
}

double KeyFrames::valueAt(const Track& track, int frame)
{
    // The track must hold a key, which show checks. With y=0 at 1 and y=-40 at 11, frame 6 finds
    // 11 as next and 1 as before, so 5 / 10 of the way gives -20 when linear. next lies beyond
    // frame and before does not, so the divisor is above 0.
    const auto next = std::ranges::upper_bound(track, frame, {}, &Key::frame);
    if (next == track.begin())
        return next->value;
    const Key& before = *std::prev(next);
    if (next == track.end())
        return before.value;
    return std::lerp(before.value, next->value, eased(next->ease, double(frame - before.frame) / (next->frame - before.frame)));
}

void KeyFrames::show(DisplayObject& object, const Rest& rest, int frame) const
{
    if (!x_.empty())
        object.x(rest.x + valueAt(x_, frame));
    if (!y_.empty())
        object.y(rest.y + valueAt(y_, frame));
    if (!scaleX_.empty())
        object.scaleX(rest.scaleX * valueAt(scaleX_, frame));
    if (!scaleY_.empty())
        object.scaleY(rest.scaleY * valueAt(scaleY_, frame));
    if (!rotation_.empty())
        object.rotation(rest.rotation + valueAt(rotation_, frame));
    if (!alpha_.empty())
        object.alpha(rest.alpha * valueAt(alpha_, frame));
}
