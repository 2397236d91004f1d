#include "modules/main/UpGradeEffectMc.h"

#include "common/Global.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Shape.h"
#include "engine/PadTest.h"

namespace hub {

constexpr int unreadFrames = 9;

void UpGradeEffectMc::play(int level)
{
    ObjUtil::closeMC(Global::engine, "UpGradeEffectMc", false);
    Global::engine->add(make<UpGradeEffectMc>(level));
}

UpGradeEffectMc::UpGradeEffectMc(int level)
    : View("UpGradeEffectMc", "Main")
{
    name = "UpGradeEffectMc";
    childrenDeaf = true;
    place(Global::screeWidth / 2, Global::screeHeight / 2);
    write("badge/level", level);
    write("banner/title", w("levelUp"));
    part("banner/title")->filters({StateUtil::textShade});

    // The rest of the screen steps back meanwhile.
    const Ref<Shape> dusk = make<Shape>();
    dusk->rect({-x(), -y(), 2 * x(), 2 * y()}, {0x040a14, 0.62});
    dusk->alpha(0);
    insert(dusk, 0);
    on(events::frame, [this, dusk = dusk.get()] {
        dusk->alpha(std::min({1.0, frame() / 8.0, (frames() - frame()) / 16.0}));
        if (parent() && !PadTest::changeing)
            Global::engine->add(Ref(this)); // over a match or a step of the guide that has come since
    });
    // A tap means this, not what is dimmed, and ends it; but not one that was on its way when it came.
    on(events::press, [](Event& press) { press.stop(); });
    on(events::click, [this] {
        if (frame() > unreadFrames)
            leave();
    });
    atFrame(frames(), [this] {
        stop();
        leave();
    });
}

}
