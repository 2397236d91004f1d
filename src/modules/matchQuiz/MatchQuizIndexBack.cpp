#include "modules/matchQuiz/MatchQuizIndexBack.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"

namespace matchQuiz {

namespace {

constexpr int picksAreTaken = 2;

}

MatchQuizIndexBack::MatchQuizIndexBack()
    : ListMC("MatchQuiz_IndexBack", "MatchQuiz")
{
    name = "MatchQuizIndexBack";
    addWindow(w("titleWord"));
    addRules("rulesBtn", w("rulesBtn"), w("rulesText"));
    dayBtn_ = addButton(
        "dayBtn", w("prevGuess"), [this] { showDay(days_, !current_); }, GeneralBtn::quiet);
    dayBtn_->visible(false);
    scrollDown();
    showNum = 30;
    cur = 6;
}

void MatchQuizIndexBack::showDay(const Ref<GuessMatchDataList>& days, bool current)
{
    days_ = days;
    current_ = current;
    const bool open = current && days->status == picksAreTaken;
    dayBtn_->text(w(current ? "prevGuess" : "nowGuess"));
    dayBtn_->visible(true);
    write("hint", w(open ? "isOpen" : current ? "isClosed" : "isPast"));

    const double position = scrollPane->verticalScrollPosition();
    clearAll();
    if (const Ref<GuessMatchInfoData> day = current ? days->currGuessMatchData : days->preGuessMatchData)
        for (const Ref<GuessMatchData>& game : day->guessMatchList)
            rowArr.push(make<MatchQuizRow>(game, current, open ? pick : nullptr));
    flush();
    sayEmpty("scrollTxt", rowArr.empty(), w("noGames"));
    scrollPane->update(false);
    scrollPane->verticalScrollPosition(std::min(position, scrollPane->maxVerticalScrollPosition));
}

}
