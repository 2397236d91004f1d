#include "drive/Witness.h"

#include "common/Service.h"
#include "engine/link/SocketProxy.h"
#include "server.h"
#include "stage.h"

namespace {

using Witnesses = OnStage;

TEST_F(Witnesses, ExcuseOnlyTheReportsThatTheServerCaused)
{
    const struct {
        const char *mischief, *report;
        int at;
        bool excused;
    } cases[] = {
        {"garbage", "respondToBuy: index 3 of 0", Service::BUY, true},
        {"garbage", "respondToBuy: index 3 of 0", Service::SPEAK, false},
        {"refuse", "respondToBuy: Bad data format", Service::BUY, true},
        {"refuse", "respondToBuy: index 3 of 0", Service::BUY, false},
        {"twice", "respondToBuy: Bad data format", Service::BUY, false},
    };
    StrictServer server;
    for (const auto& one : cases) {
        std::vector<std::string> told;
        const Ref<Failures> failures = make<Failures>(server, told);
        server.mischief.onDone(one.mischief, std::to_string(one.at));
        told.push_back(one.report);
        SocketProxy::onSpoilt(Service::BUY);
        EXPECT_EQ(told.empty(), one.excused) << one.mischief << ": " << one.report;
    }
}

}
