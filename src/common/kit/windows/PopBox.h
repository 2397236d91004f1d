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

    void init(const std::string& html, const Counted* owner, Task ok, const BoxOptions& options);

    // Asks in place of the box that is open. A box of init() comes back when the manager declines: it may be his only way on.
    void interrupt(const std::string& html, Task ok);

    // A title is a code of the table of titles, a text or an object. None keeps the one before.
    void setTitle(const Value& title, double width = 0, double height = 0);
    void setContent(const Ref<DisplayObject>& object, double width = 0, double height = 0);
    void setText(const std::string& html, bool centre = true);
    void setBtns(const std::vector<Ref<DisplayObject>>& buttons, bool closeOnButton = true);
    void setBtns2(const Counted* owner, Task ok, const BoxOptions& options = {}); // the usual two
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
    static const Ref<Container>& backMc();
    const Ref<DisplayObject> bitmap;
    const Ref<Close_Btn> btnclose;
    const double frameHeight_, contentHeight_, buttonsTop_, secretaryTop_; // as the art has them
    Ref<Container> _sec;
    int sid = 0; // whose picture that is
    std::string userNameForPopBox;
    Ref<DisplayObject> title, content, bg;
    std::vector<Ref<DisplayObject>> bs;
    Listening closesOnButton_;
    Listening closesWithOwner_;
    Callback okFun, cancelFun, closeFun;
    Callback again_; // shows once more what init() showed
};
