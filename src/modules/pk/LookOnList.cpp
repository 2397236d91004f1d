#include "modules/pk/LookOnList.h"

#include "common/Global.h"
#include "common/kit/OtherClub.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/MCTool.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace pk {

namespace {

struct LookOnRow final : RowMC {
    LookOnRow(const Ref<PKSeeTeamData>& club)
        : RowMC("Pk_LookOnRow")
    {
        const bool own = OtherClub::isOwn(club->teamId);
        writeHtml("tname", ObjUtil::swapColor(text::escaped(*club->teamName), own ? "#ff0000" : "#ffffff"));
        if (own)
            return;
        setBack(art::make("LookOnLight"));
        add(onBack);
        ObjUtil::setButton(Ref(this));
        on(events::click, [club] { OtherClub::showProfile(OtherClub::of(club->teamId, club->teamName)); });
    }
};

}

LookOnList::LookOnList(const List<Ref<PKSeeTeamData>>& spectators)
    : ListMC("Pk_LookOnList", "Pk")
    , seeList_(spectators)
{
    name = "LookOnMc";
    cur = 4;
    scrollDown("bg/pos_");
    onTap("mc_head", [this] { showPanel(!part("bg")->visible()); })->stop();
    init();
    closeViewList();
}

void LookOnList::init()
{
    clearAll();
    for (const Ref<PKSeeTeamData>& club : seeList_)
        rowArr.push(make<LookOnRow>(club));
    flush();
    writeHtml("bg/listmsg", w("ViewList", ObjUtil::swapColor(seeList_.count(), "#ff0000")));
    visible(!seeList_.empty());
}

void LookOnList::space()
{
    MCTool::playMC(part<Clip>("mc_head"));
}

void LookOnList::showPanel(bool shown)
{
    part("bg")->visible(shown);
    scrollPane->visible(shown);
    if (shown)
        parent()->add(Ref(this));
}

}
