#pragma once

#include "engine/channels/Sdk.h"

// The UC channel's way to its SDK. The SDK reports everything, the login's session id among it, as one kind of event.
struct UCSDKPlatform {
    static constexpr const char* EVENT_TYPE_UCGameSDKCallback = "UCGameSDKCallback";
    static Sdk& getSdk() { return Sdk::of("UCGameSDK"); }
};
