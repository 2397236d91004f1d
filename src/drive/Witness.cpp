#include "drive/Witness.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/SocketVO.h"
#include "common/kit/windows/AlertBox.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/Player.h"
#include "display/Sight.h"
#include "drive/Script.h"
#include "drive/serviceNames.h"
#include "engine/link/SocketProxy.h"
#include "platform/Text.h"
#include "practice/PracticeServer.h"

#include <ostream>

namespace {

constexpr double betweenLooks = 200, soon = 1500, lately = 60'000; // milliseconds
constexpr double betweenFeels = 20, aGlance = 300;

// What other clubs ask: the push that asks and the one that calls it off, and what answers.
struct Question {
    int asks, calledOff, yes, no;
};
constexpr Question questions[] {
    {Service::RECEIVEPKAPPLY, Service::RECEIVECANELPKAPPLY, Service::AGREEPKAPPLY, Service::REFUSEPKAPPLY},
    {Service::AcceptSwapApply, Service::AcceptCancelApply, Service::AgreeSwapApply, Service::RefuseSwapApply},
    {Service::RECEIVETOLEAGUE, 0, Service::AGREEJOINLEAGUE, Service::REFUSEJOINLEAGUE},
};

bool mentions(const std::string& words, std::initializer_list<std::string> parts)
{
    return std::ranges::any_of(parts, [&](const std::string& part) { return !part.empty() && words.find(part) != words.npos; });
}

std::string requestText(const Value& fields)
{
    std::vector<std::string> pairs;
    for (const auto& [key, value] : *fields.table())
        pairs.push_back(key + "=" + value.text());
    return text::join(pairs, Constants::KEY);
}

}

Witness::Witness(PracticeServer& server, std::vector<std::string>& reports)
    : server_(server)
    , reports_(reports)
{
    EngineInter::onSent.add(this, [this](const SocketVO& asked) { sent(asked); });
    SocketProxy::onSpoilt.add(this, [this](int type) { spoilt(type); });
    server.mischief.onDone.add(
        this, [this](const std::string& what, const std::string& where) { mischief(what, text::toInt(where)); });
    server.onPush.add(this, [this](int type) { pushed(type); });
    server.onReply.add(this, [this](int type, const practice::Reply& reply) { replied(type, reply); });
    AlertBox::onShown.add(this, [this](const std::string& words) { toasted(words); });
    every(betweenLooks, this, [this] { look(); });
    if (isSlow())
        every(betweenFeels, this, [this] { feel(); });
}

void Witness::touched(Point place)
{
    look();
    finger_ = place;
    feel();
    meant_ = lies_;
    spent_.clear();
    guesses_ = false;
}

void Witness::touchedAgain()
{
    feel();
    const double now = Clock::now(), toRead = isSlow() ? aGlance : 0;
    const bool other = lies_ != meant_, couldRead = now - liesSince_ >= toRead - 2 * betweenFeels;
    std::erase_if(spent_, [&](const Spent& one) { return now - one.answered >= toRead || (other && couldRead); });
    guesses_ = isSlow() && (!spent_.empty() || (other && !couldRead));
    meant_ = lies_;
}

bool Witness::isSlow() const
{
    return server_.mischief.number("lag") > 0;
}

// What takes the finger goes by its name and its words without the figures, in a box by all that the box says.
void Witness::feel()
{
    Ref<DisplayObject> thing(&Global::stage->liesAt(finger_));
    while (thing->parent() && !thing->hears(events::press) && !thing->hears(events::click) && !thing->hears(events::release))
        thing = thing->parent();
    std::string lies = thing->parent() ? thing->name + " " + text::replaced(sight::textOf(thing), "\n", " ") : "";
    std::erase_if(lies, [](char one) { return one >= '0' && one <= '9'; });
    if (const Ref<DisplayObject> box = Global::stage->find("PopBox"); box && thing->isInside(box.get()))
        lies += " in " + text::replaced(boxWords(), "\n", " ");
    const auto known = static_cast<std::size_t>(std::ranges::mismatch(lies_, lies).in1 - lies_.begin());
    const bool spoken = !thing->button && known > thing->name.size() && lies.ends_with(lies_.substr(known)); // letter by letter
    if (lies != lies_ && !spoken)
        liesSince_ = Clock::now();
    lies_ = std::move(lies);
}

