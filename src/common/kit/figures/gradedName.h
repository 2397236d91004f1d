#pragma once

#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

// A player's short name as markup, in the colour of his grade.
inline std::string gradedName(const PlayerData& player)
{
    return ObjUtil::swapColor(text::escaped(player.shortName), Player::getColorByGrade(player.grade));
}
