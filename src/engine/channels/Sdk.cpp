/*
 * Keeps one Sdk per name and opens its native extension at the first call. Answers of the
 * extension are relayed through onStatus, so listeners can register before it is open.
 */
#include "engine/channels/Sdk.h"

#include "platform/Loop.h"

namespace {

std::map<std::string, Ref<Sdk>>& opened()
{
    // Never destroyed by itself; closeAll empties it at a chosen moment instead.
    static auto* opened = new std::map<std::string, Ref<Sdk>>;
    return *opened;
}

}

Sdk& Sdk::of(const std::string& id)
{
    Ref<Sdk>& sdk = opened()[id];
    if (!sdk)
        sdk = make<Sdk>(id);
    return *sdk;
}

void Sdk::closeAll()
{
    opened().clear();
}

bool Sdk::there()
{
    // A failed opening is tried again at the next call.
    if (!extension_ && (extension_ = Extension::open(id_)))
        extension_->onStatus.add(this, [this](const std::string& code, const std::string& level) { onStatus(code, level); });
    return static_cast<bool>(extension_);
}

std::optional<Value> Sdk::call(const std::string& operation, const List<Value>& arguments)
{
    if (!there())
        return std::nullopt;
    try {
        return extension_->call(operation, arguments);
    } catch (...) {
        report(id_ + " " + operation + ": " + currentProblem());
        return std::nullopt;
    }
}

void Sdk::setUp(const std::string& operation, const List<Value>& arguments)
{
    // Marked before the call, so a set-up that fails is not repeated either.
    if (!std::exchange(ready_, true))
        call(operation, arguments);
}
