#include "modules/act/CarnivalPage2.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/ObjUtil.h"
#include "modules/act/eventParts.h"
#include "platform/Text.h"

namespace act {

namespace {

constexpr int biddersShown = 5;

}

CarnivalPage2::CarnivalPage2(Mediator& mediator)
    : View("CarnivalPage2_View", "Act")
    , mediator_(mediator)
    , mc_content(make<View>("CarnivalPage2_Content"))
{
    name = "CarnivalPage2";
    write("txt_time", carnivalDate());
    mc_content->write("txt_rankHead", w("bidRankHead"));
    mc_content->write("txt_rules", w("bidRules"));
    for (int at = 0; at < std::ssize(lots_); ++at) {
        lots_[at] = make<AuctionLot>(
            [this](int pid) {
                mediator_.ask(spends(Service::Auction_Prop), {{"pid", pid}});
            },
            [this] { refresh(); });
        lots_[at]->name = "mc_propItem_" + std::to_string(at);
        mc_content->put("lot" + std::to_string(at), lots_[at]);
    }
    add(TouchScrollPane::downOver(*part("scrollTxt")))->source(mc_content);
    on(events::added, [this] { refresh(); });
}

// Off the screen it does not hold up whatever the manager is doing.
void CarnivalPage2::refresh()
{
    mediator_.ask(Service::Auction_Info, {}, stage() ? Overlay::shown : Overlay::none);
}

void CarnivalPage2::updateView(const BidPropsMain& auction)
{
    mc_content->write("txt_myCount", w("mytimeTxt") + std::to_string(auction.bidCount));
    const std::string ranks = auction.bidRank ? std::string(auction.bidRank->val) : "";
    for (int at = 0; const Ranked& club : ranksIn(ranks, biddersShown)) {
        const std::string row = "mc_rankItem_" + std::to_string(at++);
        const auto show = [&](const char* field, const std::string& shown) {
            mc_content->writeHtml(
                row + field, ObjUtil::swapColor(text::escaped(shown), club.teamId == Global::myTeamId ? "#12FF00" : "#FFFFFF"));
        };
        show("/txt_index", std::to_string(at));
        show("/txt_name", club.name);
        show("/txt_num", club.count);
    }
    if (mc_content->part<TextField>("mc_rankItem_0/txt_index")->text().empty())
        mc_content->write("mc_rankItem_0/txt_name", w("noBidders"));
    for (int at = 0; at < std::min<long>(auction.bidPropsList.count(), std::ssize(lots_)); ++at)
        lots_[at]->setPropItem(auction.bidPropsList[at]);
}

void CarnivalPage2::replace(int lotId, const Ref<BidPropsData>& lot)
{
    const auto shown = std::ranges::find_if(lots_, [lotId](const auto& one) { return one->data && one->data->pid == lotId; });
    if (shown != lots_.end())
        (*shown)->setPropItem(lot);
}

}
