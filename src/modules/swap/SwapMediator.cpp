#include "modules/swap/SwapMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "engine/PadTest.h"
#include "platform/Text.h"

namespace swapping {

namespace {

// A module opens on the panel that is in view, and would cover the chat for good.
void slideChatAway()
{
    if (Global::main == Global::chatMain)
        PadTest::exitChat();
}

}

SwapMediator::SwapMediator(const Ref<View>& back)
    : Mediator("swapMediator", back, "Swap")
    , back_(back)
    , hall_(make<NewSwapHallMediator>(back, closeSwapRoom))
    , room_(make<SwapRoomMediator>(back, closeSwapRoom))
{
    back->name = "swapBack";
    on("showNewSwapHall", &SwapMediator::respondToShowNewSwapHall);
    on("showSwapRoom", &SwapMediator::respondToShowSwapRoom);
    hears(Service::CancelSwap, "cancelSwap", &SwapMediator::respondToCancelSwap);
    hears(Service::SwapSucess, "swapSucess", &SwapMediator::respondToSwapSucess);
}

void SwapMediator::onRegister()
{
    facade->registerMediator(room_);
    facade->registerMediator(hall_);
}

void SwapMediator::onRemove()
{
    success_ = nullptr;
    ask(Service::SwapExitHall, {}, Overlay::none);
}

// --- Its two screens ------------------------------------------------------------------------------------------------

// The other club is never left sitting at a table that the manager cannot see.
void SwapMediator::respondToShowNewSwapHall()
{
    showBottomBar(!room_->isOpen());
    if (!room_->isOpen())
        hall_->initSwapHall();
}

void SwapMediator::respondToShowSwapRoom(Ref<SwapTeamList> room)
{
    if (success_)
        std::exchange(success_, nullptr)->leave();
    hall_->close();
    showBottomBar(false);
    room_->initSwapRoom(room);
}

// The board stands behind the hub's bar, a room in front of everything. Neither covers the chat, where the clubs talk terms.
void SwapMediator::showBottomBar(bool shown)
{
    slideChatAway();
    Global::main->add(Ref(back_->parent()));
    tell("Main", "hidePart", {{"hd", false}, {"bt", shown}, {"sta", false}, {"task", true}}); // it would lie on the first notice
}

// --- The end of a swap ----------------------------------------------------------------------------------------------

// When he hears that he has left himself, he may be at the board already.
void SwapMediator::respondToCancelSwap(Ref<TeamInfoShort> leaver)
{
    const bool own = OtherClub::isOwn(leaver->teamId);
    if (!own || room_->isOpen())
        closeSwapRoom();
    if (!own)
        CommonUIGet::alertBox(w("CancelSwapInfo", text::escaped(leaver->teamName)));
}

void SwapMediator::respondToSwapSucess()
{
    constexpr double growing = 0.5, shrinksAt = 1500, closesAt = 3000;
    if (success_)
        return;
    room_->end();
    tell("TeamInfo", "flushTeamInfo"); // he may have asked for the swap there, and comes back to it
    success_ = back_->add(make<View>("SwapSucess", w));
    success_->name = "SwapSucess";
    success_->write("txt", w("swapDone"));
    success_->place(Global::mainWidth / 2.0, Global::mainHeight / 2.0);
    success_->scale(0);
    success_->alpha(0);
    Tween::to(success_, growing, {.scaleX = 1, .scaleY = 1, .alpha = 1}, Ease::backOut);
    later(shrinksAt, success_.get(),
        [shown = success_.get()] { Tween::to(shown, growing, {.scaleX = 0, .scaleY = 0, .alpha = 0}, Ease::backIn); });
    later(closesAt, success_.get(), closeSwapRoom);
}

// Back to where the manager came from; the market closed when this module opened.
void SwapMediator::closeSwapRoom()
{
    slideChatAway();
    if (EngineInter::preBigModule == "FreeBuy" || EngineInter::preBigModule == "Swap")
        EngineInter::preBigModule = "City";
    EngineInter::closeBigModule("Swap");
}

}
