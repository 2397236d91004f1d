#pragma once

#include "common/base/View.h"
#include "records/tactics.h"

namespace tactical {

class CoachMediator;

// The eight coaches. A tap on one lays his contract on the desk, until the next press elsewhere, and offers what his state
// allows.
class CoachPanel final : public View {
public:
    explicit CoachPanel(CoachMediator& mediator);
    ~CoachPanel() override;

    void updateCoach(const CoachDataList& reply);
    void updateStatus(int coachId, int status); // the server has appointed or dismissed him

private:
    void addCard(int coachId);
    int statusOf(int coachId) const;
    void showTitle(int coachId, int status);
    void choose(int coachId);
    void showContract(int coachId);
    void pressed(const DisplayObject& target);
    void updateBtnStatus(int status);
    void appointAssistant();

    CoachMediator& mediator_;
    std::map<int, Ref<View>> cards_; // by coach
    std::map<int, Ref<CoachData>> records_;
    bool told_ = false; // the server has, who is open to the club
    int selected_ = 0;
    bool early_ = false; // he was chosen while the server's word on the coaches was on its way
    const Ref<View> contract_;
    Ref<GeneralBtn> mainCoach_, assCoach_, cancel_, pactBtn_;
    Listening presses_; // anywhere, while the contract lies there or is to come
};

}
