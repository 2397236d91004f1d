#include "modules/npc/NpcBack.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "display/Art.h"
#include "modules/npc/KxlBack.h"

namespace npc {

NpcBack::NpcBack()
    : View("", "Npc")
{
}

NpcBack::~NpcBack() = default;

void NpcBack::showLadder(NpcMediator& mediator)
{
    fillScreen("commonBack");
    kxlBack = add(make<KxlBack>(mediator));
}

void NpcBack::showFrame()
{
    clear();
    kxlBack = nullptr;
    art::fill(*this, "Npc_NpcBack");
    fillScreen("npcBack");
    title = part<Clip>("title");
    write("title/txt", w("campaign"));
    const Ref<ExitBtn> exit = CommonUIGet::getExitBtn({}, {.moduleName = "Npc"});
    exit->name = "exitBtn";
    put("exitPos", exit);
}

void NpcBack::show(const Ref<View>& screen)
{
    if (screen->parent() == this)
        return;
    remove(std::exchange(screen_, screen).lock().get());
    insert(screen, indexOf(title.get()));
}

}
