#pragma once

#include "records/pk.h"

#include <array>

namespace pk {

// One club of the match. Its records and lists are those of the start record, so a change shows everywhere.
struct Side {
    double id = 0;
    Ref<PKTeamInfoData> info;
    List<Ref<PKPlayerPosData>> players;
    List<Ref<EquiData>> equipment;
    List<Ref<TeamTalentData>> talents;
    List<Ref<TeamGroupData>> groups;

    std::string name() const; // escaped
    Ref<PKPlayerPosData> player(int playerId) const; // none when he is not theirs
};

struct CourtSlot {
    int pos; // the server's code
    std::string pn;
    Ref<PKPlayerPosData> pobj {}; // who stands there, if anybody
};

// One club of the match as it is drawn up now. Only the server's events change it.
struct Team : Side {
    static constexpr int benchSeats = 6, foulsAllowed = 5;

    Team() = default;
    explicit Team(const Side& side);

    std::array<CourtSlot, 5> field {{{3, "C"}, {5, "PF"}, {2, "SF"}, {1, "PG"}, {4, "SG"}}};
    List<Ref<PKPlayerPosData>> bench; // who comes off takes the seat of who goes on

    const CourtSlot* slotOf(int playerId) const; // none: he is not on court
    List<Ref<EquiData>> equipmentOf(int playerId) const;
    void exchange(const Ref<PKPlayerPosData>& a, const Ref<PKPlayerPosData>& b);

    static bool canPlay(const PKPlayerPosData& player); // not injured without treatment, and not on the bench for his fouls
    bool hasSamePlayerInField(int leaving, int coming) const; // a star and his X player may not play together
    // Whom it makes sense to swap with: those who can play the place of one on court, or stand where one from the bench can.
    bool suits(const PKPlayerPosData& picked, const PKPlayerPosData& other) const;
};

}
