#include "modules/pkHall/CombinationTableList.h"

#include "common/kit/lists/TouchScrollPane.h"
#include "modules/pkHall/PkGroupRowMC.h"

namespace pkHall {

CombinationTableList::CombinationTableList()
    : ListMC("PkHall_CombinationTableList", "PkHall")
{
    name = "CombinationTableList";
    cur = 6;
    scrollDown();
}

// Every change of any room brings the whole list; the manager keeps his place in it.
void CombinationTableList::flushAllRow(const List<Ref<PKCombinationTable>>& rooms)
{
    const double place = stage() ? scrollPane->verticalScrollPosition() : 0;
    clearAll();
    for (const Ref<PKCombinationTable>& room : rooms)
        rowArr.push(make<PkGroupRowMC>(*room));
    const unsigned delay = std::exchange(showdelay, place > 0 ? 0 : showdelay); // his place has to be there at once
    flush();
    showdelay = delay;
    scrollPane->verticalScrollPosition(std::min<double>(place, scrollPane->maxVerticalScrollPosition));
    sayEmpty("scrollTxt", rooms.empty(), w("noRooms"));
}

}
