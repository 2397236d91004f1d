#include "practice/Saving.h"

#include "platform/Files.h"
#include "platform/Json.h"
#include "practice/Chat.h"
#include "practice/Clubs.h"

namespace practice {

namespace {

struct Saved {
    std::string memory; // as the file has it
    std::set<int> worried; // the clubs whose managers know that it is out of date
};

}

void save(PracticeServer& server, const std::string& file)
{
    Saved& saved = server.state<Saved>();
    std::string memory = json::write(server.memory);
    if (memory == saved.memory)
        return;
    if (files::write(file, memory)) {
        saved.memory = std::move(memory);
        for (const int club : std::exchange(saved.worried, {}))
            chat::notify(clubs::of(server, club), "经理，进度又能保存了，刚才的也都存好了。");
        return;
    }
    for (const Ref<Guest>& guest : server.guests())
        if (guest->club && saved.worried.insert(guest->club.id()).second)
            chat::notify(guest->club,
                "经理，您的进度暂时存不下来，多半是磁盘满了。请先腾出一些空间，再退出游戏，不然这段时间的进度会丢失。");
}

}
