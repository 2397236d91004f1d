#include "practice/World.h"

#include <sodium.h>

// A new version of the client, when it is ordered: a file of nonsense, signed with a key that is new in every run.
namespace practice {

namespace {

template <std::size_t size>
std::string inHex(const unsigned char (&bytes)[size])
{
    char hex[size * 2 + 1];
    return sodium_bin2hex(hex, sizeof hex, bytes, size);
}

struct Release {
    Release()
    {
        if (sodium_init() < 0 || crypto_sign_keypair(publicKey, secretKey) != 0)
            throw std::runtime_error("no key for updates");
    }
    std::string content() const { return "version " + version + std::string(200'000, '.'); }

    unsigned char publicKey[crypto_sign_PUBLICKEYBYTES], secretKey[crypto_sign_SECRETKEYBYTES];
    std::string version; // empty: there is nothing new
    std::string fault;
    int installed = 0; // the version of the client that asked
};

Value newVersion(PracticeServer& server, const Value& form)
{
    Release& release = server.state<Release>();
    release.installed = form["vercode"].integer();
    if (release.version.empty())
        return {{"ret", 1}, {"file", ""}, {"msg", ""}};
    return {{"ret", 0},
        {"file", server.web() + (form["devicetype"].integer() == 2 ? "/update/lanxing.apk" : "/update/PadTest.bin")},
        {"msg", "经理，" + release.version + " 版来了！<br/>下载的时候可以照常比赛。"}};
}

Value activityPictures(PracticeServer& server, const Value&)
{
    return {{"ret", 0}, {"file", server.web() + "/images/"}, {"msg", "1"}};
}

Value package(PracticeServer& server, const Value&)
{
    const Release& release = server.state<Release>();
    return release.content() + (release.fault == "tampered" ? "tampered" : "");
}

Value signatureOfPackage(PracticeServer& server, const Value&)
{
    const Release& release = server.state<Release>();
    const std::string number = std::to_string(release.installed + (release.fault == "old" ? 0 : 1));
    const std::string content = "PadTest.bin\n" + number + "\n" + release.content();
    crypto_sign_state state;
    crypto_sign_init(&state);
    crypto_sign_update(&state, reinterpret_cast<const unsigned char*>(content.data()), content.size());
    unsigned char signature[crypto_sign_BYTES];
    crypto_sign_final_create(&state, signature, nullptr, release.secretKey);
    return number + " " + inHex(signature);
}

void release(Order& order)
{
    Release& next = order.server.state<Release>();
    next.version = order.word(0);
    next.fault = order.words.size() > 1 ? order.word(1) : "";
    order.said = inHex(next.publicKey);
}

const Pages pages = {
    {"/version", newVersion},
    {"/version/activity", activityPictures},
    {"/update/lanxing.apk", package},
    {"/update/PadTest.bin", package},
    {"/update/PadTest.bin.sig", signatureOfPackage},
};

const Orders orders = {
    {"release", "VERSION [tampered|old]: editions that update themselves are offered it; prints their setting updateKey",
        release},
};

}
}
