/*
 * Cuts the braces off the config and splits the rest at its commas, so level 2 of "{1%,2%,3%}"
 * puts "2%" into the info.
 */
#include "common/stores/TalentConfig.h"

#include "platform/Text.h"

std::string TalentConfig::value(int level) const
{
    const std::vector<std::string> values = text::split(std::string_view(config).substr(1, config.size() - 2), ",");
    return level >= 1 && level <= static_cast<int>(values.size()) ? values[level - 1] : "";
}

std::string TalentConfig::getInfo(bool next) const
{
    return text::replaced(info, "_", value(next ? curGrade + 1 : curGrade));
}
