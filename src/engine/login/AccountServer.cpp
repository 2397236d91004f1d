#include "engine/login/AccountServer.h"

#include "common/Global.h"
#include "common/util/LoaderUtil.h"
#include "platform/Json.h"
#include "platform/Text.h"

namespace {

// The local server's last page holds a login as name:"value" among other text, three times.
Value loginIn(const std::string& page)
{
    Value login {{"ret", 0}};
    for (const char* const name : {"userId", "key", "time"}) {
        const std::string mark = std::string(name) + ":\"";
        const std::size_t from = page.find(mark), to = from == page.npos ? from : page.find('"', from + mark.size());
        if (to == page.npos)
            return {};
        login.set(name, page.substr(from + mark.size(), to - from - mark.size()));
    }
    return login;
}

// One page after the other with the same form. Only what the last one says matters.
void askPages(const std::vector<std::string>& pages, const Value& form, const LoaderUtil::Reply& last,
    const LoaderUtil::Failed& failed, bool showLoading)
{
    const std::vector<std::string> rest(pages.begin() + 1, pages.end());
    LoaderUtil::postReq(
        pages[0], form,
        [=](const std::string& reply) { rest.empty() ? last(reply) : askPages(rest, form, last, failed, showLoading); },
        showLoading, failed);
}

}

void accountServer::ask(const std::string& address, const Value& form, Answered answered, Task lost, bool showLoading)
{
    const bool local = !Global::internet && (address == Global::loginURL || address == Global::regURL);
    std::vector<std::string> pages {address};
    if (local)
        pages.insert(pages.end(), {Global::LAN_selectURL, Global::LAN_gameURL});
    askPages(
        pages, form,
        [=](const std::string& text) {
            const Value reply = local ? loginIn(text) : read(text);
            if (reply.isTable())
                return answered(reply);
            report("the account server's reply to " + address + " cannot be read");
            if (lost)
                lost();
        },
        [=](const std::string&) {
            if (lost)
                lost();
        },
        showLoading);
}

Value accountServer::read(const std::string& reply)
{
    try {
        return json::read(reply);
    } catch (const std::exception&) {
        return {};
    }
}

std::string accountServer::reason(const Value& reply)
{
    return reply["msg"].none() ? "" : text::escaped(reply["msg"].text());
}
