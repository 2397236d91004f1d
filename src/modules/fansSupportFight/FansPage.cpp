#include "modules/fansSupportFight/FansPage.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/PlayerFigure.h"
#include "common/kit/lists/PageBar.h"
#include "common/stores/Player.h"
#include "common/util/ImageUtil.h"

namespace fans {

std::string starName(int playerId)
{
    const Ref<PlayerData> star = Player::getSingleKXLPlayer(playerId);
    return star ? star->name : "";
}

Ref<DisplayObject> starPicture(int playerId, double height)
{
    const Ref<Container> picture = make<Container>();
    ImageUtil::loadPlayer(
        playerId, {.parent = picture, .at = {0, 0, height * 1.06, height}, .name = "star", .callback = PlayerFigure::cutOut});
    return picture;
}

FansPage::FansPage(std::string_view symbol, std::string ownName)
    : ListMC(symbol, moduleName)
{
    name = std::move(ownName);
}

void FansPage::addRuleButton()
{
    addRules("ruleBtn", w("ruleBtn"), w("ruleTxt"));
}

void FansPage::writeTitles(std::initializer_list<std::pair<const char*, const char*>> keysByField)
{
    for (const auto& [field, key] : keysByField)
        write(std::string("titles/") + field, w(key));
}

void FansPage::addPages(int rowsAPage)
{
    showdelay = 0;
    cur = 2;
    ix = static_cast<int>(part("scrollPosTxt")->x());
    iy = static_cast<int>(part("scrollPosTxt")->y());
    setPage(part("pagePosTxt")->x(), part("pagePosTxt")->y(), rowsAPage);
    pageBar->name = "pageBar";
}

void FansPage::showRows(int count, const std::string& whenEmpty, MakeRow makeRow)
{
    count_ = count;
    makeRow_ = std::move(makeRow);
    sayEmpty("nobody", count == 0, whenEmpty);
    flushPage(pageBar->showPage(pageBar->pageNo(), count));
}

// New rows lie over the art, whose guides would take their taps, and beneath the list of pages, which may be open.
void FansPage::flushPage(int page)
{
    const int size = static_cast<int>(pageBar->pageSize);
    clearAll();
    for (int index = (page - 1) * size; index < std::min(count_, page * size); ++index)
        rowArr.push(makeRow_(index));
    flush(false);
    insert(at(count() - 1), indexOf(pageBar.get()));
}

}
