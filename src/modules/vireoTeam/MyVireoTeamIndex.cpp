#include "modules/vireoTeam/MyVireoTeamIndex.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/CheckBoxBig_Btn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/figures/gradedName.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/MCUtil.h"
#include "common/util/StateUtil.h"

namespace vireoTeam {

namespace {

constexpr std::size_t teamSize = 3;
constexpr int rowsOfPage = 3;

bool holds(const std::vector<int>& ids, int id)
{
    return std::ranges::find(ids, id) != ids.end();
}

// The three play as a team from then on, also when this screen has gone.
constexpr auto chosen = [](Ref<DefaultData> reply, const Echo& asked) {
    const Ref<TeamGroupData> entry = VireoTeamMediator::entryOf(VT::myTeam);
    if (reply->val != "0" || !entry)
        return;
    entry->playerId = text::join({asked["playerId1"].text(), asked["playerId2"].text(), asked["playerId3"].text()}, ",");
    Player::count();
};

}

MyVireoTeamIndex::MyVireoTeamIndex(VireoTeamMediator& mediator, const Ref<GroupData>& group)
    : BaseMC("VireoTeam_MyVireoTeamIndex", "VireoTeam")
    , mediator_(mediator)
    , data(group)
    , saved_(savedTeam(*group))
{
    name = "MyVireoTeamIndex";
    addWindow(w("myvt"));
    const bool open = data->step >= 11 && data->step <= 19;
    part("cttxt")->visible(false); // it lies over the panel's place
    part("note")->visible(open);
    part("switch")->visible(open && !saved_.empty());
    if (!open)
        return;
    addRules("ruleBtn", w("ruleBtn"), w("myRule"));
    write("note/remark", w("rmk1001"));
    addSwitch();
    showTeam();
}

// The server is told, and does not answer.
void MyVireoTeamIndex::addSwitch()
{
    const Ref<TeamGroupData> entry = VireoTeamMediator::entryOf(VT::myTeam);
    const Ref<CheckBox_Btn> made = make<CheckBox_Btn>();
    made->init(entry && entry->flag != 0);
    put("switch/box", made);
    write("switch/opensta", w("openMyvt"));
    const Task flip = [this, entry, box = made.get()] {
        const int on = !box->hook->visible();
        box->hook->visible(on);
        if (entry)
            entry->flag = on;
        Player::count();
        mediator_.ask(Service::VIREOTEAMSETSTATUS, {{"flag", on}}, Overlay::none);
    };
    onTap("switch", [this, flip, box = made.get()] {
        CommonUIGet::confirmBox(w(box->hook->visible() ? "confirmCloseMyVt" : "confirmOpenMyVt"), this, flip);
    });
}

void MyVireoTeamIndex::showHead(const std::vector<int>& ids, bool changeable)
{
    const Ref<View> head = make<View>("MyVireoTeamHead");
    head->name = "MyVireoTeamHead";
    head->writeHtml("myplayers", getMyVireoTeamPlayers(ids));
    for (std::size_t i = 0; i < std::min(ids.size(), teamSize); ++i) {
        const std::string place = "face" + std::to_string(i + 1);
        const Ref<Container> photo = Prize {Prize::card, ids[i]}.picture(head->part(place)->width());
        head->put(place, photo);
        if (!Player::getMyPlayerById(ids[i]))
            MCUtil::setFilter(photo, StateUtil::grayFilter);
    }
    if (changeable)
        head->addButton(
                "btntxt", w("changePlayer"), [this] { showChoice(); }, GeneralBtn::quiet)
            ->name
            = "changeBtn";
    head->write("count", changeable ? "" : w("chosenCount", int(myPIds.size())));
    put("headtxt", head);
}

// Who has left the club is red.
std::string MyVireoTeamIndex::getMyVireoTeamPlayers(const std::vector<int>& ids) const
{
    std::vector<std::string> names;
    for (const int id : ids)
        if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(id)) {
            const std::string shortName = text::escaped(player->shortName);
            names.push_back(Player::getMyPlayerById(id) ? shortName : ObjUtil::swapColor(shortName, "#ff0000"));
        }
    return text::join(names, "、");
}

