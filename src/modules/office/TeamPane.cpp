#include "modules/office/TeamPane.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Player.h"
#include "common/util/EffectUtil.h"
#include "common/util/say.h"
#include "modules/office/ClubFigures.h"
#include "platform/Text.h"
#include "records/club.h"

#include <cmath>

namespace office {

TeamPane::TeamPane()
    : View("Office_TeamPane", "Office")
{
    name = "teamPane";
    for (const char* const label :
        {"rankLabel", "titleLabel", "leagueLabel", "moneyAllLabel", "moneyTopLabel", "attLabel", "defLabel"})
        write(label, w(label));
    onTap("closeBtn", [this] { visible(false); });
    addButton(
        "paihangbangTxt", w("officePaihangbang"), [] { tell("Main", "showModule", List<Value> {"viewTeamRank"}, "RankTop"); },
        GeneralBtn::quiet);
    addButton(
        "logobtntxt", w("changeTeamLogo"), [] { tell("Main", "changeTeamLogo"); }, GeneralBtn::quiet);
    tapTip(*this, "gztiptxt", 260, [] { return Words("Court")("gztip"); });
    tapTip(*this, "gzmtiptxt", 200, Player::getTeamCapSource);
    tapTip(*this, "jgtiptxt", 200, [this] { return breakdown(true); });
    tapTip(*this, "fstiptxt", 200, [this] { return breakdown(false); });

    titleSel->name = "HonorSelect";
    titleSel->setUI(onTap("titleBtn", {}), part<TextField>("titleBtn/titleTxt"));
    titleSel->hideUI(true);
    titleSel->selectedCall = [this] { chooseTitle(); };
}

void TeamPane::fill()
{
    const TeamData& club = *Global::myTeamInfo;
    write("caption", club.teamName);
    write("rankTxt", *club.rankAll);
    write("leagueNameTxt", *club.leagerName);
    cancel(roll_);
    writeSalaries(*this);
    showRecord();
    showHonors();
    updateAttDef();
}

void TeamPane::showRecord()
{
    const TeamData& club = *Global::myTeamInfo;
    write("pkTxt", say::record(club.allWin, club.allLoss, "/"));
}

void TeamPane::rollSalaryCap()
{
    const Ref<TextField> cap = part<TextField>("moneyTopTxt");
    const int shown = text::toInt(cap->text());
    cancel(roll_);
    writeSalaries(*this);
    if (shown == Global::topMoney)
        return;
    part("moneyTopOver")->visible(false); // it rolls in white
    roll_ = EffectUtil::numScroll(cap, shown, Global::topMoney, Global::word("Million"), "#ffffff", cap->textWidth() + 5,
        cap->height(), [this] { writeSalaries(*this); });
}

// --- The title ------------------------------------------------------------------------------------------------------

void TeamPane::showHonors()
{
    const Value titles = honorTitles();
    if (!titles.has(std::to_string(Global::myTeamInfo->honorId)))
        Global::myTeamInfo->honorId = 0;
    const std::string worn = std::to_string(Global::myTeamInfo->honorId);
    titleSel->init(titles, {{worn, titles[worn]}});
}

void TeamPane::chooseTitle()
{
    if (const int id = titleSel->val().integer(); id != Global::myTeamInfo->honorId)
        titleChosen(id);
}

// --- Strength -------------------------------------------------------------------------------------------------------

void TeamPane::updateAttDef()
{
    const Player::TeamRating club = Player::getAllCount();
    const Player::Rating cards = Player::getPlayerCardAbility();
    writeHtml("attTxt", say::withBonus(std::ceil(club.attack + club.ringAttack), club.bonusAttack + cards.attack));
    writeHtml("defTxt", say::withBonus(std::ceil(club.defence + club.ringDefence), club.bonusDefence + cards.defence));
}

std::string TeamPane::breakdown(bool attack) const
{
    const Player::AbilitySource from = Player::getTeamAbilitySource();
    const std::pair<const char*, Player::Rating> parts[] {
        {"zbval", {from.equAttack, from.equDefence}},
        {"mhval", {from.groupAttack, from.groupDefence}},
        {"tfval", {from.talentAttack, from.talentDefence}},
        {"pcval", Player::getPlayerCardAbility()},
        {"rtval", Player::getRingAttDef()},
        {"qtval", {from.otherAttack, from.otherDefence}},
    };
    std::vector<std::string> lines {attack ? w("jgtip", from.baseAttack) : w("fstip", from.baseDefence)};
    for (const auto& [word, rating] : parts)
        if (const double worth = attack ? rating.attack : rating.defence; worth != 0)
            lines.push_back("+" + w(word, std::round(worth * 100) / 100));
    return text::join(lines, "<br/>");
}

}
