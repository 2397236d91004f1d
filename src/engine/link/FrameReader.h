#pragma once

#include "platform/Value.h"

#include <optional>
#include <stdexcept>

// A message from the game server.
struct Frame {
    int type = 0;
    int requestId = 0; // 0: nobody asked for it
    std::optional<Bytes> payload; // none: it was packed and can't be unpacked
};

// Cuts what arrives on one connection into frames: a greeting that nobody reads, then frame after frame of
// [size][type][request id][packed: 1] and the payload, numbers of 4 bytes with the highest first.
class FrameReader {
public:
    static constexpr std::size_t greetingSize = 111, headerSize = 13;
    static constexpr std::size_t most = 64u << 20; // bytes of a payload, packed or not

    struct Broken : std::runtime_error {
        using std::runtime_error::runtime_error;
    };

    void add(std::string_view bytes);
    // The next frame that is whole; none until more has arrived. Throws Broken when the connection can't go on.
    std::optional<Frame> next();
    // How much of a frame is there, in percent, while it arrives.
    std::optional<int> percent() const;

private:
    std::string pending_;
    std::size_t at_ = 0; // what stands before it was handed out
    bool greeted_ = false;
};
