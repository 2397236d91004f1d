#include "common/kit/buttons/OwnMatchButton.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/base/tell.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

OwnMatchButton::OwnMatchButton(Words captions)
    : View("PKStatus", std::move(captions))
{
    constexpr double rim = 4;
    name = "PkStatusBar";
    const int kind = Global::pkType;
    const char* const field = kind == ConstantNames::League_Pk ? "league_pk"
        : kind == ConstantNames::Cup_Pk                        ? "bei_pk"
                                                               : "normal_pk";
    write(field, w(field));

    const Ref<Clip> frame = art::make("Light_red_border");
    frame->size(width() + 2 * rim, height() + 2 * rim);
    frame->place(-rim, -rim);
    insert(frame, 0);
    ObjUtil::hideOrShowMc(frame, 0.6, 1, 0.2);
    ObjUtil::partButton(this, [] { tell("Main", "viewPk", Global::myTeamId); });
}
