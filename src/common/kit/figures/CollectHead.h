#pragma once

#include "display/Clip.h"

#include <string>

// A card of the album: a player with his stars and how many cards there are of him, or a team of the real league with how
// much of it is collected. Its owner fills it anew for the next record.
class CollectHead final : public Container {
public:
    void setHead(int playerId, int stars, int cards);
    void updateHead(int playerId, int stars = 0); // his picture only
    void updateInfo(int playerId, int stars, int cards);
    void setPlayerName(const std::string& name = "");

    void setTeamLogo(int teamId);
    void setTeamName(const std::string& name);
    void setRate(const std::string& rate);
    void setFull(bool full = true);

    void lightVisible(bool lit); // it is the chosen one
    void filter(const Ref<Filter>& filter); // any filter greys it, none brings its colours back

    // The owner's own.
    Ref<Counted> data; // a PlayerCardData
    Ref<Counted> cardData; // a MyPlayerCard
    int teamId = 0;
    int index = 0;

private:
    Ref<Clip> head_, team_, light_, full_;
    std::vector<Ref<Clip>> stars_;
};
