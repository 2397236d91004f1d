#include "drive/Journey.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/SocketVO.h"
#include "common/stores/RookieConst.h"
#include "display/Sight.h"
#include "drive/Roam.h"
#include "drive/Witness.h"
#include "drive/serviceNames.h"
#include "engine/EngineMediator.h"
#include "engine/PadTest.h"
#include "engine/login/LoginBack.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Accounts.h"
#include "practice/Clubs.h"
#include "practice/PracticeServer.h"

#include <fstream>
#include <iostream>

namespace {

int serviceOf(const Script::Line& line)
{
    const std::optional<int> named = serviceCalled(line[1]);
    return named ? *named : static_cast<int>(line.number(1));
}

// These rooms are told what they have no use for.
const std::set<std::string> needsNobody {
    "ArenaFight arenaChange", "Court removeOldMan", "FamousPK gameWin", "Friend changeGrade", "Friend wantLeague"};

// What no print may show.
Value withoutSecrets(const Value& parameters)
{
    Value shown = parameters.copy();
    for (const char* secret : {"key", "pwd", "oldPwd", "password"})
        if (shown.has(secret))
            shown.set(secret, "•••");
    return shown;
}

bool hasParameters(const Value& parameters, const Script::Line& line)
{
    for (std::size_t word = 2; word < line.size(); ++word) {
        const std::string pair = text::replaced(line[word], "\"", "");
        const std::size_t equals = pair.find('=');
        if (equals == pair.npos)
            throw Script::Misspelt(pair + " is no KEY=VALUE");
        if (!parameters.has(pair.substr(0, equals)) || parameters[pair.substr(0, equals)].text() != pair.substr(equals + 1))
            return false;
    }
    return true;
}

Value bodyIn(const Script::Line& line, std::size_t word)
{
    return word < line.size() ? json::read(line.from(word)) : Value();
}

}

Journey::Journey(Start start, PracticeServer* server, std::ostream& out)
    : Script(nullptr, out)
    , start_(std::move(start))
    , server_(server)
{
    if (!server_)
        patience_ = 60; // the clock is a real one, and the machine may be busy
    reportTo([this](const std::string& line) {
        std::cerr << line << std::endl;
        reports_.push_back(line);
    });
    sending_ = EngineInter::onSent.add([this](const SocketVO& asked) {
        requests_.push_back({asked.service, asked.params.copy()});
    });

    unheard_ = Router::onUnheard.add([](const std::string& module, const std::string& notification) {
        if (!needsNobody.contains(module + " " + notification))
            report("nobody in " + module + " hears " + notification);
    });

    commands_["club"] = [this](const Line& line) { club(line); };
    commands_["login"] = [this](const Line& line) {
        account_ = line.size() > 1 ? line[1] : account_;
        logIn();
    };
    commands_["knock"] = [this](const Line&) { knock(); };
    commands_["restart"] = [this](const Line& line) {
        for (std::size_t word = 1; word < line.size(); ++word)
            start_.option("--set", line[word].c_str());
        restart();
    };
    commands_["wide"] = [this](const Line&) {
        PadTest::iphone5 = true;
        restart();
    };
    commands_["open"] = [this](const Line& line) {
        ::tell("Main", "showModule", bodyIn(line, 2), line[1]);
        still();
    };
    commands_["tell"] = [this](const Line& line) { tell(line); };
    commands_["server"] = [this](const Line& line) {
        if (const std::string answer = this->server().order(line.from(1)); !answer.empty())
            out_ << answer << "\n";
    };
    commands_["let"] = [this](const Line& line) { answers_["$" + line[1]] = this->server().order(line.from(2)); };
    commands_["set"] = [this](const Line& line) { answers_["$" + line[1]] = line.from(2); };
    commands_["for"] = [this](const Line& line) { repeat(line); };
    commands_["sent"] = [this](const Line& line) { sent(line); };
    commands_["forget"] = [this](const Line&) { requests_.clear(); };
    commands_["reported"] = [this](const Line& line) { reported(line); };
    commands_["follow"] = [this](const Line& line) { follow(line); };
    commands_["album"] = [this](const Line& line) { album_.emplace(line.from(1)); };
    commands_["guided"] = [this](const Line& line) {
        if (line.size() > 1)
            return followGuide(int(line.number(1)));
        Loop::pass(100); // the hand follows its control from picture to picture
        run("tap spot 1 1");
    };
    commands_["roam"] = [this](const Line& line) { roam(line); };
}

Journey::~Journey()
{
    stage_ = nullptr;
    client_.reset();
    Loop::settle();
    reportTo({});
}

void Journey::play(std::istream& script, const std::filesystem::path& file)
{
    const std::filesystem::path outer = std::exchange(folder_, file.parent_path());
    int number = 0;
    for (std::string line; std::getline(script, line);) {
        ++number;
        try {
            run(line = withAnswers(line));
            out_.flush();
        } catch (const std::exception& problem) {
            throw Failed((file.empty() ? "line " : file.string() + ":") + std::to_string(number) + ": " + line + "\n    "
                + problem.what());
        }
    }
    folder_ = outer;
}

std::string Journey::withAnswers(std::string line) const
{
    for (const auto& [name, answer] : answers_)
        line = text::replaced(line, name, answer);
    return line;
}

void Journey::follow(const Line& line)
{
    std::ifstream script(folder_ / line[1]);
    if (!script)
        throw Misspelt("there is no such script");
    play(script, folder_ / line[1]);
}

void Journey::repeat(const Line& line)
{
    const std::string name = "$" + line[1];
    for (double number = line.number(2); number <= line.number(3); ++number) {
        answers_[name] = text::ofNumber(number);
        run(withAnswers(line.from(4)));
    }
    answers_.erase(name);
}

