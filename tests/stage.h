#pragma once

#include "display/Stage.h"

#include <gtest/gtest.h>

// A stage in memory whose time the test turns by hand. A listener or timer that throws fails the test, unless the test
// takes its reports.
class OnStage : public testing::Test {
protected:
    OnStage()
    {
        Loop::takeClockInHand();
        reportTo([this](const std::string& line) { reports.push_back(line); });
        stage = Stage::open(Screen::Kind::memory);
    }
    ~OnStage() override
    {
        EXPECT_EQ(reports, std::vector<std::string>()) << "reported";
        reportTo({});
    }
    std::vector<std::string> takeReports() { return std::exchange(reports, {}); }
    void tap(double x, double y)
    {
        while (stage->passesOver({x, y}))
            Loop::pass(50);
        stage->pointerPressed(x, y);
        stage->pointerReleased(x, y);
    }

    std::vector<std::string> reports;
    Ref<Stage> stage;
};
