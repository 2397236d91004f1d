#pragma once

#include "common/base/BaseMC.h"

class CheckBox_Btn;

namespace league {

// Where the notice or the declaration is written anew. It stays open after publishing.
class InputPane final : public BaseMC {
public:
    enum Kind { notice = 1, declaration };

    InputPane();
    void edit(Kind kind, const std::string& text);

    std::function<void(Kind, const std::string&)> published; // once the server has taken it

private:
    void flipGroupSend();
    void publish();

    const Ref<TextField> txt_ = part<TextField>("txt");
    const Ref<CheckBox_Btn> all_;
    Kind kind_ = notice;
    std::string before_;
};

}
