#pragma once

#include <deque>
#include <map>
#include <string>

namespace chat {

// The lines that the chat keeps, and the rules for what may be sent.
class ChatProxy {
public:
    using Lines = std::deque<std::string>; // markup, oldest first

    // Empty when the text may go out on the channel; else the line that says why not. A yes for the world starts its
    // cool-down, which a new login does not end.
    static std::string checkWord(const std::string& text, int channel);

    void storeMsg(int channel, const std::string& line);
    void clear(int channel) { chatInfo.erase(channel); } // what "all" has of it stays
    const Lines& lines(int channel) { return chatInfo[channel]; }

private:
    void keep(int channel, const std::string& line, std::size_t most);

    std::map<int, Lines> chatInfo;
};

}
