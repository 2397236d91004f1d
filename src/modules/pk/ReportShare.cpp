#include "modules/pk/ReportShare.h"

#include "common/Global.h"
#include "common/Settings.h"
#include "common/ShareActType.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/LoaderUtil.h"
#include "common/util/ObjUtil.h"
#include "engine/channels/InAppPurchase.h"
#include "engine/channels/ShareTool.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "records/club.h"

namespace pk {

namespace {

constexpr const char* shareToolFailed = "ShareTool Error";
constexpr int shareTexts = 6;

bool onIos()
{
    return Global::deviceType == 1;
}

}

ReportShare::ReportShare(int pkType, std::string opponent)
    : pkType_(pkType)
    , opponent_(std::move(opponent))
{
    if (onIos() || !ShareTool::getInstance().there())
        return;
    status_ = ShareTool::getInstance().onStatus.add(
        this, [this](const std::string& code, const std::string& text) { hear(code, text); });
    if (!ShareTool::initSDK() || !ShareTool::getSupportType())
        CommonUIGet::alertBox(shareToolFailed);
}

void ReportShare::askState()
{
    if (!supportType_.empty())
        ShareTool::getInfo(Global::userId, std::to_string(Global::shardId), ShareActType::Daily);
}

void ReportShare::hear(const std::string& code, const std::string& text)
{
    if (code == ShareToolEvent::GetSupportType_Complete) {
        supportType_ = text::split(text, "|");
        std::erase(supportType_, "");
        askState();
    } else if (code == ShareToolEvent::GetInfo_Success)
        hasDone_ = json::read(text)["data"].list();
    else if (code == ShareToolEvent::Share_Complete || code == ShareToolEvent::Gift_Success)
        CommonUIGet::alertBox("分享成功");
    else if (code == ShareToolEvent::Share_Error)
        CommonUIGet::alertBox("分享失败");
}

void ReportShare::share()
{
    if (onIos())
        return shareOnIos();
    if (!ShareTool::share(Global::userId, std::to_string(Global::shardId), ShareActType::Daily, w("titleTxt"), getRamdomStr(),
            w("linkUrlTxt"), w("imgUrITxt"), getShareType()))
        CommonUIGet::alertBox(shareToolFailed);
}

void ReportShare::shareOnIos()
{
    if (Global::flg == 1 && !InAppPurchase::getInstance().call("getProducts", {"shareWXword", getRamdomStr()}))
        CommonUIGet::alertBox(shareToolFailed);
    if (Global::flg == 2)
        EngineInter::tell("Engine", "requestANE", List<Value> {Global::share, getRamdomStr()});
    getGift();
}

void ReportShare::getGift()
{
    const std::string server = settings::text("shareWeb");
    const auto say = [this](const char* key) { return [told = w(key)](const std::string&) { CommonUIGet::alertBox(told); }; };
    LoaderUtil::postReq((server.empty() ? Global::web : server) + "/share/get",
        {{"userid", Global::userId}, {"gameZone", std::to_string(Global::shardId)}, {"actId", ShareActType::Daily},
            {"sharePlatform", MediaType::WEIXIN_TIMELINE}, {"extParam", ""}},
        say("Gift_SuccessTxt"), false, say("Gift_FailedTxt"));
}

// A platform that has not had today's post yet, if there is one.
Value ReportShare::getShareType() const
{
    for (const std::string& type : supportType_)
        if (!hasDone_.contains(type))
            return type;
    return supportType_.empty() ? Value() : Value(supportType_.front());
}

std::string ReportShare::getRamdomStr() const
{
    const int number = ObjUtil::getEvenRandomInt(1, shareTexts);
    const std::string key = "ShareTxt" + std::to_string(number);
    const Value kind = w.raw("pkType" + std::to_string(pkType_));
    if (number == 1)
        return w(key, kind.none() ? w("anyPkType") : kind.text(), opponent_);
    return w(key, Global::myTeamInfo->grade);
}

}
