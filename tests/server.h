#pragma once

#include "practice/PracticeServer.h"

#include <gtest/gtest.h>

// A practice server that fails the test when it was asked what it does not know.
struct StrictServer : PracticeServer {
    ~StrictServer() { EXPECT_EQ(unanswered, std::vector<int>()) << "asked of the practice server"; }
};
