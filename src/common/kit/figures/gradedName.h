#pragma once

#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

// Plain words as markup, in the colour of a player's grade.
inline std::string graded(const PlayerData& player, const std::string& words)
{
    return ObjUtil::swapColor(text::escaped(words), Player::getColorByGrade(player.grade));
}

inline std::string gradedName(const PlayerData& player)
{
    return graded(player, player.shortName);
}
