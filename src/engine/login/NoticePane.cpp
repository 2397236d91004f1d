#include "engine/login/NoticePane.h"

#include "common/Global.h"
#include "common/Settings.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "platform/App.h"

namespace {
constexpr double besideForum = 20;
}

NoticePane::NoticePane(const std::string& html)
    : Clip("Engine_NoticePane")
{
    name = "noticePane";
    const auto txt = child<TextField>("txt");
    const auto closeTxt = child<DisplayObject>("closeTxt");
    const double width = this->width();

    const auto pane = make<TouchScrollPane>();
    pane->horizontalScrollPolicy = TouchScrollPane::OFF;
    pane->setScroll(txt->x(), txt->y(), txt->width(), txt->height());
    txt->place(0, 0);
    txt->multiline(true);
    txt->wraps(true);
    txt->html(html);
    txt->on(events::link, [](Event& link) { App::browse(link.text); });
    txt->height(std::max(txt->height(), txt->textHeight()));
    add(pane);
    pane->source(txt);

    const auto ok = add(make<GeneralBtn>());
    ok->init(" 确 定 ", [this] { leave(); });
    ok->place((width - ok->width()) / 2, closeTxt->y());
    if (Global::flg != channel::publishing)
        return;
    const auto forum = add(make<GeneralBtn>(true, GeneralBtn::quiet));
    forum->init("访问论坛", [] { App::browse(settings::text("plomForum") + "/forum.php?mod=forumdisplay&fid=152"); });
    forum->place(width - forum->width() - besideForum, closeTxt->y());
}
