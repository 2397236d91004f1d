#pragma once

#include "common/base/Mediator.h"
#include "modules/main/MainBack.h"

namespace hub {

// Looks after one subject of the hub. It hears all that the hub hears; the message types are the hub's to register.
class SubMediator : public BaseMediator {
protected:
    enum class Overlay { shown, none };
    enum Sound { alertSound = 2, levelSound = 3, honorSound = 6 };

    SubMediator(std::string name, const Ref<MainBack>& view);

    void ask(int service, Value params = {}, Overlay overlay = Overlay::shown) const;
    void tell(const std::string& module, const std::string& notification, Value body = {}, const std::string& type = {}) const;
    void play(Sound sound) const;
    void offerToShare(const std::string& text) const; // on the one channel that can
    void notice(const std::string& html, const std::string& okText = "") const; // a box whose button only closes it

    const Ref<MainBack> mainBack;
    const Words w {"Main"};
};

}
