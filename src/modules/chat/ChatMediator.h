#pragma once

#include "common/base/Mediator.h"
#include "modules/chat/ChatBack.h"
#include "modules/chat/ChatProxy.h"
#include "modules/chat/MiniChatMediator.h"
#include "modules/chat/MsgBox.h"
#include "modules/chat/SpeakMediator.h"

namespace chat {

// Puts each line into its channel and its view, and sends the manager's. Private lines go on to the module Friend, and come
// back as notices when no window shows them.
//
// A room tells it "changeChannel" {chanel, op} when it opens and closes, and "sysMsg" for notices of its own, whose type is the
// channel.
class ChatMediator final : public Mediator {
public:
    static constexpr const char* NAME = "chatMediator";
    explicit ChatMediator(const Ref<ChatBack>& view);
    void onRegister() override;

private:
    template <int code>
    void respondToLine(Ref<ChatData> said);
    void respondToChatWorld(Ref<ChatData> said, const std::string& type);
    void respondToChatLeague(Ref<ChatData> said);
    void respondToChatSys(Ref<ChatData> said);
    void respondToAchieve(Ref<ChatData> said);
    void respondToSysMsg(const std::string& markup, const std::string& code);
    void addLine(int code, const std::string& line);
    void drawNews(int code);
    void flushRich();

    void sendWord();
    void send(ChatInput& input, int code);

    void choose(int code);
    void changeChannel(int code, bool open);
    void show(int code);
    void respondToChangeChannel(Value what);
    void respondToLeagueChange();
    void clear(int code);
    void respondToHideOpt() { chatBack->chatTop->visible(false); }
    void respondToShowOpt() { chatBack->chatTop->visible(true); }

    void respondToChatPrivate(Ref<ChatData> said);
    void respondToNewMsg(Ref<ChatData> said, const std::string& kind);
    void showWriter(const ChatData& said) const;
    void respondToClearMsg(double teamId, const std::string& kind);

    const Ref<ChatBack> chatBack;
    const Ref<MsgBox> msgBox;
    ChatProxy proxy;
    const Ref<MiniChatMediator> mini_;
    const Ref<SpeakMediator> speaker_;
    int channel = 0; // the one that shows, and that he writes to
    bool misdirected_ = false; // it changed by itself under what he was writing
    double flushLast = -1000;
    TimerId makeUp_ = 0; // for a redraw that came too soon
};

}
