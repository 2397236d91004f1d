#include "modules/act/CarnivalPage1.h"

#include "common/Service.h"
#include "common/util/ObjUtil.h"
#include "modules/act/eventParts.h"
#include "modules/act/rewardTiers.h"
#include "platform/Text.h"

namespace act {

CarnivalPage1::CarnivalPage1(Mediator& mediator)
    : View("CarnivalPage1_View", "Act")
{
    name = "CarnivalPage1";
    write("txt_time", carnivalDate());
    write("txt_head", w("matchAreaHead"));
    for (int at = 0, cell = 0; const Tier& tier : matchAreaTiers) {
        write("txt_tier" + std::to_string(at++), w("matchAreaTier", tier.text));
        for (const Prize& gift : Prize::listed(Prize::item, tier.items))
            put("mc_gift" + std::to_string(cell++), gift.icon());
    }
    on(events::added, [&mediator] { mediator.ask(Service::ACT_AUTUMN_PKAREA); });
}

void CarnivalPage1::updateView(int matches)
{
    for (int at = 0; const Tier& tier : matchAreaTiers) {
        const int needed = text::toInt(tier.text);
        const std::string progress = std::to_string(std::min(matches, needed)) + "/" + tier.text;
        writeHtml("txt_num" + std::to_string(at++), ObjUtil::swapColor(progress, matches >= needed ? "#12FF00" : "#FF0000"));
    }
}

}
