#include "modules/pkHall/JoinPkRoomMC.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/RunTime.h"
#include "display/Stage.h"

namespace pkHall {

JoinPkRoomMC::JoinPkRoomMC(std::function<void(const std::string& password)> enter)
    : BoxView("PkHall_JoinPkRoomMC", "PkHall")
    , enter_(std::move(enter))
{
    name = "JoinPkRoomMC";
    write("caption", w("inputPass") + "：");
    takeText(part<TextField>("input"));
    addButton("okbtn", Global::word("Ok"), [this] { confirm(); });
}

void JoinPkRoomMC::ask()
{
    constexpr int passwordTitle = 2;
    open(RunTime::getInstance().getMod("PkHall").get(), passwordTitle); // the row that was tapped may go meanwhile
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
