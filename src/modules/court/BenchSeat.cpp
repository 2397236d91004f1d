#include "modules/court/BenchSeat.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Player.h"
#include "common/util/EffectUtil.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace court {

BenchSeat::BenchSeat()
    : View("Court_BenchSeat", "Court")
{
    name = "benchSeat";
    for (int i = 0; i < Lineup::seats; ++i) {
        benArr.push_back(make<Place>(Spot::bench));
        benArr.back()->name = "st" + std::to_string(i);
        benArr.back()->setPlayer(0);
    }
    ObjUtil::setMiddlePos({benArr.begin(), benArr.end()}, this, part("benTxt"));
    seat(std::less());

    for (const char* const title : {"benchTitle", "priceTitle", "salaryTitle", "topTitle"})
        write(title, w(title));
    write("tarTxt/txt", w("tar"));
    HoverTip::on(
        part("tarTxt"), [this] { return w("topMoney"); }, 300);
    onTap("scjtiptxt", [this] { CommonUIGet::getTips(300, 30, w("scjtip")); });
    onTap("gztiptxt", [this] { CommonUIGet::getTips(300, 30, w("gztip")); });
    onTap("gzmtiptxt", [] { CommonUIGet::getTips(300, 30, Player::getTeamCapSource()); });
}

void BenchSeat::flush()
{
    seat([](int, int) { return false; });
}

// A club with a gap in its five may have more players here than seats: those sit on the locked ones meanwhile.
void BenchSeat::seat(const std::function<bool(int, int)>& before)
{
    const List<Ref<TeamPlayerData>> waiting;
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        if (entry->position == Spot::bench)
            waiting.push(entry);
    waiting.sort([&](const auto& a, const auto& b) { return before(a->buyPrice, b->buyPrice); });
    const int open = std::max(Lineup::openSeats + Global::myTeamInfo->benchCount, waiting.count());
    for (int i = 0; i < Lineup::seats; ++i) {
        benArr[i]->posId = i < open ? Spot::bench : Spot::locked;
        benArr[i]->setPlayer(i < waiting.count() ? waiting[i]->playerId : 0);
    }
    initData();
}

void BenchSeat::initData()
{
    const bool over = Global::totalSalary > Global::topMoney;
    roll("priceTxt", static_cast<int>(Global::totalMarketPrice), "#ffffff");
    roll("salaryTxt", Global::totalSalary, over ? "#ff0000" : "#ffffff");
    roll("topMoney", Global::topMoney, over ? "#ff0000" : "#ffffff");
    part("tarTxt")->visible(over);
}

void BenchSeat::roll(const std::string& field, int value, const char* color)
{
    const Ref<TextField> shown = part<TextField>(field);
    const int from = shown->length() == 0 ? value : text::toInt(shown->text());
    cancel(rolls_[field]);
    rolls_[field]
        = EffectUtil::numScroll(shown, from, value, Global::word("Million"), color, shown->width() - 16, shown->height() - 4);
}

void BenchSeat::showUnlockTip(Task unlock)
{
    ObjUtil::closeMC(Global::main, "tips", false);
    const Ref<View> tip = make<View>("Court_UnlockTip");
    tip->name = "tips";
    tip->part<TextField>("txt")->html(w("activeTips"));
    tip->addButton("unlockBtn", w("unlock"), [tip = tip.get(), unlock = Callback(this, std::move(unlock))] {
        tip->leave();
        unlock();
    });
    on(events::removed, tip.get(), [tip = tip.get()] { tip->leave(); });
    CommonUIGet::setTipsPos(tip, true, true);
}

}
