#pragma once

#include "platform/App.h"
#include "platform/Json.h"

// Plays an extension of the device: it notes each call as "operation[arguments]" and answers what the test says.
class StandIn final : public Extension {
public:
    // As long as somebody holds this one, the client finds it under the id.
    static Ref<StandIn> provide(const std::string& id)
    {
        const Ref<StandIn> one = make<StandIn>();
        Extension::provide(id, [one = Weak<StandIn>(one)] { return one.lock(); });
        return one;
    }
    Value call(const std::string& operation, const List<Value>& arguments) override
    {
        if (fails)
            throw std::runtime_error("the SDK failed");
        calls.push_back(operation + json::write(arguments));
        return answers[operation];
    }
    bool fails = false;
    std::vector<std::string> calls;
    Value answers;
};
