/*
 * Finds out which marker files exist and writes the result to Global, where the channel classes
 * look it up. findChannel goes through the whole table first, then lan.js, and builds the
 * addresses last because they depend on both. Without a marker the values already in Global stay.
 */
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
    // A row that leaves this empty does not touch Global::youxiduoVer.
    const char* subChannel = "";
};

// Where several files stand, the last one wins.
const Marker markers[] = {
    {"iosApp.js", channel::own, device::ios, "APP版1.0.", 16},
    {"ios91.js", channel::nd91, device::ios, "91版1.0.", 18},
    {"iosPP.js", channel::pp, device::ios, "PP助手版1.0.", 18},
    {"iosUC.js", channel::uc, device::ios, "UC版1.0.", 18},
    {"iosDJ.js", channel::downjoy, device::ios, "当乐版1.0.", 18},
    {"anDJ.js", channel::downjoy, device::android, "当乐版0.0.", 10},
    {"iosQB.js", channel::iosEdition, device::ios, "岚汐版1.0.", 18},
    {"an5P.js", channel::publishing, device::android, "版本号 0.0.", 11},
    {"an91.js", channel::nd91, device::android, "91版0.0.", 10},
    {"anUC.js", channel::uc, device::android, "UC版0.0.", 10},
    {"anWDJ.js", channel::wandoujia, device::android, "豌豆荚版0.0.", 10},
    {"an360.js", channel::qihoo360, device::android, "360版0.0.", 10},
    {"anmi.js", channel::xiaomi, device::android, "小米版0.0.", 10},
    {"anANT.js", channel::muMaYi, device::android, "木蚂蚁版0.0.", 10},
    {"anBR.js", channel::baoRuan, device::android, "宝软版0.0.", 10},
    {"anYXDa014.js", channel::youxiduo, device::android, "游戏多版0.0.", 10, "A014"},
    {"anYXDa017.js", channel::youxiduo, device::android, "游戏多版0.0.", 10, "A017"},
    {"anYXDa018.js", channel::youxiduo, device::android, "游戏多版0.0.", 10, "A018"},
    {"an365You.js", channel::zen365, device::android, "365游0.0.", 10, "365A"},
    {"an2324.js", channel::site2324, device::android, "2324版0.0.", 10},
    {"anBaidu.js", channel::baidu, device::android, "百度版0.0.", 10},
};

bool marked(const char* file)
{
    return files::exists(files::application(file));
}

}

void findChannel()
{
    // There is no break, so the order of the table decides: with iosApp.js and iosUC.js both
    // present the channel ends as uc, because its row comes later.
    for (const Marker& marker : markers) {
        if (!marked(marker.file))
            continue;
        Global::flg = marker.channel;
        Global::deviceType = marker.device;
        // For iosApp.js the label "APP版1.0." and the number 16 give "APP版1.0.16".
        Global::versionLogin = marker.label + std::to_string(marker.number);
        if (*marker.subChannel)
            Global::youxiduoVer = marker.subChannel;
    }
    if (marked("lan.js"))
        Global::internet = false;

    Global::loginURL = Global::internet ? Global::web + "/apple/padLogin" : Global::LAN_loginURL;
    Global::regURL = Global::internet ? Global::web + "/newUser/padReg" : Global::LAN_regURL;
    // Needs the final channel: own accounts have a shard page to themselves, the other channels
    // share one.
    Global::shardURL = Global::web + (Global::flg == channel::own ? "/apple/getShard" : "/new91/getShard");
}
