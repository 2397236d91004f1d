// Two whole clients, each in a process of its own, at one practice server. Nobody turns the clock by hand.
#include "drive/Journey.h"
#include "folder.h"
#include "practice/Clubs.h"
#include "practice/League.h"
#include "practice/PracticeServer.h"
#include "practice/Squad.h"

#include <sys/wait.h>
#include <unistd.h>

#include <iostream>
#include <sstream>

using namespace practice;

namespace {

// A process that waits for the settings of its client, plays the script and ends with 0 when all of it held.
class Player {
public:
    explicit Player(const char* script)
    {
        int ends[2];
        if (::pipe(ends) != 0 || (process_ = ::fork()) < 0)
            throw std::runtime_error("no further process");
        std::cout.flush();
        if (process_ == 0) {
            ::close(ends[1]);
            ::_exit(play(ends[0], script));
        }
        ::close(ends[0]);
        settings_ = ends[1];
    }
    ~Player()
    {
        if (!ended())
            ::kill(process_, SIGKILL);
    }
    // "NAME VALUE" in lines, and an empty one: those of the client in small letters, the others stand in the script.
    void begin(const std::string& settings) const
    {
        EXPECT_EQ(::write(settings_, settings.data(), settings.size()), ssize_t(settings.size()));
        ::close(settings_);
    }
    bool ended()
    {
        int status = 0;
        if (result == running && ::waitpid(process_, &status, WNOHANG) == process_)
            result = WIFEXITED(status) ? WEXITSTATUS(status) : 1;
        return result != running;
    }
    static constexpr int running = -1;
    int result = running;

private:
    static int play(int settings, const char* script)
    {
        std::string lines;
        char some[512];
        for (ssize_t count; !lines.ends_with("\n\n") && (count = ::read(settings, some, sizeof some)) > 0;)
            lines.append(some, std::size_t(count));
        const Folder folder;
        Start start {APPLICATION_FILES, folder.path, {}, Screen::Kind::memory};
        std::string names;
        std::istringstream given(lines);
        for (std::string name, value; given >> name >> value;)
            if (std::islower(static_cast<unsigned char>(name[0])))
                start.settings.emplace_back(name, value);
            else
                names += "set " + name + " " + value + "\n";
        try {
            Journey journey(start, nullptr, std::cout);
            std::istringstream whole(names + script);
            journey.play(whole, "");
            journey.expectNoTrouble();
            return 0;
        } catch (const std::exception& failed) {
            std::cerr << failed.what() << std::endl;
            return 1;
        }
    }

    pid_t process_ = 0;
    int settings_ = 0;
};

constexpr const char* ann = R"(
login ann
tap chatTag
tap fb
tap friendRow1
tap friendRow
tap "私聊"
fill friend_chatPane/inputTxt 换人吗？
key enter
see 来吧！
tap tradeBtn
tap player$ANN

# Both have put somebody up when the link breaks. The manager comes back and asks again.
see 要重新连接吗
tap "确定"
wait chatTag
tap chatTag
tap fb
tap friendRow1
tap friendRow
tap "交换球员"
tap player$ANN
see 觉得合适
tap agreeBtn
wait okBtn/light
tap okBtn
gone SwapRoomBack
)";

constexpr const char* bo = R"(
login bo
tap chatTag
read bubble 1
tap prv
tap msgRow
see 换人吗？
fill friend_chatPane/inputTxt 来吧！
key enter
see 想和我们交换球员
tap "接受"
tap player$BO
gone SwapRoomBack

see 想和我们交换球员
tap "接受"
tap player$BO
see 觉得合适
tap agreeBtn
wait okBtn/light
tap okBtn
gone SwapRoomBack
)";

void befriend(const Club& one, const Club& other)
{
    one.friends().clear();
    one.friends().push({{"teamId", other.id()}, {"teamName", other.name()}, {"teamLogo", "101"}, {"grade", other.level()},
        {"type", 2}, {"online", true}, {"description", ""}});
}

// The dearest stand on top of the list, where a finger reaches them.
std::vector<int> dearestOf(const Club& club)
{
    std::vector<int> ids;
    for (const Value& one : club.players())
        if (league::player(one["playerId"].integer())["grade"] != "X")
            ids.push_back(one["playerId"].integer());
    std::ranges::sort(ids, std::greater(), [](int id) { return league::player(id)["price"].integer(); });
    ids.resize(3);
    return ids;
}

// Whom the two may swap, the nearest in price.
std::pair<int, int> fairSwap(const Club& one, const Club& other)
{
    std::pair<int, int> best;
    int least = std::numeric_limits<int>::max();
    for (const int mine : dearestOf(one))
        for (const int theirs : dearestOf(other)) {
            const int difference = std::abs(league::player(mine)["price"].integer() - league::player(theirs)["price"].integer());
            if (difference < least && one.player(theirs).none() && other.player(mine).none()) {
                least = difference;
                best = {mine, theirs};
            }
        }
    return best;
}

}

TEST(TwoManagers, TalkSwapAndComeBackAfterABrokenLink)
{
    if (Clock::byHand())
        GTEST_SKIP() << "Another test of this process has taken the clock in hand; run this one alone.";
    Player players[] {Player(ann), Player(bo)}; // before anything else runs in this process
    PracticeServer server;
    server.order("chatter off");
    const Club club = clubs::ready(server, "ann", "听风", 25), other = clubs::ready(server, "bo", "看海", 30);
    befriend(club, other);
    befriend(other, club);
    const auto [given, got] = fairSwap(club, other);
    const std::string settings = "web " + server.web() + "\nserverPort " + std::to_string(server.port()) + "\nimages "
        + server.web() + "/images/\nANN " + std::to_string(given) + "\nBO " + std::to_string(got) + "\n\n";
    const auto asked
        = [&](int service) { return std::ranges::count(server.asked, service, [](const auto& one) { return one.service; }); };
    for (const Player& player : players)
        player.begin(settings);
    const auto wealth = [&] { return club.team()[funds].integer() + other.team()[funds].integer(); };
    const int before = wealth();

    bool broken = false;
    for (const double end = Clock::now() + 240'000; Clock::now() < end && !(players[0].ended() && players[1].ended());) {
        Loop::pass(100);
        if (!broken && asked(Service::SwapDragPlayer) == 2) {
            broken = true;
            for (const Ref<Guest>& guest : std::vector(server.guests()))
                if (guest->club == club)
                    guest->hangUp();
        }
    }
    for (const Player& player : players)
        EXPECT_EQ(player.result, 0);
    EXPECT_EQ(wealth(), before);
    EXPECT_FALSE(club.player(got).none() || other.player(given).none()) << "they have swapped";
    EXPECT_TRUE(club.player(given).none() && other.player(got).none()) << "and nobody is there twice";
}
