#include "drive/Witness.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/SocketVO.h"
#include "common/kit/windows/AlertBox.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/Player.h"
#include "display/Sight.h"
#include "drive/serviceNames.h"
#include "engine/link/SocketProxy.h"
#include "platform/Text.h"
#include "practice/PracticeServer.h"

#include <ostream>

namespace {

constexpr double betweenLooks = 50, soon = 1500, lately = 60'000; // milliseconds
constexpr double betweenFeels = 20, aGlance = 300;

// The push by which another club asks, and what ends such a question: it is called off, or answered.
const std::map<int, std::set<int>> questions {
    {Service::RECEIVEPKAPPLY, {Service::RECEIVECANELPKAPPLY, Service::AGREEPKAPPLY, Service::REFUSEPKAPPLY}},
    {Service::AcceptSwapApply, {Service::AcceptCancelApply, Service::AgreeSwapApply, Service::RefuseSwapApply}},
    {Service::RECEIVETOLEAGUE, {Service::AGREEJOINLEAGUE, Service::REFUSEJOINLEAGUE}},
};

bool isRefusal(const practice::Reply& reply)
{
    return reply.message == "DefaultData" && !Global::error(reply.fields["val"].text()).empty();
}

bool isSilence(const std::string& mischief)
{
    return mischief == "silent" || mischief == "late";
}

std::string boxWords()
{
    const Ref<DisplayObject> box = Global::stage->find("PopBox");
    return box ? sight::textOf(box) : "";
}

}

// --- Taps that pay --------------------------------------------------------------------------------------------------

PaidTaps::PaidTaps(PracticeServer& server)
    : lag_(server.mischief.number("lag"))
{
    EngineInter::onSent.add(this, [this](const SocketVO& asked) { sent(asked); });
    server.onReply.add(this, [this](int type, const practice::Reply& reply) { replied(type, isRefusal(reply)); });
    server.mischief.onDone.add(this, [this](const std::string& what, const std::string& where) {
        if (what == "refuse")
            replied(text::toInt(where), true);
    });
    server.onCost.add(this, [this](int type) {
        if (free_.contains(type))
            report(serviceName(type) + " took something from the club, and was sent without saying that it spends");
    });
    if (lag_ > 0)
        every(betweenFeels, this, [this] { feel(); });
}

void PaidTaps::touched(Point place)
{
    finger_ = place;
    feel();
    meant_ = lies_;
    spent_.clear();
    guesses_ = false;
}

void PaidTaps::touchedAgain()
{
    feel();
    const double now = Clock::now(), toRead = lag_ > 0 ? aGlance : 0;
    const bool other = lies_ != meant_, couldRead = now - liesSince_ >= toRead - 2 * betweenFeels;
    std::erase_if(spent_, [&](const Spent& one) { return now - one.answered >= toRead || (other && couldRead); });
    guesses_ = lag_ > 0 && (!spent_.empty() || (other && !couldRead));
    meant_ = lies_;
}

// What takes the finger goes by its name and its words without the figures, in a box by all that the box says.
void PaidTaps::feel()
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

void PaidTaps::sent(const SocketVO& asked)
{
    if (!asked.spends)
        return void(free_.insert(asked.service));
    free_.erase(asked.service);
    if (guesses_ && Global::stage->inHand())
        report(serviceName(asked.service) + " went out by another tap on " + lies_
            + ", before he could read what came of the first");
    const auto same = [&](const Spent& one) { return one.type == asked.service && one.text == asked.str; };
    if (std::ranges::any_of(spent_, same))
        report(serviceName(asked.service) + " went out twice for one tap");
    spent_.push_back({asked.service, asked.str});
}

void PaidTaps::replied(int type, bool refused)
{
    if (refused)
        std::erase_if(spent_, [&](const Spent& one) { return one.type == type; });
    const auto waits = [&](const Spent& one) { return one.type == type && one.answered == never; };
    if (const auto asked = std::ranges::find_if(spent_, waits); asked != spent_.end())
        asked->answered = Clock::now() + lag_;
}

// --- Failures that he is told of ------------------------------------------------------------------------------------

Failures::Failures(PracticeServer& server, std::vector<std::string>& reports)
    : reports_(reports)
{
    EngineInter::onSent.add(this, [this](const SocketVO& asked) { sent(asked); });
    SocketProxy::onSpoilt.add(this, [this](int type) { spoilt(type); });
    server.mischief.onDone.add(
        this, [this](const std::string& what, const std::string& where) { happened(what, text::toInt(where)); });
    server.onPush.add(
        this, [this](int type) { settle([type](const Failure& one) { return one.type == type && isSilence(one.what); }); });
    server.onReply.add(this, [this](int type, const practice::Reply& reply) {
        if (!isRefusal(reply) && !Constants::isQuestion(type)) // only a code that the client knows is a no
            settle([type](const Failure& one) { return one.type == type && one.what == "refuse"; });
    });
    AlertBox::onShown.add(this, [this](const std::string& words) { toasted(words); });
    every(betweenLooks, this, [this] { look(); });
}

void Failures::sent(const SocketVO& asked)
{
    Sent& last = sent_[asked.service];
    if (last.at != Clock::now())
        last = {Clock::now(), asked.moduleName, true, true};
    last.awaited &= asked.awaited;
    last.spends &= asked.spends;
    counts_["spending"] += asked.spends;
}

