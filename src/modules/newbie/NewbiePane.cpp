#include "modules/newbie/NewbiePane.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "records/club.h"

namespace newbie {

namespace {

constexpr int levelType = 11;
const std::pair<int, const char*> categories[] = {{21, "player"}, {22, "gzm"}, {23, "talent"}, {24, "league"}, {25, "vireoteam"},
    {26, "equ"}, {27, "strongequ"}, {28, "tactical"}};

// The frames of the street's end.
enum House { office = 1, court, matchHall, draft, workshop, rankFight, swapHall, challengeHall, hallOfFame, leagueHouse };
// Where each level brings something, from the second on.
constexpr House opened[] {office, court, office, court, draft, matchHall, office, workshop, leagueHouse, matchHall, swapHall,
    rankFight, court, court, challengeHall, hallOfFame, office, office, challengeHall};

// Keys of the words, and where the tip leads.
struct AbilityConfig {
    int type;
    const char *titleName, *require, *info;
    House house;
};
constexpr AbilityConfig tips[] = {
    {21, "scouts", "111", "101", office},
    {21, "draft", "111", "102", draft},
    {21, "swap", "111", "103", swapHall},
    {21, "freebuy", "111", "104", swapHall},
    {21, "shop", "111", "105", office},
    {21, "gz", "111", "107", office},
    {22, "gzm", "211", "201", office},
    {23, "talent", "311", "301", office},
    {24, "league", "411", "401", leagueHouse},
    {25, "myvireoteam", "511", "501", challengeHall},
    {25, "vireoteam", "512", "502", office},
    {26, "equ", "611", "601", workshop},
    {27, "strongequ", "711", "701", workshop},
    {28, "tactical", "811", "801", court},
};

constexpr int lastToldLevel = 20, firstAdvisedLevel = 4, lastOwnAdvice = 10;
constexpr double rowGap = 2;

Ref<TouchScrollPane> scrolling(const Ref<DisplayObject>& text)
{
    const Ref<TouchScrollPane> box = TouchScrollPane::downOver(*text);
    text->place(0, 0);
    box->source(text);
    return box;
}

}

NewbiePane::NewbiePane(std::function<void(const std::string& word)> follow)
    : BaseMC("Newbie_Pane", "Newbie")
    , levelRow_(w("grade", Global::myTeamInfo->grade))
    , list_(add(make<Container>()))
    , tabs_(add(make<Container>()))
    , upper_(add(scrolling(part("infoTxt"))))
    , lower_(add(scrolling(part("targetTxt"))))
{
    name = "newbiePane";
    addWindow(w("title"));
    const Rect room = part("secretary")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = part<Container>("secretary"), .at = {0, 0, room.width, room.height}});
    list_->place(part("taskTxt")->x(), part("taskTxt")->y());
    tabs_->place(part("tabTxt")->x(), part("tabTxt")->y());
    tabs_->name = "tabs";
    lower_->source()->on(events::link, [follow = std::move(follow)](Event& event) { follow(event.text); });

    write("place/next/txt", w("nextLevel"));

    // For the levels that have no texts of their own.
    fill(*upper_, w("anyLevel"));
    fill(*lower_, w("anyAdvice"));
    addShortcuts();
    open(level);
}

void NewbiePane::addShortcuts()
{
    addButton(
        "mc_lelUp", w("lelup"), [this] { showLevel(); }, GeneralBtn::quiet);

    Value entries;
    for (const auto& [type, title] : categories)
        entries.set(std::to_string(type), w(title));
    const Ref<SelectPane> select = make<SelectPane>();
    select->name = "powUpSel";
    select->init(entries, {{"21", w("powup")}}, 180, 80, true);
    select->selectedCall = [this, select = select.get()] { showAbility(select->val().integer()); };
    put("powupTxt", select);
}

// --- The list -------------------------------------------------------------------------------------------------------

