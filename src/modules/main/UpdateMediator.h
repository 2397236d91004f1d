#pragma once

#include "modules/main/SubMediator.h"
#include "modules/main/Update.h"

namespace hub {

// Asks the account server for a newer version at each login. Its icon offers it, shows how far it has come, and installs it.
class UpdateMediator final : public SubMediator {
public:
    static constexpr const char* NAME = "updateMediator";
    explicit UpdateMediator(const Ref<MainBack>& view);
    void onRegister() override;

private:
    void check(
        const std::string& page, Value form, void (UpdateMediator::*found)(const std::string& files, const std::string& message));
    void takeActivityVersion(const std::string&, const std::string& version);
    void offer(const std::string& addresses, const std::string& description);
    void tapped();
    void download();
    void showProgress(double bytes, double total);
    void arrived();
    void fail(const std::string& why);
    void askToInstall(const std::string& package);
    void install(const std::string& package) const;
    void showState(const std::string& state) const; // in place of the icon's caption; empty: none

    Ref<Update> update_;
    std::string description_;
    Ref<View> icon_;
    bool downloading_ = false;
    double loaded_ = 0, total_ = 0; // bytes
};

}
