#pragma once

#include "modules/rookie/SecretaryBox.h"

namespace rookie {

// A question with two answers. The first is the right one; after the other the manager may try again.
class AskForm final : public SecretaryBox {
public:
    AskForm(const std::string& question, Task right);

private:
    void addRow(const char* place, const char* letter, const std::string& answer, Task chosen);

    Task right_;
};

}
