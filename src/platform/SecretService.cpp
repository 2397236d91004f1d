#include "platform/SecretService.h"

#include <libsecret/secret.h>
#include <sodium.h>

namespace {

const SecretSchema schema = [] {
    SecretSchema made {};
    made.name = "lanxing.PasswordKey";
    made.attributes[0] = {"folder", SECRET_SCHEMA_ATTRIBUTE_STRING};
    return made;
}();

// An error is none of the caller's business, only that there was one.
struct Problem {
    ~Problem() { g_clear_error(&error); }
    explicit operator bool() const { return error != nullptr; }
    GError* error = nullptr;
};

// Whether all can be had without a word to the user. What a locked keyring holds may not be there to be found.
bool allOpen()
{
    secret_service_disconnect(); // what it knew may be old
    Problem problem;
    SecretService* const service = secret_service_get_sync(SECRET_SERVICE_LOAD_COLLECTIONS, nullptr, &problem.error);
    if (!service)
        return false;
    SecretCollection* own
        = secret_collection_for_alias_sync(service, SECRET_COLLECTION_DEFAULT, SECRET_COLLECTION_NONE, nullptr, &problem.error);
    bool open = own != nullptr;
    g_clear_object(&own);
    GList* const collections = secret_service_get_collections(service);
    for (const GList* one = collections; one; one = one->next)
        open &= !secret_collection_get_locked(static_cast<SecretCollection*>(one->data));
    g_list_free_full(collections, g_object_unref);
    g_object_unref(service);
    return open;
}

std::string fromHex(const char* hex)
{
    std::string bytes(std::char_traits<char>::length(hex) / 2, 0);
    std::size_t size = 0;
    sodium_hex2bin(reinterpret_cast<unsigned char*>(bytes.data()), bytes.size(), hex, bytes.size() * 2, nullptr, &size, nullptr);
    bytes.resize(size);
    return bytes;
}

// The system asks the user to unlock a keyring that is locked. Once a run is enough.
Vault::Found find(const std::string& id)
{
    static bool asked = false;
    if (std::exchange(asked, true) && !allOpen())
        return {};
    Problem problem;
    char* const secret = secret_password_lookup_sync(&schema, nullptr, &problem.error, "folder", id.c_str(), nullptr);
    if (!secret)
        return {!problem && allOpen(), ""};
    const Vault::Found found {true, fromHex(secret)};
    secret_password_free(secret);
    return found;
}

bool keep(const std::string& id, const std::string& secret)
{
    if (!allOpen())
        return false;
    std::string hex(secret.size() * 2 + 1, 0);
    sodium_bin2hex(hex.data(), hex.size(), reinterpret_cast<const unsigned char*>(secret.data()), secret.size());
    Problem problem;
    return secret_password_store_sync(
        &schema, SECRET_COLLECTION_DEFAULT, "澜星队", hex.c_str(), nullptr, &problem.error, "folder", id.c_str(), nullptr);
}

}

Vault secretService()
{
    return {find, keep};
}
