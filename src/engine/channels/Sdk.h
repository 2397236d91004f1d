#pragma once

#include "platform/App.h"

#include <optional>

// A native extension for the whole run: the SDK of a store channel, the share dialog, the purchase service. A build carries
// only those of its own channel; a call to any other does nothing.
class Sdk : public Counted {
public:
    // The one of that name, opened when it is first needed.
    static Sdk& of(const std::string& id);
    // Lets all extensions go, at the end of the client.
    static void closeAll();

    explicit Sdk(std::string id)
        : id_(std::move(id))
    {
    }
    bool there();
    // What it answers at once; none when the extension is missing or failed, which is reported.
    std::optional<Value> call(const std::string& operation, const List<Value>& arguments = {});
    // The call that sets it up; a second one in the run does nothing.
    void setUp(const std::string& operation, const List<Value>& arguments = {});

    // How it answers later: what happened, and its data as plain text, a number, JSON or XML.
    Signal<const std::string&, const std::string&> onStatus;

private:
    const std::string id_;
    Ref<Extension> extension_;
    bool ready_ = false;
};

// The SDKs of the Android channels that need nothing of ours between them and their callers.
// clang-format off
inline Sdk& NdCommplatform() { return Sdk::of("NdCommplatform"); }       // 91
inline Sdk& DownJoyPlatform() { return Sdk::of("DownJoyPlatform"); }
inline Sdk& WandoujiaPlatform() { return Sdk::of("WandoujiaPlatform"); }
inline Sdk& Commplatform360() { return Sdk::of("Commplatform360"); }
inline Sdk& XiaoMiPlatform() { return Sdk::of("XiaoMiPlatform"); }
inline Sdk& MuMaYiPlatform() { return Sdk::of("MuMaYiPlatform"); }
inline Sdk& BaoRuanPlatform() { return Sdk::of("BaoRuanPlatform"); }
inline Sdk& YouXiDuoPlatform() { return Sdk::of("YouXiDuoPlatform"); }
inline Sdk& Zen365youPlatform() { return Sdk::of("Zen365youPlatform"); }
inline Sdk& Platform2324() { return Sdk::of("Platform2324"); }
inline Sdk& BaiDuPlatform() { return Sdk::of("BaiDuPlatform"); }
// clang-format on
