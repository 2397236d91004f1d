#include "common/kit/windows/CommBg.h"

#include "common/util/ObjUtil.h"

CommBg::CommBg(std::string_view art)
    : Clip(art)
    , mc_title(child<Clip>("mc_title"))
    , btn_close(child<Clip>("btn_close"))
    , pos_top(child<DisplayObject>("pos_top"))
    , pos_center(child<DisplayObject>("pos_center"))
    , pos_bottom(child<DisplayObject>("pos_bottom"))
{
    name = art;
    for (const auto& guide : {pos_top, pos_center, pos_bottom})
        guide->leave();
    ObjUtil::setButton(btn_close);
    ObjUtil::sinkWhenPressed(*btn_close, btn_close->at(0));
}

void CommBg::title(const std::string& text)
{
    mc_title->child<TextField>("txt")->fit(text);
    add(mc_title);
}
