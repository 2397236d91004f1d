#include "modules/tactical/TacticalMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/refusedInstead.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/stores/RookieConst.h"
#include "common/stores/Talent.h"
#include "modules/tactical/MatchPanel.h"
#include "modules/tactical/TacticalBack.h"
#include "modules/tactical/TacticsScreen.h"
#include "platform/Text.h"
#include "records/club.h"

namespace tactical {

namespace {

constexpr int cheaperStudies = 210; // a talent

std::string nameIn(const Value& told, const char* key)
{
    return told[key].none() ? "" : told[key].text();
}

}

TacticalMediator::TacticalMediator(const Ref<TacticalBack>& view)
    : Mediator("tacticalMediator", view, "Tactical")
    , coaches(make<CoachMediator>(view))
    , back_(view)
    , needed_(make<Needed>(*this))
{
    hears(Service::TACTICALLIST, "tacticalList", &TacticalMediator::respondToTacticalList);
    hears(Service::STUDYTACTICAL, "studyTactical", &TacticalMediator::respondToStudyTactical);
    hears(Service::USEPROP, "useProp", &TacticalMediator::respondToUseProp);

    on("showTactical", &TacticalMediator::respondToShowTactical);
    on("openCoach", &TacticalMediator::respondToOpenCoach);
    on("setPkTactical", &TacticalMediator::respondToSetPkTactical);
    on("changeEnTac", &TacticalMediator::respondToChangeEnTac);
    on("closeBack", &TacticalMediator::respondToCloseBack);
}

void TacticalMediator::onRegister()
{
    facade->registerMediator(coaches);
    TacticsInfo::init();
    back_->init(*this);
    respondToShowTactical();
}

void TacticalMediator::onRemove()
{
    Global::tactivalPK = false;
}

void TacticalMediator::guideOn() const
{
    tell("Rookie", "go");
}

// --- The club's tactics ---------------------------------------------------------------------------------------------

void TacticalMediator::respondToShowTactical()
{
    inMatch_ = false;
    back_->showScreen()->showTactics(TacticsInfo::defence);
    load();
    if (RookieConst::step() == RookieConst::learnTactical && !std::exchange(guideKnows_, true))
        guideOn();
}

void TacticalMediator::respondToOpenCoach()
{
    if (inMatch_)
        respondToShowTactical();
    back_->screen->showCoach();
}

void TacticalMediator::load()
{
    if (!TacticsInfo::myTacticsList.empty())
        draw();
    else if (!needed_->waiting())
        needed_->ask(Service::TACTICALLIST);
}

void TacticalMediator::respondToTacticalList(Ref<TacticsList> reply)
{
    needed_->came(Service::TACTICALLIST);
    TacticsInfo::fill(*reply);
    draw();
}

void TacticalMediator::draw()
{
    TacticsInfo::sortByVal();
    readDefaults();
    back_->closeTip();
    if (inMatch_)
        back_->panel->fill(match_);
    else
        back_->screen->fill();
}

// --- Studying -------------------------------------------------------------------------------------------------------

void TacticalMediator::studyTactical(int type, int id)
{
    if (Global::isPkNow)
        return CommonUIGet::alertBox(w("noCanStudy"));
    const TacticsInfo::Study study = TacticsInfo::canStudyTactical(type);
    if (!study.iscan)
        return CommonUIGet::alertBox(w("NoGrade", study.val));
    const int discount = text::toInt(Talent::getTalentInfo(cheaperStudies));
    const int price = study.val * (100 - discount) / 100, funds = Global::myTeamInfo->moneyFP;
    if (funds < price)
        return CommonUIGet::alertBox(w("NoMoney", price, price - funds));
    const Ref<Counted> asked = asked_[type] = make<Counted>();
    CommonUIGet::confirmBox(w(discount != 0 ? "talentTactical" : "ConfirmStudy", price), asked.get(), [this, type, id] {
        ask(spends(Service::STUDYTACTICAL), {{"type", type}, {"tactics", id}}, [](Ref<DefaultData> reply, const Echo& asked) {
            if (reply->val == "0")
                TacticsInfo::updateTactical(asked.sent("type").integer(), asked["tactics"].integer());
        });
    });
}

void TacticalMediator::respondToStudyTactical(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    const int type = asked.sent("type").integer(), id = asked["tactics"].integer();
    asked_.erase(type);
    draw();
    CommonUIGet::alertBox(w("StudySuc", TacticsInfo::nameOf(type, id)));
    if (RookieConst::step() == RookieConst::learnTactical)
        guideOn();
}

// --- The default pair -----------------------------------------------------------------------------------------------

void TacticalMediator::readDefaults()
{
    for (const int type : {TacticsInfo::attack, TacticsInfo::defence}) {
        const int stored = TacticsInfo::getDefaultTactical(type);
        defaults_[type] = {stored, stored};
    }
}

int TacticalMediator::defaultOf(int type) const
{
    const auto found = defaults_.find(type);
    return found == defaults_.end() ? 0 : found->second.chosen;
}

// After a refusal the tactics are asked for anew.
void TacticalMediator::sendDefaults()
{
    for (const auto& [type, pair] : defaults_) {
        if (pair.chosen == pair.stored)
            continue;
        TacticsInfo::setDefaultTactical(type, pair.chosen);
        ask(Service::DEFAULTTACTICAL, {{"type", type}, {"tactics", pair.chosen}}, Overlay::none, [](const Bytes& answer) {
            if (refusedIn(answer))
                TacticsInfo::myTacticsList = {};
        });
    }
}

// --- In a match -----------------------------------------------------------------------------------------------------

void TacticalMediator::respondToSetPkTactical(Value told)
{
    const auto known = [&](const char* key) { return nameIn(nameIn(told, key).empty() ? Global::tacticalObj : told, key); };
    inMatch_ = true;
    match_.pkAttId = told["att"].integer();
    match_.pkDefId = told["def"].integer();
    match_.enAtt.hear(TacticsInfo::attack, known("enAtt"));
    match_.enDef.hear(TacticsInfo::defence, known("enDef"));
    back_->showPanel()->showOpponent(match_);
    load();
}

void TacticalMediator::respondToChangeEnTac(Value told)
{
    match_.enAtt.hear(TacticsInfo::attack, nameIn(told, "enAtt"));
    match_.enDef.hear(TacticsInfo::defence, nameIn(told, "enDef"));
    if (back_->panel)
        back_->panel->showOpponent(match_);
}

void TacticalMediator::scout()
{
    if (ToShop::lacks(ConstantNames::Prop_SpyOnTactics, w("noPropa")))
        return;
    ask(spends(Service::USEPROP), {{"propsId", ConstantNames::Prop_SpyOnTactics}});
}

// What the scout found comes by way of the match.
void TacticalMediator::respondToUseProp(Ref<DefaultData> reply)
{
    refused(*reply);
}

void TacticalMediator::switchTactic(int type, int id)
{
    if (Global::isPkNow)
        tell("Pk", "reviceTactical", {{"type", type}, {"tacticsid", id}});
    back_->beClose();
}

void TacticalMediator::respondToCloseBack()
{
    back_->closePkui();
    Global::tactivalPK = false;
}

}
