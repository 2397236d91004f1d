#pragma once

#include "framework/Facade.h"

// Names the files that the shell reads at its start.
class EngineProxy final : public Proxy {
public:
    static constexpr const char* NAME = "engineProxy";
    EngineProxy()
        : Proxy(NAME)
    {
    }
    static std::string getLang() { return "all.js"; }
    static std::string getVersion() { return "version.js"; }
};
