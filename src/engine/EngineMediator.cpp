#include "engine/EngineMediator.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/LoginState.h"
#include "common/base/View.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/kit/windows/PopBox.h"
#include "common/stores/Player.h"
#include "common/util/Cookie.h"
#include "common/util/LoaderUtil.h"
#include "common/util/RunTime.h"
#include "common/util/StateUtil.h"
#include "display/Stage.h"
#include "engine/EngineProxy.h"
#include "engine/Language.h"
#include "engine/PadTest.h"
#include "engine/channels/Sdk.h"
#include "engine/channels/StoreChannel.h"
#include "engine/channels/UCSDKPlatform.h"
#include "engine/link/SocketProxy.h"
#include "engine/login/LoginBack.h"
#include "records/catalogue.h"
#include "records/club.h"
#include "records/link.h"

namespace {

constexpr double wayBackMilliseconds = 2000; // until the QB edition offers the way back to the login
constexpr double catalogueMilliseconds = 30'000; // of silence
constexpr double channelExitMilliseconds = 1000;

Ref<DisplayObject> findInside(const Container& container, std::string_view name)
{
    if (const Ref<DisplayObject> found = container.find(name))
        return found;
    for (const Ref<DisplayObject>& child : container.children())
        if (const Ref<Container> inner = child.as<Container>())
            if (const Ref<DisplayObject> found = findInside(*inner, name))
                return found;
    return nullptr;
}

}

EngineMediator::EngineMediator(Ref<DisplayObject> application)
    : Mediator(NAME, std::move(application), MODULENAME)
    , login_(make<ServerLogin>([this](ServerLogin::Problem problem) { loginProblem(problem); }))
{
    on(Global::SOCKETEVENT, &EngineMediator::respondToSocketEvent);
    on(Constants::SOCKET_BACK, &EngineMediator::respondToSocketBack);
    on(Global::SENDMODULE, &EngineMediator::respondToSendModule);

    hears(Service::LOGIN, "login", &EngineMediator::respondToLogin);
    hears(Service::SAVADATA, "saveTeam", &EngineMediator::respondToSaveTeam);
    hears(Service::OVERMAX, "overMax", &EngineMediator::respondToOverMax);
    hears(Service::TESTSECONDLOCK, "testSecondLock", &EngineMediator::respondToTestSecondLock);
    on("createOK", &EngineMediator::respondToCreateOK);
    on("clearLongin", &EngineMediator::respondToClearLongin);
    on("clearLonginBack", &EngineMediator::respondToClearLonginBack);

    on(Constants::ENGINE_SOCKET_ERROR, &EngineMediator::respondToEngineSocketError);
    on("reConnect", &EngineMediator::respondToReConnect);
    on("reLogin", &EngineMediator::respondToReLogin);

    if (Global::yuanVersion.none())
        initJs();
}

void EngineMediator::onRegister()
{
    Constants::applicationRouter = make<Router>();
    Constants::defaultRouteAddress = "Engine/*";
    facade->connect(Constants::applicationRouter, Constants::defaultRouteAddress);
    Global::facade = facade;
    Global::mediator = this;

    if (Global::flg == channel::uc && Global::deviceType == device::android)
        App::onExiting.add(this, [](double& milliseconds) {
            UCSDKPlatform::getSdk().call("exitSDK");
            milliseconds = channelExitMilliseconds;
        });

    channel_ = StoreChannel::ofThisBuild();
    facade->registerMediator(channel_);
    if (Global::flg != channel::publishing)
        channel_->initANE();
    loginBack_ = make<LoginBack>(*this);
    const bool again = std::exchange(Global::socketHaveDisconnet, false);
    if (again && Global::flg == channel::own && Global::deviceType == device::ios)
        loginBack_->APPlogining();
    else if (again && Global::flg == channel::nd91)
        loginBack_->onANEloginMessageReload();
    else
        return void(appSprite()->add(loginBack_));
    showGround();
}

// Beneath a login without its screen. Whatever follows takes it off.
void EngineMediator::showGround()
{
    const Ref<View> ground = make<View>();
    ground->fillScreen("loadBack");
    appSprite()->insert(ground, 0);
    RunTime::getInstance().addPic("loginBack", ground);
}

