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
    if (Global::facade)
        Global::facade->sendNotification("playPartSound", 2);
}

void CommonUIGet::mgsAlertBox(const std::string& html, double milliseconds, double y)
{
    MSGalertBox::getInstance().showBox(html, milliseconds, y);
}

void CommonUIGet::alertPopBox(const std::string& html, int title, int buttons, Task ok, Task cancel, const std::string& okText, const std::string& cancelText, Task close)
{
    PopBox::getInstance()->init(title, buttons, std::move(ok), html, std::move(cancel), okText, cancelText, std::move(close));
}

void CommonUIGet::confirmBox(const std::string& html, Task ok, const std::string& okText, const std::string& cancelText, Task cancel, Task close, int title, bool centre)
{
    PopBox::getInstance()->confirmBox(html, std::move(ok), okText, cancelText, std::move(cancel), std::move(close), title, centre);
}

Ref<PopBox> CommonUIGet::alertPopBox2(const Ref<DisplayObject>& content, const Value& title, const std::vector<Ref<DisplayObject>>& buttons, bool closeOnButton, bool contentOnly)
{
    const Ref<PopBox>& box = PopBox::getInstance();
    box->setTitle(title);
    box->setContent(content);
    box->setBtns(buttons, closeOnButton);
    box->show(contentOnly);
    return box;
}

void CommonUIGet::alertInputPwd(Task act)
{
    make<SecondPwdBox>()->init(std::move(act));
}
