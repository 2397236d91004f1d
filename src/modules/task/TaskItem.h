#pragma once

#include "common/base/View.h"
#include "common/stores/MissionConfig.h"
#include "records/missions.h"

namespace task {

// The card of one mission. It is filled again and again.
class TaskItem final : public View {
public:
    TaskItem();

    void setData(const Ref<MissionData>& record);
    static double getRate(const MissionData& record); // of its reward class

    Ref<MissionData> data;
    Ref<MissionConfig> config;

private:
    void showRewards();
    void showItems();
    void showStamp();

    Ref<Clip> stamp_;
};

}
