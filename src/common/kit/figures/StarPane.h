#pragma once

#include "display/Clip.h"

// A grade of up to five stars.
class StarPane final : public Container {
public:
    explicit StarPane(int grade = -1);
    void initGrade(int grade = 1);

    static constexpr int max = 5, gap = 15;
};
