#pragma once

#include <string>

namespace signature {

// Whether the file was signed by the owner of the public key: Ed25519ph, signature and key in hexadecimal. False for
// whatever cannot be read.
bool holds(const std::string& path, std::string_view signature, std::string_view publicKey);

}
