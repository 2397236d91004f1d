#include "drive/Script.h"

#include "common/Global.h"
#include "display/Animator.h"
#include "display/Sight.h"
#include "drive/gallery/Gallery.h"
#include "drive/gauges.h"
#include "platform/Files.h"
#include "platform/Text.h"
#include "platform/Timings.h"
#include "platform/Uptime.h"

#include <iomanip>
#include <ostream>

namespace {

constexpr double look = 1000.0 / 30;
constexpr double glide = 900; // a dragged list goes on for so long, and a finger would only catch it
constexpr double restless = 2; // seconds: what moves for longer never stops
constexpr double aLook = 400; // the least that a manager takes over a new screen
constexpr double afterwards = 150; // what closes a moment after its successor has opened

std::string unquoted(const std::string& text)
{
    return text.size() > 1 && text.front() == '"' && text.back() == '"' ? text.substr(1, text.size() - 2) : text;
}

std::optional<double> secondsIn(const Script::Line& line, std::size_t word)
{
    return word < line.size() ? std::optional(line.number(word)) : std::nullopt;
}

// Where the "text" of a path begins in the field that holds it: it may be a link in a long line.
std::optional<Point> placeOfText(const Ref<DisplayObject>& object, const std::string& path)
{
    const Ref<TextField> field = object.as<TextField>();
    const std::vector<std::string> pieces = text::split(path, "\"");
    if (!field || field->input() || pieces.size() < 3)
        return {};
    const Rect box = field->place(text::find(field->text(), pieces[pieces.size() - 2]));
    if (box.empty())
        return {};
    const Point place = field->onStage({box.x + box.width / 2, box.y + box.height / 2});
    return field->stage()->touchedAt(place) == object ? std::optional(place) : std::nullopt;
}

bool takesDoubleTaps(const DisplayObject* object)
{
    return object && (object->hears(events::doubleTap) || takesDoubleTaps(object->parent()));
}

}

// --- Lines ----------------------------------------------------------------------------------------------------------

Script::Line::Line(std::string text)
    : text_(std::move(text))
{
    bool quoted = false, inWord = false;
    for (std::size_t i = 0; i < text_.size(); ++i) {
        quoted = quoted != (text_[i] == '"');
        if (text_[i] == ' ' && !quoted) {
            inWord = false;
            continue;
        }
        if (!std::exchange(inWord, true)) {
            words_.emplace_back();
            starts_.push_back(i);
        }
        words_.back() += text_[i];
    }
}

const std::string& Script::Line::operator[](std::size_t word) const
{
    if (word >= words_.size())
        throw Misspelt((words_.empty() ? "the line" : words_[0]) + " needs more words");
    return words_[word];
}

double Script::Line::number(std::size_t word) const
{
    const double number = text::toNumber((*this)[word]);
    if (std::isnan(number))
        throw Misspelt(words_[word] + " is no number");
    return number;
}

std::string Script::Line::from(std::size_t word) const
{
    return word < starts_.size() ? text_.substr(starts_[word]) : "";
}

Script::Script(Ref<Stage> stage, std::ostream& out)
    : stage_(std::move(stage))
    , out_(out)
{
    learnFinger();
    learnEye();
    learnPrints();
}

void Script::run(const std::string& text)
{
    const Line line(text);
    if (line.size() == 0 || line[0][0] == '#')
        return;
    begin(line);
    obey(line);
    Loop::settle();
    if (stage_ && paintsEachLine)
        stage_->refresh();
}

void Script::obey(const Line& line)
{
    const auto command = commands_.find(line[0]);
    if (command == commands_.end())
        throw Misspelt("there is no command " + line[0]);
    command->second(line);
}

// --- Waiting --------------------------------------------------------------------------------------------------------

bool Script::comes(const std::function<bool()>& holds, double seconds) const
{
    Loop::settle();
    for (const double end = Clock::now() + seconds * 1000; !holds(); Loop::pass(look))
        if (Clock::now() >= end)
            return false;
    return true;
}

