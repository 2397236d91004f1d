#include "modules/talent/TalentPane.h"

#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/RookieConst.h"
#include "common/util/ImageUtil.h"
#include "common/util/StateUtil.h"
#include "modules/talent/TalentRules.h"
#include "modules/talent/TalentTips.h"

#include <set>

namespace talent {

namespace {

constexpr int firstStepUnguided = 100;

}

TalentPane::TalentPane()
    : ListMC("Talent_TalentPane", "Talent")
    , clearBtn(addButton("clearBtnTxt", w("clearBtn"), {}, GeneralBtn::quiet))
{
    name = "talentPane";
    clearBtn->name = "clearBtn";
    addWindow(w("title"));
    std::vector<std::string> names;
    std::vector<Hear> choices;
    for (const int tree : {1, 2, 3}) {
        names.push_back(w(treeOf(tree).name));
        choices.push_back([this, tree] {
            curType = tree;
            initData();
        });
    }
    put("tabTxt", CommonUIGet::getTabs(names, std::move(choices)));
    setScroolPaneFromMc(part("scrollTxt"));
}

void TalentPane::initData()
{
    const Talent::Points points = Talent::count();
    writeHtml("myTalentTitle", w("myTalentTitle", points.only));
    writeHtml("curTalentTitle", w("curTalentTitle", points.tree[1], points.tree[2], points.tree[3]));

    const Ref<View> layout = make<View>(treeOf(curType).layout);
    std::set<int> tiers;
    for (const Ref<TalentConfig>& talent : Talent::checkTalent(curType)) {
        talent->curGrade = levelOf(*talent); // a tree that was reset still has its old levels
        const std::string number = std::to_string(talent->id % 100);
        const Ref<DisplayObject> place = layout->part("t" + number);
        if (!talent->has && obstacleTo(*talent).empty())
            layout->add(make<View>("Talent_CanLearn"))->place(place->x(), place->y());
        layout->add(makeItem(talent))->place(place->x(), place->y());
        if (talent->parentId != 0)
            layout->part("link" + number)->visible(talent->study);
        tiers.insert(talent->needCount);
    }
    int gate = 0;
    for (const int need : tiers)
        layout->writeHtml("gate" + std::to_string(++gate),
            ObjUtil::swapColor(
                need == 0 ? w("firstGate") : w("gate", need), points.tree[curType] >= need ? "#ffc845" : "#9fb4d3"));

    scrollPane->horizontalScrollPolicy
        = RookieConst::step() == RookieConst::talent ? TouchScrollPane::OFF : TouchScrollPane::AUTO;
    scrollPane->source(layout);
    scrollPane->horizontalScrollPosition(saved_.x);
    scrollPane->verticalScrollPosition(saved_.y);
}

Ref<View> TalentPane::makeItem(const Ref<TalentConfig>& talent)
{
    const Ref<View> item = make<View>("Talent_TalentItem");
    const bool full = talent->curGrade >= talent->grade;
    item->name = "talent" + std::to_string(talent->id);
    item->write("nameTxt", talent->name);
    item->writeHtml("txt",
        ObjUtil::swapColor(std::to_string(talent->curGrade) + "/" + std::to_string(talent->grade), full ? "#9A0000" : "#FF8700"));
    item->part("FullBack")->visible(full);
    item->part("FullTxtBack")->visible(full);
    const Ref<Container> picture = make<Container>();
    ImageUtil::loadTalent(talent->id, {.parent = picture});
    item->put("picTxt", picture);
    if (!talent->has)
        item->filters({StateUtil::grayFilter});
    ObjUtil::partButton(item, [this, talent, item = item.get()] { showTips(*talent, *item); });
    return item;
}

void TalentPane::showTips(const TalentConfig& talent, const DisplayObject& item)
{
    const Ref<TalentTips> tips = make<TalentTips>(talent, Callback(this, [this, id = talent.id] {
        saved_ = {scrollPane->horizontalScrollPosition(), scrollPane->verticalScrollPosition()};
        study(id);
    }));
    tips->openBeside(item);
    if (RookieConst::step() != RookieConst::talent)
        CommonUIGet::autoClose(tips);
    if (RookieConst::step() < firstStepUnguided)
        tell("Rookie", "go");
}

}
