#include "modules/aureole/RingList.h"

#include "common/kit/lists/PageBar.h"
#include "modules/aureole/RingData.h"

namespace aureole {

namespace {

constexpr int kindsAPage = 8;

}

RingList::RingList()
    : ListMC("AureoleList", "Aureole")
    , list_(std::begin(RingConfig::list), std::end(RingConfig::list))
{
    name = "ringList";
    std::ranges::stable_sort(list_, std::greater(), &RingConfig::Kind::ctype);
    write("title", w("lightlist"));
    for (int column = 0; column < 4; ++column)
        write("head" + std::to_string(column), w.raw("listHead")[column]);
    addCross();
    setPage(part("pos_page")->x(), part("pos_page")->y(), kindsAPage);
    flushPage(pageBar->showPage(1, int(list_.size())));
}

void RingList::flushPage(int page)
{
    for (int row = 1; row <= kindsAPage; ++row) {
        const std::size_t at = std::size_t((page - 1) * kindsAPage + row - 1);
        const RingConfig::Kind kind = at < list_.size() ? list_[at] : RingConfig::Kind {0, "", "", "", ""};
        for (const auto& [field, text] :
            {std::pair {"name", kind.name}, {"type", kind.type}, {"base", kind.baseVal}, {"add", kind.addVal}})
            writeInColor(*this, field + std::to_string(row), text, kind.ctype);
    }
}

}
