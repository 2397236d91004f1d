#include "engine/channels/Sharing.h"

#include "common/Global.h"
#include "common/Settings.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "engine/channels/InAppPurchase.h"
#include "engine/channels/ShareTool.h"
#include "platform/Http.h"
#include "platform/Json.h"
#include "platform/Text.h"

namespace {

void expectShareTool(bool worked)
{
    if (!worked)
        CommonUIGet::alertBox("ShareTool Error");
}

}

Sharing::Sharing(std::string activity, std::string giftCame, std::string giftFailed)
    : activity_(std::move(activity))
    , giftCame_(std::move(giftCame))
    , giftFailed_(std::move(giftFailed))
{
}

bool Sharing::onIos()
{
    return Global::deviceType == device::ios;
}

void Sharing::open()
{
    if (onIos())
        return;
    status_ = ShareTool::getInstance().onStatus.add(
        this, [this](const std::string& code, const std::string& text) { hear(code, text); });
    expectShareTool(ShareTool::initSDK() && ShareTool::getSupportType());
}

void Sharing::askState()
{
    if (!supportType_.empty()) // where nobody shows the state, nobody misses it
        expectShareTool(ShareTool::getInfo(Global::userId, std::to_string(Global::shardId), activity_) || !onState);
}

void Sharing::hear(const std::string& code, const std::string& text)
{
    Task tell;
    if (code == ShareToolEvent::GetSupportType_Complete) {
        supportType_ = text::split(text, "|");
        std::erase(supportType_, "");
        askState();
    } else if (code == ShareToolEvent::GetInfo_Success) {
        hasDone_ = json::read(text)["data"].list();
        tell = onState;
    } else if (code == ShareToolEvent::Share_Complete || code == ShareToolEvent::Gift_Success) {
        tell = onShared;
    } else if (code == ShareToolEvent::Share_Error) {
        tell = onFailed;
    }
    if (tell)
        tell();
}

void Sharing::share(const Post& post)
{
    if (onIos())
        return shareOnIos(post.text);
    expectShareTool(ShareTool::share(Global::userId, std::to_string(Global::shardId), activity_, post.title, post.text, post.link,
        post.image, getShareType()));
}

void Sharing::shareOnIos(const std::string& text)
{
    if (Global::flg == channel::own)
        expectShareTool(InAppPurchase::getInstance().call("getProducts", {"shareWXword", text}).has_value());
    if (Global::flg == channel::nd91)
        tell("Engine", "requestANE", List<Value> {Global::share, text});
    getGift();
}

void Sharing::getGift()
{
    const std::string server = settings::text("shareWeb");
    const std::string came = giftCame_, failed = giftFailed_;
    const auto say = [=](const http::Reply& reply) { CommonUIGet::alertBox(reply.good ? came : failed); };
    http::post((server.empty() ? Global::web : server) + "/share/get",
        {{"userid", Global::userId}, {"gameZone", std::to_string(Global::shardId)}, {"actId", activity_},
            {"sharePlatform", MediaType::WEIXIN_TIMELINE}, {"extParam", ""}},
        say);
}

// A platform that has not had the post yet, if there is one.
Value Sharing::getShareType() const
{
    for (const std::string& type : supportType_)
        if (!done(type))
            return type;
    return supportType_.empty() ? Value() : Value(supportType_.front());
}
