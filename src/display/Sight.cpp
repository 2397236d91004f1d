#include "display/Sight.h"

#include "display/Stage.h"
#include "platform/Text.h"

namespace sight {

namespace {

using Objects = std::vector<Ref<DisplayObject>>;

struct Step {
    std::string name;
    bool byText = false;
    std::size_t wanted = 0; // 0: all
};

std::vector<Step> stepsOf(const std::string& path)
{
    std::vector<Step> steps(1);
    bool quoted = false;
    for (std::size_t i = 0; i < path.size(); ++i) {
        if (path[i] == '"') {
            quoted = !quoted;
            steps.back().byText = true;
        } else if (!quoted && path[i] == '/') {
            steps.emplace_back();
        } else if (!quoted && path[i] == '#' && text::toInt(path.substr(i + 1)) > 0) {
            steps.back().wanted = static_cast<std::size_t>(text::toInt(path.substr(i + 1)));
            i = std::min(path.find('/', i), path.size()) - 1;
        } else {
            steps.back().name += path[i];
        }
    }
    return steps;
}

bool isCalled(std::string_view name, std::string_view pattern)
{
    return pattern.ends_with('*') ? name.starts_with(pattern.substr(0, pattern.size() - 1)) : name == pattern;
}

// A text itself goes before those that only hold it.
Objects below(const Objects& outers, const Step& step)
{
    Objects whole, partly;
    for (const Ref<DisplayObject>& outer : outers)
        walk(outer, [&](const Ref<DisplayObject>& one) {
            const Ref<TextField> field = step.byText ? one.as<TextField>() : nullptr;
            if (step.byText ? !field : one == outer)
                return;
            const std::string name = field ? read(*field) : one->name;
            const bool named = field ? name == step.name : isCalled(name, step.name);
            Objects& into = named ? whole : partly;
            if ((named || (field && name.find(step.name) != name.npos)) && seen(*one)
                && std::find(into.begin(), into.end(), one) == into.end())
                into.push_back(one);
        });
    const Objects& found = whole.empty() ? partly : whole;
    if (step.wanted == 0)
        return found;
    return step.wanted <= found.size() ? Objects {found[step.wanted - 1]} : Objects {};
}

}

Rect onScreen(const DisplayObject& object)
{
    const Stage* const stage = object.stage();
    if (!stage)
        return {};
    Rect shown = object.toStage().apply(object.boundsIn(nullptr));
    for (const DisplayObject* outer = &object; outer; outer = outer->parent()) {
        if (!outer->visible() || outer->alpha() <= 0)
            return {};
        if (outer->clipRect())
            shown = overlap(shown, outer->toStage().apply(*outer->clipRect()));
    }
    return overlap(shown, {0, 0, double(stage->stageWidth()), double(stage->stageHeight())});
}

bool seen(const DisplayObject& object)
{
    return !onScreen(object).empty();
}

void walk(const Ref<DisplayObject>& object, const std::function<void(const Ref<DisplayObject>&)>& visit)
{
    if (!object->visible())
        return;
    visit(object);
    if (const Ref<Container> container = object.as<Container>())
        for (const Ref<DisplayObject>& child : container->children())
            walk(child, visit);
}

std::string read(const TextField& field)
{
    if (!field.masked())
        return field.text();
    return text::ofCharacters(std::u32string(static_cast<std::size_t>(field.length()), U'•'));
}

std::string textOf(const Ref<DisplayObject>& object)
{
    std::string all;
    walk(object, [&](const Ref<DisplayObject>& one) {
        if (const Ref<TextField> field = one.as<TextField>(); field && seen(*field))
            all += (all.empty() ? "" : "\n") + read(*field);
    });
    return all;
}

Objects find(const Ref<DisplayObject>& root, const std::string& path)
{
    Objects found {root};
    if (path == "/")
        return found;
    for (const Step& step : stepsOf(path))
        found = below(found, step);
    return found;
}

}
