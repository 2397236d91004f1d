#pragma once

#include "common/base/View.h"
#include "common/kit/figures/Typewriter.h"

namespace aureole {

// Somebody steps forward and speaks: a manager before he sets out, or the spirit of the ring that he found. A tap anywhere on
// it does what the speech is there for.
class SearchScene final : public View {
public:
    SearchScene();

    // It has to be on the screen for these.
    void welcome(Task onTap);
    void showManager(int manager, Task onTap);
    void showRing(int ringId, Task onTap);
    void clear(); // and leaves

private:
    void speak(
        const std::string& picture, const std::string& sayer, const std::string& speech, double letterMilliseconds, Task onTap);

    const Ref<Container> figure_ = make<Container>();
    Typewriter typing_;
    Task onTap_;
};

}
