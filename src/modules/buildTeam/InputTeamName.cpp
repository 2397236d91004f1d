#include "modules/buildTeam/InputTeamName.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/ClubName.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"

namespace buildTeam {

InputTeamName::InputTeamName(std::function<void(const std::string&)> next)
    : View("BuildTeam_InputTeamName", "BuildTeam")
    , field_(child<TextField>("teamName"))
    , hint_(child<TextField>("teamNameIntr"))
    , error_(child<TextField>("errorTxt"))
    , next_([this, next = std::move(next)] { next(name()); })
{
    DisplayObject::name = "inputTeamName";
    hint_->text(w("DefaultInputTeamName"));
    hint_->deaf = true;
    field_->input(true);
    field_->maxCharacters(ClubName::longest);
    // What the input method still composes counts as written, and no event tells of it.
    on(events::frame, [this] { hint_->visible(field_->textWidth() == 0); });
    addButton("btnOkTxt", w("next"), next_);
}

void InputTeamName::say(const std::string& problem)
{
    error_->text(problem);
    if (!problem.empty())
        askForName();
}

void InputTeamName::askForName() const
{
    if (stage())
        stage()->focus(field_);
}

void InputTeamName::fade()
{
    enter_.remove();
    stage()->focus(nullptr);
    deaf = true;
    child<DisplayObject>("title")->visible(false); // the next screen's stands in its place
    ObjUtil::hideMC(this, 1);
}

void InputTeamName::enteredStage()
{
    Clip::enteredStage();
    enter_ = stage()->on(events::key, this, [this](Event& event) {
        if (event.text == "enter")
            next_();
    });
}

void InputTeamName::leftStage()
{
    enter_.remove();
    Clip::leftStage();
}

}
