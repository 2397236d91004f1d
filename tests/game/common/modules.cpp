#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/Mediator.h"
#include "common/util/LoaderUtil.h"
#include "common/util/RunTime.h"
#include "display/Art.h"
#include "folder.h"
#include "platform/Files.h"
#include "stage.h"

namespace {

int heard = 0, disposed = 0;

struct Opens final : StartupCommand {
    void execute(Ref<Component> module) override
    {
        const Ref<Container> back = module->add(make<Container>());
        module->facade()->registerMediator(make<Mediator>("cityMediator", back, "City"));
    }
};

struct CityModule final : Module {
    CityModule()
        : Module("City")
    {
    }
    Ref<StartupCommand> getStartupCommand() override { return make<Opens>(); }
    void dispose() override
    {
        ++disposed;
        Module::dispose();
    }
};

struct Menu final : Container, Lasting { };

class OpenModules : public OnStage {
protected:
    OpenModules() { heard = disposed = 0; }
    ~OpenModules() override { open.removeAll(); }
    RunTime& open = RunTime::getInstance();
};

}

TEST_F(OpenModules, AreFoundByNameInEitherCase)
{
    const Ref<CityModule> city = make<CityModule>();
    open.addModule("City", city);
    const Ref<Container> layer = stage->add(make<Container>());
    std::vector<Ref<Module>> got;
    const auto take = [&](Ref<Module> module) { got.push_back(module); };
    LoaderUtil::loadModule("City", layer, take, true);
    EXPECT_EQ(layer->count(), 0);
    LoaderUtil::loadModule("city", layer, take);
    layer->add(make<Container>());
    LoaderUtil::loadModule("City", layer, take);
    EXPECT_EQ(layer->at(1), city) << "on top again";
    for (const char* unknown : {"CITY", "maze", "Maze", ""})
        LoaderUtil::loadModule(unknown, layer, take);
    EXPECT_EQ(got, std::vector<Ref<Module>>(3, city));
    EXPECT_FALSE(open.removeModule("Court"));
}

TEST_F(OpenModules, CloseWithAllThatIsInThem)
{
    const Ref<CityModule> city = stage->add(make<CityModule>());
    open.addModule("City", city);
    const Ref<Container> button = make<Container>(), mark = make<Container>();
    const Ref<Menu> menu = make<Menu>();
    button->add(mark);
    city->add(button);
    city->add(menu);
    menu->add(make<Container>());
    for (const Ref<DisplayObject>& each : {Ref<DisplayObject>(button), Ref<DisplayObject>(menu)})
        each->on(events::click, [] { ++heard; });
    open.addPic("cityBack", city->add(make<Container>()));

    city->facade()->sendNotification("beRemove");
    EXPECT_EQ(open.getMod("City"), nullptr);
    EXPECT_EQ(stage->count(), 0);
    EXPECT_EQ(disposed, 1);
    EXPECT_EQ(city->facade()->mediator("cityMediator"), nullptr);
    EXPECT_EQ(open.getPic("cityBack"), nullptr);
    EXPECT_EQ(mark->parent(), nullptr);
    EXPECT_EQ(menu->parent(), nullptr);
    EXPECT_EQ(menu->count(), 1) << "it lives on";
    button->dispatch(Event(events::click));
    menu->dispatch(Event(events::click));
    EXPECT_EQ(heard, 1);
}

TEST_F(OpenModules, HaveTheirBackgroundBelowEverything)
{
    const Folder folder;
    files::setFolders(folder.path, folder.path + "/storage");
    folder.write("art/back/someBack.svg",
        "<svg xmlns='http://www.w3.org/2000/svg' width='1136' height='640'><g><rect width='1136' height='640'/></g></svg>");
    const Ref<Container> panel = stage->add(make<Container>());
    panel->add(make<Container>());
    open.setPicBack("noBack", panel);
    EXPECT_EQ(takeReports(), std::vector<std::string> {"there is no background noBack"});
    open.setPicBack("someBack", panel);
    EXPECT_EQ(panel->count(), 2);
    EXPECT_EQ(panel->at(0)->x(), -88);
    EXPECT_EQ(panel->at(0)->width(), 1136);
}

TEST_F(OpenModules, FillTheirTexts)
{
    Global::langObject.set("TrialWord", {{"four", "{1}{1}{1}{1}"}, {"two", "{2} beats {1}"}});
    const Ref<Mediator> mediator = make<Mediator>("trial", nullptr, "Trial");
    EXPECT_EQ(mediator->w("four", 7), "777{1}");
    EXPECT_EQ(mediator->w("two", "甲", 1.5), "1.5 beats 甲");
    EXPECT_EQ(mediator->w("absent"), "");
    EXPECT_EQ(mediator->w.raw("absent").text(), "");
    EXPECT_EQ(make<Mediator>("wordless", nullptr, "Wordless")->w("key"), "key");
}
