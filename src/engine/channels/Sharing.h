#pragma once

#include "platform/Loop.h"
#include "platform/Signal.h"
#include "platform/Value.h"

// Posts to a social platform for one activity of ShareActType, and claims the gift for it. On iOS that goes through the
// purchase extension and the gift is claimed here; elsewhere the share extension does both.
class Sharing final : public Counted {
public:
    struct Post {
        std::string title, text, link, image;
    };
    // What the manager is told of the claim on iOS.
    Sharing(std::string activity, std::string giftCame, std::string giftFailed);

    static bool onIos();
    void open(); // asks the share extension what it supports; nothing on iOS
    void askState(); // where the manager has shared already
    void share(const Post& post);
    void stop() { status_ = {}; }

    const std::vector<std::string>& supported() const { return supportType_; }
    bool done(const std::string& media) const { return hasDone_.contains(media); }

    // What the share extension reports.
    Task onState, onShared, onFailed;

private:
    void hear(const std::string& code, const std::string& text);
    void shareOnIos(const std::string& text);
    void getGift();
    Value getShareType() const;

    const std::string activity_, giftCame_, giftFailed_;
    std::vector<std::string> supportType_;
    List<Value> hasDone_;
    Listening status_;
};
