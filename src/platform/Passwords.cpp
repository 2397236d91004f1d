/*
 * Keeps passwords encrypted in a store and looks after the single key for them, which lies in a
 * file or in a vault. trust() sets the vault, then either moves the key from the file into it or
 * asks it for the key; both take a thread of their own and a second function that deals with the
 * outcome. Until a key can be had, keep() parks passwords in memory, and keyCame() hands them to
 * keep() again. All of this shares the one static Trust.
 */
#include "platform/Passwords.h"

#include "platform/Background.h"
#include "platform/Files.h"
#include "platform/Store.h"

#include <sodium.h>

#include <map>
#include <memory>
#include <optional>

namespace {

constexpr std::size_t keySize = crypto_aead_xchacha20poly1305_ietf_KEYBYTES;

struct Trust {
    Vault vault;
    // Set by keyCame() or moveKey(). While the key lies in the file this stays empty, and theKey()
    // reads the file each time.
    std::string key; // as the vault gave it
    bool lost = false; // the vault is open, and there is none
    bool asking = false;
    bool saidSo = false; // that they wait
    std::map<std::string, std::string> early; // passwords to be kept once the key is here
};

Trust& trusted()
{
    static Trust trust;
    return trust;
}

std::string keyFile()
{
    return files::storage("password.key");
}

std::string idFile()
{
    return files::storage("password.id");
}

std::string random(std::size_t size)
{
    std::string bytes(size, 0);
    randombytes_buf(bytes.data(), size);
    return bytes;
}

void keyCame(const Vault::Found& found)
{
    Trust& trust = trusted();
    // Cleared first, so that after a vault that did not answer the next of() can ask again.
    trust.asking = false;
    if (!found.answered) {
        if (!std::exchange(trust.saidSo, true))
            report("the secret service does not give the key of the remembered passwords: they wait");
        return;
    }
    // A secret of the wrong length counts as lost, just like an empty one.
    trust.lost = found.secret.size() != keySize;
    if (trust.lost)
        report("the secret service has lost the key of the remembered passwords");
    else
        trust.key = found.secret;
    // The map is emptied before the loop because keep() may put a password back into it. The key
    // or the loss must be set by now: only then does keep() find a key or may begin a new one.
    for (const auto& [account, password] : std::exchange(trust.early, {}))
        passwords::keep(account, password);
    passwords::onKey();
}

void askForKey()
{
    // The order matters: the flag is set only when a request really follows, otherwise nothing
    // would clear it.
    if (!passwords::waiting() || std::exchange(trusted().asking, true))
        return;
    // Shared by both functions: the thread fills it in and the second one reads it. The vault's
    // function and the id are copied, so the thread does not touch the static Trust.
    const auto found = std::make_shared<Vault::Found>();
    inAThreadOfItsOwn([found, find = trusted().vault.find, id = files::read(idFile()).value_or("")] { *found = find(id); },
        [found] { keyCame(*found); });
}

// None when it has to be waited for.
std::optional<std::string> theKey()
{
    if (!trusted().key.empty())
        return trusted().key;
    static const bool ready = sodium_init() >= 0;
    if (!ready || !files::exists(keyFile()))
        return std::nullopt;
    const std::optional<std::string> key = files::read(keyFile());
    // A file that can't be read gives none but stays where it is; only one that was read and has
    // the wrong length is removed.
    if (!key || key->size() == keySize)
        return key;
    report(keyFile() + " is damaged: the remembered passwords are lost");
    files::remove(keyFile());
    return std::nullopt;
}

void moveKey()
{
    const std::string file = keyFile(), key = theKey().value_or("");
    if (key.empty() || !trusted().vault.keep)
        return;
    // The id is on the device before the key goes to the vault, so that the key can be found again
    // at the next start. An id that is already there is used again.
    if (!files::exists(idFile())) {
        // 16 bytes make 32 hex digits, and one more char for the closing zero.
        char id[33];
        files::write(idFile(), sodium_bin2hex(id, sizeof id, reinterpret_cast<const unsigned char*>(random(16).data()), 16));
    }
    const std::string id = files::read(idFile()).value_or("");
    const auto kept = std::make_shared<bool>(false);
    inAThreadOfItsOwn([=, keep = trusted().vault.keep] { *kept = !id.empty() && keep(id, key); },
        [=] {
            // The file still holds the key then, and goes on serving theKey().
            if (!*kept)
                return;
            trusted().key = key;
            files::remove(file);
        });
}

// Where there never was one, or it is lost, a new one begins in the file.
std::string keyToKeep()
{
    if (const std::optional<std::string> key = theKey())
        return *key;
    // The key of the passwords already kept may still turn up, in a file that can't be read just
    // now or in a vault that has not answered. A new key would leave them unreadable.
    if (files::exists(keyFile()) || (files::exists(idFile()) && !trusted().lost))
        return {};
    files::remove(idFile());
    const std::string key = random(keySize);
    // The key is on the device before anything is encrypted with it.
    if (!files::write(keyFile(), key))
        return {};
    moveKey();
    return key;
}

const unsigned char* raw(std::string_view bytes)
{
    return reinterpret_cast<const unsigned char*>(bytes.data());
}

}

