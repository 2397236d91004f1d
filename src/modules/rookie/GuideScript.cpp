#include "modules/rookie/GuideScript.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/RookieConst.h"
#include "modules/rookie/SecretaryBox.h"
#include "platform/Text.h"
#include "records/club.h"

namespace rookie {

using R = RookieConst;
using enum RookieVO::Type;

namespace {

// The tap goes through to the control, whose module then reports; or the guide catches it and acts.
RookieVO tapOn(const std::string& control, Task action = {})
{
    return {.hole = {control}, .callBack = std::move(action)};
}

// The card or window that the button stands on can be read.
RookieVO confirms(const std::string& card, const std::string& button)
{
    return {.hole = {card + "/" + button}, .lit = {card}};
}

RookieVO says(int id, const std::string& words, Task action = {})
{
    return {.id = id, .type = speech, .word = words, .callBack = std::move(action)};
}

// She explains what is in the hole; a tap there or on her words moves on.
RookieVO shows(int id, const std::string& words, std::vector<std::string> controls, Task action)
{
    return {.id = id, .type = speech, .word = words, .hole = std::move(controls), .callBack = std::move(action)};
}

// Without a control the tap on her words runs the action.
RookieVO leads(int id, const std::string& words, std::vector<std::string> controls, Task action = {})
{
    return {.id = id, .type = speechAndOperate, .word = words, .hole = std::move(controls), .callBack = std::move(action)};
}

RookieVO dragsStreet(int id, const std::string& words)
{
    return {.id = id, .type = speechAndOperate, .word = words, .hole = {"street"}, .drag = true};
}

std::vector<std::string> fiveOf(const std::string& control)
{
    return {control + "#1", control + "#2", control + "#3", control + "#4", control + "#5"};
}

const std::vector<std::string> theFive {"courtBack/pg", "courtBack/sg", "courtBack/sf", "courtBack/pf", "courtBack/c"};
constexpr const char* advisedArticle = "equList/advised";
constexpr const char* articleCard = "equBack/tips";

}

GuideScript::GuideScript(RookieMediator& guide)
    : Mediator("guideScript", guide.viewComponent(), "Rookie")
    , guide_(guide)
{
    // These come with the place of a control, which the overlay finds by itself.
    on("pushStep", &GuideScript::respondToPushStep);
    on("pushEquStep", &GuideScript::respondToPushEquStep);
    on("showDraft", &GuideScript::respondToShowDraft);
    on("clear", &GuideScript::respondToClear);
    on("showStrong", &GuideScript::respondToShowStrong);
    on("pushStStep1", &GuideScript::respondToPushStStep1);
    on("pushStStep2", &GuideScript::respondToPushStStep2);
    on("pushChStep", &GuideScript::respondToPushChStep);
    on("pushChStep2", &GuideScript::respondToPushChStep2);
    on("pushChStep3", &GuideScript::respondToPushChStep3);
    on("showRFPush", &GuideScript::respondToShowRFPush);
}

Task GuideScript::does(void (GuideScript::*action)())
{
    return Callback(this, [this, action] { (this->*action)(); });
}

std::vector<RookieVO> GuideScript::rows()
{
    using M = GuideScript;
    const std::string club = text::escaped(Global::myTeamInfo->teamName), secName = SecretaryBox::secName();
    const Task goOn = Callback(&guide_, [this] { guide_.advance(); });
    return {
        {R::guideGift, gift, w("g10", club, secName)},
        shows(R::money, w("g20"), {"teamInfo/ftttxt", "teamInfo/btptxt"}, goOn),
        leads(R::logo, w("g30"), {}, does(&M::changeLogo)),
        leads(R::logoAward, w("g40"), {"bottomBar/taskBtn"}, does(&M::showTask)),
        shows(R::calti, w("g45"), {"teamInfo/expBack"}, goOn),
        leads(R::openCourt, w("g50"), {"cityBack/courtBtn"}, does(&M::showCourt)),
        shows(R::hat, w("g60"), {"courtBack/gztiptxt", "courtBack/gzmtiptxt"}, goOn),
        {.id = R::playerLevel, .type = speech, .word = w("g70"), .lit = {"courtBack/sf", "courtBack/pg", "courtBack/sg"}},
        leads(R::scouts, w("g80"), {"courtBack/scoutsBtn/face"}, does(&M::showSign)),
        says(R::firePlayer, w("g806"), does(&M::firePlayer)),
        says(R::learnTactical, w("g900"), does(&M::learnTaticl)),
        leads(R::taskAward2, w("g10000"), {}, does(&M::showSecondTask)),
        {R::question1, question, w("g100")},
        {R::question2, question, w("g110")},

        leads(R::pk, w("g120"), {"cityBack/PKHallBtn"}, does(&M::showGameTab)),
        says(R::pkStart, w("g130")),
        leads(R::tacticlChange, w("g140"), {"mc_tactical"}, does(&M::showTactical)),
        leads(R::changePlayer, w("g150"), {"mc_players"}, does(&M::showChange)),
        leads(R::useProp, w("g155"), {"mc_prop"}, does(&M::showProp)),
        {.id = R::taskAward5, .hole = {"TaskPane/getBtn"}, .lit = {"TaskPane"}},

        says(R::talent, w("g180", secName), does(&M::showTalent)),
        {R::question3, question, w("g190", secName)},
        {R::question4, question, w("g200", secName)},
        says(R::level4, w("g210")),
        {R::level5, gift, w("g230", club)},
        leads(R::takeOnEqu, w("g240"), {"officeBack/playerBtn"}, does(&M::showEqu)),
        leads(R::changeTalent, w("g250"), {"officeBack/girlBtn"}, does(&M::selectTalent)),
        leads(R::pk2, w("g10007"), {"cityBack/PKHallBtn"}, does(&M::showGameTab)),

        says(R::level6, w("g10004")),
        dragsStreet(R::draft, w("g10005")),
        leads(R::level7, w("g10001"), {"activeEntryMc"}, does(&M::showActive)),
        says(R::level9, w("g10002")),
        dragsStreet(R::strong, w("g10003")),
        {.id = R::change, .hole = {"equBack/title"}},
        says(R::level11, w("g10010"), does(&M::showCamp)),
        says(R::level13, w("g10011"), does(&M::showRF)),
    };
}

// --- The first day --------------------------------------------------------------------------------------------------

void GuideScript::changeLogo()
{
    tell("Main", "changeTeamLogo");
    guide_.doGuide({.hole = {"ChangeTeamLogoMc"},
        .aims = {{"ChangeTeamLogoMc/okBtnTxt", "ChangeTeamLogoMc/chosen"}, {"ChangeTeamLogoMc/Logo_*"}},
        .arrow = false});
}

void GuideScript::showTask()
{
    tell("Main", "showModule", {}, "Task");
    guide_.goOnWith({confirms("TaskPane", "getBtn")});
}

void GuideScript::showCourt()
{
    EngineInter::openBigModule("Court", {this, [this] { guide_.advance(); }});
}

void GuideScript::showSign()
{
    tell("Main", "showModule", "viewMyScout", "Scouts");
    tell("Scouts", "selectPlayer", 1);
    guide_.goOnWith({tapOn("signBtn"), says(0, w("g10006", "#player"))});
}

void GuideScript::firePlayer()
{
    EngineInter::openBigModule("Court");
    guide_.append({tapOn("courtBack/st0")});
}

void GuideScript::respondToPushStep()
{
    guide_.goOnWith({confirms("playerTip", "fireBtn"), confirms("guidetip", "okBtn")});
}

void GuideScript::learnTaticl()
{
    guide_.append({tapOn("courtBack/tacticalBtn/face"),
        {.hole = {"tacticsScreen/defPanel", "tacticsScreen/optBtn"},
            .aims = {{"tacticsScreen/optBtn", "tacticsScreen/arrow"}, {"tacticsScreen/unlearned"}},
            .arrow = false}});
}

void GuideScript::showSecondTask()
{
    EngineInter::closeModule("Tactical");
    showTask();
}

// --- The guided match -----------------------------------------------------------------------------------------------

void GuideScript::showGameTab()
{
    tell("City", "openGameHall");
    const Task toLadder = [this] {
        tell("City", "closeGameHall");
        EngineInter::openBigModule("Npc");
        guide_.advance();
    };
    guide_.goOnWith({tapOn("kxlGameBtn", toLadder), tapOn("kxlBack/gameBegin")});
}

void GuideScript::showTactical()
{
    tell("Pk", "openTac");
    guide_.goOnWith({tapOn("pkUI/tactical"), confirms("tacticalTip", "tipBtnSel")});
}

void GuideScript::showChange()
{
    const std::string comesOn = "BenchBarMc/comesOn", goesOff = "pkBack/goesOff"; // marked by the match
    RookieVO swap {.hole = fiveOf("MeFieldPlayer_*"), .aims = {{goesOff, "BenchBarMc/selectEffect"}, {comesOn}}};
    swap.hole.push_back("BenchBarMc");
    guide_.append({swap});
    tell("Pk", "openTac", "1");
    guide_.overlay->demonstrate(comesOn, goesOff, Callback(&guide_, [this] { guide_.advance(); }));
}

void GuideScript::showProp()
{
    tell("Pk", "useProp");
    guide_.goOnWith({tapOn("itemBar/item")});
}

// --- The office -----------------------------------------------------------------------------------------------------

void GuideScript::showTalent()
{
    guide_.append({tapOn("officeBack/talentBtn", [] { tell("Office", "showGirl", 1); }),
        leads(0, w("g181", SecretaryBox::secName()), {"talentPane/talent101"}), confirms("tipsTalent", "studyBtn")});
}

void GuideScript::showEqu()
{
    EngineInter::openBigModule("Office");
    EngineInter::openPanelAndTell("MyTeamPlayer", "viewTeamPlayer");
    const Task toShoes = [this] {
        tell("MyTeamPlayer", "showEqu", "6");
        guide_.advance();
    };
    guide_.goOnWith({tapOn("myTeamPlayerBack/row/slot6", toShoes), tapOn("myTeamPlayerBack/advised")});
}

void GuideScript::respondToPushEquStep()
{
    const Task close = [this] {
        EngineInter::closeModule("MyTeamPlayer");
        guide_.advance();
    };
    guide_.goOnWith({confirms("tips", "OkBtn"), tapOn("myTeamPlayerBack/btn_close", close)});
}

void GuideScript::selectTalent()
{
    EngineInter::openBigModule("Office");
    tell("Office", "showTalent");
    tell("Office", "showGirl");
    guide_.goOnWith({says(0, w("g256")),
        {.hole = {"ChangeTeamTalentMC/logos", "ChangeTeamTalentMC/players", "ChangeTeamTalentMC/okBtn"},
            .lit = {"ChangeTeamTalentMC"},
            .aims = {{"ChangeTeamTalentMC/okBtn"}, {"ChangeTeamTalentMC/players/player"}},
            .arrow = false}});
}

// --- As the club grows ----------------------------------------------------------------------------------------------

void GuideScript::respondToShowDraft()
{
    const Task enter = [this] {
        tell("Main", "showModule", {}, "Draft");
        guide_.advance();
    };
    // The server answers this report with a draft of the guide's own. Until then no second tap leads into another one.
    const Task join = [this] {
        ask(Service::GUIDE, {{"step", R::draft}});
        guide_.overlay->clearGuide();
        dueDraft_ = make<Counted>();
        later(LoadingBar::patience, dueDraft_.get(), [this] { guide_.offerAgain(dueDraft_.get()); });
    };
    guide_.goOnWith({tapOn("cityBack/draftBtn", enter), tapOn("Draft_Room_1/door", join),
        leads(0, w("g10008"), {"cityBack/courtBtn"}, does(&GuideScript::replacePlayer))});
}

void GuideScript::replacePlayer()
{
    guide_.resumesWith(does(&GuideScript::replacePlayer)); // there is one draft of the guide's
    guide_.closeWindows(); // he was free in the draft room
    tell("Main", "showModule", {}, "Court");
    guide_.goOnWith({tapOn("changeStartBtn"), tapOn("courtBack/advised"), {.hole = theFive, .aims = {{"courtBack/advised"}}},
        tapOn("changeFinishBtn")});
}

void GuideScript::showActive()
{
    EngineInter::openPanel("ActiveInfo");
    const Task toHall = [this] {
        EngineInter::closeModule("ActiveInfo");
        EngineInter::openBigModule("PkHall", Callback(this, [this] {
            tell("PkHall", "showPkTableList");
            guide_.advance();
        }));
    };
    guide_.goOnWith({tapOn("ActiveInfo/QuickPane/QuickTip_*", toHall), {.type = arrowOnly, .hole = {"PkHall/createBtn"}}});
}

void GuideScript::respondToShowStrong()
{
    const Task enter = [this] {
        tell("Main", "showModule", {}, "Equ");
        guide_.advance();
    };
    guide_.goOnWith({tapOn("cityBack/equBtn", enter), tapOn("equBack/wearers"),
        {.hole = {"equBack/mc_items"}, .aims = {{"mc_items/item_*#2"}}}, tapOn(advisedArticle)});
}

void GuideScript::respondToPushStStep1()
{
    guide_.goOnWith({confirms(articleCard, "OkBtn"), tapOn("propList/item")});
}

void GuideScript::respondToPushStStep2()
{
    guide_.goOnWith({confirms("itemHint", "OkBtn"), tapOn("strongBtn")});
}

void GuideScript::respondToPushChStep()
{
    guide_.goOnWith({tapOn("mc_items/item_" + Global::word("EquWord", "change")), tapOn(advisedArticle)});
}

void GuideScript::respondToPushChStep2()
{
    guide_.goOnWith({confirms(articleCard, "OkBtn"), tapOn(advisedArticle)});
}

void GuideScript::respondToPushChStep3()
{
    guide_.goOnWith({confirms(articleCard, "OkBtn"), tapOn("changeBtn")});
}

void GuideScript::showCamp()
{
    const Task enter = [this] {
        EngineInter::openPanel("TrainingCamp");
        guide_.advance();
    };
    guide_.append(
        {tapOn("courtBack/trainCamp/face", enter), tapOn("trainingCampBack/canIn"), tapOn("trainingCampBack/beginBtn")});
    guide_.closeWindows(); // the missions come back with the city when their link led to the match
    EngineInter::openBigModule("Court");
}

void GuideScript::showRF()
{
    guide_.append({dragsStreet(0, w("g10012"))});
    guide_.toTheStreet();
}

void GuideScript::respondToShowRFPush()
{
    const Task enter = [this] {
        tell("Main", "rqsRfData");
        guide_.advance();
    };
    const RookieVO rivals {.hole = fiveOf("VireoRankfight/rival"), .aims = {{"VireoRankfight/rival"}}};
    guide_.goOnWith({tapOn("cityBack/rFightBtn", enter), rivals, tapOn("VireoRankfight/challengeBtn")});
}

}
