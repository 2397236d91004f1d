#include "modules/office/QuestionPanel.h"

#include "common/Service.h"
#include "common/base/tell.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/GradualBar.h"
#include "common/stores/RookieConst.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/inReach.h"
#include "modules/office/QuizCode.h"
#include "modules/office/ask.h"

namespace office {

namespace {

constexpr int noQuestion = -1;
constexpr int toBegin = -1, wasRight = 1, wasWrong = 2; // what the server is told
constexpr int countTime = 10, ticksASecond = 10, allTicks = countTime * ticksASecond;
constexpr double reportDelay = 1000, patience = 7000, answerStep = 62; // milliseconds, and pixels

void tellServer(int flag, const Answer& next)
{
    ask(Service::STARTANSWER, {{"flag", flag}}, next);
}

}

QuestionPanel::QuestionPanel(const AnswerList& quiz, int maxCount, std::function<void(bool right)> judged, Answer next)
    : View("Office_QuestionPanel", "Office")
    , judged_(std::move(judged))
    , next_(std::move(next))
{
    name = "QuestionInfoPanel";
    part("verdict")->visible(false);
    const int left = quiz.answerData->lastNum;
    if (quiz.question && quiz.question->id != noQuestion)
        showQuestion(*quiz.question, maxCount - left);
    else if (left > 0)
        showStart();
    else
        showEnd(quiz.question != nullptr);
}

void QuestionPanel::leftStage()
{
    cancel(mt);
    View::leftStage();
}

// --- Before and after -----------------------------------------------------------------------------------------------

Ref<View> QuestionPanel::showPicture(const std::string& symbol)
{
    const Ref<View> picture = add(make<View>(symbol));
    picture->name = symbol;
    picture->write("txt", w(symbol));
    picture->write("note", w(symbol + "Note"));
    return picture;
}

void QuestionPanel::showStart()
{
    showPicture("NoFinish")->y(16);
    addButton("beginBtn", w("beginAnswer"), [this] { tellServer(toBegin, next_); });
}

void QuestionPanel::showEnd(bool justNow)
{
    const double room = height();
    const Ref<View> picture = showPicture("HasFinish");
    const double middle = (room - picture->height()) / 2;
    if (justNow)
        Tween::to(picture, 1, {.y = middle}, Ease::bounceOut);
    else
        picture->y(middle);
}

// --- A question -----------------------------------------------------------------------------------------------------

void QuestionPanel::showQuestion(const AnswerConfigData& question, int number)
{
    write("title", std::to_string(number) + "、" + question.title);
    answers_ = {{"A", *question.a}, {"B", *question.b}, {"C", *question.c}, {"D", *question.d}};
    rightLetter_ = QuizCode::letterOf(question.result);
    const Ref<Container> rows = add(make<Container>());
    rows->name = "answers";
    rows->y(part("infotxt")->y());
    for (const auto& [letter, answer] : answers_)
        if (!ObjUtil::trim(answer).empty())
            addAnswer(letter, answer);
    startCountdown();
    tell("Main", "updateAnswerNum");
}

void QuestionPanel::addAnswer(const std::string& letter, const std::string& answer)
{
    const Ref<Container> rows = part<Container>("answers");
    const Ref<View> row = make<View>("AnswerRow");
    row->name = letter;
    row->y(rows->count() * answerStep);
    const auto light = [row = row.get(), html = text::escaped("   " + letter + "、" + answer)](bool lit) {
        row->part("bg")->visible(lit);
        row->writeHtml("answer", ObjUtil::swapColor(html, lit ? "#ff0000" : "#cccccc"));
    };
    light(false);
    row->part("chosen")->visible(false);
    ObjUtil::setButton(rows->add(row));
    row->on(events::rollOver, [light] { light(true); });
    row->on(events::rollOut, [light, rows = rows.get()] {
        if (!rows->childrenDeaf) // the answer that was given stays lit
            light(false);
    });
    row->on(events::press, [this, light, letter, row = row.get()] {
        light(true);
        row->part("chosen")->visible(true);
        judge(letter);
    });
}

void QuestionPanel::startCountdown()
{
    const Ref<View> clock = make<View>("LessTimeMc");
    const Rect room = clock->part("bar")->bounds();
    const Ref<GradualBar> bar = ImageUtil::getGradualBar(100, room.width, room.height, false, false, {0xffe08a, 0xf0a92c});
    clock->put("bar", bar);
    clock->write("lesssecond", std::to_string(countTime) + w("second"));
    put("lessTimeTxt", clock);
    mt = every(1000 / ticksASecond, this, [this, clock = clock.get(), fill = bar->find("RebShape").get(), room] {
        // A match hides the question. One that comes up out of his sight waits for him; one that he has read runs on.
        const Ref<Container> rows = part<Container>("answers");
        if (RookieConst::inPkModule || (ticks_ == 0 && rows->count() > 0 && !inReach(*rows->at(0))))
            return;
        ++ticks_;
        fill->width(room.width * (allTicks - ticks_) / allTicks);
        clock->write("lesssecond", std::to_string(countTime - ticks_ / ticksASecond) + w("second"));
        if (ticks_ == allTicks)
            judge("");
    });
}

// No letter: the time is up.
void QuestionPanel::judge(const std::string& letter)
{
    cancel(mt);
    part<Container>("answers")->childrenDeaf = true;
    part("verdict")->visible(true);
    writeHtml(
        "rightques", w("rightques", ObjUtil::swapColor(text::escaped(rightLetter_ + "、" + answers_[rightLetter_]), "#ff0000")));
    const bool right = !letter.empty() && letter == rightLetter_;
    judged_(right);
    laterAnyway(reportDelay, [right, next = next_] { tellServer(right ? wasRight : wasWrong, next); });
    later(reportDelay + patience, this, [] { ask(Service::ENTERSECANSWER); }); // no answer has replaced this panel
}

}
