#include "modules/office/DailyPane.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/Radio.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/figures/gradedName.h"
#include "common/stores/Equ.h"
#include "common/stores/Prop.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "modules/office/ClubFigures.h"
#include "modules/office/ask.h"

namespace office {

namespace {

constexpr std::pair<const char*, int> reportKinds[] {{"EXP", Service::EXPLIST}, {"FP", Service::MONEYFPLIST},
    {"FK", Service::MONEYFKLIST}, {"PLAYER", Service::PLAYERCHANGELIST}, {"PROP", Service::PROPCHANGELIST},
    {"EQUS", Service::EQUCHANGELIST}, {"PLAYERCARD", Service::PLAYERCARDLIST}};
constexpr int lost = -1;

int trendOf(const auto& entry)
{
    return entry.flag == lost ? -1 : 1;
}

std::string inQuotes(const std::string& html)
{
    return "\"" + html + "\"";
}

const char* signOf(int report)
{
    return report == Service::MONEYFPLIST ? "Source_Funds" : report == Service::MONEYFKLIST ? "Source_Coupon" : "Collect_Star";
}

Ref<Container> pictureOf(Prize::Kind kind, int id)
{
    const Prize what {kind, id};
    return what.name().empty() ? nullptr : what.picture(48);
}

}

DailyPane::DailyPane()
    : TitledList("Office_DailyPane", "Office")
    , curType(Service::EXPLIST)
{
    name = "dailyPane";
    const List<Value> titles;
    std::vector<Task> choices;
    for (const auto& [title, kind] : reportKinds) {
        titles.push(Global::word(title));
        choices.push_back([this, kind = kind] { choose(kind); });
    }
    CommonUIGet::setCommTitle(bg, titles, std::move(choices));
    const Rect her = part("secretary")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = part<Container>("secretary"), .at = {0, 0, her.width, her.height}});

    gp = make<RadioGroup>(0, 0, [this](const Value&) { choose(curType); });
    gp->cur = 32;
    gp->radios = {make<Radio>(w("todayStr"), 0), make<Radio>(w("yesterDayStr"), 1), make<Radio>(w("beforeYesterDayStr"), 2)};
    gp->init(0);
    put("radioTxt", gp);
}

void DailyPane::choose(int kind)
{
    curType = kind;
    ask(kind, {{"day", gp->val()}});
}

bool DailyPane::awaits(const Echo& asked) const
{
    return asked["type"].integer() == curType && asked["day"].integer() == gp->val().integer();
}

bool DailyPane::hasNowColumn() const
{
    return curType != Service::PROPCHANGELIST && curType != Service::EQUCHANGELIST && curType != Service::PLAYERCARDLIST;
}

void DailyPane::begin(int kind)
{
    curType = kind;
    clearAll();
    const Ref<View> titles = showTitles(hasNowColumn() ? "DailyHead" : "DailyShortHead", {"timeTxt", "opTxt"});
    const std::string code = std::to_string(kind);
    titles->write("changeTxt", w("change" + code));
    if (hasNowColumn())
        titles->write("nowTxt", w("now" + code));
}

// --- One line for each entry ----------------------------------------------------------------------------------------

void DailyPane::addEntry(const TeamMoneyData& entry)
{
    const auto amount
        = [this](int money) { return curType == Service::MONEYFPLIST ? say::millions(money) : std::to_string(money); };
    const std::string change = (entry.money > 0 ? "+" : "") + amount(entry.money);
    addLine(entry.money, art::make(signOf(curType)), entry.time,
        ObjUtil::swapColor(change, entry.money < 0 ? "#ff8678" : "#5fe39a"), entry.type, amount(entry.currMoney));
}

void DailyPane::addEntry(const TeamPlayerLogData& entry)
{
    addLine(trendOf(entry), pictureOf(Prize::card, entry.playerId), entry.time,
        w(entry.flag == lost ? "lossPlayer" : "getPlayer") + inQuotes(playerName(entry.playerId)), entry.temp,
        say::millions(entry.price));
}

void DailyPane::addEntry(const TeamPropsLogData& entry)
{
    const Ref<PropsData> item = Prop::getProp(entry.propsId);
    const std::string what = inQuotes(item ? text::escaped(item->name) : w("unknown"));
    addLine(trendOf(entry), pictureOf(Prize::item, entry.propsId), entry.time,
        w(entry.flag == lost ? "lossProp" : "getProp") + what + "X" + std::to_string(entry.size), entry.temp);
}

void DailyPane::addEntry(const TeamEquiLogData& entry)
{
    const Ref<EquConfig> article = Equ::list[entry.equiId];
    const std::string called = article ? text::escaped(article->name) : w("unknown");
    const std::string color = article ? EquTips::getNameColor(article->quality) : "";
    const std::string what = inQuotes(color.empty() ? called : ObjUtil::swapColor(called, color));
    addLine(trendOf(entry), pictureOf(Prize::equipment, entry.equiId), entry.time,
        w(entry.flag == lost ? "lossEqu" : "getEqu") + what + "X" + std::to_string(entry.size), entry.temp);
}

void DailyPane::addEntry(const PlayerCardLogData& entry)
{
    const Value stars = w.raw("star" + std::to_string(entry.grade));
    addLine(trendOf(entry), pictureOf(Prize::card, entry.playerId), entry.time,
        w(entry.flag == lost ? "lossCard" : "getCard", playerName(entry.playerId))
            + (stars.truth() ? stars.text() : Global::word("PLAYERCARD")),
        entry.temp);
}

void DailyPane::addLine(int trend, const Ref<Container>& picture, const std::string& time, const std::string& changeHtml,
    const std::string& why, const std::string& now)
{
    const Ref<RowMC> row = addRow(hasNowColumn() ? "Office_DailyRow" : "Office_DailyPropRow");
    if (picture)
        row->put("picture", picture);
    row->part<Clip>("trend")->stopAt(trend > 0 ? 1 : trend < 0 ? 2 : 3);
    row->write("timeTxt", time);
    row->writeHtml("changeTxt", changeHtml);
    row->write("opTxt", why);
    if (hasNowColumn())
        row->write("nowTxt", now);
}

std::string DailyPane::playerName(int id) const
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(id);
    return player ? gradedName(*player) : w("unknown");
}

}
