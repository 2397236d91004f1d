// Whatever a game server sends, in whatever pieces it arrives: the same frames come out, or the same refusal.
// The first byte is the size of a piece.
#include "engine/link/FrameReader.h"

#include <cstdlib>

namespace {

std::string read(std::string_view bytes, std::size_t piece)
{
    FrameReader reader;
    reader.add(std::string(FrameReader::greetingSize, ' '));
    std::string all;
    try {
        for (std::size_t at = 0; at < bytes.size(); at += piece) {
            reader.add(bytes.substr(at, piece));
            while (const auto frame = reader.next())
                all += std::to_string(frame->type) + " " + std::to_string(frame->requestId) + " "
                    + frame->payload.value_or(Bytes("?", 1)) + "\n";
        }
    } catch (const FrameReader::Broken&) {
        all += "broken";
    }
    return all;
}

}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    if (size < 2)
        return 0;
    const std::string_view bytes(reinterpret_cast<const char*>(data) + 1, size - 1);
    if (read(bytes, bytes.size()) != read(bytes, data[0] + 1u))
        std::abort();
    return 0;
}
