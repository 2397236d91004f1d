#include "modules/aureole/AurSearch.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/util/Cookie.h"
#include "common/util/MCUtil.h"
#include "common/util/StateUtil.h"
#include "modules/aureole/BatchDialog.h"
#include "modules/aureole/RingList.h"
#include "modules/aureole/RingRules.h"
#include "modules/aureole/SearchScene.h"
#include "modules/aureole/ringGuide.h"
#include "records/club.h"

namespace aureole {

namespace {

std::string keyOfCost()
{
    return "haveRingSearchMoney" + Global::userId;
}

std::string managerPart(int manager)
{
    return "mImg" + std::to_string(manager);
}

}

AurSearch::AurSearch()
    : BaseMC("AureoleManager", "Aureole")
    , scene_(make<SearchScene>())
    , lastMoney(make<Cookie>(4)->getCookies(keyOfCost()).integer())
{
    name = "aurSearch";
    fillScreen("aureoleBack");
    x(0); // it stands in the ring screen, which is in the middle already
    write("title", w("searchTitle"));
    addCross();
    addButton(
        "lightlist", w("lightlist"), [this] { showList(); }, GeneralBtn::quiet);
    addButton("assBtn", w("assBtn"), [this] { showBatch(); });
    for (int manager = 1; manager <= rules::managerCount; ++manager) {
        write(managerPart(manager) + "/txt", w("assn" + std::to_string(manager)));
        onTap(managerPart(manager), [this, manager] { showAss(manager); });
    }
    for (const char* const marker : {"lamp", "circle", "arrow"}) {
        part(marker)->deaf = true;
        part(marker)->visible(false);
    }
}

AurSearch::~AurSearch() = default;

void AurSearch::opened()
{
    if (!std::exchange(visited_, true)) {
        if (Prop::myRingList.empty() && isFirstTime("haveShowRingSearch", "haveshow"))
            return showFirstAss();
        RookieConst::rookieStep = noGuide;
    }
    if (found_ != 0)
        return getRing(std::exchange(found_, 0));
    if (!current_)
        askStatus();
}

void AurSearch::showFirstAss()
{
    first = true;
    add(scene_)->welcome([this] {
        clear();
        askStatus({{"count", 0}});
        tell("Rookie", "ringStep");
    });
}

// --- Who goes next, and what it costs -------------------------------------------------------------------------------

void AurSearch::askStatus(Value params)
{
    ask(Service::RINGSEARCHEND, std::move(params));
}

void AurSearch::showFEnd(int managerIndex, int madeToday)
{
    current_ = true;
    madeToday_.came();
    setSeleced(managerIndex + 1);
    if (madeToday == 0)
        accept(0);
    if (std::exchange(leftCount, madeToday) != madeToday)
        asked_ = nullptr;
    curMoney = rules::costAfter(madeToday);
    const int funds = Global::myTeamInfo->moneyFP;
    writeHtml("funds", w(funds < curMoney ? "funds1" : "funds2", curMoney));
    writeHtml("mymoney", w("myMoney", funds));
    writeHtml("leftCount", w("leftCount", std::max(0, rules::explorationsADay - madeToday)));
    if (batch_)
        batch_->showMoney(madeToday);
}

void AurSearch::setSeleced(int active)
{
    assIndex = active;
    for (int manager = 1; manager <= rules::managerCount; ++manager)
        MCUtil::setFilter(part<Container>(managerPart(manager)), manager == active ? nullptr : StateUtil::grayFilter);
    const Rect place = part(managerPart(active))->bounds();
    for (const char* const marker : {"lamp", "circle", "arrow"}) {
        part(marker)->x(place.x + place.width / 2);
        part(marker)->visible(true);
    }
    part("arrow")->visible(!scene_->parent());
}

void AurSearch::accept(int cost)
{
    if (std::exchange(lastMoney, cost) != cost)
        make<Cookie>(4)->putCookies(keyOfCost(), std::to_string(cost));
}

// --- Exploring ------------------------------------------------------------------------------------------------------

void AurSearch::showAss(int manager)
{
    if (scene_->parent())
        return;
    if (!current_) // the answer has not come: who is active, and at what price, is not known
        return askStatus();
    if (manager != assIndex)
        return;
    showScene();
    scene_->showManager(manager, [this] { rqsSearch(); });
}

// The cross stays within reach: a tap on the scene costs money.
void AurSearch::showScene()
{
    add(scene_);
    add(part("closeBtn"));
    part("arrow")->visible(false);
}

void AurSearch::rqsSearch()
{
    if (madeToday_.renew(Service::RINGSEARCHEND, Value::emptyTable(), [this] { rqsSearch(); }))
        return;
    if (curMoney > lastMoney)
        confirm(
            w("searchContinue", curMoney), [this] { search(1, true); }, [this] { clear(); });
    else
        search(1, true);
    accept(curMoney);
}

void AurSearch::exploreMany(int count)
{
    if (!madeToday_.renew(Service::RINGSEARCHEND, Value::emptyTable(), [this, count] { exploreMany(count); }))
        confirm(w("useCard", rules::costOfBatch(leftCount, count), count), [this, count] { search(count, false); });
}

// The price that he is told holds until more have been made.
void AurSearch::confirm(const std::string& question, Task yes, Task no)
{
    asked_ = make<Counted>();
    CommonUIGet::confirmBox(question, asked_.get(), std::move(yes), {.cancel = std::move(no)});
}

void AurSearch::search(int count, bool single)
{
    single_ = single;
    ask(spends(Service::RINGSEARCH), {{"count", count}});
}

void AurSearch::explored(int count, int ringId)
{
    current_ = false;
    asked_ = nullptr;
    if (single_ && count == 1)
        return stage() ? getRing(ringId) : void(found_ = ringId);
    askStatus();
    CommonUIGet::alertBox(w("searched", count));
}

void AurSearch::getRing(int ringId)
{
    showScene();
    scene_->showRing(ringId, [this] {
        if (std::exchange(first, false) && guideRuns())
            tell("Rookie", "ringStep");
        else
            askStatus();
        clear();
    });
}

void AurSearch::clear()
{
    scene_->clear();
    part("arrow")->visible(current_);
}

// --- The windows over it --------------------------------------------------------------------------------------------

void AurSearch::showBatch()
{
    if (!batch_) {
        batch_ = make<BatchDialog>();
        batch_->explore = [this](int count) { exploreMany(count); };
    }
    add(batch_)->showMoney(leftCount);
    if (!current_)
        askStatus();
    else
        madeToday_.renew(Service::RINGSEARCHEND, Value::emptyTable(), [] {});
}

void AurSearch::showList()
{
    if (!list_)
        list_ = make<RingList>();
    showOverVeil(list_);
}

void AurSearch::leftStage()
{
    if (list_)
        list_->leave();
    BaseMC::leftStage();
}

void AurSearch::beClose()
{
    clear();
    BaseMC::beClose();
    ask(Service::RINGLIST);
}

}
