#include "practice/HttpDoor.h"

#include "platform/Text.h"

#include <cstdlib>

namespace practice {

namespace {

constexpr std::size_t longest = 1 << 20;

// What stands before and behind the first separator.
std::pair<std::string, std::string> parted(const std::string& text, std::string_view separator)
{
    const std::size_t at = text.find(separator);
    if (at == std::string::npos)
        return {text, ""};
    return {text.substr(0, at), text.substr(at + separator.size())};
}

std::string decoded(const std::string& text)
{
    std::string out;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '%') {
            out += static_cast<char>(std::strtol(text.substr(i + 1, 2).c_str(), nullptr, 16));
            i += 2;
        } else {
            out += text[i] == '+' ? ' ' : text[i];
        }
    }
    return out;
}

void readFields(const std::string& text, Value& into)
{
    for (const std::string& field : text::split(text, "&")) {
        const auto [name, value] = parted(field, "=");
        if (!name.empty())
            into.set(decoded(name), decoded(value));
    }
}

}

HttpDoor::HttpDoor(int port, Answer answer)
    : answer_(std::move(answer))
    , door_(TcpDoor::make("127.0.0.1", port, [this](Ref<TcpLink> guest) {
        guests_.push_back(guest);
        guest->onLost = [this, guest = guest.get()](const std::string&) { forget(guest); };
        guest->onBytes = [this, guest = guest.get(), request = std::make_shared<std::string>()](const Bytes& bytes) {
            *request += bytes;
            hear(guest, *request);
        };
    }))
{
}

void HttpDoor::forget(const TcpLink* guest)
{
    std::erase_if(guests_, [guest](const Ref<TcpLink>& one) { return one == guest; });
}

void HttpDoor::hear(TcpLink* guest, const std::string& request)
{
    const auto [head, body] = parted(request, "\r\n\r\n");
    const std::size_t length = text::toInt(parted(text::lower(head), "\r\ncontent-length:").second);
    if (request.size() > longest)
        return forget(guest);
    if (head.size() == request.size() || body.size() < length)
        return; // more to come
    const auto [address, query] = parted(text::split(head, " ").at(1), "?");
    WebCall call {decoded(address), Value::emptyTable()};
    readFields(query, call.fields);
    readFields(body, call.fields);
    const WebReply reply = answer_(call);
    if (reply.status == 0)
        return;
    if (reply.status > 0)
        guest->send("HTTP/1.1 " + std::to_string(reply.status) + " Said\r\nContent-Type: " + reply.kind
            + "\r\nContent-Length: " + std::to_string(reply.body.size()) + "\r\nConnection: close\r\n\r\n" + reply.body);
    forget(guest); // who lets go of a link closes it, once all is sent
}

}
