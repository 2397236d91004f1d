#pragma once

#include "display/Clip.h"

namespace hub {

// The home screen: the club's name and money, its squad, and how strong it is, as the first load told.
class MainBack final : public Clip {
public:
    MainBack();

private:
    void showClub();
    void showSquad();
    void write(const char* field, const std::string& text);

    const Ref<Clip> home_;
};

}