void Script::until(const std::string& what, const std::function<bool()>& holds, std::optional<double> seconds)
{
    if (!comes(holds, seconds.value_or(patience_)))
        throw Failed(what + " within " + text::ofNumber(seconds.value_or(patience_)) + " s");
}

void Script::still()
{
    Loop::pass(afterwards);
    until("the screen did not take touches again", [this] { return !stage_->childrenDeaf; });
    comes([] { return !Animator::busy(); }, restless);
}

// --- The finger -----------------------------------------------------------------------------------------------------

void Script::learnFinger()
{
    commands_["tap"] = [this](const Line& line) { tap(aim(line, true)); };
    commands_["doubletap"] = [this](const Line& line) {
        const Point place = aim(line, true);
        tap(place);
        touch(place);
    };
    commands_["press"] = [this](const Line& line) {
        const Point place = aim(line, true);
        stage_->pointerPressed(place.x, place.y);
    };
    commands_["release"] = [this](const Line&) { release(); };
    commands_["drag"] = [this](const Line& line) { drag(line); };
    commands_["poke"] = [this](const Line& line) { touch({line.number(1), line.number(2)}); };
    commands_["doublepoke"] = [this](const Line& line) {
        commands_["poke"](line);
        commands_["poke"](line);
    };
    commands_["rolls"] = [this](const Line&) { rolls_ = true; };
    commands_["swipe"] = [this](const Line& line) { swipe({line.number(1), line.number(2)}, line.number(3), line.number(4)); };
    commands_["type"] = [this](const Line& line) {
        if (!stage_->focus())
            throw Failed("no field has the focus");
        stage_->typed(line.from(1));
    };
    commands_["retype"] = [this](const Line& line) {
        stage_->keyPressed("a", false, true);
        commands_["type"](line);
    };
    commands_["fill"] = [this](const Line& line) {
        tap(aim(line, false));
        if (!stage_->focus())
            throw Failed(line[1] + " takes no text");
        stage_->keyPressed("a", false, true);
        stage_->typed(line.from(2));
    };
    commands_["key"] = [this](const Line& line) { stage_->keyPressed(line[1]); };
    commands_["pass"] = [](const Line& line) { Loop::pass(line.number(1) * 1000); };
    commands_["sleep"] = [](const Line& line) { Uptime::sleep(line.number(1) * 1000); };
}

std::optional<Point> Script::reach(const Ref<DisplayObject>& object) const
{
    const Rect shown = sight::onScreen(*object);
    if (shown.empty())
        return {};
    const double parts[] = {0.5, 0.25, 0.75, 0.1, 0.9};
    for (const double down : parts)
        for (const double across : parts) {
            const Point place {shown.x + shown.width * across, shown.y + shown.height * down};
            const Ref<DisplayObject> touched = stage_->touchedAt(place);
            if (touched->isInside(object.get()) || (object->isInside(touched.get()) && touched != stage_.get()))
                return place;
        }
    return {};
}

// Where the finger comes down for the object of the line, once that is there and has come to rest, and has been looked at.
Point Script::aim(const Line& line, bool placed)
{
    const auto read = [this](Point place) {
        while (stage_->passesOver(place))
            Loop::pass(look);
        return place;
    };
    const std::string celebration = "UpGradeEffectMc"; // of a new level, which he taps away
    for (auto shown = find(celebration); patience_ > 0 && !shown.empty() && reach(shown.front()); shown = find(celebration)) {
        touch(read(*reach(shown.front())));
        Loop::pass(look);
    }
    return read(placeOf(line, placed));
}