void EngineMediator::onRemove()
{
    stopLogin();
    loginBack_->leave();
}

// --- Requests -------------------------------------------------------------------------------------------------------

void EngineMediator::respondToSocketEvent(Ref<SocketVO> asked)
{
    if (asked->type != 1)
        return;
    if (!SocketProxy::getInstance()->connected())
        return sendNotification(Constants::ENGINE_SOCKET_ERROR);
    if (const std::optional<double> waits = SocketProxy::getInstance()->unansweredFor(*asked)) {
        if (*waits < LoadingBar::patience)
            return keepBack(*asked); // a finger that bounces pays once
        if (!asked->anyway)
            return offerAnyway(asked);
    }
    if (const std::optional<double> askedAt = PopBox::askedAt();
        askedAt && SocketProxy::getInstance()->answeredSince(*asked, *askedAt)) {
        keepBack(*asked); // what he agrees to was done while he was asked
        return CommonUIGet::alertBox(Global::word("answeredMeanwhile"));
    }
    MoData envelope;
    envelope.service = asked->service;
    envelope.data = asked->str;
    EngineInter::onSent(*asked);
    SocketProxy::getInstance()->send(envelope, asked->moduleName, asked->params, asked->callBack);
    if (Global::centerMain) // until then each step of the login has its own words
        SocketProxy::getInstance()->await(*asked);
}

void EngineMediator::keepBack(const SocketVO& asked)
{
    if (asked.overlay)
        LoadingBar::closeLoading();
}

// Nobody knows whether it was done, so it costs a second time only with the manager's word. That holds for this tap, and for all
// that it asks for.
void EngineMediator::offerAnyway(const Ref<SocketVO>& asked)
{
    keepBack(*asked);
    held_.push_back(asked);
    if (held_.size() > 1)
        return;
    const Task go = [this] {
        for (const Ref<SocketVO>& one : std::exchange(held_, {})) {
            one->anyway = true;
            if (one->overlay)
                LoadingBar::showLoading(false, false);
            respondToSocketEvent(one);
        }
    };
    const Task drop = [this] { held_.clear(); };
    doubt_ = make<Counted>();
    CommonUIGet::confirmBox(Global::word("sendAnyway"), doubt_.get(), go, {.cancel = drop, .close = drop});
}

// An answer that comes while he is asked says all that he has to know.
void EngineMediator::endDoubt()
{
    const auto answered = [](const Ref<SocketVO>& one) { return !SocketProxy::getInstance()->unansweredFor(*one); };
    if (std::erase_if(held_, answered) > 0 && held_.empty())
        doubt_ = nullptr;
}

void EngineMediator::respondToSocketBack(Ref<SocketVO> reply, const std::string& requestId)
{
    endDoubt();
    if (requestId != "0")
        LoadingBar::closeLoading();
    if (reply->type != -1)
        reply->callBack(reply->came);
}

void EngineMediator::respondToSendModule(Value what)
{
    routeNotification(what["name"].text(), what["data"], {}, what["module"].text());
}

// --- The language file ----------------------------------------------------------------------------------------------

void EngineMediator::initJs()
{
    if (std::exchange(readingLanguage_, true))
        return;
    const Ref<EngineMediator> self(this);
    LoaderUtil::httpReq(
        EngineProxy::getLang(), [self](const std::string& file) { self->languageCame(file); }, true, false,
        [self](const std::string& problem) { self->languageMissing(problem); });
}

void EngineMediator::languageCame(const std::string& file)
{
    try {
        readLanguage(file);
    } catch (const std::exception& problem) {
        return languageMissing(problem.what());
    }
    readingLanguage_ = false;
    if (facade && Global::flg == channel::publishing)
        channel_->initANE();
    if (facade && std::exchange(waitsForLanguage_, false))
        startCon();
}

void EngineMediator::languageMissing(const std::string& problem)
{
    report("the language file " + EngineProxy::getLang() + " cannot be read: " + problem);
    readingLanguage_ = false;
    if (facade)
        CommonUIGet::alertPopBox(
            "经理，游戏的文字文件没能读出来。<br/>请检查网络，再试一次。", this, [this] { initJs(); }, {.okText = "再试一次"});
}

