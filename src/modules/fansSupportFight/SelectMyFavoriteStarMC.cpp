#include "modules/fansSupportFight/SelectMyFavoriteStarMC.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/ImageUtil.h"
#include "platform/Text.h"

namespace fans {

namespace {

constexpr std::size_t mostCards = 5;
constexpr double cardPitch = 184, cardsStartAt = -110, secondsACard = 0.5;
constexpr double badgeY = 300, plateY = 436, supportY = 486;

}

SelectMyFavoriteStarMC::SelectMyFavoriteStarMC(const StarFansSupportMain& stars)
    : FansPage("FansSupportFight_SelectMyFavoriteStarMC", "selectMyFavoriteStarMC")
    , plate_(make<View>("FSF_starName"))
    , supportBtn_(make<GeneralBtn>())
    , mayChoose_(stars.curTime.present() && text::toNumber(*stars.curTime) == 0)
{
    fillScreen("fansSupportFightBack");
    write("mc_title/titleTxt", w("titleTxt"));
    write("hint", w(mayChoose_ ? "chooseHint" : "lookHint"));
    addRuleButton();
    for (const Ref<StarFansSupportPlayerData>& star : stars.playerList) {
        if (cards_.size() == mostCards)
            break;
        addCard(star->playerId);
        if (stars.curTime == std::to_string(*star->playerId))
            markBacked(star->playerId);
    }
    addCross();

    plate_->name = "starName";
    plate_->deaf = plate_->childrenDeaf = true;
    supportBtn_->name = "supportBtn";
    supportBtn_->init(w("supportBtnTxt"), [this] {
        asked_ = make<Counted>();
        CommonUIGet::confirmBox(w("areyousure"), asked_.get(), [this, star = supportId] { support(star); });
    });
    on(events::removed, [this] { asked_ = nullptr; }); // the time to choose is over
}

void SelectMyFavoriteStarMC::addCard(int playerId)
{
    const Rect room = part("cards")->bounds();
    const double index = static_cast<double>(cards_.size());
    const Ref<View> card = add(make<View>("FSF_StarCard"));
    const Ref<Container> picture = card->part<Container>("picture");
    ImageUtil::loadfansStarImg(playerId, {.parent = picture, .at = {0, 0, picture->width(), picture->height()}});
    card->name = "card";
    card->part("lit")->visible(false);
    card->place(room.x + index * cardPitch, cards_.empty() ? room.y : cardsStartAt);
    if (!cards_.empty())
        Tween::to(card, secondsACard * index, {.y = room.y});
    ObjUtil::partButton(card, [this, playerId, card = card.get()] { pick(playerId, *card); });
    cards_.emplace_back(playerId, card);
}

void SelectMyFavoriteStarMC::markBacked(int playerId)
{
    for (const auto& [star, card] : cards_) {
        if (star != playerId || card->find("supported"))
            continue;
        const Ref<View> badge = make<View>("FSF_Supported");
        badge->name = "supported";
        badge->write("txt", w("supportedBtn"));
        badge->place((card->part("lit")->width() - badge->width()) / 2, badgeY);
        card->add(badge);
        write("hint", w("chosenHint"));
    }
}

void SelectMyFavoriteStarMC::pick(int playerId, const View& card)
{
    supportId = playerId;
    for (const auto& [star, one] : cards_)
        one->part("lit")->visible(one.get() == &card);
    const double middle = card.x() + card.part("lit")->width() / 2;
    plate_->write("nameTxt", starName(playerId));
    add(plate_)->place(std::round(middle - plate_->width() / 2), plateY);
    add(supportBtn_)->place(std::round(middle - supportBtn_->width() / 2), supportY);
    supportBtn_->visible(mayChoose_);
}

void SelectMyFavoriteStarMC::support(int playerId)
{
    ask(Service::PKStarFansService_supportPlayer, {{"playerId", playerId}});
    mayChoose_ = false;
    supportBtn_->visible(false);
    write("hint", w("sentHint"));
}

}