Point Script::placeOf(const Line& line, bool placed)
{
    const std::string& name = line[1];
    const auto box = [&] {
        const auto found = find(name);
        return found.empty() ? Rect {} : sight::onScreen(*found.front());
    };
    comes([&] { return !stage_->childrenDeaf && !box().empty(); }, patience_);
    Rect before;
    comes([&] { return !Animator::busy() || std::exchange(before, box()) == box(); }, std::min(patience_, restless));
    if (placed && line.size() > 2) {
        const Rect whole = get(name)->boundsIn(stage_.get());
        return {whole.x + line.number(2), whole.y + line.number(3)};
    }
    comes([&] { return !Animator::busy() || box().empty() || reach(get(name)); }, std::min(patience_, restless));
    comes([&] { return box().empty() || reach(get(name)); }, std::min(patience_, afterwards / 1000));
    const Ref<DisplayObject> object = get(name);
    if (const std::optional<Point> place = placeOfText(object, name))
        return *place;
    if (const std::optional<Point> place = reach(object))
        return *place;
    const Rect shown = box();
    const DisplayObject* other = stage_->touchedAt({shown.x + shown.width / 2, shown.y + shown.height / 2}).get();
    while (other->name.empty() && other->parent())
        other = other->parent();
    throw Failed(name + " cannot be touched" + (other == stage_.get() ? "" : ": " + other->name + " lies over it"));
}

// Two taps of a script are two taps, however little time lies between its lines.
void Script::tap(Point place)
{
    const Ref<DisplayObject> touched = stage_->touchedAt(place);
    if (tapped_.lock() == touched && takesDoubleTaps(touched.get()))
        Loop::pass(std::max(0.0, tappedWhen_ + Stage::doubleTapMilliseconds + 1 - Clock::now()));
    tapped_ = touched;
    touch(place);
    tappedWhen_ = Clock::now();
}

void Script::touch(Point place)
{
    constexpr double rest = 80, roll = 3;
    stage_->pointerPressed(place.x, place.y);
    if (rolls_) {
        stage_->pointerMoved(place.x, place.y + roll);
        Loop::pass(rest);
    }
    release();
}

void Script::release()
{
    stage_->pointerReleased(stage_->pointerPlace().x, stage_->pointerPlace().y);
}

void Script::drag(const Line& line)
{
    const double dx = line.number(2), dy = line.number(3);
    swipe(aim(line, false), dx, dy);
    Loop::pass(glide);
}

void Script::swipe(Point from, double dx, double dy)
{
    constexpr int steps = 10;
    stage_->pointerPressed(from.x, from.y);
    for (int i = 1; i <= steps; ++i) {
        stage_->pointerMoved(from.x + dx * i / steps, from.y + dy * i / steps);
        Loop::pass(look);
    }
    release();
}

// --- The eye --------------------------------------------------------------------------------------------------------

std::vector<Ref<DisplayObject>> Script::find(const std::string& object) const
{
    return sight::find(stage_, object);
}

Ref<DisplayObject> Script::get(const std::string& object) const
{
    const auto found = find(object);
    if (found.empty())
        throw Failed("there is no " + object + " to be seen");
    return found.front();
}

void Script::learnEye()
{
    commands_["wait"] = [this](const Line& line) {
        until(
            line[1] + " did not show", [&] { return !find(line[1]).empty(); }, secondsIn(line, 2));
    };
    commands_["gone"] = [this](const Line& line) {
        until(
            line[1] + " did not go", [&] { return find(line[1]).empty(); }, secondsIn(line, 2));
    };
    commands_["see"] = [this](const Line& line) { see(line); };
    commands_["read"] = [this](const Line& line) {
        const std::string wanted = unquoted(line.size() > 3 ? line.from(2) : line[2]);
        const auto says = [&](const Ref<DisplayObject>& one) { return sight::textOf(one).find(wanted) != wanted.npos; };
        if (!comes([&] { return std::ranges::any_of(find(line[1]), says); }, patience_))
            throw Failed(line[1] + " reads \"" + sight::textOf(get(line[1])) + "\"");
    };
    commands_["count"] = [this](const Line& line) {
        if (!comes([&] { return double(find(line[1]).size()) == line.number(2); }, patience_))
            throw Failed("there are " + std::to_string(find(line[1]).size()));
    };
    commands_["still"] = [this](const Line&) { still(); };
    commands_["not"] = [this](const Line& line) { refute(line); };
}

