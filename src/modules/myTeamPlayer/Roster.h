#pragma once

#include "records/catalogue.h"
#include "records/roster.h"

#include <array>

namespace myTeamPlayer {

// A kind of equipment that has a slot on a player.
struct EquKind {
    int type;
    const char* word;
};
inline constexpr std::array<EquKind, 5> equKinds {{{1, "head"}, {2, "hand"}, {4, "body"}, {5, "foot"}, {6, "shoe"}}};

// The club whose players are shown: the own one, as the stores have it now, or the record of another.
class Roster {
public:
    Roster() = default;
    explicit Roster(Ref<TeamPlayerList> other)
        : oppTeam(std::move(other))
    {
    }

    bool isMe() const { return !oppTeam; }
    Ref<TeamPlayerData> getPlayerDataById(int playerId) const;
    // The dearest first, but an X player before them all.
    List<Ref<TeamPlayerData>> inOrder() const;
    // Of these players first those who play the position ("pg"), then the others.
    static List<Ref<TeamPlayerData>> preferring(const std::string& position, const List<Ref<TeamPlayerData>>& players);
    Ref<EquiData> worn(int playerId, int type) const;

    // What equipment and talents add to a player's ratings, as red markup; empty where they add nothing.
    struct Gains {
        std::string attack, defence;
    };
    Gains gains(int playerId) const;

    // His row of the catalogue; a blank one when it lacks him.
    static Ref<PlayerData> catalogued(int playerId);

private:
    const List<Ref<TeamPlayerData>>& teamPlayers() const;

    Ref<TeamPlayerList> oppTeam;
};

// Why a player of the own club may not wear an article: the key of the text, or none.
const char* refusalToWear(int playerId, int equiId);

}
