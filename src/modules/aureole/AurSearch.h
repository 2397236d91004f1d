#pragma once

#include "common/base/BaseMC.h"
#include "common/base/Renewed.h"
#include "modules/aureole/ask.h"

namespace aureole {

class BatchDialog;
class RingList;
class SearchScene;

// The exploration: five managers, of whom the server names the one who goes next. It lies over the ring screen.
class AurSearch final : public BaseMC {
public:
    AurSearch();
    ~AurSearch() override;

    void opened(); // each time that it has come onto the screen
    void showFEnd(int managerIndex, int madeToday);
    void showAss(int manager);
    void explored(int count, int ringId);
    void clear(); // the scene
    void beClose() override;

private:
    void leftStage() override;
    void askStatus(Value params = Value::emptyTable());
    void showFirstAss();
    void setSeleced(int manager);
    void showScene();
    void rqsSearch();
    void exploreMany(int count);
    void confirm(const std::string& question, Task yes, Task no = {});
    void search(int count, bool single);
    void getRing(int ringId);
    void accept(int cost);
    void showBatch();
    void showList();

    const Ref<SearchScene> scene_;
    Ref<BatchDialog> batch_;
    Ref<RingList> list_;
    int assIndex = 0; // the active manager, from 1
    int leftCount = 0; // explorations made today
    int curMoney = 0, lastMoney = 0; // what the next one costs, and what the user has been asked about
    int found_ = 0; // a ring that was found while this was closed
    bool single_ = true; // the last request came from the scene: a batch may be of one, too
    bool first = false; // the welcome has been spoken, and no ring found since
    bool visited_ = false;
    bool current_ = false; // the status tells of the last exploration
    Renewed madeToday_ {ask};
    Ref<Counted> asked_; // the open question, which names a price
};

}