// A kept password is a nonce and the encrypted text, bound to its account.
void passwords::keep(const std::string& account, const std::string& password)
{
    const std::string key = keyToKeep();
    if (key.empty()) {
        trusted().early[account] = password;
        return;
    }
    // Laid out as nonce, encrypted text and tag: 24 + 8 + 16 = 48 bytes for a password of 8. The
    // nonce is new each time, since one must not serve twice with the same key.
    Bytes kept(std::string(crypto_aead_xchacha20poly1305_ietf_NPUBBYTES, 0));
    randombytes_buf(kept.data(), kept.size());
    const std::string nonce = kept;
    kept.resize(nonce.size() + password.size() + crypto_aead_xchacha20poly1305_ietf_ABYTES);
    // The account goes in as additional data, so an entry copied to another account does not
    // decrypt.
    crypto_aead_xchacha20poly1305_ietf_encrypt(reinterpret_cast<unsigned char*>(kept.data() + nonce.size()), nullptr,
        raw(password), password.size(), raw(account), account.size(), nullptr, raw(nonce), raw(key));
    const Ref<Store> store = Store::open("passwords");
    store->entries()->set(account, std::move(kept));
    store->flush();
}

std::string passwords::of(const std::string& account)
{
    askForKey();
    // What waits in memory is newer than what the store has, so it comes first.
    if (const auto here = trusted().early.find(account); here != trusted().early.end())
        return here->second;
    constexpr std::size_t nonce = crypto_aead_xchacha20poly1305_ietf_NPUBBYTES;
    constexpr std::size_t added = nonce + crypto_aead_xchacha20poly1305_ietf_ABYTES;
    const Value entry = Store::open("passwords")->entries()->get(account);
    const Bytes& kept = entry.bytes();
    // An entry shorter than nonce and tag is given up here, before the unsigned subtraction below
    // could wrap around. An empty password has exactly that length and passes.
    const std::string key = kept.size() < added ? "" : theKey().value_or("");
    if (key.empty())
        return {};
    std::string password(kept.size() - added, 0);
    if (crypto_aead_xchacha20poly1305_ietf_decrypt(reinterpret_cast<unsigned char*>(password.data()), nullptr, nullptr,
            raw(kept) + nonce, kept.size() - nonce, raw(account), account.size(), raw(kept), raw(key))
        == 0)
        return password;
    report("a remembered password can't be read");
    return {};
}

void passwords::forget(const std::string& account)
{
    // Otherwise keyCame() would store the forgotten password after all.
    trusted().early.erase(account);
    const Ref<Store> store = Store::open("passwords");
    if (store->entries()->remove(account))
        store->flush();
}

void passwords::trust(Vault vault)
{
    // Forgets the key, the flags and the parked passwords that belong to the former vault.
    trusted() = {};
    trusted().vault = std::move(vault);
    files::exists(keyFile()) ? moveKey() : askForKey();
}

bool passwords::waiting()
{
    const Trust& trust = trusted();
    // An id without a key file means that the key went to the vault.
    return trust.vault.find && trust.key.empty() && !trust.lost && !files::exists(keyFile()) && files::exists(idFile());
}
