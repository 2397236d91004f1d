#pragma once

#include "common/base/Request.h"
#include "common/base/View.h"
#include "records/office.h"

namespace office {

// What one reply of the quiz asks: a question with its answers and ten seconds, or whether to begin. The client judges the
// answer, and tells the server a second later, also when the quiz has been closed by then.
class QuestionPanel final : public View {
public:
    QuestionPanel(const AnswerList& quiz, int maxCount, std::function<void(bool right)> judged, Answer next);

protected:
    void leftStage() override;

private:
    Ref<View> showPicture(const std::string& symbol);
    void showStart();
    void showEnd(bool justNow);

    void showQuestion(const AnswerConfigData& question, int number);
    void addAnswer(const std::string& letter, const std::string& answer);
    void startCountdown();
    void judge(const std::string& letter);

    const std::function<void(bool right)> judged_;
    const Answer next_; // what happens with the reply that the panel asks for
    std::map<std::string, std::string> answers_; // by letter
    std::string rightLetter_;
    TimerId mt = 0;
    int ticks_ = 0;
};

}
