#include "engine/login/LoginBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/util/Cookie.h"
#include "common/util/MCUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/DrawnAhead.h"
#include "display/TextField.h"
#include "engine/EngineMediator.h"
#include "engine/channels/StoreChannel.h"
#include "engine/login/AccountHelp.h"
#include "engine/login/Accounts.h"
#include "engine/login/LoginScene.h"
#include "engine/login/NoticePane.h"
#include "engine/login/OwnLogin.h"
#include "engine/login/ServerPane.h"
#include "platform/App.h"
#include "platform/Passwords.h"
#include "platform/Text.h"

namespace {

constexpr double artWidth = 960;
constexpr double deviceMilliseconds = 500; // for the device to tell what it is
constexpr double tickMilliseconds = 34;
constexpr int peacefulLogins = 4; // of a guest, before he is asked to register

const char* loadArt()
{
    art::load("login");
    return "Engine_LoginBack";
}

// While the manager types, a piece at a time: the home screen opens five modules at once.
void prepareHome(const LoginBack* screen)
{
    constexpr double first = 500, apart = 50;
    double when = first;
    for (const char* library : {"main", "city", "chat", "friend", "rookie"})
        later(when += apart, screen, [library] { art::load(library); });
    for (const char* name : {"loadBack", "cityBack", "chatBack"})
        later(when += apart, screen, [name] {
            if (const Ref<DisplayObject> back = art::picture("back", name))
                make<DrawnAhead>()->add(*back); // the pixel cache keeps it
        });
}

}

LoginBack::LoginBack(EngineMediator& shell)
    : Clip(loadArt())
    , front(child<Container>("mc_front"))
    , shell_(&shell)
    , channel_(shell.channel())
    , servers_(std::make_unique<ServerPane>(*this))
{
    name = "loginBack";
    x((Global::screeWidth - artWidth) / 2);
    insert(make<LoginScene>(), 0);
    RunTime::getInstance().setPicBack("loginBack", this);
    child<TextField>("verNameTxt")->text(Global::versionLogin);
    show(nullptr);
    Accounts::initDefAcc();
    channel_->screen = this;
    if (channel_->clip.empty()) {
        keepPanes({"mc_s", "mc_login", "mc_reg"});
        buildOwnLogin();
    } else {
        keepPanes({"mc_s", channel_->clip});
    }
    lightButtons(false);
    servers_->onList = [this] { initDefAccount(); };
    servers_->onMyServer = [this] {
        if (own_ && own_->name() == Accounts::acc)
            own_->showPassword();
    };

    prepareHome(this);
    getNotice(1);
    if (!Global::internet || !Global::macInfoReq.none())
        getShard();
    else
        later(deviceMilliseconds, this, [this] { getShard(); });
}

// The art has the panes of all builds.
void LoginBack::keepPanes(const std::vector<std::string>& ours)
{
    for (const Ref<DisplayObject>& pane : front->children())
        if (std::find(ours.begin(), ours.end(), pane->name) == ours.end())
            pane->leave();
    if (Global::flg == channel::uc && Global::deviceType == device::android) // its user centre exists on iOS only
        front->child<Container>(channel_->clip)->child<DisplayObject>("btn_account")->leave();
}

// The buttons of the panes do nothing until the servers are known, and look so.
void LoginBack::lightButtons(bool lit)
{
    for (const Ref<DisplayObject>& pane : front->children()) {
        if (pane->name == "mc_s")
            continue;
        for (const Ref<DisplayObject>& part : pane.as<Container>()->children())
            if (const auto button = part.as<Container>(); button && button->find("face"))
                MCUtil::setFilter(button, lit ? nullptr : StateUtil::grayFilter, button);
    }
}

void LoginBack::buildOwnLogin()
{
    own_ = std::make_unique<OwnLogin>(*this);
    help_ = std::make_unique<AccountHelp>(*this, *own_);
    own_->onName = [this] {
        if (noticed_)
            getNotice(0);
    };
    own_->onAccount = [this] {
        stopLogin();
        entered_ = false;
        servers_->initServer();
        own_->showAccount();
        if (own_->name() != noticedFor_)
            getNotice(0);
    };
}

LoginBack::~LoginBack() = default;

void LoginBack::endRun()
{
    uname = pwd = "";
    firstEnter = true;
    Accounts::acc = Accounts::shardId = Accounts::pow = "";
    Accounts::autoLogin = Accounts::waits = false;
    Accounts::shards = {};
}

void LoginBack::appear()
{
    if (const Ref<EngineMediator> shell = shell_.lock())
        shell->appSprite()->add(Ref<LoginBack>(this));
}

void LoginBack::leftStage()
{
    keepServers();
}

void LoginBack::show(const Ref<DisplayObject>& pane)
{
    front->visible(!pane);
    for (const char* const other : {"mc_serPane", "modifyPwd", "mail", "findPwd"})
        find(other)->visible(pane && pane->name == other);
}

// --- Servers --------------------------------------------------------------------------------------------------------

bool LoginBack::checkServers() const
{
    return servers_->checkServers();
}

void LoginBack::showSers()
{
    servers_->showSers();
}

void LoginBack::getShard()
{
    servers_->getShard();
}

void LoginBack::keepServers()
{
    activated_.remove();
}

