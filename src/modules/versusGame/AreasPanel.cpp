#include "modules/versusGame/AreasPanel.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/Fleeting.h"
#include "modules/versusGame/RankPanel.h"
#include "modules/versusGame/VersusConst.h"
#include "modules/versusGame/VersusData.h"
#include "modules/versusGame/VersusGameMediator.h"

namespace versusGame {

AreasPanel::AreasPanel(VersusGameMediator& mediator)
    : BaseMC("VsGameAreaBg", "VersusGame")
    , mediator_(mediator)
{
    name = "area";
    fillScreen("arenaBack1");
    write("title", w("title"));
    writeHtml("motto", w("motto"));
    addCross(&mediator);
    addButton(
        "rank", w("rank"), [this] { openRanking(); }, GeneralBtn::quiet);
    addRules("rule", w("btn1"), w("rule"));
    addButton("train", w("btn2"), [this] { openTraining(); });
    for (int area = 1; area <= VersusConst::areas; ++area) {
        const std::string number = std::to_string(area);
        write("name" + number, w("level" + number));
        write("prize" + number, w("prize" + number));
        addButton(number, w("btn3"), [this, area] { enter(area); });
    }
    write("clearTime/face/txt", w("clearBtn"));
    onTap("clearTime", [this] { askToClear(); });
    showCoolDown(0);
}

AreasPanel::~AreasPanel() = default;

void AreasPanel::leftStage()
{
    clear();
    BaseMC::leftStage();
}

void AreasPanel::updateInfo(const Ref<PKThreeResistViewData>& run)
{
    data_ = run;
    write("times", w("repeat", run->step));
    for (int area = 1; area <= VersusConst::areas; ++area)
        write("addPower" + std::to_string(area), w("addAttDef") + std::to_string(VersusConst::npcBonus(area, run->step)));
    showStars();
    showCoolDown(run->coolingTime);
}

void AreasPanel::enter(int area)
{
    if (MatchCheck::firstFailing({MatchCheck::salaries}))
        return CommonUIGet::alertBox(w("teamSupCap"));
    if (data_->coolingTime > 0)
        return CommonUIGet::alertBox(w("cooling"));
    mediator_.requestInVs(area);
    VersusData::getInstance().addNpc = VersusConst::npcBonus(area, data_->step);
}

// --- Stars ----------------------------------------------------------------------------------------------------------

void AreasPanel::showStars()
{
    write("haveGetNum", w("getStar") + std::to_string(data_->totalStar));
    write("leftNum", w("leftStar") + std::to_string(data_->residualStar));
    write("addPowerRate",
        w("starTrain") + std::to_string(data_->attack) + "%   " + w("def") + "+" + std::to_string(data_->defend) + "%");
    VersusData::getInstance().addMyAtt = data_->attack;
    VersusData::getInstance().addMyDef = data_->defend;
}

void AreasPanel::openTraining()
{
    if (!training_) {
        training_ = make<Fleeting>("VsGameStarTip", w);
        training_->name = "tips";
        training_->opener = part("train").get();
        training_->write("title", w("trainTitle"));
        for (int row = 0; row < 6; ++row) {
            const int type = row % 2 + 1, count = row / 2 + 1;
            const auto [stars, percent] = VersusConst::trainings[std::size_t(count - 1)];
            const std::string choice = "train" + std::to_string(row + 1);
            training_->write(choice + "/face/txt", w(type == VersusConst::attack ? "trainAtt" : "trainDef", percent, stars));
            training_->onTap(choice, [this, type, count] {
                mediator_.requestTrain(type, count);
                training_->close();
            });
        }
    }
    add(training_);
}

void AreasPanel::updateTrain(int type, int count)
{
    const auto [stars, percent] = VersusConst::trainings.at(std::size_t(count - 1));
    Optional<int>& bonus = type == VersusConst::attack ? data_->attack : data_->defend;
    bonus = bonus + percent;
    data_->residualStar = data_->residualStar - stars;
    showStars();
}

// --- The cool-down --------------------------------------------------------------------------------------------------

// Only the server ends it: when the minutes have run out, it is asked.
void AreasPanel::showCoolDown(int minutes)
{
    clear();
    part("clearTime")->visible(minutes > 0);
    part("motto")->visible(minutes <= 0);
    if (minutes <= 0)
        clearing_ = nullptr;
    const auto show = [this, minutes](int passed) {
        const int left = minutes - passed / 60;
        if (passed > 0 && left == data_->coolingTime)
            return; // nothing is drawn for a second that does not show
        data_->coolingTime = left; // of which he is told before he pays
        write("clearTime/leftTime", w("coolTime", *data_->coolingTime));
    };
    coolDown_.start(this, 60.0 * minutes, show, [this] { mediator_.requestMainData(); });
}

void AreasPanel::askToClear()
{
    clearing_ = make<Counted>();
    CommonUIGet::confirmBox(w("cdTime", *data_->coolingTime), clearing_.get(), [this] { mediator_.requestClearTime(); });
}

void AreasPanel::endCoolDown()
{
    data_->coolingTime = 0;
    showCoolDown(0);
}

void AreasPanel::clear()
{
    coolDown_.stop();
}

// --- The ranking ----------------------------------------------------------------------------------------------------

void AreasPanel::openRanking()
{
    if (!ranking_) {
        ranking_ = make<RankPanel>();
        ranking_->opener = part("rank").get();
    }
    add(ranking_);
    mediator_.rqsRankData();
}

void AreasPanel::updateRank(const HOFRankData& ranking)
{
    if (ranking_)
        ranking_->show(ranking);
}

}
