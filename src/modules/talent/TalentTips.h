#pragma once

#include "common/base/View.h"
#include "common/stores/TalentConfig.h"

namespace talent {

// What a talent does now and at its next level, what that takes, and the button that asks for it. There is one at most.
class TalentTips final : public View {
public:
    TalentTips(const TalentConfig& talent, Task study);
    void openBeside(const DisplayObject& item);
    static void close();

private:
    void addRequirements(const TalentConfig& talent);
    template <class... Args>
    void addRequirement(const char* field, bool met, const Args&... args);
    void addLine(const char* field, const std::string& html, double gap = 0);

    double next_; // where the next line stands
};

}
