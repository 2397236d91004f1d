#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/TouchScrollPane.h"

namespace newbie {

// How a club rises and how it gets stronger: subjects on the left, their tips on the right. The two controls at the bottom
// show tips without touching the list.
class NewbiePane final : public BaseMC {
public:
    explicit NewbiePane(std::function<void(const std::string& word)> follow);

private:
    enum Group { level = 1, strength = 2 };

    void addShortcuts();
    void open(Group group);
    void addHeader(Group group, const char* art, const std::string& title);
    void addRow(int type, const std::string& title);
    void choose(int type);

    void showLevel();
    void showAbility(int type);
    void changTabs(int type, int index);
    Ref<View> addTab(const std::string& title, bool chosen);
    void showHouse(int house, bool ofNextLevel);
    void showTitles(Group group);
    void fill(TouchScrollPane& box, const std::string& html);

    const std::string levelRow_; // as it was when the window opened
    const Ref<Container> list_, tabs_;
    const Ref<TouchScrollPane> upper_, lower_;
};

}
