#pragma once

#include "common/kit/windows/BoxView.h"

namespace pkHall {

// Asks for the password of a team room; only the server knows whether it is right.
class JoinPkRoomMC final : public BoxView {
public:
    explicit JoinPkRoomMC(std::function<void(const std::string& password)> enter);
    void ask();

private:
    void confirm();

    const std::function<void(const std::string&)> enter_;
};

}