// The panel stays while he chooses, and its countdown runs on.
void MyVireoTeamIndex::showTeam()
{
    if (saved_.empty())
        return showChoice();
    showHead(saved_, true);
    put("cttxt", nullptr);
    if (panel_)
        return panel_->visible(true);
    panel_ = make<MyVTTrainMC>(mediator_);
    put("trainPos", panel_);
    panel_->show(data);
}

// --- Choosing ---------------------------------------------------------------------------------------------------------

void MyVireoTeamIndex::showChoice()
{
    if (panel_)
        panel_->visible(false);
    myPIds = saved_;
    std::erase_if(myPIds, [](int id) { return !Player::getMyPlayerById(id); });
    showHead(saved_, false);

    const Ref<View> choice = make<View>("SelectMyVTPlayerMC");
    choice->name = "SelectMyVTPlayerMC";
    for (const char* const place : {"oneBtn", "btn1txt", "btn2txt"})
        choice->part(place)->visible(false); // they overlap
    choice->write("hint", w("chooseThree"));
    choice->addButton(saved_.empty() ? "oneBtn" : "btn1txt", w("cpOk"), [this] { okChangePlayers(); })->name = "cpOk";
    if (!saved_.empty())
        choice
            ->addButton(
                "btn2txt", w("returnOk"), [this] { showTeam(); }, GeneralBtn::quiet)
            ->name
            = "returnOk";
    put("cttxt", choice);

    const Ref<Container> rows = make<Container>();
    for (const Ref<TeamPlayerData>& own : Player::myPlayers) {
        const int i = rows->count();
        const Ref<View> row = rows->add(rowOf(own->playerId));
        row->place(i / rowsOfPage * choice->part("pos")->width(), i % rowsOfPage * row->height());
    }
    const Ref<TouchScrollPane> pages = choice->add(TouchScrollPane::acrossOver(*choice->part("pos")));
    pages->name = "pages";
    pages->source(rows);
    pages->pointMove(true);
}

Ref<View> MyVireoTeamIndex::rowOf(int playerId)
{
    const Ref<View> row = make<View>("MyVTPlayerMC");
    row->name = "player";
    row->put("photo", Prize {Prize::card, playerId}.picture(row->part("photo")->width()));
    if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId)) {
        row->writeHtml("pname", graded(*player, player->shortName + "（" + player->position + "）"));
        row->write("place", w(Player::getMyPlayerById(playerId)->position > 0 ? "starter" : "onBench"));
    }
    const Ref<CheckBoxBig_Btn> box = make<CheckBoxBig_Btn>();
    box->init(holds(myPIds, playerId));
    row->put("box", box);
    ObjUtil::partButton(row, [this, playerId, box = box.get()] { tick(playerId, *box); });
    return row;
}

void MyVireoTeamIndex::tick(int playerId, CheckBox_Btn& box)
{
    if (holds(myPIds, playerId))
        std::erase(myPIds, playerId);
    else if (myPIds.size() >= teamSize)
        CommonUIGet::alertBox(w("splayers"));
    else if (std::ranges::any_of(myPIds, [playerId](int chosen) { return Player::isSamePlayer(chosen, playerId); }))
        CommonUIGet::alertBox(w("samePlayer"));
    else
        myPIds.push_back(playerId);
    box.hook->visible(holds(myPIds, playerId));
    showHead(myPIds, false);
}

void MyVireoTeamIndex::okChangePlayers()
{
    if (myPIds.size() < teamSize)
        return CommonUIGet::alertBox(w("needThree"));
    if (std::ranges::all_of(myPIds, [this](int id) { return holds(saved_, id); }))
        return showTeam();
    const Task send = [this, ids = myPIds] {
        mediator_.ask(
            Service::VIREOTEAMSELECTPLAYER, {{"playerId1", ids[0]}, {"playerId2", ids[1]}, {"playerId3", ids[2]}}, chosen);
    };
    CommonUIGet::confirmBox(
        w(saved_.empty() ? "addMyVtPlayers" : "confirmChange"), this, send, {.cancel = [this] { showTeam(); }});
}

}
