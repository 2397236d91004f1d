#include "drive/Roam.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/base/View.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/LoadingBar.h"
#include "display/Sight.h"
#include "platform/Text.h"
#include "practice/Rowdy.h"

#include <ostream>
#include <regex>

namespace {

constexpr double stuckMilliseconds = 60'000; // a silent login and a silent load take more than half of that
constexpr int homesick = 100, lost = 900; // steps away from the city
constexpr std::size_t aBox = 6; // has no more than so many things to touch
constexpr int stepsAPicture = 40; // and every pane is painted when it is new

const char* const awkwardTexts[] = {"0", "-1", "1", "7", "120", "99999999999999999999", "1.5", "澜星二队", "追光者", "secret",
    "<u>¤&amp;'\"", "aΩb=c", "/01/61/", "　", "%s\\n🏀",
    "经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理经理"};

bool takesTouch(const DisplayObject& object)
{
    return std::ranges::any_of(std::array {events::click, events::press, events::release, events::doubleTap},
        [&](events::Type type) { return object.hears(type); });
}

// What a listener takes a touch for: itself, or for a large one the nearest part with a name. None: the touch is another's.
const DisplayObject* partOf(const DisplayObject* listener, const DisplayObject* touched, bool large)
{
    const DisplayObject* named = nullptr;
    for (; touched && touched != listener; touched = touched->parent()) {
        if (takesTouch(*touched))
            return nullptr;
        if (large && !named && !touched->name.empty())
            named = touched;
    }
    return touched && named ? named : touched;
}

const std::string& classOf(const DisplayObject& object)
{
    static std::map<const char*, std::string> known;
    std::string& name = known[typeid(object).name()];
    if (name.empty())
        name = plainTypeName(typeid(object).name());
    return name;
}

std::string withoutDigits(std::string words)
{
    std::erase_if(words, [](char one) { return (one >= '0' && one <= '9') || one == '\n'; });
    return words;
}

// Thirty clubs on a map are one kind of thing; the buttons of a box, which have no names, go by their captions.
std::string kindOf(const std::string& name)
{
    return withoutDigits(name.find('/') == name.npos ? name : name.substr(0, name.find(' ')));
}

bool looksLikeWayOut(const std::string& name)
{
    return std::ranges::any_of(std::array {"Close_Btn", "closeBtn", "btn_close", "btn_hide", "exitBtn", "cityBtn"},
        [&](const char* sign) { return name.find(sign) != name.npos; });
}

// A tag from outside that was taken for formatting leaves its sign behind, and one that was escaped twice reads "&gt;".
bool lostATag(const std::string& says)
{
    for (std::size_t at = says.find(practice::rowdy::sign); at != says.npos; at = says.find(practice::rowdy::sign, at + 1))
        if (at == 0 || says[at - 1] != '>')
            return true;
    return false;
}

}

Roam::Roam(Script& script, Ref<Stage> stage, unsigned seed, Game game)
    : script_(script)
    , stage_(std::move(stage))
    , dice_(seed)
    , game_(std::move(game))
{
}

void Roam::go(int steps, std::ostream& out)
{
    const Listening words = Words::onMissing.add([this](const std::string& word) { missingWord_ = word; });
    script_.paintsEachLine = false;
    std::exception_ptr failure;
    int done = 0;
    try {
        act("rolls");
        for (lookAround(); done < steps; ++done) {
            const std::size_t panes = panes_.size();
            step();
            if (panes_.size() > panes || done % stepsAPicture == 0)
                stage_->refresh();
        }
    } catch (const Script::Failed&) {
        out << "# The steps that led there:\n" << text::join(taken_, "\n") << "\n# That was step " << done + 1 << "\n";
        failure = std::current_exception();
    }
    script_.paintsEachLine = true;
    out << "modules: " << text::join({modules_.begin(), modules_.end()}, " ") << "\n";
    out << "panes: " << text::join({panes_.begin(), panes_.end()}, " ") << "\n";
    for (const auto& [field, says] : misfits_)
        out << "does not fit: " << field << " \"" << says << "\"\n";
    out.flush();
    if (failure)
        std::rethrow_exception(failure);
}

