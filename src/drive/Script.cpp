#include "drive/Script.h"

#include "common/Global.h"
#include "display/TextField.h"
#include "drive/gallery/Gallery.h"
#include "platform/Files.h"
#include "platform/Text.h"
#include "platform/Timings.h"

#include <iomanip>
#include <ostream>
#include <sstream>

namespace {

constexpr double patience = 10; // seconds of the client's clock
constexpr double look = 1000.0 / 30;
constexpr double glide = 900; // a dragged list goes on for so long, and a finger would only catch it

// Whether any of it is drawn: neither hidden nor clipped away nor outside the screen.
bool seen(const Ref<DisplayObject>& object)
{
    const Stage* const stage = object->stage();
    if (!stage)
        return false;
    Rect shown = object->toStage().apply(object->boundsIn(nullptr));
    if (shown.width <= 0 && shown.height <= 0)
        return false;
    for (const DisplayObject* outer = object.get(); outer; outer = outer->parent()) {
        if (!outer->visible() || outer->alpha() <= 0)
            return false;
        if (outer->clipRect())
            shown = overlap(shown, outer->toStage().apply(*outer->clipRect()));
    }
    const Rect screen{0, 0, double(stage->stageWidth()), double(stage->stageHeight())};
    return !overlap(shown, screen).empty();
}

void walk(const Ref<DisplayObject>& object, const std::function<void(const Ref<DisplayObject>&)>& visit)
{
    visit(object);
    if (const Ref<Container> container = object.as<Container>())
        for (const Ref<DisplayObject>& child : container->children())
            walk(child, visit);
}

// As an eye reads it: a password is dots.
std::string read(const Ref<TextField>& field)
{
    std::string text = field->text();
    if (!field->masked())
        return text;
    text.clear();
    for (int i = 0; i < field->length(); ++i)
        text += "•";
    return text;
}

std::string textOf(const Ref<DisplayObject>& object)
{
    std::string all;
    walk(object, [&](const Ref<DisplayObject>& one) {
        if (const Ref<TextField> field = one.as<TextField>(); field && seen(field))
            all += (all.empty() ? "" : "\n") + read(field);
    });
    return all;
}

// The words of a line; "quoted ones" and what follows them up to a blank stay together.
std::vector<std::string> words(const std::string& line)
{
    std::vector<std::string> result;
    std::string word;
    bool quoted = false, any = false;
    for (const char c : line) {
        if (c == '"')
            quoted = !quoted;
        if (c == ' ' && !quoted) {
            if (any)
                result.push_back(word);
            word.clear();
            any = false;
        } else {
            word += c;
            any = true;
        }
    }
    if (any)
        result.push_back(word);
    return result;
}

double secondsIn(const std::vector<std::string>& words, std::size_t at)
{
    return at < words.size() ? text::toNumber(words[at]) : patience;
}

}

std::vector<Ref<DisplayObject>> Script::find(const std::string& object) const
{
    std::string path = object;
    std::size_t wanted = 0;
    if (const std::size_t mark = path.rfind('#'); mark != std::string::npos && mark > 0 && mark + 1 < path.size()
        && path.find_first_not_of("0123456789", mark + 1) == std::string::npos) {
        wanted = static_cast<std::size_t>(text::toInt(std::string_view(path).substr(mark + 1)));
        path.resize(mark);
    }
    std::vector<Ref<DisplayObject>> found{stage_};
    const bool byText = path.size() > 1 && path.front() == '"' && path.back() == '"';
    for (const std::string& step : byText ? std::vector{path.substr(1, path.size() - 2)} : text::split(path, "/")) {
        std::vector<Ref<DisplayObject>> next, partly;
        for (const Ref<DisplayObject>& outer : found)
            walk(outer, [&](const Ref<DisplayObject>& one) {
                if (one == outer || std::find(next.begin(), next.end(), one) != next.end())
                    return;
                if (!byText && one->name == step) {
                    next.push_back(one);
                } else if (const Ref<TextField> field = byText ? one.as<TextField>() : nullptr) {
                    if (read(field) == step)
                        next.push_back(one);
                    else if (read(field).find(step) != std::string::npos)
                        partly.push_back(one);
                }
            });
        found = next.empty() ? partly : next;
    }
    std::erase_if(found, [](const Ref<DisplayObject>& one) { return !seen(one); });
    if (wanted > 0)
        found = wanted <= found.size() ? std::vector{found[wanted - 1]} : std::vector<Ref<DisplayObject>>{};
    return found;
}

Ref<DisplayObject> Script::get(const std::string& object) const
{
    const auto found = find(object);
    if (found.empty())
        throw Failed("there is no " + object + " to be seen");
    return found.front();
}

// Touches a point that really reaches the object: its middle, or else any that lies free.
void Script::press(const Ref<DisplayObject>& object, const std::string& name)
{
    const Rect own = object->boundsIn(nullptr);
    const double parts[] = {0.5, 0.25, 0.75, 0.1, 0.9};
    Ref<DisplayObject> other;
    for (const double down : parts)
        for (const double across : parts) {
            const Point place = object->onStage({own.x + own.width * across, own.y + own.height * down});
            if (place.x < 0 || place.y < 0 || place.x >= stage_->stageWidth() || place.y >= stage_->stageHeight())
                continue;
            const Ref<DisplayObject> touched = stage_->touchedAt(place);
            if (touched->isInside(object.get()) || object->isInside(touched.get())) {
                if (touched == stage_.get() && object != stage_.get())
                    continue;
                stage_->pointerPressed(place.x, place.y);
                return;
            }
            if (!other)
                other = touched;
        }
    throw Failed(name + " cannot be touched" + (other && !other->name.empty() ? ": " + other->name + " lies over it" : ""));
}

