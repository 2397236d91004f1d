#include "platform/Loop.h"

#include "platform/Http.h"
#include "platform/Traffic.h"

#include <poll.h>
#include <unistd.h>

#include <chrono>
#include <cmath>
#include <deque>
#include <iostream>
#include <map>
#include <optional>
#include <unordered_map>
#include <unordered_set>
#include <vector>

namespace {

struct Due {
    double at;
    unsigned order; // of timers due at the same time, the one set first runs first
    friend bool operator<(const Due& a, const Due& b) { return a.at != b.at ? a.at < b.at : a.order < b.order; }
};

struct Alarm {
    TimerId id;
    double period; // 0: once
    bool owned;
    Weak<const Counted> owner;
    Task task;
    Through through;
};

struct Watch {
    bool reading;
    bool writing;
    unsigned generation;
    std::function<void(bool, bool)> ready;
};

struct State {
    std::deque<Task> posted;
    std::map<Due, Alarm> alarms;
    std::unordered_map<TimerId, Due> dueOf;
    unsigned nextOrder = 0;
    TimerId nextId = 0;
    std::unordered_map<int, Watch> watches;
    unsigned nextGeneration = 0;
    std::vector<Task> sources;
    std::vector<Counted*> buried;
    int depth = 0;
    int underWay = 0;
    std::size_t carried = 0; // by sockets and by what else is under way, at the last look
    int looks = 0; // since that changed
    bool stirred = false; // something was sent, or a socket came or went, since all was last still
    bool quit = false;
    bool byHand = false;
    double handTime = 0;
    std::optional<double> handAhead; // of the real clock, while it keeps pace with that
    std::function<void(const std::string&)> reportListener;
};

State& state()
{
    static auto* state = new State; // outlives every static that still uses it
    return *state;
}

void cancelWhere(bool (*ends)(const Alarm&))
{
    std::vector<TimerId> ending;
    for (const auto& [due, alarm] : state().alarms)
        if (ends(alarm))
            ending.push_back(alarm.id);
    for (const TimerId id : ending)
        cancel(id);
}

// The task of a timer knows the address of its owner, so a leak check would take an owner that nobody else knows for one
// that is in use.
const struct LastRites {
    ~LastRites()
    {
        cancelWhere([](const Alarm& alarm) { return alarm.owned; });
    }
} lastRites;

double realNow()
{
    static const auto start = std::chrono::steady_clock::now();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

// What moves inside this machine arrives within microseconds, or a little later when others keep it busy. What has not
// moved for so many looks, a millisecond apart, never will: time by hand goes on without it.
constexpr int patience = 2000;

// A date that tests can rely on: 1 March 2024, 04:00 UTC.
constexpr double handDate = 1709265600000.0;

void emptyGraves(void (*end)(Counted*))
{
    State& s = state();
    while (!s.buried.empty()) {
        std::vector<Counted*> now;
        now.swap(s.buried);
        // Objects may be named twice: held again after the first burial and let go once more.
        std::vector<Counted*> gone;
        std::unordered_set<Counted*> named;
        for (Counted* object : now)
            if (!object->inUse() && named.insert(object).second)
                gone.push_back(object);
        for (Counted* object : gone)
            end(object);
    }
}

void setAlarm(Alarm alarm, double at)
{
    State& s = state();
    const Due due {at, ++s.nextOrder};
    s.dueOf[alarm.id] = due;
    s.alarms.emplace(due, std::move(alarm));
}

// Runs the timer that is due first, if it is due by the time given.
bool runAlarm(double by)
{
    State& s = state();
    const auto first = s.alarms.begin();
    if (first == s.alarms.end() || first->first.at > by)
        return false;
    const double at = first->first.at;
    if (s.byHand)
        s.handTime = std::max(s.handTime, at);
    Alarm alarm = std::move(first->second);
    s.alarms.erase(first);
    s.dueOf.erase(alarm.id);
    const Ref<const Counted> owner = alarm.owner.lock();
    if (alarm.owned && !owner)
        return true;
    if (alarm.period > 0) {
        // A timer that fell behind (the device slept, a screen shows fewer pictures a second) goes on from now instead of
        // catching up.
        const double next = at + alarm.period, behind = std::min(alarm.period, 1000.0);
        setAlarm(alarm, next > Clock::now() - behind ? next : Clock::now() + alarm.period);
    }
    Loop::event("timer", alarm.task);
    return true;
}

bool runPosted()
{
    State& s = state();
    if (s.posted.empty())
        return false;
    const Task task = std::move(s.posted.front());
    s.posted.pop_front();
    Loop::event("event", task);
    return true;
}

bool runReady(int waitMilliseconds)
{
    State& s = state();
    std::vector<pollfd> polled;
    std::vector<unsigned> generations;
    polled.reserve(s.watches.size());
    for (const auto& [descriptor, watch] : s.watches) {
        const auto events = static_cast<short>((watch.reading ? POLLIN : 0) | (watch.writing ? POLLOUT : 0));
        polled.push_back({descriptor, events, 0});
        generations.push_back(watch.generation);
    }
    if (::poll(polled.data(), polled.size(), waitMilliseconds) <= 0)
        return false;
    bool any = false;
    for (std::size_t i = 0; i < polled.size(); ++i) {
        if (polled[i].revents == 0)
            continue;
        const auto found = s.watches.find(polled[i].fd);
        if (found == s.watches.end() || found->second.generation != generations[i])
            continue; // an earlier event of this round ended or replaced it
        const auto ready = found->second.ready;
        const short happened = polled[i].revents;
        const bool broken = happened & (POLLERR | POLLHUP | POLLNVAL);
        any = true;
        Loop::event("socket", [&] { ready(broken || (happened & POLLIN), broken || (happened & POLLOUT)); });
    }
    return any;
}

std::vector<int> watched()
{
    std::vector<int> descriptors;
    for (const auto& [descriptor, watch] : state().watches)
        descriptors.push_back(descriptor);
    return descriptors;
}

void askSources()
{
    const auto sources = state().sources;
    for (const Task& source : sources)
        Loop::event("input", source);
}

}

double Clock::now()
{
    const State& s = state();
    return s.byHand && !s.handAhead ? s.handTime : realNow() + s.handAhead.value_or(0);
}

double Clock::date()
{
    if (state().byHand)
        return handDate + now();
    return std::floor(std::chrono::duration<double, std::milli>(std::chrono::system_clock::now().time_since_epoch()).count());
}

bool Clock::byHand()
{
    return state().byHand;
}

void Clock::takeInHand()
{
    state().byHand = true;
}

void Loop::run()
{
    State& s = state();
    s.quit = false;
    while (!s.quit) {
        askSources();
        while (!s.quit && runPosted()) { }
        // What falls due meanwhile waits for the next round: slow pictures must not keep the finger waiting.
        const double due = Clock::now();
        while (!s.quit && runAlarm(due)) { }
        if (s.quit || !s.posted.empty())
            continue;
        const double next = s.alarms.empty() ? 50 : s.alarms.begin()->first.at - Clock::now();
        // What has no descriptor to wait on is asked in each round, and at least once a tick of the stage.
        const double most = s.sources.empty() ? 1000 : 34;
        runReady(static_cast<int>(std::ceil(std::clamp(next, 0.0, most))));
    }
}

void Loop::quit()
{
    state().quit = true;
}

void Loop::takeClockInHand()
{
    Clock::takeInHand();
}

void Loop::settle()
{
    State& s = state();
    askSources();
    for (;;) {
        if (runPosted() || runReady(0))
            continue;
        const std::size_t carried = s.byHand ? static_cast<std::size_t>(s.underWay) + onTheWay(watched()) : 0;
        if (std::exchange(s.carried, carried) != carried)
            s.looks = 0;
        if (carried == 0) {
            if (runReady(0)) // what arrived since the last look can be read now
                continue;
            s.stirred = false;
            return;
        }
        if (++s.looks > patience)
            return;
        askSources();
        runReady(1);
    }
}

void Loop::pass(double milliseconds)
{
    State& s = state();
    if (!s.byHand) {
        const double end = Clock::now() + milliseconds;
        while (Clock::now() < end) {
            settle();
            while (runAlarm(Clock::now())) { }
            runReady(1);
        }
        return;
    }
    const double end = s.handTime + milliseconds;
    settle();
    while (runAlarm(end))
        if (s.stirred || s.underWay > 0 || !s.posted.empty())
            settle();
    s.handTime = std::max(s.handTime, end);
}

void Loop::passSlowly(double milliseconds)
{
    State& s = state();
    s.handAhead = Clock::now() - realNow();
    laterAnyway(milliseconds, quit, Through::always);
    run();
    s.handTime = Clock::now();
    s.handAhead.reset();
}

void Loop::post(Task task)
{
    state().posted.push_back(std::move(task));
}

bool Loop::event(std::string_view what, const Task& task)
{
    State& s = state();
    ++s.depth;
    bool good = true;
    try {
        task();
    } catch (...) {
        good = false;
        report(std::string(what) + ": " + currentProblem());
    }
    if (--s.depth == 0)
        emptyGraves([](Counted* object) { object->end(); });
    return good;
}

void Loop::bury(Counted* object)
{
    State& s = state();
    if (s.depth > 0)
        s.buried.push_back(object);
    else
        object->end();
}

void Loop::watch(int descriptor, bool reading, bool writing, std::function<void(bool, bool)> ready)
{
    State& s = state();
    s.watches[descriptor] = {reading, writing, ++s.nextGeneration, std::move(ready)};
    stir();
}

void Loop::unwatch(int descriptor)
{
    state().watches.erase(descriptor);
    stir();
}

void Loop::stir()
{
    state().stirred = true;
}

void Loop::ask(Task source)
{
    state().sources.push_back(std::move(source));
}

void Loop::underWay(int change)
{
    state().underWay += change;
}

TimerId later(double milliseconds, const Counted* owner, Task task, Through through)
{
    State& s = state();
    const TimerId id = ++s.nextId;
    setAlarm({id, 0, owner != nullptr, Weak<const Counted>(owner), std::move(task), through},
        Clock::now() + std::max(0.0, milliseconds));
    return id;
}

TimerId laterAnyway(double milliseconds, Task task, Through through)
{
    return later(milliseconds, nullptr, std::move(task), through);
}

TimerId every(double milliseconds, const Counted* owner, Task task)
{
    State& s = state();
    const TimerId id = ++s.nextId;
    const double period = std::max(1.0, milliseconds);
    setAlarm({id, period, owner != nullptr, Weak<const Counted>(owner), std::move(task), Through::always}, Clock::now() + period);
    return id;
}

void cancel(TimerId timer)
{
    State& s = state();
    const auto due = s.dueOf.find(timer);
    if (due == s.dueOf.end())
        return;
    // The task may hold the last use of something whose end cancels timers in turn.
    const auto alarm = s.alarms.extract(due->second);
    s.dueOf.erase(due);
}

void cancelUntilLogin()
{
    cancelWhere([](const Alarm& alarm) { return alarm.through == Through::untilLogin; });
    http::cancelUntilLogin();
}

void report(std::string_view line)
{
    if (const auto& listener = state().reportListener)
        listener(std::string(line));
    else
        std::cerr << line << '\n';
}

void reportTo(std::function<void(const std::string&)> listener)
{
    state().reportListener = std::move(listener);
}

std::string currentProblem()
{
    try {
        throw;
    } catch (const std::exception& problem) {
        return problem.what();
    } catch (...) {
        return "unknown problem";
    }
}
