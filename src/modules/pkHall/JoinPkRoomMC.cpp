#include "modules/pkHall/JoinPkRoomMC.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "display/Stage.h"

namespace pkHall {

JoinPkRoomMC::JoinPkRoomMC(std::function<void(const std::string& password)> enter)
    : BoxView("PkHall_JoinPkRoomMC", "PkHall")
    , enter_(std::move(enter))
{
    name = "JoinPkRoomMC";
    write("caption", w("inputPass") + "：");
    part<TextField>("input")->input(true);
    addButton("okbtn", Global::word("Ok"), [this] { confirm(); });
}

void JoinPkRoomMC::ask()
{
    constexpr int passwordTitle = 2;
    open(passwordTitle);
    Global::stage->focus(part<TextField>("input"));
    Global::stage->on(events::key, this, [this](Event& key) {
        if (key.text == "enter" && stage())
            confirm();
    });
}

void JoinPkRoomMC::confirm()
{
    close();
    enter_(part<TextField>("input")->text());
}

}
