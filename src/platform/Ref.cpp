#include "platform/Ref.h"

#include <cxxabi.h>

#include <cstdlib>
#include <string>

Counted::~Counted()
{
    if (!life_)
        return;
    life_->over = true;
    if (life_->watchers == 0)
        delete life_;
}

detail::Life* Counted::watch() const
{
    if (!life_)
        life_ = new detail::Life {0, false};
    return life_;
}

std::string plainTypeName(const char* mangled)
{
    int status = 0;
    char* plain = abi::__cxa_demangle(mangled, nullptr, nullptr, &status);
    std::string name = status == 0 ? plain : mangled;
    std::free(plain);
    return name;
}

void nothingHere(const char* type)
{
    throw std::logic_error("no " + plainTypeName(type) + " here");
}