void NewbiePane::open(Group group)
{
    part("steps")->visible(group == level); // there the list leaves them room
    list_->clear();
    addHeader(level, "GradeUp_MC", w("lelup"));
    if (group == level)
        addRow(levelType, levelRow_);
    addHeader(strength, "AbilityUp_MC", w("powup"));
    if (group == strength)
        for (const auto& [type, title] : categories)
            addRow(type, w(title));
    choose(group == level ? levelType : categories[0].first);
}

void NewbiePane::addHeader(Group group, const char* art, const std::string& title)
{
    const Ref<View> header = make<View>(art);
    header->name = group == level ? "gradeBtn" : "abilityBtn";
    header->write("txt", title);
    header->y(list_->count() == 0 ? 0 : list_->height() + rowGap);
    list_->add(ObjUtil::partButton(header, [this, group] { open(group); }));
}

void NewbiePane::addRow(int type, const std::string& title)
{
    const Ref<View> row = make<View>("Newbie_Row");
    row->name = "row" + std::to_string(type);
    row->writeHtml("txt", title);
    row->y(list_->height() + rowGap);
    list_->add(ObjUtil::partButton(row, [this, type] { choose(type); }));
}

void NewbiePane::choose(int type)
{
    for (const Ref<DisplayObject>& row : list_->children())
        if (const Ref<DisplayObject> light = row.as<Container>()->find("selectBack"))
            light->visible(row->name == "row" + std::to_string(type));
    if (type == levelType)
        showLevel();
    else
        showAbility(type);
}

// --- The tips -------------------------------------------------------------------------------------------------------

void NewbiePane::showLevel()
{
    const int grade = Global::myTeamInfo->grade;
    tabs_->clear();
    addTab(w("grade", grade), true);
    showTitles(level);
    showHouse(opened[std::clamp(grade + 1, 2, lastToldLevel) - 2], grade < lastToldLevel);
    if (grade > lastToldLevel)
        return;
    const std::string next = grade < lastToldLevel ? w("nextGrade") + w("grade" + std::to_string(grade + 1)) : "";
    fill(*upper_, w("curGrade") + w("grade" + std::to_string(grade)) + next);
    if (grade >= firstAdvisedLevel)
        fill(*lower_, w("info" + std::to_string(std::min(grade, lastOwnAdvice))));
}

void NewbiePane::showAbility(int type)
{
    showTitles(strength);
    changTabs(type, 0);
}

void NewbiePane::changTabs(int type, int chosen)
{
    tabs_->clear();
    for (const AbilityConfig& tip : tips) {
        if (tip.type != type)
            continue;
        const int index = tabs_->count();
        ObjUtil::partButton(addTab(w(tip.titleName), index == chosen), [this, type, index] { changTabs(type, index); });
        if (index != chosen)
            continue;
        showHouse(tip.house, false);
        fill(*upper_, w(tip.require));
        fill(*lower_, w(tip.info));
    }
}

Ref<View> NewbiePane::addTab(const std::string& title, bool chosen)
{
    const Ref<View> tab = make<View>("TabText");
    tab->write("txt", title);
    tab->part("bg")->visible(chosen);
    tab->part("bg2")->visible(!chosen);
    tab->x(tabs_->count() * (tab->width() - 1));
    return tabs_->add(tab);
}

void NewbiePane::showHouse(int house, bool ofNextLevel)
{
    part<Clip>("place/house")->stopAt(house);
    part("place/next")->visible(ofNextLevel);
}

void NewbiePane::showTitles(Group group)
{
    write("text1", w("title1_" + std::to_string(group)));
    write("text2", w("title2_" + std::to_string(group)));
}

void NewbiePane::fill(TouchScrollPane& box, const std::string& html)
{
    const Ref<TextField> text = box.source().as<TextField>();
    text->html(html);
    text->height(std::max(box.height(), text->textHeight() + 4));
    box.update();
}

}
