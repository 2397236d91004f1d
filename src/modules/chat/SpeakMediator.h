#pragma once

#include "common/base/Mediator.h"
#include "common/kit/windows/SpeakPane.h"
#include "records/generic.h"

namespace chat {

// The loudspeaker, whose lines the whole server sees. What it says comes back as a push to the hub.
class SpeakMediator final : public Mediator {
public:
    explicit SpeakMediator(std::function<void(const std::string& line)> addLine); // of the world's channel
    void onRemove() override;
    void open();

private:
    void speak(const std::string& text);
    void respondToSpeak(Ref<DefaultData> reply, const Echo& asked);

    const std::function<void(const std::string& line)> addLine_;
    Ref<SpeakPane> speakPane;
};

}
