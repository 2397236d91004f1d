#include "platform/Json.h"

#include <cstdint>

// Any text is JSON or is refused, and what is written of it reads the same again.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    std::string written;
    try {
        written = json::write(json::read({reinterpret_cast<const char*>(data), size}));
    } catch (const std::runtime_error&) {
        return 0;
    }
    if (json::write(json::read(written)) != written)
        __builtin_trap();
    return 0;
}
