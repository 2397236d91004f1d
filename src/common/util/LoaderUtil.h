#pragma once

#include "common/base/Module.h"

#include <functional>
#include <string>

// Makes modules by name, and calls the account server.
struct LoaderUtil {
    using Ready = std::function<void(Ref<Module>)>;
    using Reply = std::function<void(const std::string&)>;
    using Failed = std::function<void(const std::string& problem)>;

    // Gets the open module of a name, or makes it; its first letter may be in either case. A name that no module has does
    // nothing. All is done when the call returns.
    static void loadModule(
        const std::string& name, const Ref<Container>& parent = nullptr, Ready onComplete = {}, bool noAdd = false);
    // The same without placing it; the name exactly as in the table of modules.
    static void createModule(const std::string& name, Ready callback);

    // Addresses without a scheme are the application's own files. A call that fails tells so, and the loading overlay that
    // it showed closes.
    static void httpReq(
        const std::string& name, Reply callBack, bool isrand = true, bool showLoading = false, Failed failed = {});
    static void postReq(
        const std::string& url, Value params = {}, Reply callBack = {}, bool showLoading = false, Failed failed = {});
};
