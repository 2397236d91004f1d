#pragma once

#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/BoxQueue.h"

class Close_Btn;

// The modal box: one framed box at a time over a darkened screen, with a title, a text or an object as its content, up to
// two buttons and a close cross. There is one object, which is filled anew for each question; who waits for it, BoxQueue
// tells. It closes before any of its actions runs, so an action may open the next box.
class PopBox final : public Clip {
public:
    static const Ref<PopBox>& getInstance();
    static void closeAll(); // also those that wait; nothing of them runs
    static void withdraw(const DisplayObject& content); // the box that shows it, open or waiting
    static std::optional<double> askedAt(); // of the question that a tap answers at this moment; none when it answers none

    void init(const std::string& html, const Counted* owner, Task ok, const BoxOptions& options);
    // In its turn it shows what `fill` puts in. Its cross closes it, and does what `close` says.
    void ask(const Counted* owner, const Ref<DisplayObject>& content, const Task& fill, const Task& close = {});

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
    void take(BoxQueue::Question question, bool urgent = false);
    void closePop();
    void finish(Callback act);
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
    Callback okFun, cancelFun, closeFun;
    BoxQueue queue_;
    TimerId next_ = 0;
};
