#include "modules/main/WpGameBadgeBack.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/figures/sprite1_70.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/util/lessonIsShown.h"
#include "common/util/matchIsShown.h"
#include "display/Art.h"
#include "display/Tween.h"
#include "platform/Text.h"

namespace hub {

namespace {

Ref<Clip> markOfRank(int rank)
{
    if (rank >= 1 && rank <= 3)
        return art::make("BadgeMC_" + std::to_string(rank));
    const Ref<View> medal = make<View>("Main_BadgeRankMC");
    medal->write("BadgeRank_num/numText", rank);
    return medal;
}

}

WpGameBadgeBack::WpGameBadgeBack(const PKGroupStopData& result)
{
    name = "WpGameBadgeBack";
    add(CommonUIGet::getNewModePic(0, 0.8));
    const Ref<WpGameBadgeMC> badge = add(make<WpGameBadgeMC>(result, [this] { exit(); }));
    badge->place(Global::screeWidth / 2, Global::screeHeight / 2 - 15);
    badge->scale(0);
    badge->alpha(0);
    Tween::to(badge, 0.5, {.scaleX = 1, .scaleY = 1, .alpha = 1});
    on(events::frame, [this] { visible(!lessonIsShown()); });
}

void WpGameBadgeBack::exit()
{
    leave();
    if (matchIsShown() && !Global::isPkNow)
        tell("Pk", "exitPkRoom");
    else
        EngineInter::closeBigModule("Pk"); // the city then shows the modes' menu, as after a match
    if (!EngineInter::hasSeat())
        EngineInter::openBigModule("City");
}

WpGameBadgeMC::WpGameBadgeMC(const PKGroupStopData& result, Task exit)
    : View("Main_WpGameBadgeMC", "Main")
{
    const Ref<sprite1_70> rays = part<Container>("light")->add(make<sprite1_70>());
    rays->kept(true);
    write("badgeword/best", w("badgeBest"));
    write("badgeword/good", w("badgeGood"));
    part(result.rank == 1 ? "badgeword/good" : "badgeword/best")->visible(false);
    put("badgeword/ranktxt", markOfRank(result.rank));
    write("awardname", w("awardTitle"));
    writeHtml("awardvalue", rewardsOf(result));
    addButton("exitBtn", w("exit"), std::move(exit));
}

// What no catalogue knows is left out.
std::string WpGameBadgeMC::rewardsOf(const PKGroupStopData& result) const
{
    std::vector<std::string> lines;
    if (result.moneyFP != 0)
        lines.push_back(w("addFund", *result.moneyFP));
    if (result.moneyFK != 0)
        lines.push_back(w("addBall", *result.moneyFK));
    if (const Ref<EquConfig> article = Equ::list[result.equId])
        lines.push_back(text::escaped(article->name));
    if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(result.playerId))
        lines.push_back(text::escaped(player->name));
    if (!result.other->empty())
        lines.push_back(result.other);
    for (const Prize& item : Prize::listed(Prize::item, *result.propsId, "|"))
        if (item.count > 0 && !item.name().empty())
            lines.push_back(item.name() + "X" + std::to_string(item.count));
    return text::join(lines, "<br/>");
}

}
