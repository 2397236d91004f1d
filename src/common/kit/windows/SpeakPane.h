#pragma once

#include "common/base/View.h"

// The loudspeaker's dialog, of the bag and of the chat. Its words are the owner's: speak, cancel, def and notblank.
class SpeakPane final : public View {
public:
    static constexpr int speakNum = 30; // ideographs, or twice as many letters
    using Send = std::function<void(const std::string& msg)>; // the refused words are masked already

    SpeakPane(Words words, Send send);

    void showError(const std::string& text);
    void close(); // it is empty the next time
    void fill(const std::string& msg); // with what was refused

private:
    void keepShort();
    void submit();

    const Ref<TextField> input_;
    const Send send_;
};
