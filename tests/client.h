#pragma once

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/Mediator.h"
#include "common/util/RunTime.h"
#include "engine/EngineMediator.h"
#include "engine/PadTest.h"
#include "engine/Start.h"
#include "folder.h"

#include <gtest/gtest.h>

// A module that notes what it hears: "name body type" of each notification that it was told to hear.
class Hearing final : public Module {
public:
    Hearing(const std::string& name, std::vector<std::string> names)
        : Module(name)
        , names_(std::move(names))
    {
    }
    Ref<StartupCommand> getStartupCommand() override;
    std::vector<std::string> heard;

private:
    friend class HearingMediator;
    std::vector<std::string> names_;
};

class HearingMediator final : public Mediator {
public:
    explicit HearingMediator(const Ref<Hearing>& module)
        : Mediator("hearing", module, module->moduleName())
        , module_(module.get())
    {
        for (const std::string& name : module->names_)
            on(name, &HearingMediator::note);
    }
    using Mediator::hears;

private:
    void note(const Notification& heard)
    {
        const std::string body = heard.body.none() ? "" : heard.body.text();
        module_->heard.push_back(heard.name + " " + body + " " + heard.type);
    }
    Hearing* module_;
};

inline Ref<StartupCommand> Hearing::getStartupCommand()
{
    struct Starts final : StartupCommand {
        void execute(Ref<Component> module) override
        {
            module->facade()->registerMediator(make<HearingMediator>(module.as<Hearing>()));
        }
    };
    return make<Starts>();
}

// The whole client on a stage in memory, with a storage of its own and the clock in the test's hand.
class OnClient : public testing::Test {
protected:
    OnClient()
    {
        Loop::takeClockInHand();
        reportTo([this](const std::string& line) { reports.push_back(line); });
        std::filesystem::create_directories(home + "/application");
        for (const auto& file : std::filesystem::directory_iterator(APPLICATION_FILES))
            std::filesystem::create_symlink(file.path(), home + "/application/" + file.path().filename().string());
    }
    ~OnClient() override
    {
        for (const Ref<Hearing>& module : opened_)
            module->dispose();
        client.reset();
        Global::flg = Global::deviceType = 1; // a test may play the build of another channel
        Loop::settle();
        EXPECT_EQ(reports, std::vector<std::string>()) << "reported";
        reportTo({});
    }

    // Without an account server, also where one runs for somebody who plays.
    void start(std::vector<std::pair<std::string, std::string>> settings = {}, Vault vault = {})
    {
        settings.insert(settings.begin(), {"web", "http://127.0.0.1:1"});
        client.emplace(
            Start {home + "/application", home + "/storage", std::move(settings), Screen::Kind::memory, std::move(vault)});
        Loop::settle();
    }
    EngineMediator& shell() { return *Global::mediator.as<EngineMediator>(); }
    // An open module that notes what it hears.
    Ref<Hearing> open(const std::string& name, std::vector<std::string> hears)
    {
        const Ref<Hearing> module = make<Hearing>(name, std::move(hears));
        module->connect(Constants::applicationRouter, Constants::defaultRouteAddress);
        RunTime::getInstance().addModule(name, module);
        client->application->add(module);
        opened_.push_back(module);
        return module;
    }
    std::vector<std::string> takeReports() { return std::exchange(reports, {}); }

    const Folder folder;
    const std::string& home = folder.path;
    std::vector<std::string> reports;
    std::optional<Client> client;

private:
    std::vector<Ref<Hearing>> opened_;
};
