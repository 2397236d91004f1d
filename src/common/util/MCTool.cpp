#include "common/util/MCTool.h"

#include "platform/Text.h"

namespace {

constexpr double longestWait = 30'000;

void playChild(const Ref<Clip>& child, int start, int end, const MCTool::Then& callback, const std::string& caller)
{
    if (start > child->frames() || end > child->frames() || (end > 0 && end <= child->frame()))
        throw std::invalid_argument(caller + ",childStartFrame参数错误....");
    MCTool::playAct(child, start == 0 ? child->frame() : start, end, callback);
}

template <class Act>
void toAll(const Ref<Container>& container, int depth, Act act)
{
    if (const Ref<Clip> clip = container.as<Clip>())
        act(*clip);
    for (int i = container->count(); depth > 0 && i-- > 0;)
        if (const Ref<Container> inner = container->at(i).as<Container>())
            toAll(inner, depth - 1, act);
}

}

void MCTool::playMC(const Ref<Clip>& clip, int times, Task callback)
{
    clip->play();
    if (times == 0)
        return;
    const auto left = std::make_shared<int>(times);
    clip->atFrame(clip->frames(), [clip = clip.get(), left, callback = std::move(callback)] {
        if (--*left > 0)
            return;
        clip->atFrame(clip->frames(), {});
        clip->stopAt(1);
        if (callback)
            callback();
    });
}

bool MCTool::playAct(const Ref<Clip>& clip, const Clip::Frame& start, int end, Then callback)
{
    clip->playFrom(start);
    return callback && addFrameListener(clip, end == 0 ? clip->frames() : end, std::move(callback));
}

bool MCTool::playChildAct(const Ref<Clip>& clip, const Clip::Frame& frame, int childEnd, Then callback, int childStart)
{
    clip->stopAt(frame);
    if (!callback)
        return false;
    if (const Ref<Clip> child = getChildMC(clip))
        playChild(child, childStart, childEnd, callback, "MCTool.playChildAct");
    else
        getChildMCAsync(
            clip, [=](Ref<Clip> late) { playChild(late, childStart, childEnd, callback, "MCTool.playChildAct.test"); });
    return true;
}

bool MCTool::addFrameListener(const Ref<Clip>& clip, int frame, Then callback)
{
    if (frame < 1 || frame > clip->frames() || !callback)
        return false;
    clip->atFrame(frame, [clip = clip.get(), frame, callback = std::move(callback)] {
        clip->atFrame(frame, {});
        callback(clip);
    });
    return true;
}

int MCTool::getFrame(const Ref<Clip>& clip, const std::string& text)
{
    const int number = text::toInt(text::toNumber(text));
    return text.empty() || number != 0 ? number : clip->frameOf(text);
}

std::map<std::string, int> MCTool::getFrames(const Ref<Clip>& clip)
{
    std::map<std::string, int> ends;
    int end = clip->frames();
    for (auto label = clip->labels().rbegin(); label != clip->labels().rend(); ++label) {
        ends[label->name] = end;
        end = label->frame - 1;
    }
    return ends;
}

std::vector<std::string> MCTool::getLabelNames(const Ref<Clip>& clip)
{
    std::vector<std::string> names;
    for (const Clip::Label& label : clip->labels())
        names.push_back(label.name);
    return names;
}

bool MCTool::hasLabel(const Ref<Clip>& clip, const std::string& name)
{
    return clip->frameOf(name) > 0;
}

Ref<Clip> MCTool::getChildMC(const Ref<Container>& container)
{
    for (int i = container->count(); i-- > 0;)
        if (const Ref<Clip> clip = container->at(i).as<Clip>())
            return clip;
    return nullptr;
}

void MCTool::getChildMCAsync(const Ref<Clip>& clip, Then found)
{
    const auto looking = std::make_shared<Listener>();
    const double start = Clock::now();
    *looking = clip->on(events::frame, [clip = clip.get(), looking, start, found = std::move(found)] {
        const Ref<Clip> child = getChildMC(clip);
        if (child || Clock::now() - start > longestWait)
            looking->remove();
        if (child)
            found(child);
    });
}

void MCTool::stopsMC(const Ref<Container>& container, int depth)
{
    toAll(container, depth, [](Clip& clip) { clip.stop(); });
}

void MCTool::startsMC(const Ref<Container>& container, int depth)
{
    toAll(container, depth, [](Clip& clip) { clip.play(); });
}
