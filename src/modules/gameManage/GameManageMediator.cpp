#include "modules/gameManage/GameManageMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Ahead.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/SecondPwdBox.h"
#include "common/stores/Player.h"
#include "common/util/Cookie.h"
#include "common/util/StateUtil.h"
#include "modules/gameManage/PasswordForm.h"
#include "records/club.h"

namespace gameManage {

namespace {

constexpr int music = 6, alternateArt = 10, protection = 11; // settings

TeamPwdData& password()
{
    if (!Player::teamInfo->teamPwd)
        Player::teamInfo->teamPwd = make<TeamPwdData>();
    return *Player::teamInfo->teamPwd;
}

constexpr auto keepPassword = [](Ref<DefaultData> reply, const Echo& asked) {
    if (reply->val != "0")
        return;
    StateUtil::secondPwd = asked["pwd"].text();
    StateUtil::isInputPwd = true;
    password().flag = 1;
    password().isApplyReturn = 0;
};

// The music follows.
void keepSettings(const std::string& config)
{
    const bool played = ObjUtil::getMyGameConfig(music) != 0;
    Global::myTeamInfo->config = config;
    if (const bool plays = ObjUtil::getMyGameConfig(music) != 0; plays != played)
        tell("Engine", plays ? "playBgSound" : "stopBgSound");
}

Ahead<std::string> settings([] { return *Global::myTeamInfo->config; }, keepSettings);

constexpr auto keepThatItEnds = [](Ref<DefaultData> reply) {
    if (reply->val == "0")
        password().isApplyReturn = 1;
};

}

GameManageMediator::GameManageMediator(const Ref<SysSettingMC>& view)
    : Mediator("gameManageMediator", view, "GameManage")
    , screen_(view)
{
    hears(Service::SETTINGSECONDLOCK, "settingSecondLock", &GameManageMediator::respondToSettingSecondLock);
    hears(Service::CLEARSECONDPWD, "clearSecondPwd", &GameManageMediator::respondToClearSecondPwd);
    on("setSecondPwd", &GameManageMediator::setSecondPwd);
}

void GameManageMediator::onRegister()
{
    screen_->cm = this;
    screen_->onRow = [this](int setting) { rowPressed(setting); };
    screen_->addButton(
        "setbtn", w("pwdSet"), [this] { setSecondPwd(); }, GeneralBtn::quiet);
    screen_->addButton("saveSettingBtnTxt", w("save"), [this] { setSysSetting(); });
    if (password().flag != 1)
        screen_->tick(protection, false);
}

// --- Settings -------------------------------------------------------------------------------------------------------

void GameManageMediator::rowPressed(int setting)
{
    if (setting == protection && password().flag != 1)
        setSecondPwd();
    else if (setting == protection && screen_->isOn(protection))
        CommonUIGet::alertInputPwd(this, [this] { screen_->tick(protection, false); });
    else
        screen_->tick(setting, !screen_->isOn(setting));
}

void GameManageMediator::setSysSetting()
{
    const std::string config = screen_->config();
    if (config != *Global::myTeamInfo->config) {
        const bool hadAlternateArt = ObjUtil::getMyGameConfig(alternateArt) != 0;
        ask(Service::SYSSETTING, {{"config", config}}, Overlay::none, {nullptr, settings.show(config)});
        if (hadAlternateArt)
            dropAlternateArt();
    }
    screen_->beClose();
}

void GameManageMediator::dropAlternateArt()
{
    Global::versionConfig = Global::yuanVersion;
    const Ref<Cookie> device = make<Cookie>(4);
    const Ref<Table> alternates = Global::versionConfig["en"].table();
    for (const auto& [picture, address] : *alternates)
        device->removeCookies(picture, false);
    device->checkUse();
    tell("Court", "flushLineup");
}

// --- The second password --------------------------------------------------------------------------------------------

void GameManageMediator::setSecondPwd()
{
    if (password().flag != 1)
        return CommonUIGet::alertPopBox(
            w("setMsg"), this, [this] { setPwd(false); }, {.okText = w("addPwd"), .title = SecondPwdBox::boxTitle});

    const Ref<View> choice = make<View>("SecSettingPwdMC");
    choice->part<TextField>("msg")->html(w("setMsg"));
    choice->addButton("btntxt", w("upPwd"), Callback(this, [this] { updatePwd(); }));
    choice->addButton("btn1txt", w("clearPwd"), Callback(this, [this] { clearPwd(); }), GeneralBtn::quiet)
        ->isGray(password().isApplyReturn == 1);
    CommonUIGet::alertPopBox2(choice, this, SecondPwdBox::boxTitle);
}

// The server wants the old password with the new one, whatever the settings say.
void GameManageMediator::updatePwd()
{
    make<SecondPwdBox>()->init(
        this, [this] { setPwd(true); }, SecondPwdBox::Ask::alsoUnprotected);
}

void GameManageMediator::setPwd(bool change)
{
    const auto send = [asker = Weak(this), change](const std::string& chosen) {
        if (const Ref<GameManageMediator> open = asker.lock(); open && open->facade) {
            const Value params = change ? Value {{"oldPwd", StateUtil::secondPwd}, {"pwd", chosen}} : Value {{"pwd", chosen}};
            open->ask(Service::SETTINGSECONDLOCK, params, keepPassword);
        }
    };
    make<PasswordForm>(w(change ? "newPwd" : "noAddPwd"), send)->open(this, SecondPwdBox::boxTitle);
}

void GameManageMediator::respondToSettingSecondLock(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    screen_->tick(protection, true);
    CommonUIGet::alertBox(w("setPwdSuc"));
}

void GameManageMediator::clearPwd()
{
    CommonUIGet::confirmBox(
        w("clearLock"), this, [this] { ask(Service::CLEARSECONDPWD, {}, keepThatItEnds); }, {.title = SecondPwdBox::boxTitle});
}

void GameManageMediator::respondToClearSecondPwd(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("applyClearPwd"));
}

}
