#include "drive/Roam.h"

#include "common/base/Module.h"
#include "common/base/Words.h"
#include "display/Sight.h"
#include "platform/Text.h"

#include <ostream>
#include <regex>

namespace {

constexpr double stuckMilliseconds = 30'000;

// The tag is one that the game never writes, so that it may be read where it was typed.
const char* const awkwardTexts[]
    = {"0", "-1", "7", "99999999999999999999", "1.5", "澜星", "<i>&amp;'\"", "aΩb=c", "/01/61/", "　", "%s\\n🏀",
        "经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理"};
// What ends the program or the login says so.
const char* const waysOut[] = {"退出游戏", "注销", "切换账号", "切换帐号", "返回登录", "重新登录", "退出登录"};

bool leadsOut(const Ref<DisplayObject>& object)
{
    const std::string says = sight::textOf(object);
    return text::length(says) < 16
        && std::ranges::any_of(waysOut, [&](const char* word) { return says.find(word) != says.npos; });
}

bool takesTouch(const Ref<DisplayObject>& object)
{
    const Ref<TextField> field = object.as<TextField>();
    const auto hears = [&](events::Type type) { return object->hears(type); };
    return (field && (field->input() || field->html().find("<a ") != std::string::npos))
        || std::ranges::any_of(std::array {events::click, events::press, events::release, events::doubleTap}, hears);
}

}

Roam::Roam(Script& script, Ref<Stage> stage, unsigned seed, Task expectNoTrouble)
    : script_(script)
    , stage_(std::move(stage))
    , dice_(seed)
    , expectNoTrouble_(std::move(expectNoTrouble))
{
}

void Roam::go(int steps, std::ostream& out)
{
    const Listening words = Words::onMissing.add([this](const std::string& word) { missingWord_ = word; });
    try {
        for (lookAround(); steps > 0; --steps)
            step();
    } catch (const Script::Failed&) {
        out << "# The steps that led there:\n" << text::join(taken_, "\n") << std::endl;
        throw;
    }
    out << "modules: " << text::join({modules_.begin(), modules_.end()}, " ") << "\n";
    for (const std::string& misfit : misfits_)
        out << "does not fit: " << misfit << "\n";
}

// --- The steps ------------------------------------------------------------------------------------------------------

void Roam::act(const std::string& line)
{
    taken_.push_back(line);
    script_.run(line);
    lookAround();
}

void Roam::step()
{
    const std::vector<Ref<DisplayObject>> all = touchable();
    if (all.empty()) {
        if (Clock::now() - lastTouch_ > stuckMilliseconds)
            throw Script::Failed("nothing could be touched for 30 s");
        return act("pass 1");
    }
    const int luck = below(100);
    if (luck < 2) {
        pressBack();
    } else if (luck < 8) {
        act("pass " + std::to_string(1 + below(luck == 2 ? 30 : 3)));
    } else if (luck < 70 && stage_->focus()) {
        act(luck < 45 ? std::string("type ") + awkwardTexts[below(std::size(awkwardTexts))] : "key enter");
    } else {
        const auto any = [&] { return all[static_cast<std::size_t>(below(static_cast<int>(all.size())))]; };
        touch(std::ranges::min(std::vector {any(), any(), any()}, {}, [this](const auto& one) { return touches_[pathOf(one)]; }));
        act(below(4) == 0 ? "pass 0.05" : "pass 0.6");
    }
    lastTouch_ = Clock::now();
}

void Roam::touch(const Ref<DisplayObject>& object)
{
    ++touches_[pathOf(object)];
    // Most of what a finger touches has no name, so it goes by its place in the nearest thing that has one.
    const Point place = *script_.reach(object);
    Ref<DisplayObject> named = object;
    while (named->name.empty())
        named = named->parent();
    const Rect box = named->boundsIn(stage_.get());
    const std::string path = pathOf(named), at = " " + text::fixed(place.x - box.x, 0) + " " + text::fixed(place.y - box.y, 0);
    const int luck = below(100);
    try {
        if (luck < 12)
            act("drag " + path + " " + std::to_string(below(601) - 300) + " " + std::to_string(below(401) - 200));
        else
            act((luck < 18 ? "doubletap " : "tap ") + path + (named == object ? "" : at));
    } catch (const Script::Failed& failed) {
        if (!std::string_view(failed.what()).starts_with("there is no " + path)
            && !std::string_view(failed.what()).starts_with(path))
            throw;
        taken_.back() = "not " + taken_.back(); // it went while the finger came
    }
}

// The back key asks whether to leave the game.
void Roam::pressBack()
{
    act("key back");
    act("pass 0.6");
    if (!script_.find("\"退出游戏\"").empty() || !script_.find("\"注销游戏\"").empty())
        act("tap \"取消\"#" + std::to_string(script_.find("\"取消\"").size()));
}

std::vector<Ref<DisplayObject>> Roam::touchable() const
{
    std::vector<Ref<DisplayObject>> all;
    sight::walk(stage_, [&](const Ref<DisplayObject>& one) {
        if (one == stage_.get() || !takesTouch(one))
            return;
        const std::optional<Point> place = script_.reach(one);
        if (!place || !stage_->touchedAt(*place)->isInside(one.get()))
            return;
        const Ref<DisplayObject> touched = stage_->touchedAt(*place);
        if (!leadsOut(touched) && !leadsOut(one))
            all.push_back(one);
    });
    return all;
}

// As a script names it: the names that lead to it, as far as they are needed to tell it from others.
std::string Roam::pathOf(const Ref<DisplayObject>& object) const
{
    if (object == stage_.get())
        return "/";
    if (object->name.empty())
        return pathOf(object->parent()) + " " + std::to_string(object->parent()->indexOf(object.get()));
    std::string path = object->name;
    for (const DisplayObject* outer = object->parent(); outer != stage_.get(); outer = outer->parent())
        if (!outer->name.empty() && dynamic_cast<const Module*>(outer->parent())) {
            path = outer->name + "/" + path;
            break;
        }
    const std::vector<Ref<DisplayObject>> same = script_.find(path);
    return same.size() == 1 ? path : path + "#" + std::to_string(std::ranges::find(same, object) - same.begin() + 1);
}

// --- What it watches for --------------------------------------------------------------------------------------------

void Roam::lookAround()
{
    expectNoTrouble_();
    if (!missingWord_.empty())
        throw Script::Failed("the word " + missingWord_ + " is missing");
    sight::walk(stage_, [this](const Ref<DisplayObject>& one) {
        if (const Ref<Module> module = one.as<Module>())
            modules_.insert(module->moduleName());
        else if (const Ref<TextField> field = one.as<TextField>(); field && !field->input() && sight::seen(*field))
            proofread(*field);
    });
}

void Roam::proofread(const TextField& field)
{
    static const std::regex raw(R"(\{\d\}|</?(font|b|u|br|p|a)[ />])");
    constexpr double slack = 4; // the margins of the letters
    const std::string says = field.text();
    if (says.find_first_of("{<") != says.npos && std::regex_search(says, raw))
        throw Script::Failed("\"" + says + "\" can be read");
    const Rect box = field.boundsIn(nullptr);
    if (!says.empty() && (field.textWidth() > box.width || field.textHeight() > box.height + slack))
        misfits_.insert(field.name + " \"" + text::part(text::replaced(says, "\n", " "), 0, 40) + "\"");
}
