#pragma once

#include <string>

namespace signature {

// The number of the version as which the owner of the public key signed the file; 0 when he did not, or something cannot be
// read. `signedAs` is that number, a space and the signature in hexadecimal, as is the key. It is an Ed25519ph one, of the
// file's name, a line feed, the number, a line feed and the content.
int versionOf(const std::string& path, std::string_view signedAs, std::string_view publicKey);

}
