#include "modules/scouts/ScoutLogBack.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/cards/UserTips.h"
#include "common/kit/figures/gradedName.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

namespace scouts {

namespace {

class ScoutLogRow final : public RowMC {
public:
    explicit ScoutLogRow(const LogMarketFdData& entry)
        : RowMC("Sco_ScoutLogRow", "Scouts")
    {
        name = "row";
        const Ref<PlayerData> player = Player::getSingleKXLPlayer(entry.playerId);
        write("tn/face/tname", entry.friendTeamName);
        writeHtml("msg", w("signLog", text::escaped(*entry.createTime), player ? gradedName(*player) : w("aPlayer")));
        onTap("tn", [club = OtherClub::of(entry.friendTeamId, entry.friendTeamName)] { OtherClub::openMenu(club); });
    }
};

}

ScoutLogBack::ScoutLogBack()
    : ListMC("Sco_ScoutLogBack", "Scouts")
{
    name = "scoutLog";
    write("txt_title", w("ViewLog"));
    setScroolPaneFromMc(part("scrolltxt"));
    addCross();
}

void ScoutLogBack::show(Container& screen, const List<Ref<LogMarketFdData>>& entries)
{
    clearAll();
    for (const Ref<LogMarketFdData>& entry : entries)
        rowArr.push(make<ScoutLogRow>(*entry));
    sayEmpty("empty", entries.empty(), w("noLog"));
    flush();
    if (parent())
        return;
    screen.add(Ref(this));
    veilBeneath(*this);
    CommonUIGet::autoClose(this);
}

}
