#pragma once

#include "common/kit/CommonUIGet.h"

class Close_Btn;

// The modal box: one framed box at a time over a darkened screen, with a title, a text or an object as its content, up to
// two buttons and a close cross. There is one object; it is filled anew on each use and closes before any of its actions
// runs, so an action may open the next box.
//
// Modules may add children of their own after init() or show(); the next showing takes them away.
class PopBox final : public Clip {
public:
    static const Ref<PopBox>& getInstance();
    static void closePop();

    void confirmBox(const std::string& html = "", Task ok = {}, const std::string& okText = "", const std::string& cancelText = "", Task cancel = {},
        Task close = {}, int title = 1, bool centre = true);
    // Buttons: 1 shows those that have an action, 2 shows the cancel button in any case.
    void init(int title = 1, int buttons = 1, Task ok = {}, const std::string& html = "", Task cancel = {}, const std::string& okText = "",
        const std::string& cancelText = "", Task close = {}, bool centre = true);

    // Asks in place of the box that is open. A box of init() comes back when the manager declines: it may be his only way on.
    void interrupt(const std::string& html, Task ok);

    // A title is a code of the table of titles, a text or an object. None keeps the one before.
    void setTitle(const Value& title, double width = 0, double height = 0);
    void setContent(const Ref<DisplayObject>& object, double width = 0, double height = 0);
    void setText(const std::string& html, bool centre = true);
    void setBtns(const std::vector<Ref<DisplayObject>>& buttons, bool closeOnButton = true);
    void setBtns2(int buttons = 1, Task ok = {}, Task cancel = {}, const std::string& okText = "", const std::string& cancelText = "", Task close = {});
    void setBg(const Ref<DisplayObject>& background);
    void show(bool contentOnly = false);

    void myCloseFun();
    void myCancelFun();
    void myOkFun();

    const Ref<Clip> u;
    const Ref<DisplayObject> pos_title, pos_content, pos_btn, pos_sec; // guides: where what it shows goes
    const Ref<Clip> mc_bg;
    const Ref<TextField> txt_title, txt_msg;

private:
    PopBox();
    void updateSecretary();
    void fit(double contentHeight);

    const Ref<Clip> frame_;
    const Ref<Container> backMc;
    const Ref<DisplayObject> bitmap;
    const Ref<Close_Btn> btnclose;
    const double frameHeight_, contentHeight_, buttonsTop_, secretaryTop_; // as the art has them
    Ref<Container> _sec;
    int sid = 0; // whose picture that is
    std::string userNameForPopBox;
    Ref<DisplayObject> title, content, bg;
    std::vector<Ref<DisplayObject>> bs;
    Listening closesOnButton_;
    Task okFun, cancelFun, closeFun;
    Task again_; // shows once more what init() showed
};
