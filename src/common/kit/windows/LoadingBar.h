#pragma once

#include "display/Clip.h"
#include "display/TextField.h"
#include "display/Tween.h"

// The overlay that shows while the manager waits. Uses are counted. Nothing else can be touched from a use to the next
// close. After five seconds it goes, whatever uses are left; what takes no time to answer shows nothing.
class LoadingBar final : public Clip {
public:
    static void showLoading(bool percent = true, bool dark = true);
    static void closeLoading();
    static void closeAll(); // every use at once: the link is lost
    static void upNum(int percent);
    static void arriving(int percent); // of an answer that takes its time: it stays while more of it comes

    static constexpr double patience = 5000; // milliseconds
    static inline int loadUse = 0;
    static inline bool blocking = false; // nothing else can be touched

private:
    friend Ref<LoadingBar> make<LoadingBar>();
    LoadingBar();
    static void limit();
    void appear();
    static Ref<LoadingBar> load;
    static TimerId timeInt;
    Ref<Container> back;
    Ref<Clip> loadPic;
    Ref<TextField> showTxt;
    Ref<Tween> appearing_;
};
