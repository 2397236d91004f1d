#include "common/Global.h"
#include "common/base/Mediator.h"
#include "common/base/ModuleOf.h"
#include "common/stores/RookieConst.h"
#include "modules/pkStartMovie/PkStartMC.h"

namespace pkStartMovie {

// Shows the intro over the match. When it is gone the match's music starts, and the guide goes on.
class PkStartMovieMediator final : public Mediator {
public:
    explicit PkStartMovieMediator(const Ref<View>& view)
        : Mediator("pkStartMovieMediator", view, "PkStartMovie")
    {
        on("showPkStartMovie", &PkStartMovieMediator::respondToShowPkStartMovie);
    }

private:
    void respondToShowPkStartMovie(Ref<PKMainData> match)
    {
        Global::main->add(make<PkStartMC>(*match))->on(events::removed, this, [this] { ended(); });
    }

    void ended()
    {
        constexpr int matchMusic = 6;
        if (!facade)
            return;
        tell("Engine", "playBgSound", matchMusic);
        if (RookieConst::step() <= RookieConst::useProp)
            tell("Rookie", "go");
    }
};

}

ModuleMaker PkStartMovieModule = moduleOf<View, pkStartMovie::PkStartMovieMediator>;
