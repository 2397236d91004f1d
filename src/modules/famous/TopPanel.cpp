#include "modules/famous/TopPanel.h"

#include "common/kit/OtherClub.h"
#include "common/kit/lists/ClubRow.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "modules/famous/categories.h"

namespace famous {

namespace {

Ref<RowMC> placedRow(const char* symbol, int place, const std::string& name)
{
    const Ref<ClubRow> row = make<ClubRow>(symbol, "Famous");
    row->showPlace("rankTxt", place);
    row->write("nameTxt", name);
    return row;
}

}

TopPanel::TopPanel(const std::string& name, int category)
    : ListMC("Famouse_" + name, "Famous")
    , category_(category)
    , light_(art::make("Famous_RowLight"))
{
    this->name = name;
    light_->name = "light";
    cur = 2;
    scrollDown();
    write("bigTitleTxt", w("bigTitle" + std::to_string(category)));
    write("title1", w(category == category::kings ? "season" : "rank"));
    write("title2", w(category == category::leagues ? "league" : "club"));
    if (find("title4")) {
        write("title3", w("sTitleone"));
        write("title4", w("sTitletwo"));
        write("title5", w("sTitlethree"));
    } else {
        write("title3", w("sTitle" + std::to_string(category)));
    }
    if (find("emblem"))
        put("emblem", art::find("Famous_Emblem" + std::to_string(category)));
}

void TopPanel::addClub(const Ref<RowMC>& row, const Int64& id, const std::string& club)
{
    addRow(row, [club = OtherClub::of(id, club)] { OtherClub::showProfile(club); });
}

void TopPanel::addRow(const Ref<RowMC>& row, Task tapped)
{
    row->name = "row";
    ObjUtil::setButton(row);
    row->on(events::click, this, [this, row = row.get(), tapped] {
        row->add(light_);
        tapped();
    });
    rowArr.push(row);
}

void TopPanel::showRows(bool firstIsLit)
{
    if (firstIsLit && !rowArr.empty())
        rowArr.first()->add(light_);
    sayEmpty("scrollTxt", rowArr.empty(), w("nobody"));
    flush(false);
}

// --- The rows -------------------------------------------------------------------------------------------------------

Ref<RowMC> teamTopRow(const TeamTopData& club)
{
    const Ref<RowMC> row = placedRow("Famouse_TeamTopRow", club.rank, club.teamName);
    row->write("scoreTxt", *club.score);
    return row;
}

Ref<RowMC> teamTopRow3(const HOFRankTopData& club, bool rankFight)
{
    if (rankFight) {
        const Ref<RowMC> row = make<RowMC>("Famouse_KingRow", "Famous");
        row->write("rankTxt", row->w("nth", *club.rank));
        row->write("nameTxt", *club.name);
        return row;
    }
    const Ref<RowMC> row = placedRow("Famouse_TeamTopRow", club.rank, club.name);
    row->write("scoreTxt", *club.oneCount);
    return row;
}

Ref<RowMC> teamTopRow5(const HOFRankTopData& entry)
{
    const Ref<RowMC> row = placedRow("Famouse_TeamTopRow5", entry.rank, entry.name);
    row->write("oneTxt", *entry.oneCount);
    row->write("twoTxt", *entry.twoCount);
    row->write("threeTxt", *entry.thirdCount);
    return row;
}

}