void Script::see(const Line& line)
{
    const std::string rest = line.size() > 2 ? line.from(1) : line[1];
    const bool timed = line.size() > 2 && !std::isnan(text::toNumber(line[line.size() - 1]));
    const std::string wanted = unquoted(timed ? rest.substr(0, rest.rfind(' ')) : rest);
    until(
        "\"" + wanted + "\" was not to be read", [&] { return sight::textOf(stage_).find(wanted) != wanted.npos; },
        secondsIn(line, timed ? line.size() - 1 : line.size()));
}

void Script::refute(const Line& line)
{
    const double usual = std::exchange(patience_, 0);
    std::exception_ptr problem = std::make_exception_ptr(Failed("it does hold"));
    try {
        obey(Line(line.from(1)));
    } catch (const Misspelt&) {
        problem = std::current_exception();
    } catch (const Failed&) {
        problem = nullptr;
    }
    patience_ = usual;
    if (problem)
        std::rethrow_exception(problem);
}

// --- Prints and pictures --------------------------------------------------------------------------------------------

void Script::learnPrints()
{
    commands_["text"] = [this](const Line& line) { out_ << sight::textOf(get(line[1])) << "\n"; };
    commands_["tree"] = [this](const Line& line) { printTree(line.size() > 1 ? get(line[1]) : Ref<DisplayObject>(stage_), 0); };
    commands_["timings"] = [this](const Line& line) { printTimings(line.from(1)); };
    commands_["memory"] = [this](const Line& line) { gauges::memory(line.from(1), out_); };
    commands_["rest"] = [this](const Line& line) { gauges::rest(*stage_, line.from(1), out_); };
    commands_["gallery"] = [this](const Line& line) { showGallery(line); };
    commands_["shot"] = [this](const Line& line) {
        stage_->refresh();
        if (!files::write(line[1], Screen::picture()->png()))
            throw Failed("the picture cannot be written");
    };
}

void Script::showGallery(const Line& line)
{
    const std::vector<std::string> pages = Gallery::pages();
    if (line.size() > 1 && std::ranges::find(pages, line[1]) == pages.end())
        throw Misspelt("the gallery's pages are " + text::join(pages, ", "));
    if (const Ref<DisplayObject> before = stage_->find("gallery"))
        before->leave();
    until("the language file did not arrive", [] { return !Global::mediator || !Global::langObject.none(); });
    const Ref<Gallery> gallery = stage_->add(make<Gallery>());
    gallery->name = "gallery";
    if (!Global::main || !Global::main->stage())
        Global::main = gallery;
    if (line.size() > 1)
        gallery->open(line[1]);
}

void Script::printTree(const Ref<DisplayObject>& object, int depth)
{
    if (!sight::seen(*object) && object != stage_.get())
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
        out_ << " " << std::lround(at.x) << "," << std::lround(at.y) << " " << std::lround(at.width) << "x"
             << std::lround(at.height);
        if (field)
            out_ << " \"" << sight::read(*field) << "\"";
        out_ << "\n";
    }
    if (container)
        for (const Ref<DisplayObject>& child : container->children())
            printTree(child, depth + 1);
}

void Script::printTimings(const std::string& name)
{
    if (!name.empty()) {
        still();
        Loop::pass(aLook);
    }
    out_ << std::fixed << std::setprecision(1);
    for (const auto& [what, worked, passed] : timings::takeWaits())
        out_ << what << ": " << worked << " ms, on the wall " << passed << "\n";
    const Stage::Timings drawn = std::exchange(stage_->timings(), {});
    out_ << (name.empty() ? "pictures" : name) << ": " << drawn.pictures << " drawn, the slowest in " << drawn.slowest << " ms; "
         << timings::memory() << " MB\n";
    stage_->paintsByItself = true;
}
