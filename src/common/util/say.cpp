#include "common/util/say.h"

#include "common/Global.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace say {

namespace {

std::string withUnit(double amount, const char* unit)
{
    return text::ofNumber(amount) + Global::word(unit);
}

}

std::string millions(double amount)
{
    return withUnit(amount, "Million");
}

std::string lowestPrice(int amount)
{
    return Global::word("lowPrice") + (amount == 0 ? "--" : millions(amount));
}

std::string record(int wins, int losses, const char* between)
{
    return withUnit(wins, "Win") + between + withUnit(losses, "Loss");
}

std::string hoursLeft(int seconds)
{
    return withUnit(seconds / 3600, "Hour") + withUnit(seconds / 60 % 60, "Minute") + withUnit(seconds % 60, "Second");
}

std::string usedOf(int used, int allowed)
{
    return ObjUtil::swapColor(std::to_string(used) + "/" + std::to_string(allowed), used < allowed ? "#00ff00" : "#ff0000");
}

std::string withBonus(double rating, double bonus)
{
    return text::ofNumber(rating) + (bonus > 0 ? ObjUtil::swapColor("+" + text::ofNumber(bonus), "#ff0000") : "");
}

}
