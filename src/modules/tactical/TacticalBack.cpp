#include "modules/tactical/TacticalBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/RookieConst.h"
#include "display/Tween.h"
#include "modules/tactical/MatchPanel.h"
#include "modules/tactical/TacticalInfoTips.h"
#include "modules/tactical/TacticalMediator.h"
#include "modules/tactical/TacticsScreen.h"

namespace tactical {

namespace {

constexpr double unfoldSeconds = 0.2;
constexpr double tipWithoutRoom = 100; // its x

}

TacticalBack::TacticalBack()
{
    centre();
}

TacticalBack::~TacticalBack() = default;

void TacticalBack::init(TacticalMediator& mediator)
{
    mediator_ = &mediator;
    closesModule(mediator_);
    screen = make<TacticsScreen>(mediator, *this);
}

// The match takes the module with it when it ends. It must not stay open where nobody sees it.
void TacticalBack::leftStage()
{
    BaseMC::leftStage();
    later(0, this, [this] {
        if (const Ref<Mediator> mediator = cm.lock(); mediator && mediator->facade && !stage())
            mediator->beRemove();
    });
}

Ref<TacticsScreen> TacticalBack::showScreen()
{
    closePkui();
    return add(screen);
}

Ref<MatchPanel> TacticalBack::showPanel()
{
    closeTip();
    screen->leave();
    if (!panel)
        panel = make<MatchPanel>(*mediator_, *this);
    add(panel);
    veilBeneath(*panel); // the cross of the match looks out beside the window's
    return panel;
}

void TacticalBack::closePkui()
{
    if (!panel || !panel->parent())
        return;
    closeTip();
    panel->leave();
}

// Beside the tile, on the side where the screen has more room.
Ref<TacticalInfoTips> TacticalBack::openTip(const DisplayObject& tile, int type, int id, bool inMatch)
{
    closeTip();
    const Ref<TacticalInfoTips> tip = tip_ = add(make<TacticalInfoTips>(type, id, inMatch));
    const Rect at = tile.boundsIn(this), size = tip->extent();
    const double left = pointer().x > artWidth / 2 ? at.x - size.width : at.right();
    tip->place(left < 0 ? tipWithoutRoom : left, std::min(at.y, Global::mainHeight - size.height));
    tip->clipRect(Rect {0, 0, size.width, 0});
    Tween::to(tip, unfoldSeconds, {.clipRect = Rect {0, 0, size.width, size.height}}, Ease::quadOut,
        {tip.get(), [tip = tip.get()] { tip->clipRect({}); }});

    if (RookieConst::step() == RookieConst::tacticlChange)
        mediator_->guideOn();
    else
        CommonUIGet::autoClose(tip);
    return tip;
}

void TacticalBack::closeTip()
{
    if (const Ref<TacticalInfoTips> tip = std::exchange(tip_, nullptr))
        tip->leave();
}

}
