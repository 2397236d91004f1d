#pragma once

#include "common/Service.h"

#include <cstddef>

class RichTextArea;

// A channel goes by the message type that carries its lines.
struct ChatConst {
    static constexpr int WORLD = Service::WORLD, DRAFT = Service::DRAFT, PK = Service::PK, LEAGUE = Service::LEAGUE;
    static constexpr int PRIVATE = Service::PRIVATE;
    static constexpr int SYSTEM = -1; // lines that the client makes itself
    static constexpr int all = 0; // the view of most channels together

    static constexpr double curTime = 30'000; // between two lines to the world, in milliseconds
    static constexpr std::size_t STORENUM = 60; // lines kept of a channel; twice as many of all
    static constexpr int GRADE = 4; // the level from which a club may write to the world
    static constexpr int CHATNUM = 50; // characters of a line

    struct Channel {
        int code;
        const char* label; // its word
        const char* color;
        bool inAll;
        const char* host; // the module that shows it in a mini chat
    };
    static constexpr Channel channels[] = {
        {all, "all", ""},
        {WORLD, "world", "#ffffff", true},
        {LEAGUE, "league", "#fff857", true},
        {PK, "pk", "#FFCC66", true, "Pk"},
        {DRAFT, "draft", "#46aea2", true, "Draft"},
        {Service::TRADE, "trade", "#ff5c73", true},
        {Service::TEAM, "team", "#58bd43", true},
        {Service::FansSupportPK, "fans", "#FFCC66", true, "FansSupportFight"},
        {Service::TEAMFAMOUS, nullptr, "", false, "FamousPK"},
        {Service::SPEAK, "speak", "#ff6600"},
        {Service::SPEAKER, "speak", "#ff6600"},
        {Service::SWAP, "trade", "#ff5c73"},
    };
    static const Channel* channel(int code); // none for any other code
    static bool inAll(int code) { return channel(code) && channel(code)->inAll; }

    // Prepares an area for the text of a chat, with the sixty faces.
    static void setTextFormat(RichTextArea& area, unsigned color = 0xffffff);
};
