/*
 * Puts the chat panel together: the line view takes its bounds from the art, and the channel row
 * is set below it.
 */
#include "modules/chat/ChatBack.h"

#include "common/kit/buttons/ExitBtn.h"
#include "engine/PadTest.h"

namespace chat {

ChatBack::ChatBack()
    : View("Chat_ChatBack", "Chat")
    , chatShow(add(make<ChatShow>(part("pos_log")->bounds(), part("empty"))))
    , chatTop(add(make<ChatTop>()))
    , chatInput(add(make<ChatInput>()))
{
    constexpr double belowLines = 18;
    fillScreen("chatBack");
    write("title", w("title"));
    write("empty/txt", w("empty"));
    chatTop->y(part("pos_log")->bounds().bottom() + belowLines);
    chatInput->y(part("bar")->y());
    const Ref<ExitBtn> exit = make<ExitBtn>();
    exit->name = "closeBtn";
    // The line view is told of the exit first, while the panel still stands, and only then is the
    // chat closed.
    exit->init([this] {
        chatShow->setMaxForExitChat();
        PadTest::exitChat();
    });
    put("pos_close", exit);
}

}
