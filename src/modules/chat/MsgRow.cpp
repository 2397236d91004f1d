#include "modules/chat/MsgRow.h"

#include "common/Global.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"
#include "records/club.h"

namespace chat {

MsgRow::MsgRow(Ref<ChatData> first, int kind)
    : RowMC("Chat_MsgRow")
    , cd(std::move(first))
    , msgType(kind)
{
    constexpr int defaultLogo = 101;
    name = "msgRow";
    ObjUtil::setButton(this);
    const Rect room = part("picTxt")->bounds();
    const Ref<Clip> logo = add(make<Clip>());
    logo->name = "logo";
    if (kind == leagueNotice) {
        ImageUtil::loadLeagueLogo(defaultLogo, {.parent = logo, .at = room});
        writeHtml("teamNameTxt", ObjUtil::swapColor(text::escaped(*Global::myTeamInfo->leagerName), "#ff0000"));
    } else {
        const bool known = !cd->logo->empty() && *cd->logo != "-1";
        ImageUtil::loadTeamLogo(known ? *cd->logo : std::to_string(defaultLogo), {.parent = logo, .at = room});
        writeHtml("teamNameTxt", ObjUtil::swapColor(text::escaped(cd->teamName), "#01c4FE"));
    }
    setMsgNum(1);
}

void MsgRow::setMsgNum(int count)
{
    msgNum = count;
    write("numTxt", "(" + std::to_string(count) + ")");
}

}
