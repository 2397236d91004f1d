#pragma once

#include "common/base/BaseMC.h"

namespace act {

// The common window under the banner of an event. Its cross closes the module.
class EventPanel : public BaseMC {
protected:
    EventPanel(Mediator& mediator, std::string_view symbol, const std::string& theme, const std::string& title)
        : BaseMC(symbol, "Act")
        , banner(add(make<View>("Act_Banner_" + theme)))
    {
        addWindow(title);
        closesModule(&mediator);
        banner->name = "banner";
    }
    // Both are markup. Without a time its line stays empty.
    void showBanner(const std::string& title, const std::string& time)
    {
        banner->writeHtml("title", title);
        banner->writeHtml("time", time.empty() ? "" : w("actTime") + time);
    }

    const Ref<View> banner;
};

}
