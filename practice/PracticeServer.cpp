#include "practice/PracticeServer.h"

#include "platform/Files.h"
#include "platform/Json.h"
#include "platform/Text.h"

#include <ctime>

using namespace practice;

PracticeServer::PracticeServer(int webPort, int gamePort)
    : web_(webPort, [this](const WebCall& call) { return serve(call); }),
      door_(TcpDoor::make("127.0.0.1", gamePort, [this](Ref<TcpLink> link) {
          if (!mischief.happens("cut-greeting", ""))
              guests_.push_back(make<Guest>(*this, link));
      }))
{
}

PracticeServer::~PracticeServer() = default;

std::string PracticeServer::date() const
{
    const auto beijing = static_cast<std::time_t>(Clock::date() / 1000) + 8 * 3600;
    std::tm parts{};
    ::gmtime_r(&beijing, &parts);
    char text[32];
    std::strftime(text, sizeof text, "%Y-%-m-%-d %H:%M:%S", &parts);
    return text;
}

void PracticeServer::misbehave(const std::string& order)
{
    if (order != "cut-now")
        return mischief.order(order);
    const auto guests = guests_;
    for (const Ref<Guest>& guest : guests)
        guest->hangUp();
}

void PracticeServer::push(int service, const Reply& record)
{
    const auto guests = guests_;
    for (const Ref<Guest>& guest : guests)
        guest->push(service, record);
}

void PracticeServer::leave(const Guest* guest)
{
    std::erase_if(guests_, [guest](const Ref<Guest>& one) { return one == guest; });
}

Reply PracticeServer::answer(Guest& guest, int service, const Value& asked)
{
    if (const Answers::Answer* const answer = Answers::of(service))
        return (*answer)(guest, asked);
    const std::string type = std::to_string(service) + "-";
    for (const std::string& file : files::list(PRACTICE_DATA))
        if (file.starts_with(type) && file.ends_with(".json")) {
            const std::string name = file.substr(0, file.size() - 5);
            return {name.substr(type.size()), data(name)};
        }
    unanswered.push_back(service);
    return nothing;
}

WebReply PracticeServer::serve(const WebCall& call)
{
    if (call.path == "/practice") {
        behave();
        for (const std::string& order : text::split(call.fields["order"].text(), ","))
            if (!order.empty())
                misbehave(order);
        return {.body = "as you wish"};
    }
    if (mischief.happens("web-silent", call.path))
        return {.status = 0};
    if (mischief.happens("web-cut", call.path))
        return {.status = -1};
    if (mischief.happens("web-error", call.path))
        return {.status = 500, .body = "out of order"};
    if (mischief.happens("web-garbage", call.path))
        return {.body = "{\"ret\": "};
    const Pages::Page* const page = Pages::of(call.path);
    if (!page)
        return {.status = 404, .body = "there is no " + call.path};
    const Value said = (*page)(*this, call.fields);
    if (said.isTable())
        return {.body = json::write(said), .kind = "application/json; charset=utf-8"};
    return {.body = said.text()};
}
