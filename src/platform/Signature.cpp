/*
 * Checks a file's detached signature and yields the version number it was signed with. File name
 * and number are hashed ahead of the content, so a renamed file or an altered number fails just as
 * altered content does.
 */
#include "platform/Signature.h"

#include "platform/Text.h"

#include <sodium.h>

#include <array>
#include <fstream>

namespace signature {

namespace {

template <std::size_t size>
bool readHex(std::string_view hex, std::array<unsigned char, size>& into)
{
    std::size_t length = 0;
    // A signature takes 128 digits and a key 64. Shorter input decodes without an error, hence the
    // comparison of the length.
    return !hex.empty() && sodium_hex2bin(into.data(), size, hex.data(), hex.size(), " \r\n", &length, nullptr) == 0
        && length == size;
}

}

int versionOf(const std::string& path, std::string_view signedAs, std::string_view publicKey)
{
    const std::size_t end = std::min(signedAs.find(' '), signedAs.size());
    const std::string number(signedAs.substr(0, end)), name = path.substr(path.rfind('/') + 1);
    std::array<unsigned char, crypto_sign_BYTES> claimed;
    std::array<unsigned char, crypto_sign_PUBLICKEYBYTES> key;
    std::ifstream file(path, std::ios::binary);
    if (sodium_init() < 0 || !file || !readHex(signedAs.substr(end), claimed) || !readHex(publicKey, key))
        return 0;
    crypto_sign_state state;
    crypto_sign_init(&state);
    const auto add = [&state](const char* bytes, std::size_t size) {
        crypto_sign_update(&state, reinterpret_cast<const unsigned char*>(bytes), size);
    };
    const std::string head = name + "\n" + number + "\n";
    add(head.data(), head.size());
    std::array<char, 1 << 16> piece;
    // The last, partial read fails but still counts its bytes: 100000 bytes come as 65536, then
    // 34464, then 0, which ends the loop.
    while (file.read(piece.data(), piece.size()).gcount() > 0)
        add(piece.data(), static_cast<std::size_t>(file.gcount()));
    const bool good = !file.bad() && crypto_sign_final_verify(&state, claimed.data(), key.data()) == 0;
    return good ? text::toInt(number) : 0;
}

}