// --- The steps ------------------------------------------------------------------------------------------------------

void Roam::act(const std::string& line)
{
    taken_.push_back(line);
    script_.run(line);
    game_.expectNoTrouble();
}

void Roam::pass(double seconds)
{
    act("pass " + text::ofNumber(seconds));
    lookAround();
}

void Roam::step()
{
    if (touchedAmong_ > 0)
        last_->closes = listeners_.size() < std::exchange(touchedAmong_, 0);
    const std::size_t listeners = listeners_.size();
    const std::vector<Target> targets = withinReach();
    expectWayOn(targets);
    if (targets.empty())
        return pass(1);
    const int luck = below(100);
    if (game_.practice && !Global::myTeamInfo && targets.back().name.starts_with("Login")) {
        act("knock");
    } else if (!game_.wayIn.empty() && stepsAway_ == 0 && luck < 50) {
        game_.touched({});
        act(game_.wayIn);
    } else if (luck < 1) {
        game_.touched({});
        pressBack();
    } else if (luck < 3 && game_.practice) {
        act("server bustle");
    } else if (luck < 7) {
        return pass(1 + below(luck == 3 ? 30 : 3));
    } else if (luck < 70 && stage_->focus()) {
        game_.touched({});
        const bool whole = stage_->focus()->text().find(practice::rowdy::sign) != std::string::npos; // he parts no tag from it
        act(luck < 50 ? std::string(luck < 15 && !whole ? "type " : "retype ") + awkwardTexts[below(std::size(awkwardTexts))]
                      : "key enter");
    } else if (stepsAway_ <= homesick || !followHand()) {
        touchedAmong_ = listeners;
        touch(choose(targets), targets[static_cast<std::size_t>(below(static_cast<int>(targets.size())))]);
    }
    pass(below(5) == 0 ? 0.05 : 0.6);
    lastTouch_ = Clock::now();
}

// The guide does not let him go home before he has done what it shows.
bool Roam::followHand()
{
    const std::vector<Ref<DisplayObject>> spots = script_.find("spot");
    if (spots.empty() || below(2) == 0)
        return false;
    const Point place = spots.front()->onStage({});
    game_.touched(place);
    act("poke " + text::ofNumber(std::round(place.x)) + " " + text::ofNumber(std::round(place.y)) + " # spot");
    return true;
}

// It declines to leave the game: a script would go on in a client that has ended.
void Roam::pressBack()
{
    act("key back");
    for (const Ref<DisplayObject>& cross : script_.find("PopBox/boxCross"))
        if (const std::optional<Point> place = script_.reach(cross))
            act("poke " + text::ofNumber(std::round(place->x)) + " " + text::ofNumber(std::round(place->y)));
}

void Roam::touch(const Target& target, const Target& other)
{
    if (last_)
        last_->next = target.control->module;
    last_ = target.control;
    ++touchesIn_[last_->module];
    ++last_->touches;
    ++touchesAway_[kindOf(target.name)];
    const auto pair = [](double x, double y) { return " " + text::ofNumber(x) + " " + text::ofNumber(y); };
    const Point from = target.place;
    const std::string at = pair(from.x, from.y), what = " # " + target.name;
    const int luck = last_->touches == 1 ? 100 : below(100);
    game_.touched(from);
    if (target.pull != Point {})
        act("swipe" + at + pair(std::round(target.pull.x), std::round(target.pull.y)) + what);
    else if (luck < 6)
        act("swipe" + at + pair(other.place.x - from.x, other.place.y - from.y) + what);
    else if (luck < 14)
        act("swipe" + at + pair(below(601) - 300, below(401) - 200) + what);
    else
        act("poke" + at + what);
    if (target.pull != Point {} || luck < 14)
        return;
    const bool waits = luck >= 22;
    if (waits && (!game_.impatient || below(3) > 0))
        return;
    if (waits)
        act("pass " + text::ofNumber((35 + below(56)) / 100.0));
    game_.touchedAgain();
    act("poke" + at + what);
}

