#pragma once

#include "common/base/View.h"
#include "common/stores/NpcConfig.h"

namespace npc {

// A team on a map: its emblem on the map's place "txt" + logo, and its name below.
class NpcItem final : public View {
public:
    static Ref<NpcItem> addTo(View& map, int logo, const std::string& teamName);
    NpcItem(int logo, double size, const std::string& teamName); // about its origin

    enum class State { open, beaten, locked, deserted };
    void show(State state);
    void offer(Task tapped); // it can be tapped, and grows under the pointer

    Ref<NpcConfig> config; // none: this tour has no such team
    bool isPk = false; // it cannot be challenged

private:
    void grow(double by);

    Ref<Clip> logomc_;
    double size_;
};

}
