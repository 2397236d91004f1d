#pragma once

#include "engine/channels/Sdk.h"

// The names of the share extension's operations.
struct ShareToolFunc {
    static constexpr const char* InitSDK = "InitSDKNative";
    static constexpr const char* Authorize = "AuthorizeNative";
    static constexpr const char* GetSupportType = "GetSupportTypeNative";
    static constexpr const char* GetInfo = "GetInfoNative";
    static constexpr const char* Share = "ShareNative";
};

// What it reports.
struct ShareToolEvent {
    static constexpr const char* TryCatchException_Error = "TryCatchException_Error";
    static constexpr const char* Authorize_Complete = "Authorize_Complete";
    static constexpr const char* Authorize_Cancel = "Authorize_Cancel";
    static constexpr const char* Authorize_Error = "Authorize_Error";
    static constexpr const char* GetSupportType_Complete = "GetSupportType_Complete"; // the media's ids, joined by "|"
    static constexpr const char* Share_Complete = "Share_Complete";
    static constexpr const char* Share_Cancel = "Share_Cancel";
    static constexpr const char* Share_Error = "Share_Error";
    static constexpr const char* Share_Weixin = "Share_Weixin";
    static constexpr const char* Gift_Json = "Gift_Json";
    static constexpr const char* Gift_Success = "Gift_Success";
    static constexpr const char* Gift_Failed = "Gift_Failed";
    static constexpr const char* Gift_Http_Error = "Gift_Http_Error";
    static constexpr const char* GetInfo_Json = "GetInfo_Json";
    static constexpr const char* GetInfo_Success = "GetInfo_Success"; // JSON; `data` lists the media shared to already
    static constexpr const char* GetInfo_Failed = "GetInfo_Failed";
    static constexpr const char* GetInfo_Http_Error = "GetInfo_Http_Error";
};

// The looks of the share dialog.
struct UIType {
    static constexpr const char* IOS_LIKE = "IOS_LIKE";
    static constexpr const char* DEFAULT = "DEFAULT";
};

// Where one can share to.
struct MediaType {
    static constexpr const char* SINAWEIBO = "sinaweibo";
    static constexpr const char* QQWEIBO = "qqweibo";
    static constexpr const char* QZONE = "qqdenglu";
    static constexpr const char* QQFRIEND = "qqfriend";
    static constexpr const char* WEIXIN = "weixin";
    static constexpr const char* WEIXIN_TIMELINE = "weixin_timeline";
    static constexpr const char* KAIXIN = "kaixin";
    static constexpr const char* RENREN = "renren";
    static constexpr const char* BAIDU = "baidu";
    static constexpr const char* TIEBA = "tieba";
    static constexpr const char* TAOBAO = "taobao";
    static constexpr const char* ZHIFUBAO = "zhifubao";
    static constexpr const char* GOOGLE = "google";
    static constexpr const char* DOUBAN = "douban";
    static constexpr const char* FEIXIN = "feixin";
    static constexpr const char* WANGYI = "wangyi";
    static constexpr const char* YOUDAO_NOTE = "youdao_note";
    static constexpr const char* SOHUWEIBO = "sohuweibo";
    static constexpr const char* TIANYA = "tianya";
    static constexpr const char* EMAIL = "email";
    static constexpr const char* SMS = "sms";

    // The name that people know it by; empty for an id that is none of these.
    static std::string toString(std::string_view id);
};

// The social share dialog of the Android builds. An operation gives false when it failed or the build has no such dialog.
struct ShareTool {
    static Sdk& getInstance() { return Sdk::of("com.share.ane"); }

    static bool initSDK(const std::string& uiType = UIType::IOS_LIKE) { return call(ShareToolFunc::InitSDK, {uiType}); }
    static bool Authorize(const std::string& mediaType) { return call(ShareToolFunc::Authorize, {mediaType}); }
    static bool getSupportType() { return call(ShareToolFunc::GetSupportType, {}); }
    static bool getInfo(const std::string& userid, const std::string& gameZone, const std::string& actId)
    {
        return call(ShareToolFunc::GetInfo, {userid, gameZone, actId});
    }
    static bool share(const std::string& userid, const std::string& gameZone, const std::string& actId, const std::string& title,
        const std::string& content, const std::string& linkUrl, const std::string& imageUri, const Value& mediaTypes,
        bool editable = false)
    {
        return call(ShareToolFunc::Share, {userid, gameZone, actId, title, content, linkUrl, imageUri, mediaTypes, editable});
    }

private:
    static bool call(const char* operation, const List<Value>& arguments)
    {
        return getInstance().call(operation, arguments).has_value();
    }
};
