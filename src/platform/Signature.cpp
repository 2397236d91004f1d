#include "platform/Signature.h"

#include <sodium.h>

#include <array>
#include <fstream>

namespace signature {

namespace {

template <std::size_t size>
bool readHex(std::string_view hex, std::array<unsigned char, size>& into)
{
    std::size_t length = 0;
    return !hex.empty() && sodium_hex2bin(into.data(), size, hex.data(), hex.size(), " \r\n", &length, nullptr) == 0
        && length == size;
}

}

bool holds(const std::string& path, std::string_view signature, std::string_view publicKey)
{
    std::array<unsigned char, crypto_sign_BYTES> claimed;
    std::array<unsigned char, crypto_sign_PUBLICKEYBYTES> key;
    std::ifstream file(path, std::ios::binary);
    if (sodium_init() < 0 || !file || !readHex(signature, claimed) || !readHex(publicKey, key))
        return false;
    crypto_sign_state state;
    crypto_sign_init(&state);
    std::array<char, 1 << 16> piece;
    while (file.read(piece.data(), piece.size()).gcount() > 0)
        crypto_sign_update(&state, reinterpret_cast<const unsigned char*>(piece.data()), static_cast<std::size_t>(file.gcount()));
    return !file.bad() && crypto_sign_final_verify(&state, claimed.data(), key.data()) == 0;
}

}
