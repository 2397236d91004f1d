#pragma once

#include "platform/Loop.h"

// The way from an account's login into the chosen game server: the connection, then LOGIN, each tried again for a while.
class ServerLogin final : public Counted {
public:
    enum class Problem { connecting, noConnection, noAnswer, broken };
    explicit ServerLogin(std::function<void(Problem)> tell)
        : tell_(std::move(tell))
    {
    }
    ~ServerLogin() override;

    void start(); // from the beginning, also when an earlier login is under way or done
    void stop(); // and leaves the server
    bool underWay() const { return step_ == Step::connecting || step_ == Step::asking; }
    // A reply to LOGIN came. Only the first counts; the others answer requests that were sent while it was late.
    bool answered();
    // The connection could not be made, or is gone.
    void lost();

private:
    void connect();
    void reConect();
    void doConnect();
    void Login();
    void giveUp(Problem problem);

    const std::function<void(Problem)> tell_;
    enum class Step { none, connecting, asking, in } step_ = Step::none;
    int maxConnect_ = 0; // attempts after the first
    int maxLogin_ = 0; // requests sent
    bool toldRetry_ = false;
    TimerId timer_ = 0;
};
