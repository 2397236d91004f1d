#include "drive/Witness.h"

#include "common/Global.h"
#include "common/Spending.h"
#include "common/base/EngineInter.h"
#include "common/base/SocketVO.h"
#include "common/kit/windows/LoadingBar.h"
#include "display/Sight.h"
#include "drive/Script.h"
#include "drive/serviceNames.h"
#include "engine/link/SocketProxy.h"
#include "platform/Text.h"
#include "practice/PracticeServer.h"

#include <ostream>

namespace {

constexpr double betweenLooks = 200, soon = 1500; // milliseconds

}

Witness::Witness(PracticeServer& server, std::vector<std::string>& reports)
    : server_(server)
    , reports_(reports)
{
    EngineInter::onSent.add(this, [this](const SocketVO& asked) { sent(asked); });
    SocketProxy::onSpoilt.add(this, [this](int type) { spoilt(type); });
    server.mischief.onDone.add(
        this, [this](const std::string& what, const std::string& where) { mischief(what, text::toInt(where)); });
    every(betweenLooks, this, [this] { look(); });
}

void Witness::touched()
{
    look();
    spent_.clear();
}

void Witness::sent(const SocketVO& asked)
{
    asked_.insert(asked.service);
    last_[asked.service] = {asked.awaited, spends(asked.service, asked.params)};
    if (!last_[asked.service].spends)
        return;
    ++counts_["spending"];
    if (!spent_.insert(std::to_string(asked.service) + " " + asked.str).second)
        trouble_ = serviceName(asked.service) + " went out twice for one tap";
}

void Witness::mischief(const std::string& what, int type)
{
    ++counts_[what];
    const double now = Clock::now();
    // To what has no way to say no, a refusal is a record of the wrong kind.
    if (what == "garbage" || what == "half" || what == "broken-zip" || what == "refuse")
        broken_[type] = now;
    if (what == "broken-zip")
        ++unreported_[type];
    const bool silence = what == "silent" || what == "late";
    if (silence)
        silentAt_ = now;

    const std::string it = what + " " + serviceName(type);
    if (what == "late")
        std::erase_if(dues_, [&](const Due& due) { return due.what == "refuse " + serviceName(type); });
    if (!Global::centerMain)
        return;
    if (what.starts_with("cut") || (what == "refuse" && last_[type].spends))
        dues_.push_back({it, now, now + soon});
    else if (silence && last_[type].awaited)
        dues_.push_back({it, now + LoadingBar::patience, now + LoadingBar::patience + soon});
}

void Witness::spoilt(int type)
{
    if (reports_.empty() || !broken_.contains(type) || Clock::now() - broken_[type] > 2 * LoadingBar::patience)
        return;
    if (reports_.back().ends_with("cannot be unpacked"))
        --unreported_[type];
    reports_.pop_back();
    ++counts_["reported"];
}

void Witness::look()
{
    const double now = Clock::now();
    if (!SocketProxy::getInstance()->connected())
        unreported_.clear();
    const Ref<DisplayObject> notice = Global::stage->find("AlertBoxBack");
    if (notice && now - silentAt_ > 3 * LoadingBar::patience && sight::textOf(notice) == Global::word("noAnswer"))
        trouble_ = "a request that the manager waits for has no answer";
    if (notice || Global::stage->find("PopBox") || !Global::centerMain)
        std::erase_if(dues_, [&](const Due& due) { return now >= due.from || !Global::centerMain; });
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
        if (!spends(type, fields))
            throw Script::Failed(serviceName(type) + " took something from the club, and spends() does not know it");
}

void Witness::print(std::ostream& out) const
{
    for (const int type : asked_)
        out << "asked: " << serviceName(type) << "\n";
    for (const auto& [what, count] : counts_)
        out << "met: " << count << " " << what << "\n";
}
