#pragma once

#include "common/base/View.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/main/BuffRow.h"

namespace hub {

// What is going on for the club: a strip of icons for events and services, its timed bonuses, and the button that leads to
// its running match.
//
// The icons are made once, for the events that run at the login. Their levels count when the strip is laid out.
class StatusBar final : public View {
public:
    StatusBar();

    void addIcon(const std::string& key, const Ref<Clip>& icon); // in place of the one before; its place is that of its key
    void removeIcon(const std::string& key = ""); // without a key it only lays the strip out again
    void updateServicePropStatus() { buffs_->update(); }
    void setPkBtnStatus();
    void show(bool shown); // with the match button

private:
    void addChannelIcon();
    void addShareIcon();
    void layOut();

    const Ref<TouchScrollPane> strip_;
    const Ref<BuffRow> buffs_;
    std::map<std::string, Ref<Clip>> icons_;
    Ref<View> pkBtn_; // lies under the home screen
};

}
