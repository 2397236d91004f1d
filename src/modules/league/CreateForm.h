#pragma once

#include "common/base/ListMC.h"

namespace league {

// The founding of a league. Its logos are a strip that snaps; the one in the middle is the chosen one.
class CreateForm final : public ListMC {
public:
    CreateForm();

    void init(); // at each opening
    void getMoney();
    void getLeague();
    void sayTaken(bool taken);
    void say(const std::string& problem) { write("nameError", problem); }

private:
    void addStrip();
    void addField(const Ref<TextField>& field, const std::string& hint);
    void chooseLogo(int number);
    int logoNumber() const;
    void checkLeagueName();
    void create();

    const Ref<TextField> nameTxt_ = part<TextField>("nameTxt"), infoTxt_ = part<TextField>("infoTxt");
    const std::string nameHint_, infoHint_;
};

}
