#include "common/base/BaseMC.h"
#include "common/base/Module.h"
#include "common/base/RowMC.h"
#include "common/util/RunTime.h"
#include "display/Shape.h"
#include "game/screen.h"

namespace {

class Panel : public OnScreen {
protected:
    struct Nothing final : StartupCommand {
        void execute(Ref<Component>) override { }
    };
    struct Room final : Module {
        Room()
            : Module("Court")
        {
        }
        Ref<StartupCommand> getStartupCommand() override { return make<Nothing>(); }
    };
    Ref<BaseMC> panel = Global::main->add(make<BaseMC>());
    void pressClose()
    {
        const Rect box = panel->child<DisplayObject>("closeBtn")->boundsIn(stage.get());
        tap(box.x + box.width / 2, box.y + box.height / 2);
    }
};

}

TEST_F(Panel, ClosesItselfOrItsModule)
{
    panel->setClose(nullptr, "0", 0, 800, 20);
    pressClose();
    EXPECT_FALSE(panel->parent());
    EXPECT_EQ(sounds, std::vector {1});

    const auto module = Global::main->add(make<Room>());
    RunTime::getInstance().addModule("Court", module);
    module->add(panel);
    const auto mediator = make<Mediator>("courtMediator", panel, "Court");
    panel->setClose(mediator, "0", 1, 0, 0, false);
    panel->beClose();
    EXPECT_FALSE(module->parent());
    EXPECT_FALSE(RunTime::getInstance().hasModule("Court"));
    EXPECT_EQ(sounds, std::vector {1}) << "the flag asked for silence";
}

TEST_F(Panel, ShowsOneBackgroundPictureAtATime)
{
    panel->add(make<Shape>())->rect({0, 0, 10, 10}, 0);
    for (const char* name : {"courtBack", "cityBack"}) {
        RunTime::getInstance().addPic(name, make<Container>());
        panel->setPic(name, panel);
        EXPECT_EQ(panel->at(0)->name, name);
        EXPECT_EQ(panel->count(), 2);
    }
    panel->setPic("unknown", panel);
    EXPECT_EQ(panel->count(), 1);
    RunTime::getInstance().removeAll();
}

TEST_F(Panel, ARowLightsUpUnderThePointer)
{
    const auto row = panel->add(make<RowMC>());
    row->add(make<Shape>())->rect({0, 0, 300, 50}, 0x203040);
    row->setBack(nullptr);
    const auto light = make<Clip>();
    light->add(make<Shape>())->rect({0, 0, 10, 10}, 0xffffff);
    row->setBack(light, RowMC::keep, 5, 300, 40);
    EXPECT_EQ(light->bounds(), (Rect {0, 5, 300, 40}));
    EXPECT_FALSE(light->visible());
    stage->pointerMoved(100, 20);
    Loop::pass(40);
    EXPECT_TRUE(light->visible());
    stage->pointerMoved(100, 300);
    Loop::pass(40);
    EXPECT_FALSE(light->visible());
}
