#pragma once

#include "modules/rookie/SecretaryBox.h"

namespace rookie {

// A speech of the secretary. With an action it shows the continue arrow and takes one tap.
class SayForm final : public SecretaryBox {
public:
    SayForm(const std::string& html, Task ok);

private:
    Task ok_;
};

}
