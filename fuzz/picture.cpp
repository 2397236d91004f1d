#include "platform/Pixels.h"

#include <cstdint>

// Whatever an image server sends is a picture of a bearable size, or none.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    const Ref<Pixels> picture = Pixels::decode({reinterpret_cast<const char*>(data), size});
    if (picture && std::int64_t(picture->width()) * picture->height() > 4'000'000)
        __builtin_trap();
    return 0;
}
