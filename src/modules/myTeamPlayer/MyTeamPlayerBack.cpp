#include "modules/myTeamPlayer/MyTeamPlayerBack.h"

#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "platform/Text.h"

namespace myTeamPlayer {

namespace {

constexpr const char* positionKeys[] {"all", "pg", "sg", "sf", "pf", "c"};
constexpr const char* pageButtons[] {"controls/leftBtn", "controls/rightBtn"};

}

MyTeamPlayerBack::MyTeamPlayerBack()
    : ListMC("MyTeams_Back", "MyTeamPlayer")
{
    addWindow(w("title"));
    scrollDown();
    scrollPane->source(rows_);
    part("controls")->visible(false); // until the players are there
}

void MyTeamPlayerBack::init(Acts acts)
{
    acts_ = std::move(acts);
    for (const std::string key : positionKeys) {
        write("controls/" + key + "/txt", key == "all" ? w("allPositions") : text::upper(key));
        onTap("controls/" + key, [this, key] { acts_.positionChosen(key == "all" ? "" : key); });
    }
    for (const int page : {0, 1}) {
        Clip* const button = onTap(pageButtons[page], [this, page] { acts_.pageChosen(page); }).get();
        button->on(events::rollOver, [button] { button->at(0)->filters({StateUtil::glow_white}); });
        for (const events::Type type : {events::rollOut, events::release})
            button->on(type, [button] { button->at(0)->filters({}); });
    }
}

void MyTeamPlayerBack::showRows(const Roster& club, const std::string& position, int page)
{
    const List<Ref<TeamPlayerData>> all = club.inOrder(), onPage;
    const bool paged = all.count() > secondPageFrom;
    for (int i = paged && page == 1 ? secondPageFrom : 0; i < all.count() && onPage.count() < mostRows; ++i)
        onPage.push(all[i]);
    part("controls")->visible(true);
    addPage(paged, page);
    for (const std::string key : positionKeys)
        part("controls/" + key + "/lit")->visible(key == (position.empty() ? "all" : position));

    rows_->clear();
    for (const Ref<TeamPlayerData>& entry : Roster::preferring(position, onPage)) {
        const Ref<View> made = row(*entry, club);
        made->y(rows_->count() * made->height());
        rows_->add(made);
    }
    scrollPane->follow();
    sayEmpty("empty", all.empty(), w("noPlayers"));
}

Ref<View> MyTeamPlayerBack::row(const TeamPlayerData& entry, const Roster& club) const
{
    const int id = entry.playerId;
    const Ref<View> made = make<View>("MyTeams_PlayerRow");
    made->name = "row";
    showPlayerOn(*made, entry, club, acts_.slotTapped);
    made->on(events::press, [this, id] { acts_.pressed(id); });
    ObjUtil::partButton(made->part<Clip>("figure"), [this, id] { acts_.opened(id); });
    made->write("moreBtn/face/txt", w("more"));
    made->onTap("moreBtn", [this, id] { acts_.opened(id); });
    return made;
}

void MyTeamPlayerBack::addPage(bool paged, int page)
{
    for (const int side : {0, 1}) {
        const Ref<DisplayObject> button = part(pageButtons[side]);
        const bool inView = side == page;
        button->visible(paged);
        button->deaf = inView;
        button->alpha(inView ? 0.5 : 1);
        button->filters(inView ? std::vector {StateUtil::grayFilter} : std::vector<Ref<Filter>>());
    }
}

}
