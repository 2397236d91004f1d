#pragma once

#include "common/util/SecondTicks.h"
#include "display/Tween.h"
#include "modules/vireoTeam/VireoTeamMediator.h"

namespace vireoTeam {

// What the training of a super team and that of the own team have alike: points to spend, the chemistry's bar, and a timed
// training of two kinds. Between two records of the server it keeps its copy current by itself.
class TrainPanel : public View {
public:
    Ref<GroupData> data;

    void show(const Ref<GroupData>& group);
    void showAttDefVal();

protected:
    TrainPanel(std::string_view symbol, VireoTeamMediator& mediator, int barAnewFrom);
    void leftStage() override;

    virtual void showState() = 0; // by one of the two below, or by neither
    void showTraining();
    void showMessage(const std::string& html);
    virtual std::string priceOf(int kind) const;
    virtual bool mayBegin(int kind); // or the manager is told why not
    void beginTrain(int kind);
    virtual void began(int kind);
    virtual void lackCoupons() const = 0;

    void addAttDefVal(int side);
    int unspent() const { return data->cap - data->jg - data->fs; }
    double filled() const; // of the bar, 0 to 1
    std::string groupName() const { return mediator_.nameOf(data->groupId); }

    Ref<View> state_; // what changes with the state

private:
    void resetAttDefVal();
    void showProgress();
    void showTrainState();
    Ref<View> addKind(int kind, const char* place);
    void offerKinds();
    void showRunning();
    void endTrain() const;
    void finishTrain();
    void ask(RequestType type, Value params = {}, Answer then = {}) const;

    VireoTeamMediator& mediator_;
    const int barAnewFrom_; // from so many points on the bar always fills from nothing
    int selectType = VT::normal;
    double fill_ = 0;
    Ref<Tween> filling_;
    SecondTicks countTimer;
    bool endedAtOnce_ = false;
    Ref<GeneralBtn> resetBtn_;
};

}
