#include "modules/honor/HonorMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/util/ObjUtil.h"
#include "modules/honor/CountListPane.h"
#include "modules/honor/HonorPane.h"
#include "platform/Text.h"

namespace honor {

HonorMediator::HonorMediator(const Ref<BaseMC>& view)
    : Mediator("honorMediator", view, "Honor")
    , back_(view)
    , needed_(make<Needed>(*this, [this] { beRemove(); }))
    , honorPane_(make<HonorPane>())
{
    on("showTeam", &HonorMediator::respondToShowTeam);
    hears(Service::getHonor, "getData", &HonorMediator::respondToGetData);
    on("getHonor", &HonorMediator::respondToGetHonor);
    on("getCount", &HonorMediator::respondToGetCount);
}

HonorMediator::~HonorMediator() = default;

void HonorMediator::onRegister()
{
    back_->closesModule(this);
    back_->addWindow(w("title"));
    const Rect top = back_->bg->pos_top->bounds();
    tabs_ = back_->add(CommonUIGet::getTabs({w("suc"), w("countStr")},
        {[this] { sendNotification("getHonor"); }, [this] { sendNotification("getCount"); }}, {.x = top.x, .y = top.y}));
    back_->add(honorPane_);
    const Ref<Table> statistics = w.raw("count").table();
    for (const auto& [id, definition] : *statistics)
        countConfig[text::toInt(id)] = 0;
    sendNotification("showTeam");
}

void HonorMediator::respondToShowTeam(Value teamId)
{
    reqTeamId = teamId.none() ? Global::myTeamId : teamId.number();
    tabs_->child<DisplayObject>("Tab1")->visible(teamId.none());
    needed_->ask(Service::getHonor, {{"teamId", reqTeamId}});
}

// The own club is asked for at every opening: its answer must not pass for that of another.
void HonorMediator::respondToGetData(Ref<HonorDataList> reply, const Echo& asked)
{
    if (asked["teamId"] != reqTeamId)
        return;
    needed_->came(Service::getHonor);
    honorPane_->show(achievementsOf(w.raw("honor"), reply->honorList));
    for (const Ref<HonorData>& told : reply->countList)
        if (countConfig.contains(told->id))
            countConfig[told->id] = told->num;
    newCd = true;
    sendNotification("getHonor");
}

void HonorMediator::respondToGetHonor()
{
    if (countPane_)
        countPane_->leave();
    back_->add(honorPane_);
    tabs_->showTabs(0);
}

void HonorMediator::respondToGetCount()
{
    honorPane_->leave();
    if (!countPane_)
        countPane_ = make<CountListPane>();
    back_->add(countPane_);
    if (std::exchange(newCd, false))
        countPane_->show(countConfig);
    tabs_->showTabs(1);
}

}
