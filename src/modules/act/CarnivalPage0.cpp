#include "modules/act/CarnivalPage0.h"

#include "common/ShareActType.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "engine/channels/ShareTool.h"
#include "modules/act/eventParts.h"
#include "modules/act/rewardTiers.h"
#include "platform/Text.h"

namespace act {

CarnivalPage0::CarnivalPage0()
    : View("CarnivalPage0_View", "Act")
    , sharing_(make<Sharing>(ShareActType::Carnival, w("Gift_SuccessTxt"), w("Gift_FailedTxt")))
{
    name = "CarnivalPage0";
    write("txt_time", carnivalDate());
    write("txt_head", w("shareHead"));
    write("txt_tips", w("tipsTxt1"));
    for (int cell = 0; const Prize& gift : Prize::listed(Prize::item, shareGifts)) {
        put("mc_gift" + std::to_string(cell), gift.icon());
        writeHtml("txt_gift" + std::to_string(cell++), gift.name());
    }
    addButton("shareBtn", w("shareBtnTxt1"), [this] {
        sharing_->share({w("CarnivalShareTitle"), w("CarnivalShareWord"), w("linkUrlShareTxt"), w("imgUrIShareTxt")});
    });

    sharing_->onState = [this] { write("txt_tips", w("tipsTxt1") + getDoneTxt()); };
    sharing_->onFailed = [this] { CommonUIGet::alertBox(w("Gift_FailedTxt")); };
    sharing_->onShared = [this] {
        CommonUIGet::alertBox(w("Gift_SuccessTxt"));
        sharing_->askState();
    };
    sharing_->open();
    on(events::added, [this] { sharing_->askState(); });
}

// Each of the two marks ends in a separator.
std::string CarnivalPage0::getDoneTxt() const
{
    std::string all = "(";
    for (const std::string& media : sharing_->supported())
        all += MediaType::toString(media) + w(sharing_->done(media) ? "flagTrueTxt" : "flagfasleTxt");
    return text::part(all, 0, text::length(all) - 1) + ")";
}

}
