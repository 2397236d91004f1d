#pragma once

#include "modules/main/SubMediator.h"
#include "records/generic.h"
#include "records/matches.h"
#include "records/rankFight.h"
#include "records/tournaments.h"

#include <optional>

namespace hub {

// Brings every match to the screen, in whatever mode it was arranged, and shows how competitions ended.
class MatchMediator final : public SubMediator {
public:
    static constexpr const char* NAME = "matchMediator";
    explicit MatchMediator(const Ref<MainBack>& view);

private:
    friend class MessageTypes;
    void respondToPkStatus(Ref<DefaultData> status);
    void forgetOwnMatch() const;
    void offerToWatch(bool rankFight);
    void watchOwn() const;
    void refreshStatusBar() const;
    void respondToViewPk(double teamId);
    void respondToPkStart(Bytes match, const Echo& asked);
    void openMatch(const Bytes& match, bool inPlace) const;
    void respondToPkError(Bytes, const Echo& asked);

    void respondToExtremePKEnd(Bytes result);
    void respondToWpGameResult(Ref<PKGroupStopData> result);
    void awaitNextRound(const Ref<PKGroupStopData>& result) const;
    void respondToShowBadge(Ref<PKGroupStopData> result);
    void respondToReceiveReport();
    void respondToShowReport(Ref<ArenaStopGiftData>);
    void respondToStartArenaPk(Ref<DefaultData> push);
    void respondToCombinationReport(Ref<PKCombinationScoreList> scores);
    void respondToGameLose(Ref<DefaultData> push);
    void respondToGameWin(Bytes win);
    void respondToRFightChallenge(Ref<DefaultData> result);
    void respondToRqsRfData();
    void respondToRFightMain(Ref<PKAreanaMainData> main);

    bool reopening_ = false; // one match is giving way to another
    std::optional<double> wanted_; // the club whose match he has asked for, until it comes
    Ref<Counted> offer_; // to watch the club's match
    Weak<Module> rankFightFrom_; // the room in which he has asked for it; none once it has come
};

}