// --- From the login to the game -------------------------------------------------------------------------------------

void EngineMediator::start(const Value& login)
{
    checkLocal();
    if (!login.none()) {
        Global::key = login["key"].text();
        Global::time = login["time"].text();
        Global::userId = login["userId"].text();
    }
    LoginState::beginAccount(std::to_string(Global::shardId) + "/" + Global::userId);
    if (!Global::yuanVersion.none())
        return startCon();
    waitsForLanguage_ = true;
    initJs();
}

// Only the client inside a web page caches what it loads when the manager allows it.
void EngineMediator::checkLocal()
{
    Global::isCache = false;
}

void EngineMediator::startCon()
{
    catalogueAwaited_ = nullptr;
    login_->start();
    cancel(Global::tempTimeId);
    Global::tempTimeId = later(wayBackMilliseconds, this, [this] { offerWayBack(); });
}

void EngineMediator::stopLogin()
{
    login_->stop();
    catalogueAwaited_ = nullptr;
}

bool EngineMediator::followServer()
{
    const bool underWay = login_->underWay() || catalogueAwaited_;
    if (underWay)
        start();
    return underWay;
}

void EngineMediator::offerWayBack()
{
    if (Global::myTeamInfo || Global::flg != channel::iosEdition)
        return;
    respondToClearLongin();
    const Ref<GeneralBtn> button = appSprite()->add(make<GeneralBtn>());
    button->name = "relongin";
    button->init(
        "返回登录", [this] { respondToReLogin(); }, 800, 580, StateUtil::font, "#ffffff", 24);
}

void EngineMediator::respondToLogin(Ref<DefaultData> reply)
{
    if (!login_->answered())
        return;
    offer_ = nullptr;
    gamedate_ = reply->gamedatetime;
    if (reply->val == "-1" || reply->val == "-2")
        return refused(reply->val);
    if (reply->val == "0")
        return enterWithoutClub();
    if (std::exchange(loadBegan_, true))
        EngineInter::closeModule("Loader"); // the link broke while it loaded
    EngineInter::closeModule("BuildTeam"); // or while the club was saved
    open("loader", LOADERCOMPLETE, gamedate_);
}

void EngineMediator::refused(const std::string& code)
{
    login_->stop();
    backToLogin();
    CommonUIGet::alertBox("用户验证失败" + code);
}

// The club is yet to be created. When the link broke in the middle of that, it goes on where it was.
void EngineMediator::enterWithoutClub()
{
    EngineInter::closeModule("Loader"); // it was to load a club that was not saved
    if (EngineInter::checkModule("BuildTeam"))
        return tell("BuildTeam", "linkBack");
    Constants::regSocket(Service::SAVADATA, "saveTeam", moduleName);
    catalogueAwaited_ = make<Counted>();
    const Callback missing(catalogueAwaited_.get(), [this] {
        catalogueAwaited_ = nullptr;
        loginProblem(ServerLogin::Problem::noAnswer);
    });
    EngineInter::afterSilence(catalogueMilliseconds, catalogueAwaited_.get(), missing);
    // This runs before the answer's handler, which ends the wait unless it cannot read what came.
    EngineInter::sendEngine(Global::facade, {}, Service::SAVADATA, Answer(this, [missing] { Loop::post(missing); }));
}

void EngineMediator::respondToSaveTeam(Bytes catalogue)
{
    const Ref<PlayerList> players = readRecord<PlayerList>(catalogue);
    if (!players->list.empty()) {
        const Ref<Cookie> device = make<Cookie>(4);
        device->putCookies("gamedate" + std::to_string(Global::shardId), catalogue);
        device->putCookies("gamedateV" + std::to_string(Global::shardId), gamedate_);
    }
    Player::vsList = players->vsList;
    Player::initKXLPlayers(players);
    Player::initHurtPlayers(players->injuredPlayers);
    Player::initWeekOrMonth(players->playerTypeList);
    Player::initEquProp(players);
    catalogueAwaited_ = nullptr;
    Constants::unRegSocket(Service::SAVADATA, moduleName);
    RunTime::getInstance().removePic("loginBack");
    respondToClearLongin();
    cancel(Global::tempTimeId);
    open("buildTeam");
}