// A large listener may stand for many parts, so it is felt at many points; a text at any point, for its links.
std::vector<Roam::Target> Roam::withinReach()
{
    constexpr double areaAPoint = 12'000;
    std::vector<Target> targets;
    const auto add = [&](const Listener& one, const std::string& name, Point place, Point pull) {
        const auto [control, isNew] = controls_.try_emplace(withoutDigits(name));
        control->second.module = one.module;
        if (isNew)
            control->second.opener = last_;
        targets.push_back({name, &control->second, place, pull});
    };
    std::set<const DisplayObject*> felt;
    for (const Listener& one : std::exchange(listeners_, {})) {
        const Rect shown = stage_->childrenDeaf ? Rect {} : sight::onScreen(*one.object);
        const int points = shown.empty() ? 0 : std::min(16, 2 + static_cast<int>(shown.width * shown.height / areaAPoint));
        for (int point = 0; point < points; ++point) {
            const auto part = [&] { return point == 0 && !one.object.as<TextField>() ? 0.5 : (5 + below(90)) / 100.0; };
            const Point place {std::round(shown.x + shown.width * part()), std::round(shown.y + shown.height * part())};
            const Ref<DisplayObject> touched = stage_->touchedAt(place);
            if (point == 0 && one.object.as<TouchScrollPane>() && touched->isInside(one.object.get()))
                for (const int way : {-1, 1})
                    add(one, one.name + (way < 0 ? " on" : " back"), place,
                        {way * shown.width * 0.45, way * shown.height * 0.45});
            const DisplayObject* thing = partOf(one.object.get(), touched.get(), points > 2);
            if (!thing || !felt.insert(thing).second)
                continue;
            add(one, nameOf(one, *thing), place, {});
            if (points == 2)
                break;
        }
    }
    return targets;
}

std::string Roam::nameOf(const Listener& listener, const DisplayObject& part)
{
    if (listener.object.as<Close_Btn>())
        return listener.module + " Close_Btn";
    if (&part != listener.object.get())
        return listener.name + "/" + part.name;
    const std::string says = withoutDigits(sight::textOf(listener.object));
    return listener.name + (says.empty() || text::length(says) > 6 ? "" : " " + says);
}

const Roam::Target& Roam::choose(const std::vector<Target>& targets)
{
    // Far from home it does what a manager does: he taps crosses and doors, and answers what they ask this way or that.
    if (stepsAway_ > 2 * homesick && below(2) == 0) {
        std::vector<const Target*> ways;
        for (const Target& target : targets)
            if (targets.size() <= aBox || looksLikeWayOut(target.name))
                ways.push_back(&target);
        if (!ways.empty())
            return *ways[static_cast<std::size_t>(below(static_cast<int>(ways.size())))];
    }
    for (auto& [name, control] : controls_)
        control.leadsOn = false;
    for (auto& [name, control] : controls_)
        if (control.touches == 0)
            for (Control* way = control.opener; way && !way->leadsOn; way = way->opener)
                way->leadsOn = true;
    std::vector<double> wear;
    for (const Target& target : targets) {
        const Control& control = *target.control;
        const bool passage = control.next.empty() || control.next == "City" || control.next == "Main";
        const double crowded = passage ? 1 : 0.3 + touchesIn_[control.next] / 40.0;
        const double used = stepsAway_ > homesick ? (touchesAway_[kindOf(target.name)] + 1) * (control.closes ? 0.1 : 1)
                                                  : control.touches * (control.leadsOn ? 0.3 : 1) * crowded + 0.3;
        wear.push_back(used * (1 + below(200) / 100.0));
    }
    return targets[static_cast<std::size_t>(std::ranges::min_element(wear) - wear.begin())];
}

