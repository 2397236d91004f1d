#pragma once

#include "modules/fansSupportFight/FansPage.h"

namespace fans {

// The members of the two groups play: the groups' scores, the match in focus, and all matches.
class FansSupportWarMC final : public FansPage {
public:
    FansSupportWarMC();

    void updateInfo(const StarFansVSMain& war);
    void updateInfoFromStarFansVSData(const Ref<StarFansVSData>& match); // the one in focus; only now it can be cheered
    void updateInfoFromStarFansVSDataRound(const Ref<StarFansVSData>& match); // in place of its row

private:
    void showGroup(const std::string& side, int star, int score);
    void showLive(const StarFansVSData& match);
    void showLogo(const std::string& side, const std::string& logo);
    void showMatches();

    Ref<GeneralBtn> cheerBtn1, cheerBtn2;
    Ref<StarFansVSData> live_;
    std::map<std::string, std::string> logos_; // by side
    List<Ref<StarFansVSData>> tlist;
};

}