void EngineMediator::respondToCreateOK()
{
    loadBegan_ = true;
    open("loader", "createOKGO");
}

void EngineMediator::open(const std::string& module, const std::string& notification, const std::string& type)
{
    LoaderUtil::loadModule(module, appSprite(), [&](const Ref<Module>& opened) {
        opened->place((Global::screeWidth - Global::mainWidth) / 2, (Global::screeHeight - Global::mainHeight) / 2);
        if (!notification.empty())
            routeNotification(notification, {}, type, opened->moduleName() + "/*");
    });
}

void EngineMediator::respondToOverMax()
{
    login_->stop();
    LoadingBar::closeAll();
    const std::string text = "服务器人数爆满...";
    if (loginBack_->stage() || Global::myTeamInfo)
        CommonUIGet::alertBox(text);
    else
        offerAgain(text);
}

// To the box that is open: the one that asked may have closed.
void EngineMediator::respondToTestSecondLock(Bytes reply)
{
    if (const Ref<DisplayObject> box = findInside(*Global::stage, "SecondPwdBox"))
        box->dispatch(Event("testSecondLock", std::move(reply)));
}

void EngineMediator::respondToClearLongin()
{
    if (const Ref<DisplayObject> button = appSprite()->find("relongin"))
        button->leave();
}

void EngineMediator::respondToClearLonginBack()
{
    loginBack_->leave();
}

// --- When the link breaks -------------------------------------------------------------------------------------------

void EngineMediator::respondToEngineSocketError()
{
    LoadingBar::closeAll();
    EngineInter::onLost();
    routeNotification(Global::NETERROR, {}, {}, Global::myTeamInfo ? "Main/*" : "BuildTeam/*");
    if (!Global::myTeamInfo)
        login_->lost();
}

void EngineMediator::loginProblem(ServerLogin::Problem problem)
{
    switch (problem) {
    case ServerLogin::Problem::connecting:
        return loginBack_->stage() ? CommonUIGet::alertBox(Global::word("netRetry")) : tellRetry();
    case ServerLogin::Problem::noConnection:
        return offerAgain(Global::word("netNone"));
    case ServerLogin::Problem::noAnswer:
        return offerAgain(Global::word("netSilent"));
    case ServerLogin::Problem::broken:
        return offerAgain(Global::word("netError"));
    }
}

// Until he is in: without the login screen there is nothing else to see.
void EngineMediator::tellRetry()
{
    const Task back = [this] { backToLogin(); };
    offer_ = make<Counted>();
    CommonUIGet::alertPopBox(
        Global::word("netRetry"), offer_.get(), back, {.okText = Global::word("BackLogin"), .close = back, .urgent = true});
}

// The manager logs in again from here, with nothing lost, or goes back to the login screen.
void EngineMediator::offerAgain(const std::string& text)
{
    LoadingBar::closeAll();
    const Task back = [this] { backToLogin(); };
    offer_ = make<Counted>(); // the one before it goes
    CommonUIGet::confirmBox(text, offer_.get(), [this] { startCon(); },
        {.okText = Global::word("Retry"),
            .cancelText = Global::word("BackLogin"),
            .cancel = back,
            .close = back,
            .urgent = true});
}

void EngineMediator::backToLogin()
{
    if (!loginBack_->stage())
        respondToReLogin();
}

void EngineMediator::respondToReConnect()
{
    restart();
}

void EngineMediator::respondToReLogin()
{
    if (Global::flg == channel::nd91 && Global::deviceType == device::android)
        NdCommplatform().call("ndToolBarHide");
    if (Global::flg == channel::nd91 && Global::deviceType == device::ios)
        sendNotification("requestANE", List<Value> {Global::showToolBar});
    if (Global::flg == channel::qihoo360 && Global::deviceType == device::android)
        Global::_360AuthCode.clear();
    restart();
}

// Builds a new shell on the same application object.
void EngineMediator::restart()
{
    if (!facade)
        return;
    const Ref<EngineMediator> alive(this);
    const Ref<PadTest> application = viewComponent().as<PadTest>();
    application->endLogin();
    tell("Engine", "stopBgSound");

    application->dispose();
    application->start();
    Global::stage->add(application);
}
