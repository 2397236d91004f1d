#include "engine/PadTest.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/kit/windows/PopBox.h"
#include "common/util/LoaderUtil.h"
#include "common/util/RunTime.h"
#include "common/util/StateUtil.h"
#include "display/Stage.h"
#include "engine/BackKey.h"
#include "engine/ChatTag.h"
#include "engine/EngineStartupCommand.h"
#include "engine/channels/Channel.h"
#include "engine/channels/Sdk.h"
#include "platform/Http.h"
#include "records/club.h"

namespace {

constexpr double slideSeconds = 0.5;
constexpr int tallPhoneWidth = 1136;
constexpr int tutorialOver = 210; // from this step on the chat tag belongs to the game

PadTest* instance = nullptr;

bool landscape(App::Orientation orientation)
{
    return orientation == App::Orientation::rotatedRight || orientation == App::Orientation::rotatedLeft;
}

// The picture stays as it is; only Android builds other than 91's follow the device, from one landscape to the other.
void turning(App::Turn& turn)
{
    turn.cancelled = true;
    if (landscape(turn.to) && Global::flg != channel::nd91 && Global::deviceType != device::ios)
        App::orientation(turn.to);
}

// The 91 SDK pauses when the manager leaves the game, unless the game itself opened the payment screen.
void deactivated()
{
    const auto loggedIn = [] { return Global::sessionID.size() > 3; };
    if (Global::_91puase && loggedIn())
        NdCommplatform().call("ndPause");
    later(
        1000, nullptr, [loggedIn] { Global::_91puase = Global::_91puase || loggedIn(); }, Through::always);
}

Value deviceForm(const std::string& device, const std::string& mac)
{
    Value form {{"device", "<" + device + ">"}, {"mac", mac}, {"userId", Global::userId}, {"shardId", Global::shardId}};
    if (Global::deviceType == device::ios || Global::deviceType == device::android)
        form.set("deviceType", Global::deviceType == device::ios ? "iphone" : "Android");
    return form;
}

}

Ref<ChatTag> PadTest::chatTag;

PadTest::PadTest()
    : Module("Engine")
{
    if (instance)
        throw std::logic_error("PadTest()");
    instance = this;
    name = "engine";
    chatTag = make<ChatTag>([this] { toModule(chatSlot, {}); });
}

PadTest::~PadTest()
{
    if (instance != this)
        return;
    instance = nullptr;
    chatTag = nullptr;
}

Ref<PadTest> PadTest::getInstance()
{
    return instance;
}

Ref<StartupCommand> PadTest::getStartupCommand()
{
    return make<EngineStartupCommand>();
}

void PadTest::enteredStage()
{
    init();
    Module::enteredStage();
}

void PadTest::init()
{
    findChannel();
    deactivate_ = Global::flg == channel::nd91 && Global::deviceType == device::android ? App::onDeactivate.add(this, deactivated)
                                                                                        : Listener();

    if (iphone5) {
        stage()->resize(tallPhoneWidth, Global::screeHeight);
        Global::screeWidth = Global::mainWidth = tallPhoneWidth;
    }
    Global::engine = this;
    Global::stage = stage();
    Global::mobileW = stage()->stageWidth();
    Global::mobileH = stage()->stageHeight();
    Global::XengineOffeset = Global::YengineOffeset = Global::mainX = Global::mainY = 0;
    place(0, 0);

    if (slide_)
        slide_->stop();
    changeing = isExitPK = false;
    stage()->childrenDeaf = false;
    panels_.clear();
    whenStill_.clear();
    lastPanel_ = nullptr;
    Global::main = nullptr;
    Global::centerMain = Global::chatMain = Global::pkMain = nullptr;
    curPanelIndex = mainSlot;
    CloseChatShowPP();
    ShowChatTag();

    if (!landscape(App::orientation()))
        App::orientation(App::Orientation::rotatedRight);
    App::keepAwake(true);
    turn_ = App::onTurn.add(this, turning);
    back_ = stage()->onBack.add(this, backKeyPressed);
}

void PadTest::endLogin()
{
    cancelUntilLogin();
    Tween::stopUntilLogin();
    LoadingBar::closeAll();
    RunTime::getInstance().removeAll();
    PopBox::closeAll();
    clear();
    Global::stage->clear();

    Constants::init();
    Global::init();
    StateUtil::init();
    EngineInter::init();
}

// --- Panels ---------------------------------------------------------------------------------------------------------

void PadTest::put(Slot slot, const Ref<Module>& panel, double x)
{
    if (panels_.size() <= slot)
        panels_.resize(slot + 1);
    panels_[slot] = panel;
    panel->place(x, Global::mainY);
    add(panel);
}

void PadTest::addMain(const Ref<Module>& panel)
{
    Global::centerMain = panel;
    Global::main = panel;
    instance->lastPanel_ = panel;
    instance->put(mainSlot, panel, Global::mainX);
}

