#include "modules/equ/EquMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Equ.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/stores/Synthesis.h"
#include "modules/equ/EquChangePane.h"
#include "modules/equ/EquDisPane.h"
#include "modules/equ/EquOrangePane.h"
#include "modules/equ/EquRules.h"
#include "modules/equ/EquStonePane.h"
#include "modules/equ/EquStrongPane.h"
#include "modules/equ/EquSynPane.h"
#include "platform/Text.h"

namespace equ {

namespace {

// By how many levels an article rises. Nothing for a refusal, which uses up no item.
std::optional<int> riseBy(const DefaultData& reply)
{
    constexpr std::string_view levelKept = "100710", levelLost = "100711"; // it failed
    if (reply.val == "0")
        return 1;
    return reply.val == levelKept ? std::optional(0) : reply.val == levelLost ? std::optional(-1) : std::nullopt;
}

std::vector<int> itemsOf(const Echo& attempt)
{
    std::vector<int> items;
    for (const char* const field : {"propId1", "propId2", "propId3", "luck", "bless"})
        if (attempt[field].integer() > 0)
            items.push_back(attempt[field].integer());
    return items;
}

// None when a list that came since has the new level already.
Ref<EquiData> ifUnchanged(const Ref<EquiData>& seen)
{
    const Ref<EquiData> article = seen ? Equ::getEquById(seen->id) : nullptr;
    return article && article->grade == seen->grade ? article : nullptr;
}

constexpr auto dismantled = [](Ref<DefaultData> reply, const Echo& asked) {
    if (reply->val == "0")
        Equ::delMyEqu(asked["equiId"].integer());
};

}

EquMediator::EquMediator(const Ref<EquBack>& back)
    : Mediator("equMediator", back, "Equ")
    , back_(back)
{
    hears(Service::EQUPP, "equStrong", &EquMediator::respondToEquStrong);
    hears(Service::EQUSTONE, "stone", &EquMediator::respondToStone);
    hears(Service::EQUCHANGE, "equChange", &EquMediator::respondToEquChange);
    hears(Service::EQUORANGE, "equOrange", &EquMediator::respondToEquOrange);
    hears(Service::EQUSYN, "syn", &EquMediator::respondToSyn);
    hears(Service::EQUDIS, "dis", &EquMediator::respondToDis);
    on("synSuc", &EquMediator::respondToSynSuc); // from the hub, which hears it also when the workshop has closed
    on("propChange", &EquMediator::respondToPropChange);
    on("moneyChange", &EquMediator::respondToMoneyChange);
    on("equUseQuick", &EquMediator::respondToEquUseQuick);
}

void EquMediator::onRegister()
{
    back_->setClose(this, "0", 0, 876, 17);
    back_->onAct.add(this, [this](EquBack::Kind kind) { act(kind); });
}

// The roster may lie beneath, and shows what is worn and what the bag holds.
void EquMediator::onRemove()
{
    tell("MyTeamPlayer", "workshopLeft");
}

void EquMediator::respondToPropChange()
{
    back_->flushProp();
}

void EquMediator::respondToMoneyChange()
{
    back_->bench<Bench>()->count();
}

void EquMediator::respondToEquUseQuick()
{
    back_->show(EquBack::stone);
}

void EquMediator::act(EquBack::Kind kind)
{
    switch (kind) {
    case EquBack::strong:
        return strong();
    case EquBack::change:
        return change();
    case EquBack::orange:
        return orange();
    case EquBack::syn:
        return syn();
    case EquBack::stone:
        return stone();
    case EquBack::dis:
        return dis();
    }
}

void EquMediator::pay(int service, const Value& asked, const Answer& done)
{
    if (!asked.none())
        ask(spends(service), asked, done);
}

void EquMediator::playSound(bool success) const
{
    tell("Engine", "playPartSound", success ? 4 : 5);
}

void EquMediator::flushLists() const
{
    back_->flushEqu();
    back_->flushProp();
}

// --- Strengthening --------------------------------------------------------------------------------------------------

void EquMediator::strong()
{
    const Value asked = back_->bench<EquStrongPane>()->request();
    const auto strengthened = [seen = Equ::getEquById(asked["id"].integer())](Ref<DefaultData> reply, const Echo& attempt) {
        const std::optional<int> rise = riseBy(*reply);
        if (!rise)
            return;
        if (const Ref<EquiData> article = ifUnchanged(seen))
            article->grade = std::max(0, article->grade + *rise);
        for (const int item : itemsOf(attempt))
            Prop::upPropNum(item, -1);
        tell("Prop", "propChange");
    };
    pay(Service::EQUPP, asked, {nullptr, strengthened});
    if (!asked.none() && EquBack::guided(RookieConst::strong))
        tell("Rookie", "go");
}

void EquMediator::respondToEquStrong(Ref<DefaultData> reply, const Echo& asked)
{
    using Outcome = EquStrongPane::Outcome;
    const Ref<EquiData> article = Equ::getEquById(asked["id"].integer());
    if (!article)
        return;
    const std::optional<int> rise = riseBy(*reply);
    const bool success = rise == 1;
    CommonUIGet::alertBox(success ? w("strongSuc") : whyRefused(*reply));
    if (rise)
        playSound(success);
    if (const Ref<EquStrongPane> bench = back_->bench<EquStrongPane>()) {
        const int before = article->grade - rise.value_or(0);
        bench->showResult(!rise ? Outcome::refused : success ? Outcome::success : Outcome::failure, article->id);
        bench->offerContinue(before >= rules::continueFrom ? itemsOf(asked) : std::vector<int>());
    }
    flushLists();
}

// --- Merging stones -------------------------------------------------------------------------------------------------

void EquMediator::stone()
{
    pay(Service::EQUSTONE, back_->bench<EquStonePane>()->request(), [](Ref<DefaultData> reply, const Echo& asked) {
        if (reply->val != "0")
            return;
        Prop::upPropNum(asked["id1"].integer(), -4);
        tell("Prop", "propChange", "porp");
    });
}

void EquMediator::respondToStone(Ref<DefaultData> reply, const Echo& asked)
{
    const int used = asked["id1"].integer();
    if (refused(*reply) || !rules::isStone(used))
        return;
    if (const Ref<EquStonePane> bench = back_->bench<EquStonePane>())
        bench->showMerge(used + 1);
    back_->flushProp();
}

// --- Transfer -------------------------------------------------------------------------------------------------------

void EquMediator::change()
{
    if (RookieConst::rookieMask)
        tell("Rookie", "go");
    const Value asked = back_->bench<EquChangePane>()->request();
    if (asked.none())
        return;
    CommonUIGet::alertInputPwd(this, [this, asked] {
        const auto transferred = [seen = Equ::getEquById(asked["high"].integer())](Ref<DefaultData> reply, const Echo& attempt) {
            const Ref<EquiData> high = ifUnchanged(seen);
            if (reply->val == "0" && high)
                Equ::upEquGrade(attempt["low"].integer(), std::exchange(high->grade, 0));
        };
        pay(Service::EQUCHANGE, asked, {nullptr, transferred});
    });
}

void EquMediator::respondToEquChange(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    playSound(reply->val == "0");
    if (refused(*reply))
        return;
    CommonUIGet::alertBox(w("changSuc"));
    if (const Ref<EquChangePane> bench = back_->bench<EquChangePane>())
        bench->showTransfer();
    back_->flushEqu();
}

// --- Conversion -----------------------------------------------------------------------------------------------------

void EquMediator::orange()
{
    pay(Service::EQUORANGE, back_->bench<EquOrangePane>()->request(), [](Ref<DefaultData> reply, const Echo& asked) {
        const Ref<EquiData> article = Equ::getEquById(asked["id"].integer());
        if (reply->val != "0" || !article)
            return;
        article->equiId = asked["newId"].integer();
        article->playerId = Equ::bag;
    });
}

void EquMediator::respondToEquOrange(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    if (const Ref<EquOrangePane> bench = back_->bench<EquOrangePane>())
        bench->showConversion(asked["id"].integer());
    back_->flushEqu();
    CommonUIGet::alertBox(w("orangeSuc"));
}

// --- Synthesis ------------------------------------------------------------------------------------------------------

void EquMediator::syn()
{
    const Ref<EquSynPane> bench = back_->bench<EquSynPane>();
    const Value asked = bench->request();
    if (asked.none())
        return;
    const Task synthesise = [this, asked] {
        Synthesis::begin({asked["id1"].integer(), asked["id2"].integer(), asked["id3"].integer(), asked["id4"].integer()});
        pay(Service::EQUSYN, asked);
    };
    bench->risky() ? CommonUIGet::confirmBox(w("isSynOrange"), this, synthesise) : synthesise();
}

void EquMediator::respondToSyn(Ref<DefaultData> reply)
{
    refused(*reply); // the article itself comes in a message of its own
}

void EquMediator::respondToSynSuc(Ref<EquiData> made)
{
    const Ref<EquiData> article = made->equiId != 0 ? made : nullptr;
    if (const Ref<EquSynPane> bench = back_->bench<EquSynPane>())
        return bench->showSynthesis(article);
    back_->flushEqu();
    if (!article)
        CommonUIGet::alertBox(w("synLoss"));
}

// --- Dismantling ----------------------------------------------------------------------------------------------------

void EquMediator::dis()
{
    const Ref<EquDisPane> bench = back_->bench<EquDisPane>();
    const Value asked = bench->request();
    if (!asked.none())
        CommonUIGet::confirmBox(w("isEquDis", bench->equName()), this,
            [this, asked] { CommonUIGet::alertInputPwd(this, [this, asked] { pay(Service::EQUDIS, asked, dismantled); }); });
}

// The yield is "303:4,304:1"; the first pair is shown.
void EquMediator::respondToDis(Ref<DefaultData> reply, const Echo& asked)
{
    const int id = asked["equiId"].integer();
    if (refused(*reply) || id == 0)
        return;
    const std::string& yield = *reply->gamedatetime;
    if (const Ref<EquDisPane> bench = back_->bench<EquDisPane>())
        bench->showDismantling(id, text::toInt(yield), text::toInt(yield.substr(yield.find(':') + 1)));
    flushLists();
}

}
