#include "common/base/tell.h"

#include "common/Global.h"

void tell(const std::string& module, const std::string& notification, const Value& body, const std::string& type)
{
    if (Global::facade)
        Global::facade->routeNotification(notification, body, type, module == "*" ? module : module + "/*");
}
