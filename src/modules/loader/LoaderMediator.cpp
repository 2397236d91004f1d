#include "modules/loader/LoaderMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/stores/RestingRoom.h"
#include "common/stores/Talent.h"
#include "common/util/LoaderUtil.h"
#include "common/util/RunTime.h"
#include "engine/PadTest.h"
#include "modules/buildTeam/ClubChoice.h"
#include "modules/loader/SocketBar.h"
#include "modules/loader/fillStores.h"
#include "platform/Sound.h"
#include "records/load.h"

namespace loader {

namespace {

constexpr double patience = 30'000; // both answers are large
constexpr double farewell = 1000; // the game has its first pictures by then
constexpr double barTop = 556;

}

LoaderMediator::LoaderMediator(const Ref<View>& view)
    : Mediator(NAME, view, "Loader")
    , socketBar_(make<SocketBar>())
    , needed_(make<Needed>(
          *this, [] { tell("Engine", "reLogin"); }, Global::word("BackLogin")))
{
    view->fillScreen("loadBack");
    hears(Service::SAVADATA, "saveData", &LoaderMediator::respondToSaveData);
    hears(Service::MYTEAM, "myTeam", nobody);
    hears(Service::MYTALENT, "talentList", nobody);
    hears(Service::PROP, "prop", nobody);
    hears(Service::GAMEDATA, "gameData", nobody);
    hears(Service::FRIENDLIST, "friend", nobody);
    hears(Service::LOADERDATA, "loaderData", &LoaderMediator::respondToLoaderData);
    hears(Service::RoomPlayerInfo, "roomPlayerInfo", &LoaderMediator::respondToRoomPlayerInfo);

    on("loaderCompelete", &LoaderMediator::respondToLoaderCompelete);
    on("createOKGO", &LoaderMediator::respondToCreateOKGO);
}

// The login screen goes now: whoever wants back to it logs out.
void LoaderMediator::onRegister()
{
    tell("Engine", "clearLonginBack");
    socketBar_->place(std::round((View::artWidth - socketBar_->width()) / 2), barTop);
    viewComponent().as<Container>()->add(socketBar_);
}

void LoaderMediator::onRemove()
{
    needed_->forget();
    cancel(end_);
}

// --- The real league's players --------------------------------------------------------------------------------------

void LoaderMediator::respondToLoaderCompelete(Value, const std::string& version)
{
    gamedate_ = version;
    if (!useKept())
        socketArr_.push_back({Service::SAVADATA, {{"teamId", 0}}});
    begin();
}

std::string LoaderMediator::key(const char* name) const
{
    return name + std::to_string(Global::shardId);
}

// False when there are none of this version, or none that can be used.
bool LoaderMediator::useKept()
{
    const Value version = ck_->getCookies(key("gamedateV"));
    if (gamedate_.empty() || version.none() || version.text() != gamedate_)
        return false;
    try {
        const Ref<PlayerList> catalogue = readRecord<PlayerList>(ck_->getCookies(key("gamedate")).bytes());
        if (!catalogue->list.empty()) {
            fillStores(catalogue);
            return true;
        }
    } catch (const RecordError& problem) {
        report(std::string("the players that the device keeps cannot be read: ") + problem.what());
    }
    ck_->removeCookies(key("gamedate"));
    ck_->removeCookies(key("gamedateV"));
    return false;
}

void LoaderMediator::keep(const Bytes& catalogue)
{
    ck_->putCookies(key("gamedate"), catalogue);
    ck_->putCookies(key("gamedateV"), gamedate_);
}

void LoaderMediator::respondToSaveData(Bytes bytes)
{
    const Ref<PlayerList> catalogue = readRecord<PlayerList>(bytes);
    if (!needed_->came(Service::SAVADATA))
        return;
    if (!catalogue->list.empty()) {
        keep(bytes);
        fillStores(catalogue);
    }
    next();
}

// --- One step after another -----------------------------------------------------------------------------------------

void LoaderMediator::respondToCreateOKGO()
{
    begin();
}

void LoaderMediator::begin()
{
    socketArr_.push_back({Service::LOADERDATA, {}});
    send();
}

void LoaderMediator::send()
{
    socketBar_->show(int(curPos_), int(socketArr_.size()));
    const auto& [service, param] = socketArr_[curPos_];
    needed_->ask(service, param, Overlay::none, patience);
}

void LoaderMediator::next()
{
    if (++curPos_ < socketArr_.size())
        send();
    else
        openGame();
}

void LoaderMediator::respondToLoaderData(Ref<LoadInfoList> load)
{
    if (!needed_->came(Service::LOADERDATA))
        return;
    if (!load->teamInfo || !load->teamInfo->team)
        return openClubCreation();
    fillStores(*load);
    Global::leagueTopic = load->leagueTopic;
    room_ = RestingRoom::nextRequest();
    ask(Service::RoomPlayerInfo, {}, Overlay::none);
    next();
}

void LoaderMediator::respondToRoomPlayerInfo(Ref<TeamPlayerList> room)
{
    RestingRoom::take(*room, std::exchange(room_, 0));
}

// --- On to the game -------------------------------------------------------------------------------------------------

void LoaderMediator::openGame()
{
    socketBar_->visible(false);
    if (ck_->isCookieExist("loginCount")) // he is a guest
        ck_->putCookies("guestClub", Global::shardId);
    buildTeam::sentClub = {};
    Talent::init();
    tell("Engine", "clearLongin");
    if (Sound::available())
        tell("Engine", "loadPartSound");

    LoaderUtil::loadModule("main", nullptr, PadTest::addMain);
    LoaderUtil::loadModule("chat", nullptr, PadTest::addChat);
    LoaderUtil::loadModule("rookie", Global::main);
    tell("Main", "showModule", {}, "City");

    EngineInter::closeModule("Effect");
    cancel(Global::tempTimeId);
    end_ = later(farewell, this, [this] {
        RunTime::getInstance().removePic("loginBack");
        if (room_ != 0)
            RestingRoom::askForPlayers(); // the answer will find nobody here
        beRemove();
    });
}

// There is no club: it was not saved.
void LoaderMediator::openClubCreation()
{
    LoaderUtil::loadModule("buildTeam", Global::engine);
    beRemove();
}

}
