#include "modules/famousPK/WarmUpMC.h"

#include "common/ConstantNames.h"
#include "common/stores/Player.h"
#include "common/util/say.h"

namespace famousPK {

namespace {

std::string byGamesLeft(const std::string& words, int played)
{
    return ObjUtil::swapColor(words, played >= FamousPKConst::warmUps ? "#ff0000" : "#12ff00");
}

std::string placeOfCard(int team)
{
    return "card" + std::to_string(team);
}

}

WarmUpMC::WarmUpMC(std::function<void(int team)> start)
    : View("FamousPK_WarmUp", "FamousPK")
    , wLight(add(make<Clip>("WarmUpSelLight")))
{
    name = "warmUpMC";
    wLight->name = "wLight";
    wLight->deaf = true;
    write("hint", w("chooseTeam"));
    writeHtml("txt2", w("zhuTxt1"));
    addRules("ruleBtn", w("gameRuleBtn"), w("warmupRule"));
    startGameBtn = addButton("startGameBtn", w("startGameBtn"), [this, start = std::move(start)] {
        if (startGameBtn->text() == w("intoGameBtn") && !playsKind(ConstantNames::FamousWarmUp_Pk))
            return choose(warmUpTeamid); // that match is over: the button says so before it starts another
        start(warmUpTeamid);
    });
}

void WarmUpMC::show(const PKDynastyWarmUpList& results)
{
    std::string gamesLines;
    for (int team = 0; team < FamousPKConst::slots; ++team) {
        put(placeOfCard(team), nullptr);
        if (team >= results.warmUpInfo.count())
            continue;
        const PKDynastyWarmUpData& games = *results.warmUpInfo[std::size_t(team)];
        const int played = warmUpTimesArr[std::size_t(team)] = int(std::clamp(double(games.win) + games.loss, 0.0, 99.0));
        put(placeOfCard(team), cardOf(team, games));
        gamesLines += w("teamTxt" + std::to_string(team),
            byGamesLeft("(" + std::to_string(played) + "/" + std::to_string(FamousPKConst::warmUps) + ")", played));
    }
    writeHtml("txt1", gamesLines);
}

Ref<View> WarmUpMC::cardOf(int team, const PKDynastyWarmUpData& games)
{
    const Ref<View> card = make<View>("FamousPK_WarmUpTeam");
    card->name = "FamousPK_WarmUpTeam" + std::to_string(team);
    showTeam(*card, team, "txt1");
    for (const char* const label : {"t2", "t3", "t4"})
        card->write(label, w(label));
    const Player::Totals ratings
        = Player::countTeamForPlayerData(Player::getTeamPlayers(FamousPKConst::teams[std::size_t(team)]));
    card->write("txt2", ratings.attack);
    card->write("txt3", ratings.defence);
    card->writeHtml("txt4", byGamesLeft(say::record(games.win, games.loss, "/"), warmUpTimesArr[std::size_t(team)]));
    ObjUtil::partButton(card, [this, team] { choose(team); });
    return card;
}

void WarmUpMC::choose(int team)
{
    warmUpTeamid = team;
    wLight->place(part(placeOfCard(team))->x(), part(placeOfCard(team))->y());
    wLight->visible(true);
    part("hint")->visible(false);
    startGameBtn->text(w(playsKind(ConstantNames::FamousWarmUp_Pk) ? "intoGameBtn" : "startGameBtn"));
    startGameBtn->visible(true);
}

void WarmUpMC::chooseNone()
{
    wLight->visible(false);
    part("hint")->visible(true);
    startGameBtn->visible(false);
}

}
