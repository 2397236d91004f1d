#include "engine/channels/Channel.h"

#include "common/Global.h"
#include "platform/Files.h"

namespace {

struct Marker {
    const char* file;
    int channel;
    int device;
    const char* label;
    int number;
    const char* subChannel = "";
};

// Where several files stand, the last one wins.
const Marker markers[] = {
    {"iosApp.js", 1, 1, "APP版1.0.", 16},
    {"ios91.js", 2, 1, "91版1.0.", 18},
    {"iosPP.js", 4, 1, "PP助手版1.0.", 18},
    {"iosUC.js", 5, 1, "UC版1.0.", 18},
    {"iosDJ.js", 6, 1, "当乐版1.0.", 18},
    {"anDJ.js", 6, 2, "当乐版0.0.", 10},
    {"iosQB.js", 7, 1, "岚汐版1.0.", 18},
    {"an5P.js", 8, 2, "版本号 0.0.", 11},
    {"an91.js", 2, 2, "91版0.0.", 10},
    {"anUC.js", 5, 2, "UC版0.0.", 10},
    {"anWDJ.js", 10, 2, "豌豆荚版0.0.", 10},
    {"an360.js", 11, 2, "360版0.0.", 10},
    {"anmi.js", 12, 2, "小米版0.0.", 10},
    {"anANT.js", 13, 2, "木蚂蚁版0.0.", 10},
    {"anBR.js", 14, 2, "宝软版0.0.", 10},
    {"anYXDa014.js", 15, 2, "游戏多版0.0.", 10, "A014"},
    {"anYXDa017.js", 15, 2, "游戏多版0.0.", 10, "A017"},
    {"anYXDa018.js", 15, 2, "游戏多版0.0.", 10, "A018"},
    {"an365You.js", 16, 2, "365游0.0.", 10, "365A"},
    {"an2324.js", 17, 2, "2324版0.0.", 10},
    {"anBaidu.js", 18, 2, "百度版0.0.", 10},
};

bool marked(const char* file)
{
    return files::exists(files::application(file));
}

}

void findChannel()
{
    for (const Marker& marker : markers) {
        if (!marked(marker.file))
            continue;
        Global::flg = marker.channel;
        Global::deviceType = marker.device;
        Global::versionLogin = marker.label + std::to_string(marker.number);
        if (*marker.subChannel)
            Global::youxiduoVer = marker.subChannel;
    }
    if (marked("lan.js"))
        Global::internet = false;

    Global::loginURL = Global::internet ? Global::web + "/apple/padLogin" : Global::LAN_loginURL;
    Global::regURL = Global::internet ? Global::web + "/newUser/padReg" : Global::LAN_regURL;
    Global::shardURL = Global::web + (Global::flg == 1 ? "/apple/getShard" : "/new91/getShard");
}