void Script::until(const std::string& what, double seconds, const std::function<bool()>& holds)
{
    Loop::settle();
    for (const double end = Clock::now() + seconds * 1000; !holds(); Loop::pass(look))
        if (Clock::now() >= end)
            throw Failed(what + " within " + text::ofNumber(seconds) + " s");
}

void Script::printTree(const Ref<DisplayObject>& object, int depth)
{
    if (!seen(object) && object != stage_.get())
        return;
    const Ref<TextField> field = object.as<TextField>();
    const Ref<Container> container = object.as<Container>();
    if (field || container) {
        const Rect at = object->toStage().apply(object->boundsIn(nullptr));
        const DisplayObject& shown = *object;
        out_ << std::string(static_cast<std::size_t>(depth) * 2, ' ') << (object->name.empty() ? "-" : object->name) << " "
             << plainTypeName(typeid(shown).name());
        if (container && !container->symbol.empty())
            out_ << " (" << container->symbol << ")";
        out_ << " " << std::lround(at.x) << "," << std::lround(at.y) << " " << std::lround(at.width) << "x" << std::lround(at.height);
        if (field)
            out_ << " \"" << read(field) << "\"";
        out_ << "\n";
    }
    if (container)
        for (const Ref<DisplayObject>& child : container->children())
            printTree(child, depth + 1);
}

void Script::printTimings()
{
    out_ << std::fixed << std::setprecision(1);
    for (const auto& [what, milliseconds] : timings::all())
        out_ << what << ": " << milliseconds << " ms\n";
    const Stage::Timings drawn = std::exchange(stage_->timings(), {}); // since the last time
    out_ << "pictures: " << drawn.pictures << ", the slowest " << drawn.slowest << " ms\n"
         << "memory: " << timings::memory() << " MB\n";
}

void Script::run(const std::string& line)
{
    const std::vector<std::string> all = words(line);
    if (all.empty() || all[0][0] == '#')
        return;
    const std::string& command = all[0];
    const std::string rest = line.size() > command.size() ? line.substr(line.find(command) + command.size() + 1) : "";
    const auto argument = [&](std::size_t i) -> const std::string& {
        if (i >= all.size())
            throw Failed(command + " needs more words");
        return all[i];
    };

    if (command == "tap") {
        press(get(argument(1)), all[1]);
        stage_->pointerReleased(stage_->pointerPlace().x, stage_->pointerPlace().y);
    } else if (command == "press") {
        press(get(argument(1)), all[1]);
    } else if (command == "release") {
        stage_->pointerReleased(stage_->pointerPlace().x, stage_->pointerPlace().y);
    } else if (command == "drag") {
        const double dx = text::toNumber(argument(2)), dy = text::toNumber(argument(3));
        press(get(argument(1)), all[1]);
        const Point from = stage_->pointerPlace();
        constexpr int steps = 10;
        for (int i = 1; i <= steps; ++i) {
            stage_->pointerMoved(from.x + dx * i / steps, from.y + dy * i / steps);
            Loop::pass(look);
        }
        stage_->pointerReleased(from.x + dx, from.y + dy);
        Loop::pass(glide);
    } else if (command == "type") {
        if (!stage_->focus())
            throw Failed("no field has the focus");
        stage_->typed(rest);
    } else if (command == "key") {
        stage_->keyPressed(argument(1));
    } else if (command == "wait") {
        until(argument(1) + " did not show", secondsIn(all, 2), [&] { return !find(all[1]).empty(); });
    } else if (command == "gone") {
        until(argument(1) + " did not go", secondsIn(all, 2), [&] { return find(all[1]).empty(); });
    } else if (command == "see") {
        const bool timed = all.size() > 2 && !std::isnan(text::toNumber(all.back()));
        std::string wanted = timed ? rest.substr(0, rest.rfind(' ')) : rest;
        if (wanted.size() > 1 && wanted.front() == '"' && wanted.back() == '"')
            wanted = wanted.substr(1, wanted.size() - 2);
        until("\"" + wanted + "\" was not to be read", timed ? text::toNumber(all.back()) : patience,
            [&] { return textOf(stage_).find(wanted) != std::string::npos; });
    } else if (command == "pass") {
        Loop::pass(text::toNumber(argument(1)) * 1000);
    } else if (command == "text") {
        out_ << textOf(get(argument(1))) << "\n";
    } else if (command == "tree") {
        printTree(all.size() > 1 ? get(all[1]) : Ref<DisplayObject>(stage_), 0);
    } else if (command == "sent") {
        for (const Request& request : std::exchange(requests, {}))
            out_ << request.service << " " << request.name << " " << request.parameters << "\n";
    } else if (command == "timings") {
        printTimings();
    } else if (command == "gallery") {
        if (const Ref<DisplayObject> before = stage_->find("gallery"))
            before->leave();
        until("the language file did not arrive", patience, [] { return !Global::mediator || !Global::langObject.none(); });
        const Ref<Gallery> gallery = stage_->add(make<Gallery>());
        gallery->name = "gallery";
        if (!Global::main || !Global::main->stage())
            Global::main = gallery;
        if (all.size() > 1)
            gallery->open(all[1]);
    } else if (command == "shot") {
        stage_->refresh();
        if (!files::write(argument(1), Screen::picture()->png()))
            throw Failed("the picture cannot be written");
    } else {
        throw Failed("there is no command " + command);
    }
    Loop::settle();
}
