#pragma once

#include "common/base/Mediator.h"
#include "modules/city/CityBack.h"

namespace city {

// Leads from a building to its feature, and tells the guide where the street stands. The city never closes itself: the big
// module that opens takes its place.
class CityMediator final : public Mediator {
public:
    explicit CityMediator(const Ref<CityBack>& view);
    void onRegister() override;

private:
    void showModule(const std::string& feature);
    void released();
    void goBackTo(double position); // of the street
    void unlockModes();

    void respondToOpenGameHall();
    void respondToCloseGameHall();
    void respondToOpenBtn();
    void respondToSetPos();

    const Ref<CityBack> back_;
    Listening lifting_;
};

}
