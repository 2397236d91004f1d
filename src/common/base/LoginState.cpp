#include "common/base/LoginState.h"

#include <utility>
#include <vector>

namespace {

std::vector<Task>& holders(LoginState::Span span)
{
    static std::vector<Task> ofLogin, ofAccount;
    return span == LoginState::Span::login ? ofLogin : ofAccount;
}

void renewAll(LoginState::Span span)
{
    for (const Task& renew : std::vector(holders(span)))
        renew();
}

}

void LoginState::add(Span span, Task renew)
{
    holders(span).push_back(std::move(renew));
}

void LoginState::endLogin()
{
    renewAll(Span::login);
}

void LoginState::beginAccount(const std::string& account)
{
    static std::string current;
    if (std::exchange(current, account) != account || account.empty())
        renewAll(Span::account);
}
