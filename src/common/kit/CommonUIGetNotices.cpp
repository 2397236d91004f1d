/*
 * Opens the message boxes: brief notices, pop-ups with tasks behind their buttons, and the
 * password prompt. Notices and pop-ups go to shared instances, while the password box is made
 * afresh for each call.
 */
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/AlertBox.h"
#include "common/kit/windows/MSGalertBox.h"
#include "common/kit/windows/PopBox.h"
#include "common/kit/windows/SecondPwdBox.h"
#include "framework/Facade.h"

void CommonUIGet::alertBox(const std::string& html, double milliseconds)
{
    AlertBox::getInstance().showBox(html, milliseconds);
    // The box is shown even while there is no facade; only the sound is left out.
    if (Global::facade)
        Global::facade->sendNotification("playPartSound", 2);
}

void CommonUIGet::mgsAlertBox(const std::string& html, double milliseconds, double y)
{
    MSGalertBox::getInstance().showBox(html, milliseconds, y);
}

void CommonUIGet::alertPopBox(const std::string& html, const Counted* owner, Task ok, const BoxOptions& options)
{
    PopBox::getInstance()->init(html, owner, std::move(ok), options);
}

void CommonUIGet::confirmBox(const std::string& html, const Counted* owner, Task ok, const BoxOptions& options)
{
    BoxOptions question = options;
    // An empty task stands in for a missing cancel, so a question reaches the box with both tasks
    // set.
    if (!question.cancel)
        question.cancel = [] {};
    alertPopBox(html, owner, std::move(ok), question);
}

void CommonUIGet::alertPopBox2(const Ref<DisplayObject>& content, const Counted* owner, const Value& title,
    const std::vector<Ref<DisplayObject>>& buttons, bool closeOnButton, bool contentOnly)
{
    const Ref<PopBox>& box = PopBox::getInstance();
    // Title, content and buttons are captured by copy, so they are still there if the box runs
    // this after the call has returned. The plain pointer keeps the closure from owning the box.
    box->ask(owner, content, [=, box = box.get()] {
        box->setTitle(title);
        box->setContent(content);
        box->setBtns(buttons, closeOnButton);
        box->show(contentOnly);
    });
}

void CommonUIGet::alertInputPwd(const Counted* owner, Task act)
{
    make<SecondPwdBox>()->init(owner, std::move(act));
}
