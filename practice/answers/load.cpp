#include "platform/Json.h"
#include "practice/Messages.h"
#include "practice/World.h"

namespace practice {

namespace {

// What is the same for every club.
const std::string& catalogues()
{
    const auto part = [](const char* field, const char* file) {
        return encode("LoadInfoList", std::string("{\"") + field + "\":" + data(file) + "}");
    };
    static const std::string bytes = part("otherData", "items") + part("otherData", "equipment")
        + part("otherData", "tournaments") + part("playerRingConfigList", "rings");
    return bytes;
}

Reply firstLoad(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    if (!club)
        return {"LoadInfoList", Bytes(merged("LoadInfoList", catalogues()))};
    Value load = {{"otherData", {{"myPropsList", club.items()}}}, {"teamInfo", club.all["teamInfo"]},
        {"friendList", {{"friendList", club.friends()}}},
        {"statData", {{"pkStat", 0}, {"missionIsOk", false}, {"giftStep", 0}, {"giftLastTime", 0}}}, {"leagueTopic", ""},
        {"activeData", {{"sysAtvDataList", List<Value>()}}}, {"systemTime", guest.server.now()}, {"bottle", club.all["bottle"]},
        {"wareHouseTime", ""}};
    load = load.copy();
    OnLoad::run(club, load);
    guest.server.later(0, [club] { OnLogin::run(club); });
    return {"LoadInfoList", Bytes(merged("LoadInfoList", catalogues() + encode("LoadInfoList", json::write(load))))};
}

Reply deviceNoted(Guest&, const Value&)
{
    return done();
}

const Answers answers = {
    {Service::SEND_DVICEID, deviceNoted},
    {Service::LOADERDATA, firstLoad},
};

}
}
