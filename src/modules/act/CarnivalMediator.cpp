#include "modules/act/CarnivalMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "modules/act/Carnival.h"

namespace act {

CarnivalMediator::CarnivalMediator(const Ref<View>& view)
    : Mediator("carnivalMediator", view, "Act")
    , back(view)
{
    on("showCarnival", &CarnivalMediator::respondToShowCarnival);
    hears(Service::ACT_AUTUMN_PKAREA, "autumnPKCount", &CarnivalMediator::respondToAutumnPKCount);
    hears(Service::Auction_Info, "auctionInfo", &CarnivalMediator::respondToAuctionInfo);
    hears(Service::Auction_Current, "auctionCurrent", &CarnivalMediator::respondToAuctionCurrent);
    hears(Service::Auction_Update, "auctionUpdate", &CarnivalMediator::respondToAuctionUpdate);
    hears(Service::Auction_Prop, "auctionProp", &CarnivalMediator::respondToAuctionProp);
}

CarnivalMediator::~CarnivalMediator() = default;

void CarnivalMediator::respondToShowCarnival()
{
    if (!carnival)
        carnival = make<Carnival>(*this);
    back->add(carnival);
}

void CarnivalMediator::respondToAutumnPKCount(Ref<DefaultData> matches)
{
    if (carnival)
        carnival->matchArea->updateView(matches->flag);
}

void CarnivalMediator::respondToAuctionInfo(Ref<BidPropsMain> auction)
{
    if (carnival)
        carnival->auction->updateView(*auction);
}

void CarnivalMediator::respondToAuctionCurrent(Ref<BidPropsData> lot)
{
    if (carnival)
        carnival->auction->replace(lot->pid, lot);
    if (carnival && lot->status == BidPropsData::STATUS_END)
        carnival->auction->refresh(); // its count has run out here too, and the ranking has changed
}

void CarnivalMediator::respondToAuctionUpdate(Ref<ReplaceBidPropsData> change)
{
    if (carnival && change->newBidPropsData)
        carnival->auction->replace(change->oldBidPropsId, change->newBidPropsData);
}

void CarnivalMediator::respondToAuctionProp(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("bidTaken"));
    if (carnival)
        carnival->auction->refresh();
}

}
