#include "common/util/RunTime.h"

#include "common/Constants.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "display/TextField.h"
#include "platform/Screen.h"

#include <set>

namespace {

// Backgrounds that many modules show.
const std::set<std::string> sharedBacks {"commonBack", "draftBack"};

template <class T>
Ref<T> found(const std::map<std::string, Ref<T>>& all, const std::string& key)
{
    const auto entry = all.find(key);
    return entry == all.end() ? nullptr : entry->second;
}

template <class T>
std::vector<std::string> keysOf(const std::map<std::string, T>& all)
{
    std::vector<std::string> keys;
    for (const auto& [key, value] : all)
        keys.push_back(key);
    return keys;
}

}

RunTime& RunTime::getInstance()
{
    static auto* instance = new RunTime;
    return *instance;
}

bool RunTime::hasModule(const std::string& key) const
{
    return modules_.count(key) > 0;
}

void RunTime::addModule(const std::string& key, Ref<Module> module)
{
    modules_[key] = std::move(module);
}

Ref<Module> RunTime::getMod(const std::string& key) const
{
    return found(modules_, key);
}

bool RunTime::removeModule(const std::string& key)
{
    const Ref<Module> module = getMod(key);
    if (!module)
        return false;
    module->leave();
    removeAllChildFormMc(module);
    module->dispose();
    modules_.erase(key);
    if (const auto backs = Constants::modulePic.find(key); backs != Constants::modulePic.end())
        for (const std::string& back : backs->second)
            if (!sharedBacks.count(back))
                removePic(back);
    if (!hasModule("Pk")) // that takes as long as a picture of the match
        Screen::giveMemoryBack();
    return true;
}

void RunTime::removeAll()
{
    for (const std::string& key : keysOf(modules_))
        removeModule(key);
    for (const std::string& name : keysOf(pictures_))
        removePic(name);
}

void RunTime::removeAllChildFormMc(Ref<DisplayObject> element)
{
    if (!element)
        return;
    // A module that was opened inside another one closes with it.
    for (const auto& [key, module] : modules_)
        if (element == module.get() && element->parent() && removeModule(std::string(key)))
            return;
    element->leave();
    if (element.as<TextField>() || element.as<Shape>() || dynamic_cast<Lasting*>(element.get()))
        return;
    element->silence({events::click, events::press, events::over, events::out, events::move, events::frame});
    if (const Ref<Container> whole = element.as<Container>())
        while (whole->count() > 0)
            removeAllChildFormMc(whole->at(whole->count() - 1));
}

void RunTime::setPicBack(const std::string& name, const Ref<Container>& parent, int x, int y)
{
    const Ref<DisplayObject> back = art::picture("back", name);
    if (!back)
        return report("there is no background " + name);
    back->place(x, y);
    parent->insert(back, 0);
}

void RunTime::addPic(const std::string& name, Ref<DisplayObject> picture)
{
    pictures_[name] = std::move(picture);
}

Ref<DisplayObject> RunTime::getPic(const std::string& name) const
{
    return found(pictures_, name);
}

bool RunTime::removePic(const std::string& name)
{
    const Ref<DisplayObject> picture = getPic(name);
    if (!picture)
        return false;
    picture->leave();
    pictures_.erase(name);
    return true;
}
