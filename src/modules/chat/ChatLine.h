#pragma once

#include "records/social.h"

#include <string>

namespace chat {

// What a chat line looks like, as markup. Whatever another club wrote, its name too, is escaped here.
struct ChatLine {
    static std::string swapWord(const ChatData& said, int channel, bool own = false);
    static std::string doTeamName(const ChatData& said); // its title and its name, which is a link
    static std::string system(const std::string& markup);
    static std::string leagueTopic(const std::string& text);
    static std::string leagueNotice(const std::string& markup); // the server's: colours and bold work, all else is text
    static std::string achievement(const ChatData& said); // its text is the honour's id

    // The club that the link of a name stands for, and what it said. None for an empty link.
    static Ref<ChatData> linked(const std::string& link);
    // What the manager may do with that club.
    static void openMenu(const std::string& link);
};

}
