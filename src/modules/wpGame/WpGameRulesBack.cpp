#include "modules/wpGame/WpGameRulesBack.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "display/Art.h"
#include "modules/wpGame/WpGameMediator.h"

namespace wpGame {

namespace {

std::string rangeOf(int least, int most)
{
    return std::to_string(least) + "-" + std::to_string(most);
}

std::string ruleTextOf(const GameRule& rule, const Words& w)
{
    std::string lines;
    for (std::size_t i = 0; i < rule.rules.size(); ++i)
        lines += std::to_string(i + 1) + "、" + w("rule" + std::to_string(rule.rules[i])) + "<br/>";
    return lines;
}

// A place without a picture of its own gets the plain one.
Ref<Clip> getRankMc(const Reward& reward)
{
    if (const Ref<Clip> picture = art::find("RankMC" + std::to_string(reward.picture)))
        return picture;
    const Ref<View> plain = make<View>("RankMC");
    plain->write("txt", reward.places);
    return plain;
}

Ref<View> framed(const Prize& prize)
{
    const Ref<View> frame = make<View>("WpEquipBack");
    frame->name = "prize";
    frame->put("pos", prize.picture(frame->part("pos")->width()));
    const bool counted = prize.kind == Prize::item && (prize.count == 2 || prize.count == 3);
    frame->write("num", counted ? "X" + std::to_string(prize.count) : "");
    frame->part("plate")->visible(counted);
    ObjUtil::partButton(frame, [prize] { prize.showCard(); });
    return frame;
}

}

WpGameRulesBack::WpGameRulesBack(WpGameMediator& mediator, Ref<PKGroupData> tournament, const GameRule& rule)
    : BaseMC("Wp_WpGameRulesBack", "WpGame")
    , tournament_(std::move(tournament))
{
    name = "WpGameRulesBack";
    addWindow(w("gameDetails"));
    showFacts(rule);
    showRewards(*rule.config);

    const int pkId = tournament_->pkId;
    addRules("ruleBtn", w("ruleBtnTxt"), ruleTextOf(rule, w));
    addButton("signGame", w("signGame"), [this, &mediator, pkId] {
        mediator.signUp(pkId);
        showButton("cancelSign");
    });
    addButton("cancelSign", w("cancelSign"), [this, &mediator, pkId] {
        mediator.signOff(pkId);
        showButton("signGame");
    });
    addButton("lookPk", w("lookPk"), [this, &mediator, pkId] {
        mediator.lookAtRound(pkId);
        beClose();
    });
    showButtons();
}

void WpGameRulesBack::showFacts(const GameRule& rule)
{
    const PKGroupConfigData& config = *rule.config;
    const std::pair<std::string, std::string> facts[] {{"level", w("grade", rangeOf(config.minGrade, config.maxGrade))},
        {"start", tournament_->pkTime},
        {"clubs", w("personNum", config.minSize > 0 ? rangeOf(config.minSize, config.maxSize) : std::to_string(config.maxSize))},
        {"length", w(rule.times)}, {"fee", feeOf(config, w)}};
    for (const auto& [fact, value] : facts) {
        write(fact + "/title", w(fact + "Title"));
        write(fact + "/txt", value);
    }
    put("banner", art::make(rule.bg));
    write("pkname", *config.pkName);
}

void WpGameRulesBack::showRewards(const PKGroupConfigData& config)
{
    constexpr int perColumn = 3;
    const Ref<Container> rows = make<Container>();
    for (const Reward& reward : rewardsOf(config, w)) {
        const Ref<View> row = rowOf(reward);
        row->place(rows->count() / perColumn * (row->width() + 5), rows->count() % perColumn * row->height());
        rows->add(row);
    }
    add(TouchScrollPane::acrossOver(*part("awards")))->source(rows);
    sayEmpty("awards", rows->count() == 0, w("noAwards"));
}

// The pictures stand behind the text, and get smaller when they are too many.
Ref<View> WpGameRulesBack::rowOf(const Reward& reward) const
{
    constexpr double gap = 6;
    const Ref<View> row = make<View>("WpGameAwardRowBack");
    row->name = "award" + std::to_string(reward.picture);
    row->insert(getRankMc(reward), 0);
    row->writeHtml("txt", reward.text);

    const Ref<Container> pictures = row->add(make<Container>());
    const auto append = [&](const Ref<Clip>& picture) {
        picture->x(pictures->count() == 0 ? 0 : pictures->width() + gap);
        pictures->add(picture);
    };
    for (const Prize& article : reward.equipment) {
        if (pictures->count() > 0) {
            const Ref<View> either = make<View>("WpOrMc");
            either->write("txt", w("or"));
            append(either);
        }
        append(framed(article));
    }
    for (const Prize& item : reward.items)
        append(framed(item));

    const Rect room = row->part("pictures")->bounds();
    const double left = reward.text.empty() ? room.x : room.x + row->part<TextField>("txt")->textWidth() + 2 * gap;
    pictures->scale(std::min(1.0, (room.right() - left) / std::max(1.0, pictures->width())));
    pictures->place(std::round(left), std::round(room.y + (room.height - pictures->height()) / 2));
    return row;
}

void WpGameRulesBack::showButtons()
{
    showButton(tournament_->pkStat == 1 ? "lookPk" : tournament_->exitsMe == 0 ? "signGame" : "cancelSign");
}

void WpGameRulesBack::showButton(std::string_view shown)
{
    for (const std::string_view one : {"signGame", "cancelSign", "lookPk"})
        part(one)->visible(one == shown);
}

}
