/*
 * Passes each operation by name to one shared Sdk, which opens the extension when it is first
 * needed. What call() returns is dropped here, so a caller learns the outcome only by listening to
 * onStatus of getInstance().
 */
#pragma once

#include "engine/channels/Sdk.h"

// The publishing platform's extension. It answers "login_result" and "pay_result" with XML.
struct AndroidFplom {
    static Sdk& getInstance() { return Sdk::of("com.pokt.ane.androidFplom"); }

    static void FplomInit(const std::string& appid, const std::string& appkey)
    {
        getInstance().call("FplomInit", {appid, appkey});
    }
    static void FplomInserver(const std::string& server) { getInstance().call("FplomInserver", {server}); }
    static void FplomLogin() { getInstance().call("FplomLogin"); }
    static void FplomLogout() { getInstance().call("FplomLogout"); }
    static void FplomPay(int money, const std::string& extrainfo, const std::string& sid)
    {
        getInstance().call("FplomPay", {money, extrainfo, sid});
    }
};
