#include "common/Global.h"
#include "common/base/ModuleOf.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "engine/PadTest.h"

namespace chat {

struct ChatBack final : View {
    ChatBack()
    {
        fillScreen("commonBack");
        const std::string text = Global::leagueTopic.empty() ? "聊天室还在布置，经理晚点再来吧。" : "联盟公告：" + Global::leagueTopic;
        add(CommonUIGet::getText(text, {.w = artWidth, .h = 200, .y = 280, .multiline = true}));
        CommonUIGet::getExitBtn([] { PadTest::exitChat(); }, {.x = artWidth - 80, .y = 16, .parent = this});
    }
};

}

// The left panel. For now it only leads back.
ModuleMaker ChatModule = moduleOf<chat::ChatBack>;
