#pragma once

#include "common/base/Words.h"

// What a club may be called.
struct ClubName {
    static constexpr int shortest = 4, longest = 12; // an ideograph counts 2

    // What is wrong with a name, in the caller's words inputNull, teamLen, inputError or inputKeyword; empty: nothing.
    static std::string problem(const std::string& name, const Words& w, std::string_view keywordText = "inputKeyword");
};
