#include "modules/vireoRankfight/VireoRankfightBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/UserTips.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "display/Art.h"
#include "modules/vireoRankfight/RankFightConst.h"
#include "platform/Text.h"
#include "records/club.h"

namespace vireoRankfight {

namespace {

constexpr double rivalStep = 89, logoSize = 70;

std::string logLine(const Words& w, const PKAreanaLogData& entry)
{
    static constexpr const char* keys[] {"iwinUp", "ilost", "iwin", "pwin", "plostDown", "plost", "change", "report"};
    constexpr int ofCountOnly = 7;
    const int kind = entry.logType, count = entry.tagCount;
    if (kind < 1 || kind > std::ssize(keys))
        return "";
    const std::string key = keys[kind - 1];
    return "    " + (kind == ofCountOnly ? w(key, count) : w(key, text::escaped(*entry.tagName), count)) + "<br/>";
}

std::string decimal(const Int64& id)
{
    return std::to_string(std::int64_t(id.high) << 32 | id.low);
}

}

VireoRankfightBack::VireoRankfightBack()
    : BaseMC("RFightBack", "VireoRankfight")
    , light_(art::make("RFightLight"))
{
    addWindow(w("title"));
    light_->name = "light";
    light_->deaf = true;
    add(rivals_);
    for (const char* const later : {"title", "myInfo"})
        part(later)->visible(false);
}

void VireoRankfightBack::init(VireoRankfightMediator& mediator)
{
    mediator_ = &mediator;
    for (const char* const later : {"title", "myInfo"})
        part(later)->visible(true);
    for (const std::string title : {"myRankTitle", "myScoreTitle", "accumulateTitle", "myTacPointTitle"})
        write("myInfo/" + title, w(title));
    addRules("ruleBtn", w("ruleBtn"), w("rule"));
    addButton(
        "rankBtn", w("rankBtn"), [this] { openRank(); }, GeneralBtn::quiet);
    addButton(
        "blessBtn", w("blessBtn"), [this] { openBless(); }, GeneralBtn::quiet);
    addButton(
        "convertBtn", w("convertBtn"), [this] { mediator_->rqsConvert(); }, GeneralBtn::quiet);
    addButton("challengeBtn", w("challengeBtn"), [this] { mediator_->rqsChallenge(chosenId()); });
    addButton("title/cool/clearBtn", w("clearBtn"), [this] { askToClear(); });
    part("title/cool/coolTime")->on(events::click, this, [this] { askToClear(); });
    logPane_ = add(TouchScrollPane::downOver(*part("myInfo/logArea")));
    logPane_->source(part("myInfo/log"));
}

void VireoRankfightBack::update(const Ref<PKAreanaMainData>& data)
{
    data_ = data;
    const PKAreanaData& own = *data->myAreanaInfo;
    put("myInfo/logo", CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo));
    write("myInfo/myRank", *own.rank);
    write("myInfo/accumulate", *own.accumulateScore);
    write("myInfo/myTacPoint", *own.score);
    write("myInfo/myScore", *own.curAmount);
    showCool(own.lockTime);
    showLog();
    showRivals();

    part("title/royalTitle")->visible(!mediator_->royal.empty());
    write("title/royalTitle/royal", mediator_->royal + w("royalTxt"));
    if (blessPanel_)
        blessPanel_->followRank();
}

// --- The own club ---------------------------------------------------------------------------------------------------

void VireoRankfightBack::showCool(int seconds)
{
    if (seconds <= 0)
        return clearCool();
    const auto show = [this, seconds](int passed) {
        const int left = seconds - passed;
        part("title/cool")->visible(true);
        write("title/cool/coolTime", w("coolTime", left / 60) + (left % 60 ? w("coolSeconds", left % 60) : ""));
    };
    coolDown_.start(this, seconds, show, [this] { clearCool(); });
}

void VireoRankfightBack::clearCool()
{
    coolDown_.stop();
    clearing_ = nullptr;
    part("title/cool")->visible(false);
}

void VireoRankfightBack::askToClear()
{
    clearing_ = make<Counted>();
    CommonUIGet::confirmBox(w("sureClear"), clearing_.get(), [this] { mediator_->rqsClearTime(); });
}

