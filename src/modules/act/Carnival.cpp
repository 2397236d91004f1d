#include "modules/act/Carnival.h"

#include "common/Service.h"
#include "common/util/ObjUtil.h"

namespace act {

namespace {

constexpr int carnivalPages = 3, carnivalPushes = 21;

std::string tabOf(int page)
{
    return "mc_btn" + std::to_string(page);
}

}

Carnival::Carnival(Mediator& mediator)
    : BaseMC("CarnivalBG", "Act")
    , sharing(make<CarnivalPage0>())
    , matchArea(make<CarnivalPage1>(mediator))
    , auction(make<CarnivalPage2>(mediator))
    , mediator_(mediator)
{
    name = "Carnival";
    fillScreen("carnivalBack");
    write("nameTxt", w("carnivalName"));
    onTap("btn_close", [this] { beClose(); });
    for (int page = 0; page < carnivalPages; ++page)
        onTap(tabOf(page), {})->on(events::press, [this, page] { selectPage(page); });
    selectPage(0);
}

void Carnival::selectPage(int page)
{
    for (int tab = 0; tab < carnivalPages; ++tab) {
        part<Clip>(tabOf(tab))->stopAt(tab == page ? 2 : 1);
        write(tabOf(tab) + "/txt", w("carnivalTab" + std::to_string(tab)));
    }
    const Ref<View> pages[] = {sharing, matchArea, auction};
    put("mc_containner", pages[page]);
}

void Carnival::beClose()
{
    mediator_.ask(Service::DELSERVICE, {{"key", carnivalPushes}}, Overlay::none);
    BaseMC::beClose();
}

}