void Failures::happened(const std::string& what, int type)
{
    const double now = Clock::now();
    const Sent& last = sent_[type];
    const bool cut = what.starts_with("cut"); // he hears of that instead
    const bool heard = EngineInter::checkModule(last.module) && Constants::isQuestion(type);
    const bool lost = what == "late" || (practice::Mischief::spoils(what) && !heard);
    settle([&](const Failure& one) { return cut || (lost && one.what == "refuse" && one.at == now); });
    if (what == "broken-zip")
        unreported_.insert(type);
    if (isSilence(what))
        silentAt_ = now;
    mischiefAt_ = now;
    ++counts_[what];
    failures_.push_back({what, type, now});
    if (!Global::centerMain)
        return;
    failures_.back().box = boxWords();
    if (cut || (what == "refuse" && last.spends))
        failures_.back().due = now;
    else if (isSilence(what) && last.awaited)
        failures_.back().due = now + LoadingBar::patience;
}

void Failures::settle(const std::function<bool(Failure& one)>& which)
{
    for (Failure& one : failures_)
        if (one.due != never && which(one))
            one.due = never;
}

void Failures::toasted(const std::string& words)
{
    const bool ofSilence = words == Global::word("noAnswer");
    if (ofSilence && Clock::now() - silentAt_ > 3 * LoadingBar::patience)
        report("a request that the manager waits for has no answer");
    settle([&](const Failure& one) { return isSilence(one.what) == ofSilence && Clock::now() >= one.due - betweenLooks; });
}

void Failures::look()
{
    const double now = Clock::now();
    if (!EngineInter::connected())
        mischiefAt_ = now; // a cut lasts until he reconnects
    const std::string box = boxWords();
    settle([&](Failure& one) {
        // While the link is down, one box asks about it, however often it breaks.
        const bool other = std::exchange(one.box, box) != box || !EngineInter::connected();
        if (!Global::centerMain || (other && !box.empty() && now >= one.due - betweenLooks)
            || (one.what == "refuse"
                && text::find(sight::textOf(Ref<DisplayObject>(Global::stage)), Global::error("100001")) >= 0))
            return true;
        if (now > one.due + soon)
            report("the manager was not told of: " + one.what + " " + serviceName(one.type));
        return now > one.due + soon;
    });
    for (const int type : std::exchange(unreported_, {}))
        if (EngineInter::connected())
            report("it was not reported that " + serviceName(type) + " cannot be unpacked");
}

void Failures::spoilt(int type)
{
    if (reports_.empty())
        return;
    // To what has no way to say no, a refusal is a record of the wrong kind.
    const std::string& last = reports_.back();
    const bool wrongKind = text::find(last, "Bad data format") >= 0 || text::find(last, "wire type") >= 0;
    const auto excuses = [&](const Failure& one) {
        return one.type == type && Clock::now() - one.at <= 2 * LoadingBar::patience
            && (practice::Mischief::spoils(one.what) || (wrongKind && one.what == "refuse"));
    };
    if (std::ranges::none_of(failures_, excuses))
        return;
    if (last.ends_with("cannot be unpacked"))
        unreported_.extract(type);
    reports_.pop_back();
    ++counts_["reported"];
}

void Failures::excuseGuide()
{
    constexpr int onCourt = 5;
    const bool noSubstitute = Player::myPlayers.count() <= onCourt; // he has let them all go
    const bool mischief = Clock::now() - mischiefAt_ < lately;
    counts_["passed-over"] += static_cast<int>(std::erase_if(reports_, [&](const std::string& report) {
        return report.starts_with("The guide passes over")
            && (mischief || text::find(report, "leads nowhere") >= 0
                || (noSubstitute && text::find(report, "courtBack/advised") >= 0));
    }));
}

void Failures::print(std::ostream& out) const
{
    for (const auto& [type, last] : sent_)
        if (last.at >= 0)
            out << "asked: " << serviceName(type) << "\n";
    for (const auto& [what, count] : counts_)
        out << "met: " << count << " " << what << "\n";
}

// --- Questions of other clubs ---------------------------------------------------------------------------------------

Questions::Questions(PracticeServer& server)
{
    server.onPush.add(this, [this, &server](int type) {
        ended(type);
        if (!questions.contains(type))
            return;
        ++open_[type];
        boxAt_ = Clock::now() + server.mischief.number("lag"); // it is on its way
    });
    server.mischief.onDone.add(this, [this](const std::string&, const std::string& where) {
        --open_[text::toInt(where)]; // nobody can read it
    });
    EngineInter::onSent.add(this, [this](const SocketVO& asked) { ended(asked.service); });
    every(betweenLooks, this, [this] { look(); });
}

void Questions::ended(int type)
{
    for (const auto& [asks, ends] : questions)
        open_[asks] -= ends.contains(type);
}

void Questions::look()
{
    if (!Global::centerMain || !EngineInter::connected())
        open_.clear();
    if (!boxWords().empty())
        boxAt_ = std::max(boxAt_, Clock::now());
    for (auto& [type, open] : open_)
        if (open = std::max(0, open); open > 0 && Clock::now() - boxAt_ > soon) {
            report("a question of another club went unanswered: " + serviceName(type));
            open = 0;
        }
}
