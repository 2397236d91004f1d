#include "modules/main/Update.h"

#include "common/Global.h"
#include "common/Settings.h"
#include "modules/main/ANEEventDispatcher.h"
#include "platform/Files.h"
#include "platform/Signature.h"
#include "platform/Text.h"

namespace hub {

namespace {

// The names of our own files begin with a dot, as no plain name does.
std::string inUpdateFolder(const std::string& name = "")
{
    return files::storage("update/" + name);
}

std::string signatureOf(const std::string& path)
{
    return inUpdateFolder("." + path.substr(path.rfind('/') + 1) + ".sig");
}

bool isAndroidPackage(const std::string& path)
{
    return Global::deviceType == device::android && path.ends_with(".apk");
}

bool genuine(const std::string& path)
{
    if (isAndroidPackage(path))
        return ANEEventDispatcher::signedLikeApplication(path);
    const std::string signedAs = files::read(signatureOf(path)).value_or("");
    return signature::versionOf(path, signedAs, settings::text("updateKey")) > Global::versionCode;
}

}

Ref<Update> Update::offered(const std::string& addresses, const std::string& description)
{
    const Ref<Update> update = make<Update>();
    for (const std::string& address : text::split(addresses, " ")) {
        if (address.empty())
            continue;
        const std::size_t query = std::min(address.find('?'), address.size());
        const std::string place = address.substr(0, query), name = place.substr(place.rfind('/') + 1);
        if (!files::plainName(name))
            return nullptr;
        const std::string path = update->lastPath_ = inUpdateFolder(name);
        update->parts_.push_back({address, path});
        if (!isAndroidPackage(path))
            update->parts_.push_back({place + ".sig" + address.substr(query), signatureOf(path), true});
    }
    if (update->parts_.empty())
        return nullptr;
    update->receipt_ = std::to_string(Global::versionCode) + "\n" + addresses + "\n" + description;
    if (!update->complete())
        discard();
    return update;
}

void Update::fetch(Listeners listeners)
{
    listeners_ = std::move(listeners);
    discard();
    files::makeFolder(inUpdateFolder());
    fetchFrom(0);
}

void Update::fetchFrom(std::size_t index)
{
    if (index == parts_.size()) {
        files::write(inUpdateFolder(".receipt"), receipt_);
        return listeners_.arrived();
    }
    const Weak<Update> self(this);
    const auto progress = [self, index](double bytes, double total) {
        if (const Ref<Update> update = self.lock(); update && !update->parts_[index].isSignature)
            update->listeners_.progress(bytes, total);
    };
    http::download(parts_[index].address, parts_[index].path, progress, [self, index](const http::Reply& reply) {
        if (const Ref<Update> update = self.lock())
            reply.good ? update->fetchFrom(index + 1) : update->listeners_.broke(reply.problem);
    });
}

bool Update::complete() const
{
    const std::string receipt = inUpdateFolder(".receipt");
    return files::exists(receipt) && files::read(receipt) == receipt_
        && std::ranges::all_of(parts_, [](const Part& part) { return files::exists(part.path); });
}

bool Update::verify() const
{
    const bool good
        = complete() && std::ranges::all_of(parts_, [](const Part& part) { return part.isSignature || genuine(part.path); });
    if (!good)
        discard();
    return good;
}

void Update::discard()
{
    for (const std::string& name : files::list(inUpdateFolder()))
        files::remove(inUpdateFolder(name));
}

}
