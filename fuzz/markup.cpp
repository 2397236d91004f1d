#include "display/Markup.h"

#include <cstdint>

// Any text can be read as markup, and what is written of it reads the same again.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    static const TextFormat base;
    const auto runs = readMarkup({reinterpret_cast<const char*>(data), size}, base);
    std::size_t characters = 0;
    for (const TextRun& run : runs)
        characters += run.text.size();
    if (characters > size)
        __builtin_trap(); // it never grows
    std::u32string before, after;
    for (const TextRun& run : runs)
        before += run.text;
    for (const TextRun& run : readMarkup(writeMarkup(runs, base), base))
        after += run.text;
    if (before != after)
        __builtin_trap();
    return 0;
}
