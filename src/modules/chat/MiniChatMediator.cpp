#include "modules/chat/MiniChatMediator.h"

#include "platform/Text.h"

namespace chat {

namespace {

constexpr double miniAboveBubble = 200;

}

MiniChatMediator::MiniChatMediator(ChatProxy& proxy, Send send)
    : Mediator("miniChatMediator", nullptr, "Chat")
    , proxy_(proxy)
    , send_(std::move(send))
{
    on("createMinichat", &MiniChatMediator::respondToCreateMinichat);
    on("createPopchat", &MiniChatMediator::respondToCreatePopchat);
}

void MiniChatMediator::onRemove()
{
    if (miniChatPane)
        miniChatPane->leave();
    if (popChatPane)
        popChatPane->leave();
}

void MiniChatMediator::respondToCreateMinichat(Value where, const std::string& channel)
{
    const Ref<Container> parent = where["parent"].object<Container>();
    if (miniChatPane && miniChatPane->parent() == parent.get())
        return miniChatPane->close();
    openMini(parent, {where["x"].number(), where["y"].number()}, text::toInt(channel));
}

void MiniChatMediator::openMini(const Ref<Container>& parent, Point place, int channel)
{
    if (!miniChatPane) {
        miniChatPane = make<MiniChatBack>();
        miniChatPane->input->onSend = [this] { send_(*miniChatPane->input, miniChatPane->channel); };
    }
    if (popChatPane)
        popChatPane->leave();
    miniChatPane->open(*parent, place, channel);
    miniChatPane->show(proxy_.lines(channel));
}

bool MiniChatMediator::flushMini(int channel)
{
    if (!miniChatPane || !miniChatPane->stage() || miniChatPane->channel != channel)
        return false;
    miniChatPane->show(proxy_.lines(channel));
    return true;
}

void MiniChatMediator::respondToCreatePopchat(Value where, const std::string& channel)
{
    if (miniChatPane && flushMini(miniChatPane->channel))
        return;
    if (!popChatPane)
        popChatPane = make<PopChatTips>([this] {
            openMini(popChatPane->parent(), {popChatPane->at.x, popChatPane->at.y - miniAboveBubble}, popChatPane->channel);
        });
    popChatPane->open(*where["parent"].object<Container>(), {where["x"].number(), where["y"].number()}, text::toInt(channel),
        where["word"].text());
}

}