void VireoRankfightBack::showChallenge(bool playing)
{
    part<GeneralBtn>("challengeBtn")->text(playing ? Global::word("VIEWPK") : w("challengeBtn"));
    const int free = RankFightConst::freeChallenges - mediator_->fightCount;
    writeHtml("challenge",
        free > 0 ? w("challengeTime", free)
                 : w("chargeChallengeTime", RankFightConst::paidChallenges - mediator_->payFightCount));
}

void VireoRankfightBack::showLog()
{
    std::string lines;
    for (const Ref<PKAreanaLogData>& entry : data_->fightLogList)
        lines += logLine(w, *entry);
    sayEmpty("myInfo/logArea", lines.empty(), w("noLog"));
    const Ref<TextField> log = logPane_->source().as<TextField>();
    log->html(lines);
    log->height(log->textHeight() + 4);
    logPane_->update();
}

void VireoRankfightBack::convetSec()
{
    Optional<int>& score = data_->myAreanaInfo->score;
    score = *score - RankFightConst::convertedPoints;
    write("myInfo/myTacPoint", *score);
}

// --- The rivals -----------------------------------------------------------------------------------------------------

// At first the best one is chosen, later only whom the manager taps. When he is not among them any more, nobody is.
void VireoRankfightBack::showRivals()
{
    const List<Ref<PKAreanaTeamData>>& teams = data_->fightTeamList;
    teams.sort([](const auto& a, const auto& b) { return *a->rank < *b->rank; });
    rivals_->clear();
    for (int at = 0; at < std::min<int>(RankFightConst::rivals, teams.size()); ++at) {
        const Ref<ClubRow> row = rivals_->add(make<ClubRow>("RFightPlayerBg"));
        row->place(part("rivals")->x(), part("rivals")->y() + at * rivalStep);
        showRival(row, *teams[at]);
        if (const std::string id = decimal(teams[at]->teamId); selectedId_.empty() || id == selectedId_)
            select(*row, id);
    }
    sayEmpty("rivals", teams.empty(), w("noRivals"));
}

void VireoRankfightBack::showRival(const Ref<ClubRow>& row, const PKAreanaTeamData& rival)
{
    row->name = "rival";
    row->showPlace("rank", rival.rank);
    row->write("tname", *rival.teamName);
    row->put("level", CommonUIGet::getLv(rival.teamGrade));
    row->write("preRank", *rival.beforeScoreRank);
    row->write("grade", *rival.sroce);
    row->write("accumulate", *rival.accumulateScore);
    for (const std::string title : {"preRankTitle", "myScoreTitle", "accumulateTitle"})
        row->write(title, w(title));

    const Ref<Clip> logo = CommonUIGet::getTeamLogo(rival.teamLogo, {.w = logoSize, .h = logoSize});
    logo->name = "LogoPanel";
    row->put("logo", logo);
    ObjUtil::partButton(logo, [club = OtherClub::of(rival.teamId, rival.teamName)] {
        CommonUIGet::getUserTips(club, {}, {"msg", "viewInfo", "trade", "friend", "addBlack"});
    });
    row->on(events::click, this, [this, row = row.get(), id = decimal(rival.teamId)] {
        select(*row, id);
        mediator_->guideOn();
    });
}

void VireoRankfightBack::select(View& row, const std::string& rivalId)
{
    row.insert(light_, 1);
    selectedId_ = rivalId;
}

// --- What opens over it ---------------------------------------------------------------------------------------------

void VireoRankfightBack::openRank()
{
    if (!rankPanel_)
        rankPanel_ = make<RankPanel>(*mediator_);
    ObjUtil::addMC(parent(), rankPanel_);
    rankPanel_->open();
}

void VireoRankfightBack::updateRank(const PKAreanaRank& page, int list)
{
    if (rankPanel_)
        rankPanel_->update(page, list);
}

void VireoRankfightBack::openBless()
{
    if (!blessPanel_)
        blessPanel_ = make<BlessPanel>(*mediator_);
    mediator_->rqsBless();
    ObjUtil::addMC(parent(), blessPanel_);
}

void VireoRankfightBack::updateBless(const std::string& counts)
{
    if (blessPanel_)
        blessPanel_->update(counts);
}

void VireoRankfightBack::addBless(int slot, int amount)
{
    if (blessPanel_)
        blessPanel_->addBless(slot, amount);
}

}
