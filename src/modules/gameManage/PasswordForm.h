#pragma once

#include "common/kit/windows/BoxView.h"

namespace gameManage {

// A new second password, typed twice, in the modal box.
class PasswordForm final : public BoxView {
public:
    using Chosen = std::function<void(const std::string& password)>;
    PasswordForm(const std::string& message, Chosen chosen);

private:
    void check();
    void complain(const std::string& problem, const Ref<TextField>& field);

    const Ref<TextField> pwd_, again_;
    const Chosen chosen_;
};
}
