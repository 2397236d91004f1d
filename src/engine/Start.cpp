#include "engine/Start.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/Settings.h"
#include "common/base/LoginState.h"
#include "common/base/Mediator.h"
#include "display/Art.h"
#include "engine/PadTest.h"
#include "engine/channels/PracticeStore.h"
#include "engine/channels/Sdk.h"
#include "engine/link/SocketProxy.h"
#include "engine/login/LoginBack.h"
#include "platform/Files.h"
#include "platform/Store.h"
#include "records/club.h"

namespace {

// Before the stage opens: everything else reads these.
Ref<Stage> openStage(const Start& start)
{
    files::setFolders(start.application, start.storage);
    passwords::trust(start.vault);
    settings::load();
    for (const auto& [name, value] : start.settings)
        settings::set(name, value);
    Global::readSettings();
    if (settings::text("store") == "practice")
        providePracticeStore();
    const Ref<Stage> stage = Stage::open(start.screen);
    if (!art::load("common"))
        throw std::runtime_error("the art that every screen shares is missing in " + start.application);
    return stage;
}

}

bool Start::option(std::string_view name, const char* value)
{
    const std::string_view text = value ? value : "";
    const std::size_t equals = text.find('=');
    if (name == "--home" && !text.empty())
        storage = text;
    else if (name == "--set" && equals != text.npos)
        settings.emplace_back(text.substr(0, equals), text.substr(equals + 1));
    else
        return false;
    return true;
}

Client::Client(const Start& start)
    : stage(openStage(start))
    , application(make<PadTest>())
{
    stage->add(application);
}

Client::~Client()
{
    application->endLogin();
    application->dispose();
    SocketProxy::reset();
    Sdk::closeAll();
    LoginState::beginAccount("");
    Global::facade = nullptr;
    Global::mediator = nullptr;
    Global::engine = Global::main = nullptr;
    Global::centerMain = Global::chatMain = Global::pkMain = nullptr;
    Global::stage = nullptr;
    Constants::applicationRouter = nullptr;
    LoginBack::endRun();
    Store::closeAll();
}
