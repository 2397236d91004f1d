#pragma once

#include "platform/Http.h"

#include <optional>

namespace hub {

// The files of a new version, on their way into the folder "update" of the storage.
//
// An Android package must carry the certificate of the installed application. Any other file must be signed with the
// publisher's key (the setting "updateKey") as of a version above this one; its signature lies beside it on the server, under
// its name and ".sig".
class Update final : public Counted {
public:
    // None when an address does not end in a plain file name. What an earlier update left behind goes.
    static Ref<Update> offered(const std::string& addresses, const std::string& description);

    struct Listeners {
        std::function<void(double bytes, double total)> progress; // of the file that is under way; total 0: not known
        std::function<void(const std::string& problem)> broke;
        Task arrived;
    };
    void fetch(Listeners listeners);
    bool complete() const;
    bool verify() const; // false: its files are gone
    std::string firstPath() const { return parts_.front().path; }
    std::string lastPath() const { return lastPath_; }

private:
    struct Part {
        std::string address, path;
        bool isSignature = false;
    };
    void fetchFrom(std::size_t part);
    static void discard();

    std::vector<Part> parts_;
    std::string lastPath_;
    std::string receipt_; // lies in the folder once all of just this offer is there
    Listeners listeners_;
};

}
