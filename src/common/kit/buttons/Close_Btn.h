#pragma once

#include "display/Clip.h"

// The close cross of windows. It acts on the press.
class Close_Btn final : public Clip {
public:
    explicit Close_Btn(std::string_view art = "Source_Close_Btn");
    void init(Hear callBack = {}, double x = 762, double y = 48); // an earlier callback goes

    const Ref<Clip> ui;

private:
    Listening pressed_;
};