// --- The client -----------------------------------------------------------------------------------------------------

void Journey::begin(const Line& line)
{
    if (!client_ && line[0] != "wide" && line[0] != "follow")
        restart();
    if (album_ && stage_)
        album_->lookAt(*stage_);
}

void Journey::restart()
{
    stage_ = nullptr;
    client_.reset();
    Loop::settle();
    stage_ = client_.emplace(start_).stage;
    Loop::settle();
    stage_->refresh();
}

void Journey::club(const Line& line)
{
    const bool other = line.size() > 2 && line[2] != "wang";
    account_ = other ? line[2] : "wang";
    practice::clubs::ready(server(), account_, other ? account_ : "澜星", static_cast<int>(line.number(1)));
    logIn();
}

void Journey::knock()
{
    LoginBack::uname = account_; // as if he had typed them: a reconnect needs them
    LoginBack::pwd = "secret";
    if (!server_)
        return get("loginBack").as<LoginBack>()->APPlogining();
    Global::mediator.as<EngineMediator>()->start(practice::accounts::letIn(server(), account_));
}

void Journey::logIn()
{
    if (find("loginBack").empty())
        Global::facade->sendNotification("reLogin");
    Loop::settle();
    knock();
    until("the game did not open",
        [] { return EngineInter::checkModule("BuildTeam") || (Global::centerMain && !EngineInter::checkModule("Loader")); });
    still();
}

void Journey::tell(const Line& line)
{
    const bool typed = line.size() > 3 && line[3].find_first_of("{[\"") != 0;
    ::tell(line[1], line[2], bodyIn(line, typed ? 4 : 3), typed ? line[3] : "");
}

void Journey::followGuide(int step)
{
    constexpr int mostActs = 80, restsAfter = 16;
    const auto words = [](Point place) { return text::ofNumber(place.x) + " " + text::ofNumber(place.y); };
    const auto act = [&] {
        for (const std::string button : {"PopBox/\"确定\"", "PopBox/\"好的\"", "PopBox/\"取消\"", "PkStartMC/btntxt",
                 "\"离开球馆\"", "askRow", "sayForm/moveArrow", "DraftRoom/SignBtn"})
            if (!find(button).empty() && reach(get(button)))
                return run("poke " + words(*reach(get(button)))), true;
        if (!find("spot").empty()) {
            run("poke " + words(get("spot")->onStage({})));
        } else if (!find("back/select").empty()) { // the band across the street
            const Rect band = sight::onScreen(*get("back/select"));
            run("swipe " + words({band.right() - 20, band.y + 20}) + " -600 0");
        }
        return false;
    };
    for (int tried = 0, idle = 0, at = -1; idle < restsAfter && (RookieConst::step() < step || !RookieConst::rookieMask);) {
        tried = std::exchange(at, RookieConst::step()) == RookieConst::step() ? tried + 1 : 0;
        if (tried > mostActs)
            throw Failed("the guide is stuck at step " + std::to_string(at));
        idle = act() || RookieConst::rookieMask ? 0 : idle + 1;
        const bool lessonsOver = RookieConst::step() > RookieConst::useProp || idle == restsAfter - 1;
        if (Global::isPkNow && RookieConst::inPkModule && lessonsOver)
            run("server finish");
        Loop::pass(500);
    }
}

void Journey::roam(const Line& line)
{
    Roam::Game game {.expectNoTrouble = [this] { expectNoTrouble(); }, .wayIn = line.from(3)};
    const auto go
        = [&] { Roam(*this, stage_, static_cast<unsigned>(line.number(2)), game).go(static_cast<int>(line.number(1)), out_); };
    if (!server_)
        return go();
    const Ref<PaidTaps> taps = make<PaidTaps>(*server_);
    const Ref<Failures> failures = make<Failures>(*server_, reports_);
    const Ref<Questions> questions = make<Questions>(*server_);
    game.practice = true;
    game.impatient = server_->mischief.number("lag") > 0;
    game.touched = [&](Point place) {
        failures->look();
        taps->touched(place);
    };
    game.touchedAgain = [&] { taps->touchedAgain(); };
    game.expectNoTrouble = [&] {
        failures->excuseGuide();
        expectNoTrouble();
    };
    go();
    failures->print(out_);
}

// --- The server and the reports -------------------------------------------------------------------------------------

PracticeServer& Journey::server() const
{
    if (!server_)
        throw Misspelt("that needs the practice server");
    return *server_;
}

void Journey::sent(const Line& line)
{
    const auto listed = [this](std::optional<int> only) {
        std::string list;
        for (const auto& [service, parameters] : requests_)
            if (only.value_or(service) == service)
                list += serviceName(service) + " " + json::write(withoutSecrets(parameters)) + "\n";
        return list;
    };
    if (line.size() == 1) {
        out_ << listed({});
        return requests_.clear();
    }
    const int service = serviceOf(line);
    const auto match = [&] {
        return std::ranges::find_if(
            requests_, [&](const Request& one) { return one.service == service && hasParameters(one.parameters, line); });
    };
    const std::string others = listed(service);
    until((others.empty() ? "" : "only " + others + "    ") + "it was not sent", [&] { return match() != requests_.end(); });
    requests_.erase(match());
}

void Journey::reported(const Line& line)
{
    const auto expected = [&](const std::string& report) { return report.find(line.from(1)) != report.npos; };
    until("that was not reported", [&] { return std::erase_if(reports_, expected) > 0; });
}

void Journey::expectNoTrouble()
{
    if (!reports_.empty())
        throw Failed("it was reported: " + reports_.front());
    if (server_ && !server_->unanswered.empty())
        throw Failed("the practice server does not know the request " + serviceName(server_->unanswered.front()));
}
