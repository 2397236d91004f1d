#pragma once

#include "common/kit/windows/BoxView.h"

namespace friends {

// Asks for the name of a club to add, in the shared box.
class AddFriendPane final : public BoxView {
public:
    explicit AddFriendPane(std::function<void(const std::string& name)> add);

    void show(const Counted* owner);
    void showError(const std::string& text) { write("errorTxt", text); }

private:
    std::string objection(const std::string& name) const;
};
}
