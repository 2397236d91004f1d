#include "common/Global.h"

#include "common/Settings.h"
#include "common/base/LoginState.h"
#include "common/base/Mediator.h"
#include "common/base/Module.h"
#include "display/Stage.h"
#include "records/club.h"
#include "records/social.h"

Ref<Container> Global::engine;
Ref<Stage> Global::stage;
Ref<Facade> Global::facade;
Ref<Mediator> Global::mediator;
Ref<Container> Global::main;
Ref<Module> Global::centerMain;
Ref<Module> Global::chatMain;
Ref<Module> Global::pkMain;

int& Global::topMoney = perLogin(4000);
int& Global::totalSalary = perLogin(0);
int& Global::totalAttack = perLogin(0);
int& Global::totalDefend = perLogin(0);
double& Global::totalMarketPrice = perLogin(0.0);
int& Global::initMaxPlayer = perLogin(9);
bool& Global::hasTask = perLogin(false);
int& Global::giftStep = perLogin(0);
double& Global::giftLessTime = perLogin(0.0);
int& Global::cityScrollHpos = perLogin(0);
bool& Global::isPkNow = perLogin(false);
int& Global::pkType = perLogin(2);
std::string& Global::myHonorIds = perLogin<std::string>();
std::string& Global::wareHouseTime = perLogin<std::string>();
Ref<TeamData>& Global::myTeamInfo = perLogin<Ref<TeamData>>();
List<Ref<SysAtvData>>& Global::activityArr = perLogin<List<Ref<SysAtvData>>>();
List<Ref<ChatData>>& Global::chatArr = perLogin<List<Ref<ChatData>>>();
Value& Global::quickTipObj = perLogin<Value>();

bool& Global::isPkSleep = perAccount(false);
bool& Global::changePos = perAccount(false);
bool& Global::tactivalPK = perAccount(false);
bool& Global::RFightPk = perAccount(false);
bool& Global::VireoRankFightOpen = perAccount(false);
bool& Global::initiate = perAccount(false);
bool& Global::firstRFightBuy = perAccount(false);
Value& Global::tacticalObj = perAccount<Value>();
Value& Global::rfMainData = perAccount<Value>();
double& Global::rfTime = perAccount(0.0);
int& Global::npcGameSpeed = perAccount(1);

namespace {

std::string textOf(const Value& found)
{
    return found.none() ? "" : found.text();
}

}

std::string Global::word(std::string_view key)
{
    if (!publicWord.has(key))
        Words::onMissing("PublicWord." + std::string(key));
    return textOf(publicWord[key]);
}

std::string Global::word(std::string_view table, std::string_view key)
{
    if (!langObject[table].has(key))
        Words::onMissing(std::string(table) + "." + std::string(key));
    return textOf(langObject[table][key]);
}

std::string Global::error(std::string_view code)
{
    return textOf(ErrorCode[code]);
}

void Global::init()
{
    LoginState::endLogin();
}

void Global::readSettings()
{
    lang = settings::text("lang");
    serverIp = settings::text("serverIp");
    serverPort = settings::number("serverPort");
    web = settings::text("web");
    bbsUrl = settings::text("bbsUrl");
    const std::string lan = settings::text("lanWeb");
    LAN_selectURL = lan + "/select.php";
    LAN_gameURL = lan + "/game.php";
    LAN_loginURL = lan + "/login_ipad.php";
    LAN_regURL = lan + "/reg_ipad.php";
    getRamdonURL = web + "/apple/RamdonReg";
    ramdonRegURL = web + "/apple/RegCommit";
    LoginURL91 = web + "/new91/login";
    LoginURLUC = web + "/ucan/login";
    LoginURL5P = web + "/plom/login";
    LoginURL_WDJ = web + "/wandoujia/login";
    LoginURL_360 = web + "/api360/login";
}
