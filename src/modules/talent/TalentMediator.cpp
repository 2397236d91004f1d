#include "modules/talent/TalentMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Asker.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/RookieConst.h"
#include "modules/talent/TalentPane.h"
#include "modules/talent/TalentRules.h"
#include "modules/talent/TalentTips.h"

namespace talent {

namespace {

constexpr int lastStepWithoutAsking = 180;

bool shortensACoolDown(int talentId)
{
    return talentId == 106 || talentId == 109 || talentId == 112;
}

constexpr auto learned = [](Ref<DefaultData> reply, const Echo& asked) {
    if (reply->val != "0")
        return;
    const int talentId = asked["talentId"].integer();
    Talent::learn(talentId);
    if (shortensACoolDown(talentId))
        tell("Main", "setFreezeTime");
    tell("Talent", "talentChange");
};

std::string inRed(int tree)
{
    return ObjUtil::swapColor(Words("Talent")(treeOf(tree).name), "#ff0000");
}

}

TalentMediator::TalentMediator(const Ref<TalentPane>& view)
    : Mediator("talentMediator", view, "Talent")
    , talentPane(view)
{
    hears(Service::STUDYTALENT, "studyTalent", &TalentMediator::respondToStudyTalent);
    on("talentChange", &TalentMediator::respondToTalentChange);
    on("moneyChange", &TalentMediator::respondToTalentChange); // a new level brings a point
}

TalentMediator::~TalentMediator() = default;

void TalentMediator::onRegister()
{
    talentPane->closesModule(this);
    talentPane->clearBtn->callBack([this] { clearTalent(); });
    talentPane->study = [this](int talentId) { study(talentId); };
    talentPane->initData();
}

void TalentMediator::onRemove()
{
    TalentTips::close();
}

// --- Learning -------------------------------------------------------------------------------------------------------

void TalentMediator::study(int talentId)
{
    const TalentConfig& talent = *Talent::list[talentId];
    if (const std::string obstacle = obstacleTo(talent); !obstacle.empty())
        return CommonUIGet::alertBox(Global::error(obstacle));
    const auto study = [this, talentId] { ask(spends(Service::STUDYTALENT), {{"talentId", talentId}}, learned); };
    if (RookieConst::step() <= lastStepWithoutAsking)
        return study();
    CommonUIGet::confirmBox(w("confirmStudy", talent.moneyFP), this, study);
}

void TalentMediator::respondToStudyTalent(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked() && RookieConst::step() == RookieConst::talent)
        endGuidedStudy();
}

void TalentMediator::endGuidedStudy()
{
    tell("Rookie", "go"); // it may close this module
    Asker {"Main"}(Service::GUIDE, {{"step", RookieConst::step()}}, Overlay::none);
    EngineInter::closeModule("Talent");
}

// --- Resetting ------------------------------------------------------------------------------------------------------

void TalentMediator::clearTalent()
{
    const int tree = talentPane->curType;
    CommonUIGet::confirmBox(w("confirmClear", inRed(tree)), this, [this, tree] { clear(tree); });
}

void TalentMediator::clear(int tree)
{
    tell("Main", "resetTalents", tree);
    CommonUIGet::alertBox(w("clearSuc", inRed(tree)));
}

void TalentMediator::respondToTalentChange()
{
    talentPane->initData();
}

}
