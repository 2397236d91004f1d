#include "modules/fansSupportFight/FansSupportFightBack.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/tell.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/Cookie.h"
#include "common/util/ObjUtil.h"

namespace fans {

namespace {

constexpr int wholeDevice = 4;
constexpr double miniChatAbove = 250, millisecondsALetter = 30;

std::string coachKey()
{
    return "haveShowcoachMc_fsf" + Global::userId;
}

}

FansSupportFightBack::FansSupportFightBack()
    : BaseMC("", moduleName)
    , hall_(add(make<BaseMC>("FansSupportFight_Back", moduleName)))
    , pages_ {hall_}
    , chat_(add(make<View>("FSF_Chat")))
    , lists_(add(make<Container>()))
{
    hall_->name = "hall";
    hall_->fillScreen("fansSupportFightBack");
    hall_->write("titleTxt", w("name"));
    hall_->addCross();
    chat_->x(hall_->x());
    ObjUtil::partButton(chat_->child<Clip>("chatBtn"),
        [this] { tell("Chat", "createMinichat", chatPlace(miniChatAbove), std::to_string(Service::FansSupportPK)); });
}

void FansSupportFightBack::setM(const Ref<Mediator>& mediator, Task enter)
{
    closesModule(mediator);
    hall_->closesModule(mediator);
    if (!make<Cookie>(wholeDevice)->isCookieExist(coachKey()))
        return showCoach(std::move(enter));
    hall_->write("waiting", w("waiting"));
    enter();
}

// --- The coach ------------------------------------------------------------------------------------------------------

void FansSupportFightBack::showCoach(Task enter)
{
    hall_->remove(hall_->find("CoachSpeakMC").get());
    const Ref<View> coach = hall_->add(make<View>("FansSupportFight_CoachSpeakMC"));
    coach->name = "CoachSpeakMC";
    coach->part("saytxt")->deaf = true;
    const Task join = [this, enter] {
        hall_->write("waiting", w("waiting"));
        enter();
        dismissCoach();
    };
    typing_.type(coach->part<TextField>("saytxt"), w("IntroductionWord"), millisecondsALetter,
        [this, coach = coach.get(), join] { coach->addButton("btnTxt", w("joinVote"), join); });
}

void FansSupportFightBack::dismissCoach()
{
    make<Cookie>(wholeDevice)->putCookies(coachKey(), "haveshow");
    hall_->remove(hall_->find("CoachSpeakMC").get());
}

// --- Pages and lists ------------------------------------------------------------------------------------------------

void FansSupportFightBack::showSelectMyFavoriteStar(const StarFansSupportMain& stars)
{
    if (!selectMyFavoriteStarMC)
        selectMyFavoriteStarMC = make<SelectMyFavoriteStarMC>(stars);
    showPage(selectMyFavoriteStarMC);
    dismissCoach();
}

void FansSupportFightBack::showTobeTraitorMC(const Ref<StarFansGroupMain>& groups)
{
    if (!tobeTraitorMC)
        tobeTraitorMC = make<TobeTraitorMC>(*groups, [this](const Ref<BaseMC>& list) { showList(list); });
    tobeTraitorMC->setInfo(groups);
    showPage(tobeTraitorMC);
}

void FansSupportFightBack::markBacked(int playerId)
{
    if (selectMyFavoriteStarMC)
        selectMyFavoriteStarMC->markBacked(playerId);
}

void FansSupportFightBack::forgetContest()
{
    closePage(std::exchange(selectMyFavoriteStarMC, nullptr));
    closePage(std::exchange(tobeTraitorMC, nullptr));
}

void FansSupportFightBack::showPage(const Ref<BaseMC>& page, bool sound)
{
    if (page == pages_.back())
        return;
    page->closesModule(cm.lock());
    hall_->write("waiting", "");
    pages_.back()->leave();
    std::erase(pages_, page);
    pages_.push_back(page);
    ObjUtil::addMC(this, page, {.sound = sound});
    insert(page, 0);
}

void FansSupportFightBack::closePage(const Ref<BaseMC>& page)
{
    if (std::erase(pages_, page) == 0)
        return;
    page->leave();
    insert(pages_.back(), 0);
}

void FansSupportFightBack::showList(const Ref<BaseMC>& list)
{
    lists_->remove(lists_->find(list->name).get());
    ObjUtil::addMC(lists_, list);
}

void FansSupportFightBack::closeLists()
{
    lists_->clear();
}

// The chat stays beneath the lists.
Value FansSupportFightBack::chatPlace(double above)
{
    const Rect button = chat_->child<DisplayObject>("chatBtn")->bounds();
    return {{"parent", chat_}, {"x", button.x}, {"y", button.y - above}};
}

}
