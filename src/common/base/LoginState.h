#pragma once

#include "platform/Loop.h"

#include <memory>
#include <string>
#include <type_traits>

// State that outlives its screens stands in a holder, which makes it new when its time is over:
//
//     static inline int& page = perLogin(1);                     // at every new login, a reconnect included
//     static inline auto& unread = perAccount<List<Ref<Row>>>(); // only when another manager or another club logs in
//
// Both are for static variables only: a holder stays for the whole run.
struct LoginState {
    enum class Span { login, account };

    static void endLogin();
    static void beginAccount(const std::string& account); // ends the one before, unless it is the same; empty: nobody

    template <class T, class... First>
    static T& hold(Span span, First... first)
    {
        static_assert((std::is_scalar_v<First> && ...), "a list or a table as first value would be shared with its successors");
        const std::shared_ptr<T> held(new T {first...});
        add(span, [=] { *held = T {first...}; });
        return *held;
    }

private:
    static void add(Span span, Task renew);
};

template <class T>
T& perLogin()
{
    return LoginState::hold<T>(LoginState::Span::login);
}

template <class T>
T& perLogin(T first)
{
    return LoginState::hold<T>(LoginState::Span::login, first);
}

template <class T>
T& perAccount()
{
    return LoginState::hold<T>(LoginState::Span::account);
}

template <class T>
T& perAccount(T first)
{
    return LoginState::hold<T>(LoginState::Span::account, first);
}
