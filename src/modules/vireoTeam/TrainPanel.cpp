#include "modules/vireoTeam/TrainPanel.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Player.h"
#include "records/club.h"

namespace vireoTeam {

namespace {

constexpr int secondsBetweenEnds = 5; // when the server takes a training for running that has no time left

// The club plays with its points from then on, also when the panel has gone.
Answer ifGranted(const Ref<GroupData>& seen, const std::function<void(GroupData&)>& count)
{
    return Answer(nullptr, [seen, count](Ref<DefaultData> reply) {
        const Ref<GroupData> group = VireoTeamMediator::latest[seen->groupId];
        if (reply->val != "0" || group->jg + group->fs != seen->jg + seen->fs)
            return;
        count(*group);
        Player::updateVireo(group->groupId, group->jg, group->fs);
        Player::count();
    });
}

std::string clockOf(int seconds)
{
    char text[32];
    std::snprintf(text, sizeof text, "%d:%02d:%02d", seconds / 3600, seconds / 60 % 60, seconds % 60);
    return text;
}

}

TrainPanel::TrainPanel(std::string_view symbol, VireoTeamMediator& mediator, int barAnewFrom)
    : View(symbol, "VireoTeam")
    , mediator_(mediator)
    , barAnewFrom_(barAnewFrom)
{
    onTap("addAtt", [this] { addAttDefVal(VT::attack); });
    onTap("addDef", [this] { addAttDefVal(VT::defence); });
    resetBtn_ = addButton(
        "resetBtn", w("resetBtn"), [this] { resetAttDefVal(); }, GeneralBtn::quiet);
    write("mqd", w("mqd"));
    HoverTip::on(part("progress"),
        [this] { return data->cap < VT::lastCap ? std::to_string(data->allmqd) + "/" + std::to_string(data->topmqd) : ""; });
}

void TrainPanel::leftStage()
{
    countTimer.stop();
    View::leftStage();
}

void TrainPanel::show(const Ref<GroupData>& group)
{
    data = group;
    showAttDefVal();
    showProgress();
    showTrainState();
}

void TrainPanel::ask(RequestType type, Value params, Answer then) const
{
    params.set("groupId", *data->groupId);
    mediator_.ask(type, std::move(params), std::move(then));
}

// --- Points -----------------------------------------------------------------------------------------------------------

void TrainPanel::showAttDefVal()
{
    const VT::Group& group = VT::teamStudyArr.at(data->groupId);
    const bool spare = unspent() > 0;
    resetBtn_->isGray(data->jg + data->fs <= 0);
    writeHtml("attTile/attval", w("allAtt", group.att + data->jg));
    writeHtml("defTile/defval", w("allDef", group.def + data->fs));
    part("addAtt")->visible(spare);
    part("addDef")->visible(spare);
    writeHtml("addvalue", w("hasPoint", spare ? ObjUtil::swapColor(std::to_string(unspent()) + "%", "#00ff00") : "0%"));
}

void TrainPanel::addAttDefVal(int side)
{
    if (unspent() > 0)
        CommonUIGet::confirmBox(
            w("confirmAddVal", groupName(), Global::word(side == VT::attack ? "Att" : "Def")), this, [this, side] {
                ask(spends(Service::VIREOTEAMADDVAL), {{"types", side}}, ifGranted(data, [side](GroupData& group) {
                    group.jg = group.jg + (side == VT::attack);
                    group.fs = group.fs + (side == VT::defence);
                }));
            });
}

void TrainPanel::resetAttDefVal()
{
    CommonUIGet::confirmBox(w("resetTrain", groupName()), this, [this] {
        if (!ToShop::lacks(VT::resetItem, w("notProp", Prize {Prize::item, VT::resetItem}.name())))
            ask(spends(Service::VIREOTEAMRESET), {}, ifGranted(data, [](GroupData& group) { group.jg = group.fs = 0; }));
    });
}

// --- Chemistry --------------------------------------------------------------------------------------------------------

double TrainPanel::filled() const
{
    return data->topmqd > 0 ? std::clamp(double(data->allmqd) / data->topmqd, 0.0, 1.0) : 0;
}

// The bar never runs backwards: for the next point it starts anew.
void TrainPanel::showProgress()
{
    const auto fillTo = [this](double fill) {
        const Ref<DisplayObject> bar = part("progress/bar");
        const Rect whole = bar->extent();
        fill_ = fill;
        bar->clipRect(Rect {whole.x, whole.y, std::round(whole.width * fill), whole.height});
    };
    if (filling_)
        filling_->stop();
    fillTo(filled() < fill_ || data->cap >= barAnewFrom_ ? 0 : fill_);
    if (filled() > fill_)
        filling_ = Tween::number(this, fill_, filled(), 1, fillTo);
}

// --- The state --------------------------------------------------------------------------------------------------------

void TrainPanel::showTrainState()
{
    countTimer.stop();
    selectType = VT::normal;
    state_ = make<View>("VTTrainState");
    for (const Ref<DisplayObject>& place : state_->children())
        place->visible(false); // the places of the states overlap
    put("state", state_);
    showState();
}

void TrainPanel::showMessage(const std::string& html)
{
    state_->part("message")->visible(true);
    state_->writeHtml("message/fttxt", html);
}

void TrainPanel::showTraining()
{
    data->type == 0 ? offerKinds() : showRunning();
}

Ref<View> TrainPanel::addKind(int kind, const char* place)
{
    const VT::Training training = VT::training(kind);
    const Ref<View> option = make<View>("VTTrainModeMC");
    option->name = kind == VT::normal ? "normalKind" : "strongKind";
    option->part("ball")->visible(kind == VT::normal);
    option->part("flame")->visible(kind != VT::normal);
    option->writeHtml("normal", w(kind == VT::normal ? "normalTrain" : "StrongTrain", training.chemistry, training.hours));
    state_->put(place, option);
    return option;
}

std::string TrainPanel::priceOf(int kind) const
{
    return w(kind == VT::normal ? "payFund" : "payBall", VT::training(kind).price);
}

void TrainPanel::offerKinds()
{
    endedAtOnce_ = false;
    const auto choose = [this](int kind) {
        selectType = kind;
        state_->part("normalKind/chosen")->visible(kind == VT::normal);
        state_->part("strongKind/chosen")->visible(kind == VT::strong);
    };
    for (const int kind : {VT::normal, VT::strong}) {
        const Ref<View> option = addKind(kind, kind == VT::normal ? "nsTxt1" : "nsTxt2");
        option->writeHtml("nmoney", priceOf(kind));
        ObjUtil::partButton(option, [choose, kind] { choose(kind); });
    }
    choose(VT::normal);
    state_->addButton("oneBtn", w("startBtn"), [this] { beginTrain(selectType); })->name = "startBtn";
}

bool TrainPanel::mayBegin(int kind)
{
    const int money = kind == VT::normal ? Global::myTeamInfo->moneyFP : Global::myTeamInfo->moneyFK;
    if (money < VT::training(kind).price)
        CommonUIGet::alertBox(w(kind == VT::normal ? "notFund" : "notBall"));
    return money >= VT::training(kind).price;
}

void TrainPanel::beginTrain(int kind)
{
    if (mayBegin(kind))
        CommonUIGet::confirmBox(w("beginTrain", groupName(), w(kind == VT::normal ? "normal" : "strong")), this, [this, kind] {
            const auto begin = [this, kind](Ref<DefaultData> reply) {
                if (reply->val == "0")
                    began(kind);
            };
            ask(spends(Service::VIREOTEAMSTARTTRAIN), {{"types", kind}}, {this, begin});
        });
}

void TrainPanel::began(int kind)
{
    data->type = kind;
    data->stopTime = ObjUtil::toInt64(std::to_string(VT::training(kind).milliseconds()));
    showTrainState();
}

void TrainPanel::showRunning()
{
    View* const option = addKind(data->type, "running").get();
    option->part("radio")->visible(false);
    option->part("chosen")->visible(false);
    state_->addButton("btn1txt", w("finishBtn"), [this] { finishTrain(); })->name = "finishBtn";
    const Task confirmEnd = [this] { CommonUIGet::confirmBox(w("endTrain", groupName()), this, [this] { endTrain(); }); };
    state_->addButton("btn2txt", w("endBtn"), confirmEnd, GeneralBtn::quiet)->name = "endBtn";

    const int seconds = int(std::clamp(ObjUtil::toNumber(*data->stopTime) / 1000, 0.0, 1e9));
    const auto showLeft = [this, option](int left) { option->writeHtml("nmoney", w("timeLeft", clockOf(left))); };
    if (seconds > 1)
        return countTimer.start(
            this, seconds, [=](int passed) { showLeft(seconds - passed); }, [this] { endTrain(); });
    showLeft(0);
    if (std::exchange(endedAtOnce_, true))
        countTimer.start(
            this, secondsBetweenEnds, [](int) {}, [this] { endTrain(); });
    else
        endTrain();
}

void TrainPanel::endTrain() const
{
    ask(Service::VIREOTEAMENDTRAIN, {{"mqd", *data->allmqd}});
}

void TrainPanel::finishTrain()
{
    if (countTimer.left() == 0) // its time is over, and the server has not said so
        return endTrain();
    const int price = countTimer.left() / VT::secondsForCoupon;
    if (Global::myTeamInfo->moneyFK < price)
        return lackCoupons();
    CommonUIGet::confirmBox(w("finishTrain", price, groupName()), this, [this] {
        ask(spends(Service::VIREOTEAMFINISHTRAIN), {{"mqd", *data->allmqd}});
    });
}

}
