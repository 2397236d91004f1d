#include "drive/serviceNames.h"

#include <algorithm>

namespace {

constexpr std::pair<int, const char*> services[] = {
#include "services.inc"
};

}

std::string serviceName(int service)
{
    const auto found = std::ranges::find(services, service, &std::pair<int, const char*>::first);
    return std::to_string(service) + (found == std::end(services) ? "" : std::string(" ") + found->second);
}

std::optional<int> serviceCalled(const std::string& name)
{
    for (const auto& [number, called] : services)
        if (name == called)
            return number;
    return {};
}
