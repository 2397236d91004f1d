#include "modules/office/SecAnswer.h"

#include "common/Global.h"
#include "common/kit/OtherClub.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/UserTips.h"
#include "common/kit/windows/CommonRuleBack.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "display/Art.h"
#include "modules/office/QuestionPanel.h"
#include "platform/Text.h"
#include "records/club.h"
#include "records/social.h"

namespace office {

namespace {

constexpr int mostRanked = 7, waresForPoints = 7;
constexpr double rankStep = 61;
}

SecAnswer::SecAnswer(const AnswerList& quiz)
    : BaseMC("Office_SecAnswer", "Office")
    , maxCount(quiz.maxNum)
    , myRight(quiz.selfData->okNum)
    , rankTopMc(make<View>("Office_QuizRanking"))
{
    name = "SecAnswer";
    addWindow(w("askBtn"));
    for (const char* const label : {"myscoreLabel", "lessnumLabel", "rightnumLabel", "prestigeLabel", "scoreLabel"})
        write(label, w(label));
    const Rect host = part("secretary")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = this, .at = host, .kind = 2});
    addButton(
        "ruleBtnTxt", w("ruleBtntitle"), [this] { showRule(); }, GeneralBtn::quiet);
    addButton(
        "rankTxt", w("ansRankTopTitle"), [this] { add(rankTopMc); }, GeneralBtn::quiet);
    addButton(
        "scoreTxt", w("scoreChange"), [] { ToShop::category(waresForPoints); }, GeneralBtn::quiet);
    addButton(
        "endTxt", w("endAnswer"), [this] { beClose(); }, GeneralBtn::quiet);
    addRanking(quiz.topList);
    updatePanel(quiz);
}

void SecAnswer::addRanking(const List<Ref<AnswerTopData>>& best)
{
    rankTopMc->name = "rankTopMc";
    rankTopMc->write("caption", w("ansRankTopTitle"));
    rankTopMc->sayEmpty("nobody", best.empty(), w("noRanking"));
    rankTopMc->onTap("closeBtn", [this] { rankTopMc->leave(); });
    const Rect rows = rankTopMc->part("rows")->bounds();
    for (int i = 0; i < std::min(mostRanked, best.count()); ++i) {
        const Ref<AnswerTopData> entry = best[i];
        const bool own = OtherClub::isOwn(entry->teamId);
        const Ref<View> row = rankTopMc->add(make<View>("OtherScoreRow"));
        row->name = own ? "MyTopRow" : "row";
        row->place(rows.x, rows.y + i * rankStep);
        row->part("own")->visible(own);
        row->write("rank", i + 1);
        row->writeHtml("tname", ObjUtil::swapColor(text::escaped(*entry->teamName), own ? "#ff0000" : "#ffffff"));
        row->write("score", std::to_string(entry->okNum) + w("quesTitle"));
        if (!own)
            ObjUtil::partButton(
                row, [entry] { OtherClub::openMenu(OtherClub::of(*entry->teamId, *entry->teamName, *entry->teamLogo)); });
    }
}

void SecAnswer::showRule()
{
    if (CommonRuleBack::getInstance()->stage())
        return CommonRuleBack::getInstance()->close();
    CommonRuleBack::getInstance()->show(w("ruleTitle") + "\n" + w("rule"), this);
}

void SecAnswer::updatePanel(const AnswerList& quiz)
{
    const AnswerData& figures = *quiz.answerData;
    const std::string right = std::to_string(myRight) + w("quesTitle");
    write("myscore", right);
    if (const Ref<View> own = rankTopMc->find("MyTopRow").as<View>())
        own->write("score", right);
    write("lessnum", std::to_string(figures.lastNum) + w("subject"));
    write("rightnum", std::to_string(figures.rightNum) + w("subject"));
    write("prestige", *figures.moneyRP);
    write("score", std::to_string(figures.scoreNum) + w("score"));

    remove(find("QuestionInfoPanel").get());
    const Ref<DisplayObject> place = part("infoPanelTxt");
    const auto judged = [this](bool right) {
        myRight += right;
        showJudgement(right);
    };
    const Ref<QuestionPanel> panel
        = make<QuestionPanel>(quiz, maxCount, judged, Answer {this, [this](Ref<AnswerList> next) { updatePanel(*next); }});
    panel->place(place->x(), place->y());
    insert(panel, indexOf(place.get()) + 1);
}

void SecAnswer::showJudgement(bool right)
{
    const Rect room = part("infoPanelTxt")->bounds();
    Container* const mark = add(make<Container>()).get();
    mark->name = right ? "AnswerRight" : "AnswerWrong";
    mark->deaf = mark->childrenDeaf = true;
    mark->place(room.x + room.width / 2, room.y + room.height / 2);
    const Callback leave {mark, [mark] { mark->leave(); }};
    if (right) {
        mark->add(art::make("AnswerRight"));
        mark->scale(0, 0);
        Tween::to(mark, 0.6, {.scaleX = 1.5, .scaleY = 1.5}, Ease::backOut,
            {mark, [mark, leave] { Tween::to(mark, 0.4, {.scaleX = 0, .scaleY = 0}, Ease::standard, leave); }});
        return;
    }
    const auto unfold = [mark](const char* symbol, Ease ease, Callback then) {
        const Ref<Clip> stroke = mark->add(art::make(symbol));
        stroke->scale(1, 0);
        stroke->alpha(0);
        Tween::to(stroke, 0.3, {.scaleY = 1, .alpha = 1}, ease, std::move(then));
    };
    unfold("Error1", Ease::backOut, {mark, [unfold, leave] { unfold("Error2", Ease::standard, leave); }});
}

}
