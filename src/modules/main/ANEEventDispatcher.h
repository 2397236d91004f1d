#pragma once

#include "engine/channels/Sdk.h"

// The extension of the Android builds that stands before the system's package installer. Its status events are those of ins().
struct ANEEventDispatcher {
    static Sdk& ins() { return Sdk::of("com.ane.apk"); }

    // Only the system knows the certificate of the installed application. Without an answer, it is not the same.
    static bool signedLikeApplication(const std::string& path)
    {
        return ins().call("verifyApkNative", {path}).value_or(false) == Value(true);
    }
    static void installerApk(const std::string& path) { ins().call("installerApkNative", {path}); }
};
