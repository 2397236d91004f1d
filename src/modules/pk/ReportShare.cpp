#include "modules/pk/ReportShare.h"

#include "common/Global.h"
#include "common/ShareActType.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "engine/channels/ShareTool.h"
#include "records/club.h"

namespace pk {

namespace {

constexpr int shareTexts = 6;

}

ReportShare::ReportShare(int pkType, std::string opponent)
    : pkType_(pkType)
    , opponent_(std::move(opponent))
    , sharing_(make<Sharing>(ShareActType::Daily, w("Gift_SuccessTxt"), w("Gift_FailedTxt")))
{
    sharing_->onShared = [this] { CommonUIGet::alertBox(w("shared")); };
    sharing_->onFailed = [this] { CommonUIGet::alertBox(w("notShared")); };
    if (!Sharing::onIos() && ShareTool::getInstance().there())
        sharing_->open();
}

std::string ReportShare::getRamdomStr() const
{
    const int number = ObjUtil::getEvenRandomInt(1, shareTexts);
    const std::string key = "ShareTxt" + std::to_string(number);
    const Value kind = w.raw("pkType" + std::to_string(pkType_));
    if (number == 1)
        return w(key, kind.truth() ? kind.text() : w("anyPkType"), opponent_);
    return w(key, Global::myTeamInfo->grade);
}

}
