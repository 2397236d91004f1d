#pragma once

#include "common/base/View.h"
#include "common/kit/buttons/GeneralBtn.h"

namespace chat {

// The channel bar: the loudspeaker, a tab for each open channel, and the private messages with their count. A code without
// a tab changes none.
class ChatTop final : public View {
public:
    ChatTop();

    void show(int code, bool open = true); // it is the chosen one; `open` brings its tab out
    void closeChanel(int code);
    void splashBtn(int code); // its tab blinks
    void clearSplash(int code);
    void count(int notices);

    std::function<void(int code)> onChoose;
    const Ref<GeneralBtn> speakBtn, prv;

private:
    Ref<GeneralBtn> addKey(const char* name, const char* word, const char* art, bool hover);

    struct Tab {
        int code;
        Ref<GeneralBtn> button;
        bool blinks = false;
    };
    Tab* tabOf(int code);
    void lay();

    std::vector<Tab> btnArr;
    const Ref<View> bubble;
    int chosen_ = 0;
};

}
