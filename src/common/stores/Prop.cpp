/*
 * Answers what items exist and what the club holds, by walking the lists from front to back.
 * Changes to a count, whether from a batch of updates or for one item, end in the same helper,
 * which also drops used-up stacks. The lists for matches and drinks are built of new rows that
 * join stack and catalogue, while the other lookups hand out the shared rows themselves.
 */
#include "common/stores/Prop.h"

#include "common/ConstantNames.h"
#include "common/base/LoginState.h"
#include "common/stores/Player.h"

List<Ref<PropsData>> Prop::propList;
List<Ref<MyPropsData>> Prop::myPropList;
List<Ref<ServiceData>> Prop::myService;
ById<Ref<PlayerRingConfigData>> Prop::ringConfigListObj;
List<Ref<PlayerRingData>>& Prop::myRingList = perAccount<List<Ref<PlayerRingData>>>();
ById<List<Ref<PlayerRingData>>>& Prop::myRingListObj = perAccount<ById<List<Ref<PlayerRingData>>>>();

namespace {

// Overlaps with isWater: 128 to 133 are drinks that also work in a match.
bool forMatches(int id)
{
    return (id >= 111 && id <= 114) || (id >= 128 && id <= 133);
}

// The rows are copies, so a later change of a stack does not show in them. An item missing from
// the catalogue still appears, with its id and count only.
template <class Test>
List<Ref<PData>> myItems(Test&& test)
{
    List<Ref<PData>> items;
    for (const Ref<MyPropsData>& stack : Prop::myPropList) {
        if (!test(stack->id))
            continue;
        const Ref<PData> item = make<PData>();
        item->id = stack->id;
        item->num = stack->num;
        if (const Ref<PropsData> row = Prop::getProp(stack->id)) {
            item->name = row->name;
            item->info = row->info;
        }
        items.push(item);
    }
    return items;
}

void add(const Ref<MyPropsData>& stack, int more)
{
    // more may be negative: a stack of 3 with -3 falls to 0 and leaves the list.
    stack->num += more;
    if (stack->num < 1)
        Prop::myPropList.remove(stack);
}

}

Ref<PropsData> Prop::getProp(int id)
{
    return propList.find([id](const Ref<PropsData>& row) { return row->id == id; });
}

List<Ref<PropsData>> Prop::getPropList(int tab)
{
    List<Ref<PropsData>> rows;
    // Tabs 4, 5 and 8 do not look at the type, so an item can stand there and under its own type
    // as well.
    for (const Ref<PropsData>& row : propList)
        if (tab == 4 ? row->fp > 0 : tab == 5 ? *row->isHot : tab == 8 ? row->jf > 0 : row->type == tab)
            rows.push(row);
    return rows;
}

List<Ref<PropsData>> Prop::searchPropByName(const std::string& text)
{
    // An empty text would be found in every name and bring up the whole shop.
    if (text.empty())
        return {};
    const bool draw = Player::hasActivity(ConstantNames::Act_LotteryDraw),
               halloween = Player::hasActivity(ConstantNames::ACT_HALLOWEEN);
    List<Ref<PropsData>> named, described;
    for (const Ref<PropsData>& row : propList) {
        if (row->type < 1 || row->type > 3 || row->fk == 0 || (row->id == ConstantNames::Prop_Heart && !draw)
            || (row->id == ConstantNames::Prop_HalloweenGrimace && !halloween))
            continue;
        // A row goes into one of the two lists at most, and matches by name end up ahead of
        // matches by description.
        if (row->name.find(text) != std::string::npos)
            named.push(row);
        else if (row->info.find(text) != std::string::npos)
            described.push(row);
    }
    for (const Ref<PropsData>& row : described)
        named.push(row);
    return named;
}

Ref<MyPropsData> Prop::getMyProp(int id)
{
    return myPropList.find([id](const Ref<MyPropsData>& stack) { return stack->id == id && stack->num > 0; });
}

List<Ref<PData>> Prop::getPKMyProp()
{
    return myItems(forMatches);
}

List<Ref<PData>> Prop::getMyWater()
{
    return myItems(isWater);
}

List<Ref<MyPropsData>> Prop::getEquProp()
{
    List<Ref<MyPropsData>> stones;
    for (const Ref<MyPropsData>& stack : myPropList)
        if (stack->id > 300 && stack->id < 308)
            stones.push(stack);
    stones.sort([](const auto& a, const auto& b) { return a->id < b->id; });
    return stones;
}

void Prop::updateProp(const List<Ref<MyPropsData>>& changes)
{
    for (const Ref<MyPropsData>& change : changes) {
        // Searches by id alone, not through getMyProp, so that a stack standing at 0 is topped up
        // instead of getting a twin. For a stack that is there num is the difference; for a new
        // item it is the whole count.
        const Ref<MyPropsData> stack = myPropList.find([&](const Ref<MyPropsData>& own) { return own->id == change->id; });
        if (stack)
            add(stack, change->num);
        else
            myPropList.push(change);
    }
}

void Prop::upPropNum(int id, int more)
{
    // Does nothing when the club has none of the item, so this cannot create a stack.
    if (const Ref<MyPropsData> stack = getMyProp(id))
        add(stack, more);
}
