#include "common/kit/textShade.h"

const Ref<Filter>& textShade()
{
    static const Ref<Filter> shade = make<DropShadowFilter>(1.5, 90, 0x0d0d1a, 0.6, 2, 2, 1.2);
    return shade;
}
