#include "engine/login/ServerPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/Cookie.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "engine/login/AccountServer.h"
#include "engine/login/Accounts.h"
#include "engine/login/LoginBack.h"
#include "platform/Text.h"

namespace {

constexpr int mostRetries = 5;
constexpr double retryMilliseconds = 10'000;

enum State { open, busy, full, maintained };
constexpr int rowsAcross = 2;
constexpr double across = 226, down = 78; // from row to row
constexpr double rim = 4; // of the highlight around a row

void showState(const Ref<Clip>& mark, const Value& entry)
{
    const int state = entry["st"].integer();
    mark->stopAt(state >= open && state <= maintained ? state + 1 : 1);
}

// In a test build the list is not asked for.
Value localServer()
{
    return {{"sharId", Global::shardId}, {"serverIp", Global::serverIp}, {"serverPort", Global::serverPort},
        {"serverName", "hot"}, {"st", busy}};
}

}

ServerPane::ServerPane(LoginBack& screen)
    : screen_(screen)
    , strip_(screen.front->child<Clip>("mc_s"))
    , pane_(screen.child<Clip>("mc_serPane"))
    , highlight_(pane_->child<DisplayObject>("mc_back"))
    , rows_(make<Container>())
    , scroll_(pane_->add(make<TouchScrollPane>()))
    , mySers_(make<SelectPane>())
    , sCount_(mostRetries)
{
    const auto place = pane_->child<DisplayObject>("mc_list");
    scroll_->horizontalScrollPolicy = TouchScrollPane::OFF;
    scroll_->isDisBar = false;
    scroll_->setScroll(place->x(), place->y(), place->width(), place->height());
    place->leave();
    highlight_->deaf = true;
    highlight_->leave();

    mySers_->dirUp = true;
    mySers_->showParent = &screen;
    mySers_->setUI(ObjUtil::partButton(strip_->child<Clip>("mc_myser")));
    mySers_->selectedCall = [this] {
        const std::string id = mySers_->val().text();
        Accounts::setShard(id);
        choose(id);
        onMyServer();
        screen_.followServer();
    };
    ObjUtil::partButton(strip_->child<Clip>("btn_retry"), [this] {
        sCount_ = mostRetries;
        getShard();
    });
    for (const Ref<Clip>& shown : {strip_, pane_})
        shown->child<Clip>("mc_state")->stop();
    tell("", false);
}

ServerPane::~ServerPane()
{
    cancel(next_);
}

void ServerPane::wire()
{
    ObjUtil::partButton(strip_->child<Clip>("mc_select"), [this] { showSers(); });
    ObjUtil::partButton(pane_->child<Clip>("btn_back"), [this] { hideSers(); });
}

void ServerPane::showSers()
{
    screen_.show(pane_);
}

void ServerPane::hideSers()
{
    screen_.show(nullptr);
}

// --- The list -------------------------------------------------------------------------------------------------------

void ServerPane::getShard()
{
    if (hasShard_)
        return;
    if (!Global::internet)
        return listCame({localServer()});
    tell("正在寻找服务器……", false);
    const Value form = Global::flg == channel::publishing ? Value {{"plom", "5plom"}} : Global::macInfoReq.copy();
    const Weak<LoginBack> there(&screen_);
    const bool showsLoading = screen_.stage() || sCount_ == mostRetries; // by the second request after a silent login he plays
    accountServer::ask(
        Global::shardURL, form,
        [=, this](const Value& reply) {
            if (!there.lock())
                return;
            const Value servers = reply["servers"];
            servers.isList() && !servers.list().empty() ? listCame(servers.list()) : listMissing();
        },
        [=, this] {
            if (there.lock())
                listMissing();
        },
        showsLoading);
    cancel(next_);
    if (sCount_ == 0)
        return;
    --sCount_;
    next_ = later(retryMilliseconds, &screen_, [this] { getShard(); });
}

void ServerPane::refresh()
{
    hasShard_ = false;
    getShard();
}

void ServerPane::listCame(const List<Value>& list)
{
    hasShard_ = true;
    sers_ = list;
    rows_->clear();
    for (const Value& entry : list)
        addRow(entry);
    scroll_->source(rows_);
    tell("请选择服务器", false);
    onList();
}