// --- What it watches for --------------------------------------------------------------------------------------------

void Roam::expectWayOn(const std::vector<Target>& targets)
{
    if (targets.empty() && Clock::now() - lastTouch_ > stuckMilliseconds)
        throw Script::Failed("nothing could be touched for a minute");
    if (LoadingBar::loadUse == 0)
        lastClear_ = Clock::now();
    if (Clock::now() - lastClear_ > stuckMilliseconds)
        throw Script::Failed("the overlay stays");
    const auto inCity = [](const Target& target) { return target.name.starts_with("city::"); };
    if (std::ranges::any_of(targets, inCity)) {
        stepsAway_ = 0;
        touchesAway_.clear();
    } else if (++stepsAway_ > lost) {
        throw Script::Failed("it found no way back to the city in " + std::to_string(lost) + " steps");
    }
}

void Roam::lookAround()
{
    game_.expectNoTrouble();
    if (!missingWord_.empty())
        throw Script::Failed("the word " + missingWord_ + " is missing");
    listeners_.clear();
    for (const Ref<DisplayObject>& child : stage_->children())
        lookAt(child, "", "");
}

// What has no name goes by that of the nearest thing around it that has one.
void Roam::lookAt(const Ref<DisplayObject>& object, const std::string& pane, const std::string& named)
{
    if (!object->visible())
        return;
    const std::string& name = object->name.empty() ? named : object->name;
    const auto fullName = [&] { return (pane.empty() ? "" : pane + "/") + name; };
    const auto* const container = dynamic_cast<const Container*>(object.get());
    const auto* const field = container ? nullptr : dynamic_cast<const TextField*>(object.get());
    if (takesTouch(*object) || (field && (field->input() || field->hasLinks())))
        listeners_.push_back({object, fullName(), lookingAt_});
    if (field && !field->input())
        proofread(*field, fullName());
    if (!container)
        return;
    const std::string& kind = typeid(*container) == typeid(View) ? container->symbol : classOf(*container);
    const bool isPane = kind.find("::") != kind.npos || kind.starts_with("Login") || dynamic_cast<const View*>(container);
    if (isPane && !panes_.contains(kind) && sight::seen(*container))
        panes_.insert(kind);
    const std::string outer = lookingAt_;
    if (const auto* const module = dynamic_cast<const Module*>(container))
        modules_.insert(lookingAt_ = module->moduleName());
    for (const Ref<DisplayObject>& child : container->children())
        lookAt(child, isPane ? kind : pane, name);
    lookingAt_ = outer;
}

void Roam::proofread(const TextField& field, const std::string& name)
{
    static const std::regex raw(R"(\{\d\}|</?(font|b|br|p|a)[ />])");
    constexpr double slack = 4; // the margins of the letters
    const std::string says = field.text();
    if (says.empty() || read_[&field] == says || !sight::seen(field))
        return;
    read_[&field] = says;
    if (lostATag(says))
        throw Script::Failed(name + " takes a tag from outside for formatting: \"" + says + "\"");
    if (says.find(practice::rowdy::sign) == says.npos && says.find_first_of("{<") != says.npos && std::regex_search(says, raw))
        throw Script::Failed("\"" + says + "\" can be read");
    static const std::regex absurd(R"(\d{10}|\d{9}…|2147(4|…))"); // of the mischief "numbers"
    if (std::regex_search(says, absurd))
        return;
    const Rect box = field.boundsIn(nullptr);
    // Only what another manager wrote may be cut off.
    const bool foreign = says.find(practice::rowdy::sign) != says.npos || says.find(practice::rowdy::wideName, 0, 6) != says.npos;
    const bool cut = says.ends_with("…") && field.html().find("size='12'") != says.npos && !foreign;
    if (cut || field.textWidth() > box.width || field.textHeight() > box.height + slack)
        misfits_[name] = text::part(text::replaced(says, "\n", " "), 0, 40);
}
