#pragma once

#include "common/base/View.h"
#include "display/Tween.h"

namespace hub {

// The ring menu that the club's logo opens: the way out, customer service, the settings and coupons.
class TopBar final : public Container {
public:
    TopBar();

    void switchState(); // nothing while it grows or shrinks
    void dismiss(); // at once

private:
    void grow(double share);

    const Ref<Container> veil_;
    const Ref<View> ui_;
    Ref<Tween> growing_;
};

}
