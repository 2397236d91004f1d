#include "engine/link/FrameReader.h"

#include <zlib.h>

#include <memory>

namespace {

std::int32_t numberAt(const char* bytes)
{
    std::uint32_t number = 0;
    for (int i = 0; i < 4; ++i)
        number = number << 8 | static_cast<unsigned char>(bytes[i]);
    return static_cast<std::int32_t>(number);
}

std::optional<Bytes> unpacked(std::string_view packed)
{
    z_stream stream {};
    if (inflateInit(&stream) != Z_OK)
        throw std::bad_alloc();
    const std::unique_ptr<z_stream, int (*)(z_stream*)> ending(&stream, inflateEnd);
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(packed.data()));
    stream.avail_in = static_cast<uInt>(packed.size());
    Bytes whole;
    char piece[65536];
    for (int state = Z_OK; state != Z_STREAM_END;) {
        stream.next_out = reinterpret_cast<Bytef*>(piece);
        stream.avail_out = sizeof piece;
        state = inflate(&stream, Z_NO_FLUSH);
        if (state != Z_OK && state != Z_STREAM_END)
            return std::nullopt;
        whole.append(piece, sizeof piece - stream.avail_out);
        if (whole.size() > FrameReader::most)
            throw FrameReader::Broken("a frame that unpacks to more than 64 MiB");
    }
    return whole;
}

}

std::optional<int> FrameReader::percent() const
{
    const std::size_t waiting = pending_.size() - at_;
    if (waiting == 0)
        return std::nullopt;
    if (!greeted_ || waiting < headerSize)
        return 0;
    return static_cast<int>(100.0 * static_cast<double>(waiting - headerSize) / numberAt(pending_.data() + at_));
}

void FrameReader::add(std::string_view bytes)
{
    pending_ += bytes;
}

std::optional<Frame> FrameReader::next()
{
    if (!greeted_ && pending_.size() >= greetingSize) {
        greeted_ = true;
        at_ = greetingSize;
    }
    const char* const header = pending_.data() + at_;
    const std::size_t waiting = pending_.size() - at_;
    if (greeted_ && waiting >= headerSize) {
        const std::int32_t size = numberAt(header);
        if (size < 0 || static_cast<std::size_t>(size) > most)
            throw Broken("a frame that claims " + std::to_string(size) + " bytes");
        if (waiting - headerSize >= static_cast<std::size_t>(size)) {
            const std::string_view payload(header + headerSize, static_cast<std::size_t>(size));
            at_ += headerSize + payload.size();
            return Frame {
                numberAt(header + 4), numberAt(header + 8), header[12] == 1 ? unpacked(payload) : Bytes(std::string(payload))};
        }
    }
    if (at_ > 0)
        pending_ = pending_.substr(at_); // gives back the room that large frames took
    at_ = 0;
    return std::nullopt;
}
