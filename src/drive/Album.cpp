#include "drive/Album.h"

#include "display/Animator.h"
#include "display/Drawing.h"
#include "display/Sight.h"
#include "drive/Script.h"
#include "platform/Files.h"
#include "platform/Text.h"

#include <fstream>

namespace {

constexpr double smallestPane = 220 * 160, smallestLetters = 18, smallestTarget = 44;
constexpr int longestEntrance = 8; // tenths of a second

// Its art, or else its class when that is a screen of a module.
std::string kindOfPane(const DisplayObject& object)
{
    const auto* const container = dynamic_cast<const Container*>(&object);
    if (!container)
        return "";
    const std::string type = plainTypeName(typeid(object).name());
    return type.find("::") != type.npos ? text::replaced(type, " ", "") : container->symbol;
}

bool isTarget(const DisplayObject& object)
{
    return object.hears(events::click) || object.hears(events::press);
}

// A part of the art that is only drawing or a guide, and that listens to nothing.
bool isBare(const DisplayObject& object)
{
    const auto* const part = dynamic_cast<const Container*>(&object);
    return part && !object.name.empty() && !isTarget(object) && part->count() == 1 && part->at(0).as<Drawing>();
}

bool liesOver(const DisplayObject& part, const DisplayObject& object)
{
    const Container* const pane = part.parent();
    const DisplayObject* sibling = &object;
    while (sibling && sibling->parent() != pane)
        sibling = sibling->parent();
    return sibling && pane->indexOf(&part) > pane->indexOf(sibling);
}

// As much of it as answers a finger. What is drawn may be smaller than what is shown, and a picture has clear corners.
Rect answering(const DisplayObject& object, const Rect& shown)
{
    constexpr int steps = 22;
    const Point step {shown.width / steps, shown.height / steps};
    Rect all;
    for (int row = 0; row < steps; ++row)
        for (int column = 0; column < steps; ++column) {
            const Rect piece {shown.x + column * step.x, shown.y + row * step.y, step.x, step.y};
            if (object.hit({piece.x + step.x / 2, piece.y + step.y / 2}))
                all = around(all, piece);
        }
    return all;
}

// Wherever a finger comes down on it, the touch goes to a bare part of a pane that holds it.
bool isCovered(DisplayObject& object, const Rect& shown)
{
    for (const double down : {0.2, 0.5, 0.8})
        for (const double across : {0.2, 0.5, 0.8}) {
            const Ref<DisplayObject> touched
                = object.stage()->touchedAt({shown.x + shown.width * across, shown.y + shown.height * down});
            if (!isBare(*touched) || !liesOver(*touched, object))
                return false;
        }
    return true;
}

// A script is quicker than a manager: the notice of its last step would lie over every other picture.
std::string withoutNotices(Stage& stage)
{
    std::vector<Ref<DisplayObject>> notices;
    sight::walk(&stage, [&](const Ref<DisplayObject>& object) {
        if (kindOfPane(*object) == "Source_AlertBox")
            notices.push_back(object);
    });
    for (const Ref<DisplayObject>& notice : notices)
        notice->visible(false);
    stage.refresh();
    const std::string picture = Screen::picture()->png();
    for (const Ref<DisplayObject>& notice : notices)
        notice->visible(true);
    return picture;
}

}

Album::Album(std::filesystem::path folder)
    : folder_(std::move(folder))
{
    std::filesystem::create_directories(folder_);
    std::ifstream contents(folder_ / "contents");
    for (std::string kind, name, rest; contents >> kind >> name && std::getline(contents, rest);) {
        noted_.insert(kind + " " + name);
        pictures_ += kind == "picture";
    }
}

void Album::lookAt(Stage& stage)
{
    for (const Ref<DisplayObject>& child : stage.children())
        noteCovered(child, "");
    if (newPanes(stage).empty())
        return;
    for (int waited = 0; waited < longestEntrance && (waited == 0 || Animator::busy()); ++waited)
        Loop::pass(100);
    const std::vector<std::string> panes = newPanes(stage);
    if (panes.empty())
        return;
    const std::string title = text::replaced(text::replaced(panes.front(), "::", "-"), "/", "-");
    const std::string name = std::to_string(1000 + ++pictures_).substr(1) + "-" + title;
    if (!files::write(folder_ / (name + ".png"), withoutNotices(stage)))
        throw Script::Failed("the picture cannot be written");
    note("picture", name, "");
    for (const std::string& pane : panes)
        note("pane", pane, name);
    for (const Ref<DisplayObject>& child : stage.children())
        noteShortfalls(child, "");
}

std::vector<std::string> Album::newPanes(Stage& stage) const
{
    std::vector<std::string> panes;
    sight::walk(&stage, [&](const Ref<DisplayObject>& object) {
        const std::string kind = kindOfPane(*object);
        if (kind.empty() || noted_.contains("pane " + kind))
            return;
        if (const Rect box = sight::onScreen(*object); box.width * box.height >= smallestPane && sight::seen(*object))
            panes.push_back(kind);
    });
    return panes;
}

void Album::noteShortfalls(const Ref<DisplayObject>& object, std::string place)
{
    if (!sight::seen(*object))
        return;
    const std::string name = place + "/" + text::replaced(object->name, " ", "");
    const Rect own = object->boundsIn(nullptr), shown = object->toStage().apply(own);
    if (const Ref<TextField> field = object.as<TextField>(); field && !field->text().empty()) {
        const double letters = field->format()->size * shown.height / own.height;
        if (letters < smallestLetters - 0.5)
            note("letters", name + ":" + text::fixed(letters, 0), text::part(text::replaced(field->text(), "\n", " "), 0, 12));
    }
    if (isTarget(*object))
        if (const Rect room = answering(*object, shown); !room.empty() && std::min(room.width, room.height) < smallestTarget)
            note("target", name, text::fixed(room.width, 0) + "x" + text::fixed(room.height, 0));
    if (const Ref<Container> container = object.as<Container>())
        for (const Ref<DisplayObject>& child : container->children())
            noteShortfalls(child, container->symbol.empty() ? place : container->symbol);
}

// At every line: rows come later than their pane.
void Album::noteCovered(const Ref<DisplayObject>& object, const std::string& place)
{
    if (!object->visible())
        return;
    if (isTarget(*object) && sight::seen(*object) && isCovered(*object, sight::onScreen(*object)))
        note("covered", place + "/" + text::replaced(object->name, " ", ""), "");
    if (const Ref<Container> container = object.as<Container>())
        for (const Ref<DisplayObject>& child : container->children())
            noteCovered(child, container->symbol.empty() ? place : container->symbol);
}

void Album::note(const std::string& kind, const std::string& name, const std::string& remark)
{
    if (noted_.insert(kind + " " + name).second)
        std::ofstream(folder_ / "contents", std::ios::app) << kind << " " << name << " " << remark << " @" << pictures_ << "\n";
}
