#include "practice/PracticeServer.h"

#include "platform/Files.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Clubs.h"
#include "practice/Hooks.h"
#include "practice/League.h"
#include "practice/Orders.h"
#include "practice/Pictures.h"

#include <ctime>

using namespace practice;

namespace {

constexpr double beijing = 8 * 3600 * 1000.0;

}

PracticeServer::PracticeServer(int webPort, int gamePort)
    : web_(webPort, [this](const WebCall& call) { return serve(call); })
    , door_(TcpDoor::make("127.0.0.1", gamePort, [this](Ref<TcpLink> link) {
        if (!mischief.happens("cut-greeting", ""))
            guests_.push_back(make<Guest>(*this, link));
    }))
{
    awaitMidnight();
}

PracticeServer::~PracticeServer()
{
    for (const TimerId timer : timers_)
        cancel(timer);
}

std::string PracticeServer::order(const std::string& line)
{
    watchTheDay();
    Club club;
    for (const Club& one : clubs::all(*this))
        if (!one.neighbour())
            club = one;
    for (const Ref<Guest>& guest : guests_)
        if (guest->club)
            club = guest->club;
    return Orders::obey(*this, club, line);
}

void PracticeServer::goOn(Value remembered)
{
    memory = std::move(remembered);
    OnReturn::run(*this);
    watchTheDay();
}

// --- Who is there ---

void PracticeServer::push(int service, const Reply& record)
{
    for (const Ref<Guest>& guest : guests())
        guest->push(service, record);
}

void PracticeServer::hangUp()
{
    for (const Ref<Guest>& guest : guests())
        guest->hangUp();
}

void PracticeServer::leave(const Guest* guest)
{
    const Club club = guest->club;
    if (std::erase_if(guests_, [guest](const Ref<Guest>& one) { return one == guest; }) > 0 && club && !club.online())
        OnLeave::run(club);
}

// --- Time ---

double PracticeServer::now() const
{
    return std::floor(Clock::date()) + memory["skipped"].number();
}

double PracticeServer::left(double until, double atMost) const
{
    const double left = until - now();
    return left > atMost ? 0 : std::max(0.0, left);
}

int PracticeServer::day() const
{
    return static_cast<int>((now() + beijing) / aDay);
}

std::string PracticeServer::date(double moment)
{
    const auto seconds = static_cast<std::time_t>((moment + beijing) / 1000);
    std::tm parts {};
    ::gmtime_r(&seconds, &parts);
    char text[32];
    std::strftime(text, sizeof text, "%Y-%-m-%-d %H:%M:%S", &parts);
    return text;
}

void PracticeServer::skip(double milliseconds)
{
    watchTheDay();
    memory.set("skipped", memory["skipped"].number() + milliseconds);
    watchTheDay();
}

// On time, as prices change with the day. The device may have slept or its clock been set, so it looks each minute.
void PracticeServer::awaitMidnight()
{
    constexpr double aMinute = 60'000;
    later(std::min(aMinute, aDay - std::fmod(now() + beijing, aDay)), [this] {
        watchTheDay();
        awaitMidnight();
    });
}

void PracticeServer::watchTheDay()
{
    const Value last = memory["day"];
    memory.set("day", day());
    league::turnTo(day());
    if (!last.none() && last.integer() < day())
        OnNewDay::run(*this);
}

TimerId PracticeServer::later(double milliseconds, Task task)
{
    const auto id = std::make_shared<TimerId>();
    const Task due = [this, id, task = std::move(task)] {
        timers_.erase(*id);
        task();
    };
    *id = laterAnyway(milliseconds, due, Through::always);
    timers_.insert(*id);
    return *id;
}

void PracticeServer::every(double milliseconds, Task task)
{
    later(milliseconds, [this, milliseconds, task] {
        every(milliseconds, task);
        task();
    });
}

int PracticeServer::random(int below)
{
    if (below < 1)
        throw std::out_of_range("there is nothing to choose from");
    return static_cast<int>(generator() % static_cast<unsigned>(below));
}

// --- Answers ---

Reply PracticeServer::answer(Guest& guest, int service, const Value& asked)
{
    watchTheDay();
    if (const Answers::Answer* const answer = Answers::of(service)) {
        const int before = takings;
        const Reply reply = (*answer)(guest, asked);
        if (takings > before)
            onCost(service);
        return reply;
    }
    const std::string type = std::to_string(service) + "-";
    for (const std::string& file : files::list(PRACTICE_DATA))
        if (file.starts_with(type) && file.ends_with(".json")) {
            const std::string name = file.substr(0, file.size() - 5);
            return {name.substr(type.size()), data(name)};
        }
    unanswered.push_back(service);
    return nothing;
}

WebReply PracticeServer::serve(const WebCall& call)
{
    if (call.path == "/practice") {
        behave();
        std::string said;
        try {
            for (const std::string& line : text::split(call.fields["order"].text(), ","))
                if (!line.empty())
                    said += order(line);
        } catch (const std::exception& wrong) {
            return {.status = 400, .body = wrong.what()};
        }
        return {.body = said.empty() ? "as you wish" : said};
    }
    if (mischief.happens("web-silent", call.path))
        return {.status = 0};
    if (mischief.happens("web-cut", call.path))
        return {.status = -1};
    if (mischief.happens("web-error", call.path))
        return {.status = 500, .body = "out of order"};
    if (mischief.happens("web-garbage", call.path))
        return {.body = "{\"ret\": "};
    if (const auto png = call.path.starts_with("/images/") ? picture(call.path) : std::nullopt)
        return {.body = *png, .kind = "image/png"};
    const Pages::Page* const page = Pages::of(call.path);
    if (!page)
        return {.status = 404, .body = "there is no " + call.path};
    const Value said = (*page)(*this, call.fields);
    if (said.isTable())
        return {.body = json::write(said), .kind = "application/json; charset=utf-8"};
    return {.body = said.text()};
}
