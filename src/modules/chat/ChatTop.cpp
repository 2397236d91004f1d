#include "modules/chat/ChatTop.h"

#include "common/Global.h"
#include "modules/chat/ChatConst.h"
#include "records/club.h"

namespace chat {

namespace {

constexpr double gap = 25;
constexpr int tabbed[]
    = {ChatConst::all, ChatConst::WORLD, ChatConst::LEAGUE, ChatConst::PK, ChatConst::DRAFT, Service::TRADE, Service::TEAM};

}

ChatTop::ChatTop()
    : View("", "Chat")
    , speakBtn(addKey("speakBtn", "speak", "Chat_SpeakBtn", true))
    , prv(addKey("prv", "private", GeneralBtn::quiet, true))
    , bubble(make<View>("Chat_bubblet"))
{
    name = "chatTop";
    const bool hasLeague = Global::myTeamInfo->leagerID != 0;
    for (const int code : tabbed) {
        const Ref<GeneralBtn> tab
            = addKey(("name" + std::to_string(code)).c_str(), ChatConst::channel(code)->label, "Chat_Tab", false);
        tab->callBack([this, code] { onChoose(code); });
        tab->visible(code == ChatConst::all || code == ChatConst::WORLD || (code == ChatConst::LEAGUE && hasLeague));
        btnArr.push_back({code, tab});
    }
    bubble->name = "bubble";
    bubble->place(prv->width() - bubble->width() / 2, -bubble->height() / 2);
    prv->add(bubble);
    count(0);
    lay();
}

Ref<GeneralBtn> ChatTop::addKey(const char* name, const char* word, const char* art, bool hover)
{
    const Ref<GeneralBtn> key = add(make<GeneralBtn>(hover, art));
    key->name = name;
    key->init(w(word));
    return key;
}

ChatTop::Tab* ChatTop::tabOf(int code)
{
    const auto tab = std::ranges::find(btnArr, code, &Tab::code);
    return tab == btnArr.end() ? nullptr : &*tab;
}

void ChatTop::lay()
{
    speakBtn->x(gap);
    double x = 2 * gap + speakBtn->width();
    for (const Tab& tab : btnArr) {
        if (!tab.blinks)
            tab.button->select(tab.code == chosen_);
        tab.button->x(x);
        x += tab.button->visible() ? tab.button->width() + gap : 0;
    }
    prv->x(x);
}

void ChatTop::show(int code, bool open)
{
    chosen_ = code;
    if (Tab* const tab = tabOf(code); tab && open)
        tab->button->visible(true);
    clearSplash(code);
    lay();
}

void ChatTop::closeChanel(int code)
{
    if (Tab* const tab = tabOf(code))
        tab->button->visible(false);
    clearSplash(code);
    lay();
}

void ChatTop::splashBtn(int code)
{
    if (Tab* const tab = tabOf(code); tab && tab->button->visible() && !std::exchange(tab->blinks, true))
        tab->button->splashBtn();
}

void ChatTop::clearSplash(int code)
{
    if (Tab* const tab = tabOf(code); tab && std::exchange(tab->blinks, false)) {
        tab->button->clearSplash();
        lay();
    }
}

void ChatTop::count(int notices)
{
    bubble->visible(notices > 0);
    bubble->write("txt", notices);
}

}