void Witness::pushed(int type)
{
    const std::string name = serviceName(type);
    std::erase_if(dues_, [&](const Due& due) { return due.what == "silent " + name || due.what == "late " + name; });
    for (const Question& one : questions)
        if (type == one.asks) {
            ++questions_[one.asks];
            boxAt_ = Clock::now() + server_.mischief.number("lag"); // it is on its way
        } else if (type == one.calledOff)
            --questions_[one.asks];
}

void Witness::sent(const SocketVO& asked)
{
    asked_.insert(asked.service);
    for (const Question& one : questions)
        if (asked.service == one.yes || asked.service == one.no)
            --questions_[one.asks];
    Volley& volley = last_[asked.service];
    if (volley.at != Clock::now())
        volley = {Clock::now(), server_.asked.size(), asked.moduleName};
    volley.requests.push_back({asked.awaited, asked.spends});
    if (!asked.spends) {
        free_.insert(std::to_string(asked.service) + " " + asked.str);
        return;
    }
    ++counts_["spending"];
    if (guesses_ && Global::stage->inHand())
        trouble_ = serviceName(asked.service) + " went out by another tap on " + lies_
            + ", before he could read what came of the first";
    const auto same = [&](const Spent& one) { return one.type == asked.service && one.text == asked.str; };
    if (std::ranges::any_of(spent_, same))
        trouble_ = serviceName(asked.service) + " went out twice for one tap";
    spent_.push_back({asked.service, asked.str});
}

void Witness::replied(int type, const practice::Reply& reply)
{
    const auto waits = [&](const Spent& one) { return one.type == type && one.answered == never; };
    if (const auto asked = std::ranges::find_if(spent_, waits); asked != spent_.end())
        asked->answered = Clock::now() + server_.mischief.number("lag");
    if (reply.message == "DefaultData" && !Global::error(reply.fields["val"].text()).empty())
        costNothing(type);
    else if (!Constants::isQuestion(type)) // only a code that the client knows is a no
        std::erase_if(dues_, [&](const Due& due) { return due.what == "refuse " + serviceName(type); });
}

void Witness::costNothing(int type)
{
    std::erase_if(spent_, [&](const Spent& one) { return one.type == type; });
}

Witness::Request Witness::lastHeard(int type)
{
    const Volley& volley = last_[type];
    const auto heard = std::count_if(server_.asked.begin() + static_cast<std::ptrdiff_t>(volley.heardBefore), server_.asked.end(),
        [type](const auto& one) { return one.service == type; });
    if (volley.requests.empty())
        return {};
    return volley.requests[std::clamp<std::size_t>(static_cast<std::size_t>(heard), 1, volley.requests.size()) - 1];
}

void Witness::mischief(const std::string& what, int type)
{
    ++counts_[what];
    const double now = Clock::now();
    mischiefAt_ = now;
    if (what == "garbage" || what == "half" || what == "numbers" || what == "broken-zip") {
        broken_[type] = now;
        if (questions_.contains(type))
            --questions_[type]; // nobody could read it
        // A refusal of this moment may stand in a push, or be for a room that has closed.
        if (!last_.contains(type) || !EngineInter::checkModule(last_[type].module))
            std::erase_if(dues_, [&](const Due& due) { return due.from == now && due.what.starts_with("refuse"); });
    }
    if (what == "refuse") {
        refused_[type] = now;
        costNothing(type);
    }
    if (what == "broken-zip")
        ++unreported_[type];
    const bool silence = what == "silent" || what == "late";
    if (silence)
        silentAt_ = now;

    const std::string it = what + " " + serviceName(type);
    if (what == "late")
        std::erase_if(dues_, [&](const Due& due) { return due.what == "refuse " + serviceName(type); });
    if (what.starts_with("cut")) // he hears of that instead
        dues_.clear();
    if (!Global::centerMain)
        return;
    if (what.starts_with("cut") || (what == "refuse" && lastHeard(type).spends))
        dues_.push_back({it, now, now + soon});
    else if (silence && lastHeard(type).awaited)
        dues_.push_back({it, now + LoadingBar::patience, now + LoadingBar::patience + soon});
}

