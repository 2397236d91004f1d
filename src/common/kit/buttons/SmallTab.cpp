#include "common/kit/buttons/SmallTab.h"

#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"

SmallTab::SmallTab(int index, std::string_view art)
    : index(index)
    , u(add(art::make(art)))
{
    isGray(true);
    ObjUtil::sinkWhenPressed(*this, u);
}

void SmallTab::title(const std::string& text)
{
    const auto field = u->child<TextField>("title");
    field->filters({StateUtil::glow_black});
    const double middle = field->y() + field->height() / 2;
    field->fit(text);
    field->height(field->textHeight() + 4);
    field->y(middle - field->height() / 2);
}
