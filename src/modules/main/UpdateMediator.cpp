#include "modules/main/UpdateMediator.h"

#include "common/Global.h"
#include "common/Settings.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/LoaderUtil.h"
#include "common/util/ObjUtil.h"
#include "engine/channels/InAppPurchase.h"
#include "engine/login/AccountServer.h"
#include "modules/main/ANEEventDispatcher.h"
#include "platform/Text.h"
#include "records/club.h"

namespace hub {

namespace {

// By device and channel; the others do not update themselves.
std::string editionName()
{
    using namespace channel;
    using namespace device;
    static const std::map<std::pair<int, int>, std::string> names {
        {{ios, own}, "apple"},
        {{ios, nd91}, "pad"},
        {{ios, pp}, "pp"},
        {{ios, uc}, "uc"},
        {{android, nd91}, "padan"},
        {{android, uc}, "ucan"},
        {{android, downjoy}, "dj"},
        {{android, publishing}, "5plom"},
        {{android, wandoujia}, "wdj"},
        {{android, qihoo360}, "360"},
        {{android, xiaomi}, "mi"},
        {{android, muMaYi}, "ant"},
        {{android, baoRuan}, "bao"},
        {{android, youxiduo}, "8849"},
        {{android, zen365}, "365"},
        {{android, site2324}, "2324"},
    };
    const auto found = names.find({Global::deviceType, Global::flg});
    return found == names.end() || (Global::flg == channel::own && !Global::appJB) ? "" : found->second;
}

int kilobytes(double bytes)
{
    return int(bytes / 1024);
}

}

UpdateMediator::UpdateMediator(const Ref<MainBack>& view)
    : SubMediator(NAME, view)
{
}

// --- Is there one? --------------------------------------------------------------------------------------------------

void UpdateMediator::onRegister()
{
    check("/version/activity", {}, &UpdateMediator::takeActivityVersion);
    if (const std::string edition = editionName(); !edition.empty())
        check("/version", {{"vername", edition}}, &UpdateMediator::offer);
}

void UpdateMediator::check(
    const std::string& page, Value form, void (UpdateMediator::*found)(const std::string&, const std::string&))
{
    form.set("vercode", Global::versionCode);
    form.set("debug", Global::debug);
    form.set("grade", Global::myTeamInfo->grade);
    const auto replied = [self = Weak<UpdateMediator>(this), found](const std::string& body) {
        const Value reply = accountServer::read(body);
        if (const Ref<UpdateMediator> here = self.lock(); here && reply["ret"] == Value(0) && reply["file"].truth())
            (here.get()->*found)(reply["file"].text(), reply["msg"].none() ? "" : reply["msg"].text());
    };
    LoaderUtil::postReq(Global::web + page, form, replied, false, [](const std::string&) {});
}

void UpdateMediator::takeActivityVersion(const std::string&, const std::string& version)
{
    if (!version.empty())
        Global::actObj = {{"version", version}};
}

void UpdateMediator::offer(const std::string& addresses, const std::string& description)
{
    const bool fromPlatform = Global::deviceType == device::android && Global::flg == channel::publishing;
    update_
        = Update::offered(fromPlatform ? settings::text("plomPackage" + Global::word("plomVersion")) : addresses, description);
    if (!update_)
        return;
    description_ = description;
    icon_ = make<View>("ICON_UP");
    icon_->name = "mc_up";
    ObjUtil::setButton(icon_);
    icon_->on(events::click, this, [this] { tapped(); });
    mainBack->statusBar->addIcon("update", icon_);
    showState(update_->complete() ? w("updateThere") : "");
}

// --- Fetching it ----------------------------------------------------------------------------------------------------

void UpdateMediator::tapped()
{
    if (downloading_)
        CommonUIGet::alertBox(w("updateComing", kilobytes(loaded_), kilobytes(total_)));
    else if (update_->complete())
        askToInstall(update_->firstPath());
    else
        CommonUIGet::confirmBox(description_, this, [this] { download(); }, {.okText = w("updateStart")});
}

void UpdateMediator::download()
{
    downloading_ = true;
    loaded_ = total_ = 0;
    showState("0%");
    update_->fetch({.progress = [this](double bytes, double total) { showProgress(bytes, total); },
        .broke = [this](const std::string& problem) { fail(w("updateBroke", text::escaped(problem))); },
        .arrived = [this] { arrived(); }});
}

void UpdateMediator::showProgress(double bytes, double total)
{
    loaded_ = bytes;
    total_ = total;
    showState(total > 0 ? std::to_string(int(bytes * 100 / total)) + "%" : std::to_string(kilobytes(bytes)) + "KB");
}

void UpdateMediator::arrived()
{
    if (!update_->verify())
        return fail(w("updateForged"));
    downloading_ = false;
    showState(w("updateThere"));
    askToInstall(update_->lastPath());
}

void UpdateMediator::fail(const std::string& why)
{
    downloading_ = false;
    showState("");
    notice(why);
}

void UpdateMediator::showState(const std::string& state) const
{
    icon_->write("proTxt", state);
    icon_->part("proTxt")->visible(!state.empty());
    icon_->part("txt")->visible(state.empty());
}

// --- Installing it --------------------------------------------------------------------------------------------------

void UpdateMediator::askToInstall(const std::string& package)
{
    CommonUIGet::confirmBox(
        w("updateNow"), this, [this, package] { update_->verify() ? install(package) : fail(w("updateForged")); });
}

void UpdateMediator::install(const std::string& package) const
{
    CommonUIGet::alertBox(w("updating"));
    const List<Value> command {Global::updataSWF};
    if (Global::deviceType == device::android)
        ANEEventDispatcher::installerApk(package);
    else if (Global::flg == channel::own)
        InAppPurchase::command(command);
    else
        tell("Engine", Global::flg == channel::nd91 ? "requestANE" : "requestANEPP", command);
}

}
