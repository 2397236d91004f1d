/*
 * Checks how notifications travel between modules and within one. A Hall joins a Router under its
 * name with a default address, and once it stands on the stage its startup command registers a
 * Listens mediator, whose handlers write to the one string heard. Tests compare that string with
 * the order in which things were told, so those that use it must clear it first. Other cases cover
 * notifications that go unheard, a handler that throws and a mediator removed during a sending.
 */
#include "framework/BaseMediator.h"
#include "framework/Component.h"
#include "stage.h"

namespace {

std::string heard;

struct Listens final : BaseMediator {
    Listens()
        : BaseMediator("listens", nullptr)
    {
        // The parameters of a handler decide what it is given: the body alone, the body with the
        // JSON of the request, or nothing.
        on("number", &Listens::respondToNumber);
        on("reply", &Listens::respondToReply);
        on("fails", &Listens::respondToFails);
    }
    void onRemove() override { heard += "gone "; }
    void respondToNumber(int number) { heard += std::to_string(number) + " "; }
    void respondToReply(Bytes payload, const Echo& asked) { heard += payload + asked["playerId"].text() + " "; }
    void respondToFails() { throw std::runtime_error("broken"); }
};

struct Starts final : StartupCommand {
    void execute(Ref<Component> module) override { module->facade()->registerMediator(make<Listens>()); }
};

struct Hall final : Component {
    explicit Hall(const char* name)
        : Component(name)
    {
    }
    Ref<StartupCommand> getStartupCommand() override { return make<Starts>(); }
};

using Modules = OnStage;

}

TEST_F(Modules, StartWhenShownAndHearWhatIsRoutedToThem)
{
    heard.clear();
    const Ref<Router> router = make<Router>();
    const Ref<Hall> city = make<Hall>("City"), court = make<Hall>("Court");
    city->connect(router, "City/*");
    court->connect(router, "City/*");
    city->facade()->routeNotification("number", 1, "", "Court/*"); // not started yet
    stage->add(city);
    stage->add(court);
    city->facade()->routeNotification("number", 2, "", "Court/*");
    court->facade()->routeNotification("number", 3); // to the default address
    city->facade()->routeNotification("number", 4, "", "*");
    city->facade()->routeNotification("reply", Bytes("ok"), R"({"playerId":12,"type":9})", "Court/*");
    city->facade()->routeNotification("number", 5, "", "Cit/*");
    EXPECT_EQ(heard, "2 3 4 4 ok12 ");
    court->dispose();
    city->facade()->routeNotification("number", 6, "", "Court/*");
    EXPECT_EQ(heard, "2 3 4 4 ok12 gone ");
}

TEST_F(Modules, WhatAnOpenModuleIsToldByNameAndDoesNotHearIsSignalled)
{
    std::string unheard;
    const Listening listening = Router::onUnheard.add(
        [&](const std::string& module, const std::string& notification) { unheard += module + " " + notification + ","; });
    const Ref<Router> router = make<Router>();
    const Ref<Hall> city = make<Hall>("City"), court = make<Hall>("Court");
    city->connect(router, "City/*");
    court->connect(router, "City/*");
    stage->add(city);
    // Only the first address signals: City is open, is called by name and has no handler for this
    // notification. Court is connected but not on the stage, no Office was connected, and the star
    // names nobody.
    for (const char* const address : {"City/*", "Court/*", "Office/*", "*"})
        city->facade()->routeNotification("nubmer", 1, "", address);
    city->facade()->routeNotification("number", 1, "", "City/*");
    EXPECT_EQ(unheard, "City nubmer,");
}

TEST_F(Modules, AHandlerThatThrowsEndsItsOwnHearingOnly)
{
    heard.clear();
    const Ref<Hall> city = stage->add(make<Hall>("City"));
    city->facade()->sendNotification("fails");
    city->facade()->sendNotification("number", 1);
    EXPECT_EQ(heard, "1 ");
    EXPECT_EQ(takeReports(), std::vector<std::string> {"City fails: broken"});
}

TEST_F(Modules, WhoIsRemovedMeanwhileHearsNothing)
{
    heard.clear();
    struct Removes final : BaseMediator {
        Removes()
            : BaseMediator("removes", nullptr)
        {
            on("number", &Removes::respondToNumber);
        }
        void respondToNumber(int number)
        {
            if (number == 2) {
                facade->removeMediator("listens");
                facade->removeMediator(name); // and itself
                heard += "removed ";
            }
        }
    };
    const Ref<Facade> facade = make<Facade>("City");
    // Registered first, so number 2 reaches it before Listens. Listens then writes "gone" but not
    // the 2, though that sending had already begun, and 3 finds neither of them.
    facade->registerMediator(make<Removes>());
    facade->registerMediator(make<Listens>());
    for (const int number : {1, 2, 3})
        facade->sendNotification("number", number);
    EXPECT_EQ(heard, "1 gone removed ");
    EXPECT_FALSE(facade->mediator("removes"));
}
