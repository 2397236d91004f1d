#pragma once

#include <optional>
#include <string>

std::string serviceName(int service); // "27 FIREPLAYER"
std::optional<int> serviceCalled(const std::string& name);
