#pragma once

#include "common/base/Mediator.h"
#include "common/kit/windows/SpeakPane.h"
#include "modules/chat/ChatBack.h"
#include "modules/chat/ChatProxy.h"
#include "modules/chat/MiniChatBack.h"
#include "modules/chat/MsgBox.h"
#include "modules/chat/PopChatTips.h"
#include "records/generic.h"

namespace chat {

// Puts each line into its channel and its view, sends the manager's, and lends the mini chat and its bubble to the rooms.
// Private lines go on to the module Friend, and come back as notices when no window shows them.
//
// A room tells it "changeChannel" {chanel, op} when it opens and closes, "sysMsg" for notices of its own, "createMinichat"
// {parent, x, y} from its chat button, and answers "msg" with "createPopchat" {parent, x, y, word}. Their type is the channel.
class ChatMediator final : public Mediator {
public:
    static constexpr const char* NAME = "chatMediator";
    explicit ChatMediator(const Ref<ChatBack>& view);
    void onRegister() override;
    void onRemove() override;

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
    void sendWordByMini();
    void send(ChatInput& input, int code);
    void openSpeaker();
    void speak(const std::string& text);
    void respondToSpeak(Ref<DefaultData> reply, const Echo& asked);

    void choose(int code);
    void changeChannel(int code, bool open);
    void show(int code);
    void respondToChangeChannel(Value what);
    void respondToLeagueChange();
    void clear(int code);
    void respondToHideOpt() { chatBack->chatTop->visible(false); }
    void respondToShowOpt() { chatBack->chatTop->visible(true); }

    void respondToCreateMinichat(Value where, const std::string& code);
    void respondToCreatePopchat(Value where, const std::string& code);
    void openMini(const Ref<Container>& parent, Point place, int code);
    bool flushMini(int code);

    void respondToChatPrivate(Ref<ChatData> said);
    void respondToNewMsg(Ref<ChatData> said, const std::string& kind);
    void respondToClearMsg(double teamId, const std::string& kind);

    const Ref<ChatBack> chatBack;
    const Ref<MsgBox> msgBox;
    Ref<MiniChatBack> miniChatPane;
    Ref<PopChatTips> popChatPane;
    Ref<SpeakPane> speakPane;
    ChatProxy proxy;
    int channel = 0; // the one that shows, and that he writes to
    bool misdirected_ = false; // it changed by itself under what he was writing
    double flushLast = -1000;
    TimerId makeUp_ = 0; // for a redraw that came too soon
};

}
