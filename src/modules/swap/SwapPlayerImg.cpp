#include "modules/swap/SwapPlayerImg.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/gradedName.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "platform/Text.h"

namespace swapping {

// The kit's card is made smaller here; a plate of its own keeps the name readable.
SwapPlayerImg::SwapPlayerImg(int playerId, int salary)
    : View("Swap_PlayerImg")
    , playerId(playerId)
    , card_(CommonUIGet::getFiledPlayer(playerId, {.pos = true, .salary = salary}))
{
    name = "player" + std::to_string(playerId);
    card_->name = "SwapPlayerImg";
    card_->scale(part("cardPos")->width() / card_->bg->width());
    part<Container>("cardPos")->add(card_);
    const Ref<DisplayObject> positions = card_->find("CanPlay_Pos");
    positions->scale(0.9 / card_->scaleX());
    positions->y(card_->child<Container>("bg")->find("pos_img")->bounds().bottom() - positions->height());
    ObjUtil::setButton(this);
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(playerId);
    if (!known)
        return;
    writeHtml("nameTxt", graded(*known, known->shortName));
    writeHtml("gradeTxt", graded(*known, known->grade));
}

void SwapPlayerImg::flushLock()
{
    const Ref<Container> back = card_->child<Container>("bg");
    CommonUIGet::addOrDelSmallLock(playerId, back, back->find("pos_img"));
}

void SwapPlayerImg::grey(bool grey)
{
    filters(grey ? std::vector {StateUtil::grayFilter} : std::vector<Ref<Filter>> {});
}

}
