#include "modules/tactical/CoachPanel.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/CoachConst.h"
#include "common/stores/TacticsInfo.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Stage.h"
#include "modules/tactical/CoachMediator.h"
#include "platform/Text.h"

namespace tactical {

namespace {

constexpr int cardsInRow = 4, cardRows = 2;

Ref<Clip> headOf(int coachId)
{
    const Ref<Clip> head = art::make("Coach" + std::to_string(coachId));
    head->name = "head";
    return head;
}

}

CoachPanel::CoachPanel(CoachMediator& mediator)
    : View("Tac_CoachPanel", "Tactical")
    , mediator_(mediator)
    , contract_(make<View>("CoachTipBg"))
{
    name = "coachPanel";
    writeHtml("hint", w("chooseCoach"));
    contract_->name = "coachTip";
    contract_->deaf = true;
    put("pos_tip", contract_);
    addRules("ruleBtn", "   " + Global::word("rule") + "   ", w("ruleWord"));
    mainCoach_ = addButton("mainCoach", w("mainCoachBtn"), [this] { mediator_.rqsCommission(selected_, CoachConst::headCoach); });
    assCoach_ = addButton("assCoach", w("assCoachBtn"), [this] { appointAssistant(); });
    cancel_ = addButton(
        "cancel", w("cancelCoach"), [this] { mediator_.rqsCanCel(selected_); }, GeneralBtn::quiet);
    pactBtn_ = addButton("pactBtn", w("usepact"), [this] { mediator_.rqsUseCard(selected_); });
    for (const Ref<DisplayObject>& hidden :
        std::initializer_list<Ref<DisplayObject>> {contract_, mainCoach_, assCoach_, cancel_, pactBtn_})
        hidden->visible(false);
    for (const int coachId : CoachConst::COACH_IDS)
        addCard(coachId);
    mediator_.rqsCoachData();
}

CoachPanel::~CoachPanel() = default;

// --- The cards ------------------------------------------------------------------------------------------------------

void CoachPanel::addCard(int coachId)
{
    const int column = int(cards_.size()) % cardsInRow, row = int(cards_.size()) / cardsInRow;
    const Ref<View> card = cards_[coachId] = add(make<View>("CoachBg"));
    const Rect area = part("cards")->bounds(), size = card->part("whiterect")->bounds();
    const double across = area.width / cardsInRow, down = area.height / cardRows;
    card->name = "coach" + std::to_string(coachId);
    card->place(area.x + column * across + (across - size.width) / 2, area.y + row * down + (down - size.height) / 2);
    card->write("coachname", TacticsInfo::getCoachById(coachId)->nm);
    card->put("pos_head", headOf(coachId));
    card->part("head")->filters({StateUtil::grayFilter});
    card->part("light")->visible(false);
    showTitle(coachId, CoachConst::closed);
    ObjUtil::partButton(card, [this, coachId] { choose(coachId); });
}

void CoachPanel::updateCoach(const CoachDataList& reply)
{
    told_ = true;
    records_.clear();
    for (const Ref<CoachData>& record : reply.coachDataList)
        if (cards_.contains(record->coachId))
            records_[record->coachId] = record;
    for (const auto& [coachId, card] : cards_) {
        const bool signedOn = statusOf(coachId) != CoachConst::closed && !records_[coachId]->endTime->empty();
        card->part("head")->filters(signedOn ? std::vector<Ref<Filter>>() : std::vector {StateUtil::grayFilter});
        showTitle(coachId, statusOf(coachId));
    }
    if (std::exchange(early_, false))
        choose(selected_);
}

int CoachPanel::statusOf(int coachId) const
{
    const auto record = records_.find(coachId);
    return record == records_.end() ? int(CoachConst::closed) : *record->second->status;
}

void CoachPanel::showTitle(int coachId, int status)
{
    std::string title;
    if (status == CoachConst::headCoach)
        title = ObjUtil::swapColor(w("mainCoach"), "#cc6600");
    else if (status == CoachConst::assistant)
        title = ObjUtil::swapColor(w("assCoach"), "#00ff00");
    cards_[coachId]->writeHtml("carrername", title);
    cards_[coachId]->part("plate")->visible(!title.empty());
}

// --- The chosen coach -----------------------------------------------------------------------------------------------

void CoachPanel::choose(int coachId)
{
    selected_ = coachId;
    presses_ = stage()->on(events::press, this, [this](Event& event) { pressed(*event.target); });
    if (!told_)
        mediator_.needCoachData();
    early_ = mediator_.coachDataComes();
    if (!told_)
        return;
    for (const auto& [id, card] : cards_)
        card->part("light")->visible(id == coachId);
    showContract(coachId);
    contract_->visible(true);
    pactBtn_->visible(statusOf(coachId) != CoachConst::closed);
}

void CoachPanel::showContract(int coachId)
{
    const TacticsInfo::Coach& coach = *TacticsInfo::getCoachById(coachId);
    const Ref<CoachData> record = records_.contains(coachId) ? records_[coachId] : make<CoachData>();
    const std::string cards = std::to_string(record->count) + "/" + std::to_string(CoachConst::cardsOfContract);
    contract_->put("pos_head", headOf(coachId));
    contract_->write("coachName", coach.nm);
    contract_->writeHtml("pact", coach.nm + w("coachCard") + ObjUtil::swapColor(cards, "#0000ff"));

    const bool open = *record->status != CoachConst::closed;
    const bool unsignedYet = open && record->endTime->empty();
    const bool signedOn = open && text::length(*record->endTime) > 1;
    contract_->writeHtml("info",
        w(signedOn            ? "conachInfo"
                : unsignedYet ? "conachInfo2"
                              : "conachCloseInfo",
            TacticsInfo::nameOf(TacticsInfo::attack, coach.att), TacticsInfo::nameOf(TacticsInfo::defence, coach.def),
            text::escaped(*record->endTime)));
    updateBtnStatus(unsignedYet ? int(CoachConst::closed) : *record->status);
}

void CoachPanel::pressed(const DisplayObject& target)
{
    const auto onCard = [&](const auto& card) { return target.isInside(card.second.get()); };
    if (target.isInside(pactBtn_.get()) || std::ranges::any_of(cards_, onCard))
        return;
    contract_->visible(false);
    pactBtn_->visible(false);
    early_ = false;
    presses_.remove();
}

// --- Offices --------------------------------------------------------------------------------------------------------

void CoachPanel::updateBtnStatus(int status)
{
    mainCoach_->visible(status == CoachConst::available);
    assCoach_->visible(status == CoachConst::available);
    cancel_->visible(status == CoachConst::headCoach || status == CoachConst::assistant);
    showTitle(selected_, status);
}

void CoachPanel::appointAssistant()
{
    const auto assists = [this](int coachId) { return statusOf(coachId) == CoachConst::assistant; };
    if (std::ranges::count_if(CoachConst::COACH_IDS, assists) >= CoachConst::mostAssistants)
        return CommonUIGet::alertBox(w("assCoachFull"));
    mediator_.rqsCommission(selected_, CoachConst::assistant);
}

// Whom he replaces the coaches' next list tells.
void CoachPanel::updateStatus(int coachId, int status)
{
    if (records_.contains(coachId))
        records_[coachId]->status = status;
    if (coachId == selected_)
        updateBtnStatus(status);
    else
        showTitle(coachId, status);
}

}
