#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/util/RunTime.h"
#include "engine/PadTest.h"
#include "modules/chat/ChatModule.h"
#include "platform/Text.h"

namespace chat {

namespace {

struct ChatStartupCommand final : StartupCommand {
    void execute(Ref<Component> module) override
    {
        constexpr int pictureWidth = 1136;
        RunTime::getInstance().setPicBack("commonBack", module, (Global::mainWidth - pictureWidth) / 2);
        const std::string topic = module.as<ChatModule>()->leagueTopic;
        const std::string text = topic.empty() ? "聊天室还在布置，经理晚点再来吧。" : "联盟公告：" + topic;
        module->add(CommonUIGet::getText(text, Global::mainWidth, 200, 0, 280, true));
        CommonUIGet::getExitBtn([] { PadTest::exitChat(); }, Global::mainWidth - 80, 16, "", nullptr, "", module);
    }
};

}

Ref<StartupCommand> ChatModule::getStartupCommand()
{
    return make<ChatStartupCommand>();
}

}
