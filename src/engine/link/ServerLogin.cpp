#include "engine/link/ServerLogin.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "engine/link/SocketProxy.h"

namespace {

constexpr double retryMilliseconds = 10'000;
constexpr int mostRetries = 5;
constexpr int mostLogins = 5;

}

void ServerLogin::start()
{
    stop();
    step_ = Step::connecting;
    maxConnect_ = maxLogin_ = 0;
    toldRetry_ = false;
    connect();
}

ServerLogin::~ServerLogin()
{
    cancel(timer_);
}

void ServerLogin::stop()
{
    cancel(timer_);
    step_ = Step::none;
    SocketProxy::getInstance()->close();
}

void ServerLogin::giveUp(Problem problem)
{
    stop();
    tell_(problem);
}

void ServerLogin::connect()
{
    SocketProxy::getInstance()->connect([this] { doConnect(); });
    timer_ = later(retryMilliseconds, this, [this] { reConect(); });
}

void ServerLogin::reConect()
{
    lost();
    if (step_ != Step::connecting)
        return;
    ++maxConnect_;
    connect();
}

void ServerLogin::doConnect()
{
    cancel(timer_);
    step_ = Step::asking;
    Login();
}

void ServerLogin::Login()
{
    if (maxLogin_ == mostLogins)
        return giveUp(Problem::noAnswer);
    ++maxLogin_;
    timer_ = later(retryMilliseconds, this, [this] { Login(); });
    EngineInter::sendEngine(Global::facade,
        {{"accountId", Global::userId}, {"shardId", Global::shardId}, {"time", Global::time}, {"key", Global::key}, {"debug", 0}},
        Service::LOGIN);
}

bool ServerLogin::answered()
{
    if (step_ != Step::asking)
        return false;
    cancel(timer_);
    step_ = Step::in;
    return true;
}

void ServerLogin::lost()
{
    if (step_ != Step::connecting)
        return giveUp(Problem::broken);
    if (maxConnect_ == mostRetries)
        return giveUp(Problem::noConnection);
    if (!std::exchange(toldRetry_, true))
        tell_(Problem::connecting); // the timer tries again
}
