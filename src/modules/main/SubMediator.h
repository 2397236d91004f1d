#pragma once

#include "common/base/Mediator.h"
#include "modules/main/MainBack.h"

namespace hub {

// Looks after one subject of the hub. It hears all that the hub hears; the message types are the hub's to register.
class SubMediator : public Mediator {
protected:
    enum Sound { alertSound = 2, levelSound = 3, honorSound = 6 };

    SubMediator(std::string name, const Ref<MainBack>& view);

    void play(Sound sound) const;
    void offerToShare(const std::string& text) const; // on the one channel that can
    void notice(const std::string& html, const std::string& okText = "") const; // a box whose button only closes it

    const Ref<MainBack> mainBack;
};

}