void PadTest::addChat(const Ref<Module>& panel)
{
    Global::chatMain = panel;
    instance->put(chatSlot, panel, Global::mainX - Global::mainWidth);
    panel->visible(false);
    chatTag->place((Global::main ? Global::main->x() : 0) + 5, 135);
    chatTag->space();
    Global::stage->add(chatTag);
}

void PadTest::addPK(const Ref<Module>& panel, Task callback, bool replace)
{
    const Ref<Module> before = std::exchange(Global::pkMain, panel);
    instance->put(matchSlot, panel, Global::mainX + Global::mainWidth);
    if (!replace || !before || Global::main != before)
        return instance->toModule(matchSlot, std::move(callback));
    curPanelIndex = matchSlot;
    panel->x(Global::mainX);
    panel->visible(true);
    Global::main = panel;
    if (callback)
        callback();
}

void PadTest::exitPK(Task callback)
{
    Global::haveShowChatOnce = false;
    isExitPK = true;
    instance->toModule(mainSlot, std::move(callback));
}

void PadTest::enterChat()
{
    instance->toModule(chatSlot, {});
}

void PadTest::exitChat(Task callback)
{
    CloseChatShowPP();
    const bool fromMatch = Global::pkMain && instance->lastPanel_ == Global::pkMain && EngineInter::checkModule("Pk");
    instance->toModule(fromMatch ? matchSlot : mainSlot, std::move(callback));
    ShowChatTag();
}

Ref<Module> PadTest::currentPanel()
{
    return Global::main.as<Module>();
}

void PadTest::whenStill(Task task)
{
    if (changeing)
        instance->whenStill_.push_back(std::move(task));
    else
        task();
}

// --- The slide ------------------------------------------------------------------------------------------------------

void PadTest::toModule(Slot slot, Task callback)
{
    if (changeing)
        slide_->finish();
    const Ref<Module> panel = slot < panels_.size() ? panels_[slot] : nullptr;
    if (slot != curPanelIndex && panel)
        return slide(slot, panel, std::move(callback));
    isExitPK = false;
    if (callback)
        callback();
}

// The new panel stands beside the view, and the whole application moves until it is in it.
void PadTest::slide(Slot slot, const Ref<Module>& panel, Task callback)
{
    const Ref<Module> old = currentPanel();
    if (const Ref<TextField> written = stage()->focus(); written && old && written->isInside(old.get()))
        stage()->focus(nullptr);
    const int side = slot > curPanelIndex ? 1 : -1;
    lastPanel_ = old;
    curPanelIndex = slot;
    panel->x(Global::mainX + side * Global::mainWidth);
    panel->visible(true);
    add(panel);
    Global::main = panel;
    // Backgrounds are as wide as the tall phone, and would lie over the neighbour.
    for (const Ref<Module>& one : {old, panel})
        if (one)
            one->clipRect(Rect {0, 0, double(Global::mainWidth), Global::mainHeight});

    changeing = true;
    stage()->childrenDeaf = true;
    slide_
        = Tween::to(this, slideSeconds, {.x = -side * Global::mainWidth}, Ease::quadOut, {this, [this, old] { slideOver(old); }});
    if (slot == chatSlot)
        hideChatTag();
    else if (old && old == Global::chatMain) // also when a match takes him out of the chat
        ShowChatTag();
    if (callback)
        callback();
}

void PadTest::slideOver(const Ref<Module>& old)
{
    if (old) {
        old->visible(false);
        old->clipRect({});
    }
    Global::main->clipRect({});
    if (isExitPK && curPanelIndex != matchSlot)
        dropMatch();
    if (curPanelIndex != chatSlot && Global::myTeamInfo && Global::myTeamInfo->helpStep >= tutorialOver)
        ShowChatTag();
    Global::main->x(Global::mainX);
    x(0);
    changeing = false;
    stage()->childrenDeaf = LoadingBar::blocking;
    for (const Task& task : std::exchange(whenStill_, {}))
        task();
}

void PadTest::dropMatch()
{
    if (panels_.size() > matchSlot)
        panels_.pop_back();
    if (Global::pkMain)
        Global::pkMain->leave();
    Global::pkMain = nullptr;
    isExitPK = false;
}

// --- The chat tag ---------------------------------------------------------------------------------------------------

void PadTest::chatSpace()
{
    chatTag->space();
}

void PadTest::CloseChatShowPP()
{
    chatTag->CloseShowPriChatHead();
}

void PadTest::hideChatTag()
{
    chatTag->visible(false);
}

void PadTest::ShowChatTag()
{
    chatTag->visible(true);
}

// --- The device report ----------------------------------------------------------------------------------------------

void PadTest::setDeviceInfovar(const std::string& device, const std::string& mac)
{
    Global::macInfoReq = deviceForm(device, mac);
    Global::macInfoReq.set("GameId", 1001);
}

void PadTest::sendDeviceInfo(const std::string& device, const std::string& mac)
{
    Global::macInfoReq = deviceForm(device, mac);
    http::get(Global::web + "/getDevice.php", Global::macInfoReq, [](const http::Reply&) {});
    if (Global::flg == channel::nd91)
        LoaderUtil::postReq(Global::shardURL, Global::macInfoReq);
}
