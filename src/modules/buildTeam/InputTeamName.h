#pragma once

#include "common/base/View.h"

namespace buildTeam {

// The manager writes the club's name on its first shirt.
class InputTeamName final : public View {
public:
    explicit InputTeamName(std::function<void(const std::string&)> next);
    std::string name() const { return field_->text(); }
    void name(const std::string& name) { field_->text(name); }
    void say(const std::string& problem);
    void askForName() const; // the keyboard comes up
    void fade(); // it has done its work

protected:
    void enteredStage() override;
    void leftStage() override;

private:
    const Ref<TextField> field_, hint_, error_;
    const Task next_;
    Listening enter_;
};

}