// A server list has come: the account that was used last is filled in, with its server.
void LoginBack::initDefAccount()
{
    const bool first = !std::exchange(wired_, true), firstOfRun = std::exchange(firstEnter, false), typed = own_ && own_->typed();
    const std::string played = std::to_string(Global::shardId);
    Accounts::initDefAcc();
    servers_->initServer();
    if (entered_)
        servers_->choose(played);
    if (first)
        initListener();
    if (!own_ || (first && typed)) // while he waited for the list
        return;
    if (!Accounts::acc.empty())
        own_->showAccount();
    const bool byItself = firstOfRun && own_->autoLogin();
    if (passwords::waiting())
        passwordsCame_ = passwords::onKey.add(this, [this, byItself] { own_->passwordsCame(byItself); });
    if (byItself && !Accounts::waits)
        own_->login();
}

void LoginBack::initListener()
{
    servers_->wire();
    lightButtons(true);
    later(tickMilliseconds, this, [this] {
        if (stage())
            activated_ = App::onActivate.add(this, [this] {
                keepServers();
                servers_->refresh();
            });
    });
    if (own_) {
        own_->wire();
        help_->wire();
        return;
    }
    const Ref<Container> clip = front->child<Container>(channel_->clip);
    ObjUtil::partButton(clip->child<Clip>("btn_login"))->on(events::press, [this] {
        keepServers(); // coming back from the SDK's page must not undo his choice
        channel_->login();
    });
    if (clip->find("btn_account"))
        ObjUtil::partButton(clip->child<Clip>("btn_account"))->on(events::press, [this] { channel_->account(); });
}

// --- The notice -----------------------------------------------------------------------------------------------------

void LoginBack::getNotice(int notice)
{
    noticedFor_ = own_ ? own_->name() : Accounts::acc;
    const Value form = {{"userName", noticedFor_}, {"notice", notice}};
    accountServer::ask(
        Global::web + "/newUser/getNotice", form,
        [self = Ref<LoginBack>(this)](const Value& reply) {
            self->noticed_ = true;
            if (self->own_)
                self->own_->hasMail(reply["hasMail"] == 1);
            const Value text = reply["notice"];
            if (!text.truth())
                return;
            const auto pane = make<NoticePane>(text.text());
            ObjUtil::addCenterMc(self, pane);
            pane->place(std::round((artWidth - pane->width()) / 2), std::round((Global::screeHeight - pane->height()) / 2));
            veilBeneath(*pane);
        },
        [self = Ref<LoginBack>(this)] { self->noticed_ = true; }, false); // the next name asks again
}

// --- The way in -----------------------------------------------------------------------------------------------------

void LoginBack::ask(const std::string& address, const Value& form, accountServer::Answered answered, const Task& lost)
{
    const TimerId slow
        = later(LoadingBar::patience, this, [] { CommonUIGet::alertBox("账号服务器有点慢，请稍候……", LoadingBar::patience); });
    const auto over = [self = Ref<LoginBack>(this), slow] {
        cancel(slow);
        self->deaf = false;
    };
    if (own_) // what a store has told of him may serve only once: there the login under way goes on
        stopLogin();
    deaf = true;
    accountServer::ask(
        address, form,
        [=](const Value& reply) {
            over();
            answered(reply);
        },
        [=] {
            over();
            CommonUIGet::alertBox("账号服务器没有回应，请检查网络，再试一次");
            if (lost)
                lost();
        });
}

void LoginBack::APPlogining()
{
    entered_ = true;
    own_->APPlogining();
}

void LoginBack::onANEloginMessageReload()
{
    entered_ = true;
    channel_->onANEloginMessageReload();
}

void LoginBack::start(const Value& reply)
{
    entered_ = true;
    if (const Ref<EngineMediator> shell = shell_.lock())
        shell->start(reply);
}

void LoginBack::stopLogin()
{
    const Ref<EngineMediator> shell = shell_.lock();
    if (shell && stage()) // a store channel may also ask while he plays
        shell->stopLogin();
}

void LoginBack::followServer()
{
    const Ref<EngineMediator> shell = shell_.lock();
    if (shell && shell->followServer() && remember_)
        remember_();
}

void LoginBack::go(const Value& reply, bool full)
{
    if (!full)
        return goAsGuest(reply);
    const Ref<Cookie> device = make<Cookie>(4);
    device->putCookies("hasAccount", true);
    device->removeCookies("loginCount");
    start(reply);

    remember_ = [this, name = text::length(uname) > 1 ? uname : reply["userId"].text()] {
        Accounts::shardId = std::to_string(Global::shardId);
        Accounts::pow = own_ && own_->savesPassword() ? pwd : "";
        Accounts::autoLogin = own_ && own_->autoLogin();
        Accounts::saveAcc(name);
    };
    remember_();
}

void LoginBack::goAsGuest(const Value& reply)
{
    const Ref<Cookie> device = make<Cookie>(4);
    const int count = device->getCookies("loginCount").integer() + 1;
    device->putCookies("loginCount", count);
    remember_ = [] { make<Cookie>(4)->putCookies("guestShard", Global::shardId); };
    remember_();
    if (count <= peacefulLogins)
        return start(reply);
    CommonUIGet::confirmBox("经理,为了我们的数据安全,建议注册正式用户???", this,
        [] { Global::facade->sendNotification("requestANE", List<Value> {Global::infomation}); },
        {.okText = "同意", .cancelText = "不同意", .cancel = [this, reply] { start(reply); }});
}
