#pragma once

#include "display/Clip.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

// Playing clips. Frames count from 1.
struct MCTool {
    using Then = std::function<void(Ref<Clip>)>;

    // Plays a clip through so many times; it rests on its first frame then. 0: without end.
    static void playMC(const Ref<Clip>& clip, int times = 3, Task callback = {});
    // Plays from one frame; the callback runs once, on arrival at the end (0: the last frame). True when it will.
    static bool playAct(const Ref<Clip>& clip, const Clip::Frame& start, int end = 0, Then callback = {});
    // Stops a clip at a frame and plays the clip that stands there, as soon as there is one. Throws for frames that the
    // inner clip does not reach.
    static bool playChildAct(
        const Ref<Clip>& clip, const Clip::Frame& frame, int childEnd = 0, Then callback = {}, int childStart = 0);
    // Runs the callback once, on the next arrival at the frame. False when the clip has no such frame.
    static bool addFrameListener(const Ref<Clip>& clip, int frame, Then callback);

    static int getFrame(const Ref<Clip>& clip, const std::string& text); // a number or a label; 0: neither
    static std::map<std::string, int> getFrames(const Ref<Clip>& clip); // the last frame of each label's stretch
    static std::vector<std::string> getLabelNames(const Ref<Clip>& clip);
    static bool hasLabel(const Ref<Clip>& clip, const std::string& name);

    static Ref<Clip> getChildMC(const Ref<Container>& container); // the topmost child that is a clip
    static void getChildMCAsync(const Ref<Clip>& clip, Then found); // waits for one, at most 30 seconds
    // Stops or plays a clip and the clips in it, so many levels deep.
    static void stopsMC(const Ref<Container>& container, int depth = 1);
    static void startsMC(const Ref<Container>& container, int depth = 1);
};
