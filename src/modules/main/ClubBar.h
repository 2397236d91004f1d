#pragma once

#include "common/base/View.h"

namespace hub {

// The top of the home screen: logo, level, name, experience, coupons and funds. It shows what the club record holds.
class ClubBar final : public View {
public:
    ClubBar();

    void keepToStrip(bool keep); // the logo shrinks, and nothing shows between the bar and a window below it
    void setTeamLogo();
    void setTeamName();
    void setLv();
    void initExp();
    void countCoupons(int from, int to);
    void countFunds(int from, int to);

private:
    void widen();
    double countExp() const; // where the strip stands
    void count(const char* field, TimerId& running, int from, int to, const std::string& unit);

    const double yuanX_; // of the strip of an empty bar
    bool glides_ = true; // only the first gain does
    TimerId couponCount_ = 0, fundCount_ = 0;
};

}