void Witness::spoilt(int type)
{
    const auto among = [&](const std::map<int, double>& times) {
        return times.contains(type) && Clock::now() - times.at(type) <= 2 * LoadingBar::patience;
    };
    if (reports_.empty())
        return;
    // To what has no way to say no, a refusal is a record of the wrong kind.
    const bool wrongKind = among(refused_) && mentions(reports_.back(), {"Bad data format", "wire type"});
    if (!among(broken_) && !wrongKind)
        return;
    if (reports_.back().ends_with("cannot be unpacked"))
        --unreported_[type];
    reports_.pop_back();
    ++counts_["reported"];
}

void Witness::excuseGuide()
{
    constexpr int onCourt = 5;
    const bool noSubstitute = Player::myPlayers.count() <= onCourt; // he has let them all go
    const auto inOrder = [&](const std::string& report) {
        return report.starts_with("The guide passes over")
            && (mentions(report, {"leads nowhere"}) || (noSubstitute && mentions(report, {"courtBack/advised"}))
                || Clock::now() - mischiefAt_ < lately);
    };
    if (const std::size_t count = std::erase_if(reports_, inOrder))
        counts_["passed-over"] += static_cast<int>(count);
}

void Witness::toasted(const std::string& words)
{
    const bool ofSilence = words == Global::word("noAnswer");
    if (ofSilence && Clock::now() - silentAt_ > 3 * LoadingBar::patience)
        trouble_ = "a request that the manager waits for has no answer";
    std::erase_if(dues_, [&](const Due& due) {
        const bool silence = due.what.starts_with("silent") || due.what.starts_with("late");
        return silence == ofSilence && Clock::now() >= due.from - betweenLooks;
    });
}

std::string Witness::boxWords()
{
    const Ref<DisplayObject> box = Global::stage->find("PopBox");
    return box ? sight::textOf(box) : "";
}

// While none is on the screen, all must have been answered.
void Witness::lookForQuestions()
{
    if (!Global::centerMain || !SocketProxy::getInstance()->connected())
        questions_.clear();
    if (!boxWords().empty())
        boxAt_ = std::max(boxAt_, Clock::now());
    for (auto& [type, open] : questions_)
        if (open = std::max(0, open); open > 0 && Clock::now() - boxAt_ > soon)
            trouble_ = "a question of another club went unanswered: " + serviceName(type);
}

void Witness::look()
{
    const double now = Clock::now();
    lookForQuestions();
    if (!SocketProxy::getInstance()->connected()) {
        mischiefAt_ = now; // a cut lasts until he reconnects
        unreported_.clear();
    }
    std::erase_if(dues_, [&](Due& due) {
        const std::string box = boxWords(), before = std::exchange(due.box, box);
        // While the link is down, one box asks about it, however often it breaks.
        const bool byBox = !box.empty() && (box != before || !SocketProxy::getInstance()->connected());
        const bool byWords = due.what.starts_with("refuse")
            && mentions(sight::textOf(Ref<DisplayObject>(Global::stage)), {Global::error("100001")});
        return !Global::centerMain || (byBox && now >= due.from - betweenLooks) || byWords;
    });
    for (const Due& due : dues_)
        if (now > due.until)
            trouble_ = "the manager was not told of: " + due.what;
    for (const auto& [type, count] : unreported_)
        if (count > 0)
            trouble_ = "it was not reported that " + serviceName(type) + " cannot be unpacked";
}

void Witness::expectNoTrouble() const
{
    if (!trouble_.empty())
        throw Script::Failed(trouble_);
    for (const auto& [type, fields] : server_.costly)
        if (free_.contains(std::to_string(type) + " " + requestText(fields)))
            throw Script::Failed(serviceName(type) + " took something from the club, and was sent without saying that it spends");
}

void Witness::print(std::ostream& out) const
{
    for (const int type : asked_)
        out << "asked: " << serviceName(type) << "\n";
    for (const auto& [what, count] : counts_)
        out << "met: " << count << " " << what << "\n";
}