void ServerPane::listMissing()
{
    unanswered_ = true;
    if (!hasShard_)
        tell("服务器没有回应", true);
}

void ServerPane::addRow(const Value& entry)
{
    const Ref<Clip> row = art::make("Engine_serverRow");
    const int place = rows_->count();
    row->place(rim + place % rowsAcross * across, rim + place / rowsAcross * down);
    ObjUtil::setButton(row);
    const std::string name = text::escaped(entry["serverName"].text()), colour = text::escaped(entry["color"].text());
    row->child<TextField>("txt_name")->fitHtml(ObjUtil::swapColor(name, colour));
    row->child<DisplayObject>("txt_recommend")->visible(entry["recommend"] == "1");
    showState(row->child<Clip>("mc_state"), entry);
    row->on(events::rollOver, [this, row = row.get()] { light(row); });
    row->on(events::rollOut, [this] { highlight_->leave(); });
    row->on(events::click, [this, entry] {
        setServer(entry);
        hideSers();
        screen_.followServer();
    });
    rows_->add(row);
}

void ServerPane::light(const Ref<DisplayObject>& row)
{
    highlight_->place(row->x() - rim, row->y() - rim);
    rows_->insert(highlight_, 0);
}

// --- The server to play on ------------------------------------------------------------------------------------------

// In the place of a server's name. Once there is one, it stays.
void ServerPane::tell(const std::string& what, bool retry)
{
    const bool none = currentSer_.none();
    if (none)
        strip_->child<TextField>("txt_name")->fit(what);
    strip_->find("mc_state")->visible(!none);
    strip_->find("btn_retry")->visible(none && retry);
    strip_->find("mc_select")->visible(!sers_.empty()); // also while a newer list is on its way
    strip_->find("mc_myser")->visible(!sers_.empty() && !mySers_->datas().none());
}

void ServerPane::setServer(const Value& entry)
{
    if (entry.none())
        return;
    currentSer_ = entry;
    Global::serverIp = entry["serverIp"].text();
    Global::serverPort = entry["serverPort"].integer();
    Global::shardId = entry["sharId"].integer();
    tell("", false);
    for (const Ref<Clip>& shown : {strip_, pane_}) {
        shown->child<TextField>("txt_name")->fit(entry["serverName"].text());
        showState(shown->child<Clip>("mc_state"), entry);
    }
}

Value ServerPane::serverOf(const std::string& id) const
{
    return sers_.find([&](const Value& entry) { return entry["sharId"].text() == id; });
}

void ServerPane::choose(const std::string& id)
{
    setServer(serverOf(id));
}

void ServerPane::setSers()
{
    Value mine = Value::emptyTable();
    for (const Value& shard : Accounts::shards)
        if (const Value entry = serverOf(shard["shardId"].text()); !entry.none())
            mine.set(entry["sharId"].text(), text::escaped(entry["serverName"].text()));
    mySers_->setData(mine);
    if (!Accounts::shards.empty())
        choose(Accounts::shards.first()["shardId"].text());
}

void ServerPane::initServer()
{
    setSers();
    if (!Accounts::shardId.empty())
        choose(Accounts::shardId);
    else if (!sers_.empty()) {
        setServer(sers_.last());
        for (const char* const kept : {"guestShard", "guestClub"}) // where he has a club, if he has one
            choose(make<Cookie>(4)->getCookies(kept).text());
    }
}

bool ServerPane::checkServers() const
{
    const auto refuse = [](const char* why) {
        CommonUIGet::alertBox(why);
        return false;
    };
    if (currentSer_.none() && !hasShard_ && !unanswered_)
        return refuse("正在寻找服务器，请稍等。");
    if (currentSer_.none())
        return refuse("服务器故障,您可以联系我们或稍后登录!!!");
    switch (currentSer_["st"].integer()) {
    case full:
        return refuse("服务器爆满,您可以另选服务器或稍后登录!!!");
    case maintained:
        return refuse("服务器维护中,您可以另选服务器或稍后登录!!!");
    default:
        return true;
    }
}
