#include "modules/swap/NewSwapHallMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/RookieConst.h"
#include "common/util/Cookie.h"
#include "common/util/ObjUtil.h"
#include "records/club.h"

namespace swapping {

NewSwapHallMediator::NewSwapHallMediator(const Ref<View>& back, Task exitSwap)
    : Mediator("newSwapHallMediator", back, "Swap")
    , back_(back)
    , exitSwap_(std::move(exitSwap))
    , firstPage_(make<Needed>(*this))
{
    hears(Service::NEWSWAPLIST, "newDeskList", &NewSwapHallMediator::respondToNewDeskList);
    hears(Service::NEWSWAPSELL, "createNewSwapRoom", &NewSwapHallMediator::respondToChanged);
    hears(Service::NEWSWAPUPDATE, "updateSwapRoom", &NewSwapHallMediator::respondToChanged);
    hears(Service::NEWSWAPDEL, "repealSwap", &NewSwapHallMediator::respondToChanged);
}

// --- The board ------------------------------------------------------------------------------------------------------

void NewSwapHallMediator::initSwapHall()
{
    close();
    board_ = back_->add(make<NewSwapHallBack>(NewSwapHallBack::Acts {
        .ask = [this](const std::string& keyword, int type, int page) { send(query(keyword, type, page)); },
        .post = [this] { createRoom(); },
        .exit = exitSwap_,
        .onOwn = {.amend = [this](const Ref<FreeTradeData>& notice) { openForm(notice); },
            .repeal = [this](const Ref<FreeTradeData>& notice) { repeal(notice); }}}));
    if (!make<Cookie>()->isCookieExist("rookie_place_Swap"))
        tell("Rookie", "place", {}, moduleName);
    firstPage_->ask(Service::NEWSWAPLIST, query());
}

void NewSwapHallMediator::close()
{
    if (!board_)
        return;
    firstPage_->forget();
    if (const Ref<NewCreateRoom> form = form_.lock())
        form->leave();
    std::exchange(board_, nullptr)->leave();
}

Value NewSwapHallMediator::query(const std::string& keyword, int type, int page)
{
    return {{"keyword", keyword}, {"type", type}, {"pageNo", page}, {"pageSize", NewSwapHallBack::pageSize}};
}

void NewSwapHallMediator::send(const Value& asked)
{
    ask(Service::NEWSWAPLIST, asked);
}

void NewSwapHallMediator::respondToNewDeskList(Ref<FreeTradeDataList> page)
{
    firstPage_->came(Service::NEWSWAPLIST);
    if (board_)
        board_->showSwapList(page);
}

// --- The own notice -------------------------------------------------------------------------------------------------

void NewSwapHallMediator::createRoom()
{
    if (Global::myTeamInfo->grade < RookieConst::swapMd)
        return CommonUIGet::alertBox(w("gradeLess", RookieConst::swapMd));
    openForm(nullptr);
}

void NewSwapHallMediator::openForm(const Ref<FreeTradeData>& toAmend)
{
    if (Global::main->find(NewCreateRoom::NAME))
        return;
    const RequestType type = toAmend ? Service::NEWSWAPUPDATE : spends(Service::NEWSWAPSELL);
    const Ref<NewCreateRoom> form
        = make<NewCreateRoom>(toAmend, [this, type](const Value& notice, const Answer& then) { ask(type, notice, then); });
    ObjUtil::addMC(Global::main, form);
    form_ = form;
}

void NewSwapHallMediator::repeal(const Ref<FreeTradeData>& notice)
{
    CommonUIGet::confirmBox(w("isSure"), board_.get(), [this, club = ObjUtil::toNumber(*notice->teamId)] {
        ask(Service::NEWSWAPDEL, {{"tradeTeamId", club}});
    });
}

void NewSwapHallMediator::respondToChanged(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        send();
}

}
