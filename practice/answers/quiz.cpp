#include "modules/office/QuizCode.h"
#include "platform/Json.h"
#include "practice/HotNumbers.h"
#include "practice/World.h"

// The secretary's quiz: ten questions a day, the same for every club. The client says whether an answer was right.
namespace practice {

namespace {

constexpr int questionsADay = 10, experienceAnAnswer = 5, pointsAnAnswer = 10, clubsRanked = 10;
constexpr int toBegin = -1, wasRight = 1;

// Of the question that the club has now.
char rightLetter(const Club& club)
{
    const unsigned number = club.today("quiz")["asked"].integer();
    return char('A' + std::mt19937(club.server().day() * questionsADay + number)() % 4);
}

Value questionOf(const Club& club)
{
    const List<Value> all = json::read(data("quiz")).list();
    const int index = (club.server().day() * questionsADay + club.today("quiz")["asked"].integer()) * 7 % all.count();
    const List<Value> choices = all[index]["wrong"].list();
    choices.insert(rightLetter(club) - 'A', all[index]["right"]);
    return {{"id", index + 1}, {"title", all[index]["title"]}, {"a", choices[0]}, {"b", choices[1]}, {"c", choices[2]},
        {"d", choices[3]}, {"result", office::QuizCode::coded(rightLetter(club), 1000 + index * 37)}};
}

Value rankingEntry(const Value& team, int right)
{
    return {{"teamId", team["teamId"]}, {"teamName", team["teamName"]}, {"teamLogo", team["teamLogo"]}, {"okNum", right},
        {"scoreNum", right * pointsAnAnswer}};
}

Value entryOf(const Club& club)
{
    return rankingEntry(club.team(), club.kept("deeds")["rightAnswer"].integer());
}

// A few neighbours play too.
List<Value> ranking(PracticeServer& server)
{
    const List<Value> best;
    for (int place = 0; place < 6; ++place)
        best.push(rankingEntry(clubs::neighbours()[place * 3], (7 - place) * (6 - place)));
    for (const Club& club : clubs::all(server))
        if (!club.neighbour())
            best.push(entryOf(club));
    best.sort([](const Value& a, const Value& b) { return a["okNum"].integer() > b["okNum"].integer(); });
    while (best.count() > clubsRanked)
        best.removeAt(clubsRanked);
    return best;
}

Reply enterQuiz(Guest& guest, const Value&)
{
    const Value today = guest.club.today("quiz");
    const int right = today["right"].integer();
    Value quiz = {{"topList", ranking(guest.server)}, {"selfData", entryOf(guest.club)}, {"maxNum", questionsADay},
        {"answerData",
            {{"lastNum", questionsADay - today["asked"].integer()}, {"rightNum", right}, {"moneyRP", right * experienceAnAnswer},
                {"scoreNum", right * pointsAnAnswer}}}};
    if (today["open"].truth())
        quiz.set("question", questionOf(guest.club));
    return {"AnswerList", quiz};
}

void settle(const Club& club, bool right)
{
    Value today = club.today("quiz");
    today.set("open", false);
    if (right) {
        increase(today, "right");
        club.earn(experience, experienceAnAnswer, "每日问答");
        club.earn(points, pointsAnAnswer, "每日问答");
        club.did("rightAnswer");
    }
    if (today["asked"] == questionsADay)
        club.did("finishQuiz");
}

Reply answerQuestion(Guest& guest, const Value& asked)
{
    Value today = guest.club.today("quiz");
    const int flag = asked["flag"].integer();
    if (flag != toBegin && today["open"].truth())
        settle(guest.club, flag == wasRight);
    if (!today["open"].truth() && today["asked"].integer() < questionsADay) {
        increase(today, "asked");
        today.set("open", true);
    }
    Reply reply = enterQuiz(guest, asked);
    if (!today["open"].truth())
        reply.fields.set("question", {{"id", -1}, {"title", ""}});
    return reply;
}

const OnHotNumbers questions([](const Club& club, List<Value>& numbers) {
    numbers.push({{"id", 5}, {"max", questionsADay}, {"curr", club.today("quiz")["asked"].integer()}});
});

const Answers answers = {{Service::ENTERSECANSWER, enterQuiz}, {Service::STARTANSWER, answerQuestion}};

const Orders orders = {
    {"quiz-letter", "right|wrong: of the question that the club has now",
        [](Order& order) {
            const char right = rightLetter(order.club);
            order.said = std::string(1, order.word(0) == "right" ? right : right == 'A' ? 'B' : 'A');
        }},
    {"quiz-asked", "COUNT: the club has had so many of today's questions",
        [](Order& order) { order.club.today("quiz").set("asked", order.number(0)); }},
};

}
}
