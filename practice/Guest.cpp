#include "practice/Guest.h"

#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Messages.h"
#include "practice/PracticeServer.h"
#include "practice/Rowdy.h"

#include <zlib.h>

namespace practice {

namespace {

constexpr std::size_t greetingSize = 111;
constexpr std::size_t requestHeader = 9;
constexpr std::size_t replyHeader = 13;
constexpr int mostBytes = 64 << 20; // of a frame
constexpr std::size_t worthZipping = 2048;
constexpr double lateMilliseconds = 8000;

std::string greeting()
{
    std::string text
        = "<?xml version='1.0'?><cross-domain-policy><allow-access-from domain='*' to-ports='*'/></cross-domain-policy>";
    text.resize(greetingSize, ' ');
    return text;
}

std::string big(int number)
{
    const auto bits = static_cast<unsigned>(number);
    return {static_cast<char>(bits >> 24), static_cast<char>(bits >> 16), static_cast<char>(bits >> 8), static_cast<char>(bits)};
}

int bigAt(const std::string& bytes, std::size_t at)
{
    unsigned number = 0;
    for (std::size_t i = at; i < at + 4; ++i)
        number = number << 8 | static_cast<unsigned char>(bytes[i]);
    return static_cast<int>(number);
}

std::string zipped(const std::string& plain)
{
    uLongf size = compressBound(plain.size());
    std::string packed(size, '\0');
    compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(plain.data()), plain.size());
    packed.resize(size);
    return packed;
}

std::string frame(int size, int service, int request, bool packed, const std::string& payload)
{
    return big(size) + big(service) + big(request) + static_cast<char>(packed) + payload;
}

Value fieldsOf(const std::string& request)
{
    Value fields = Value::emptyTable();
    for (const std::string& pair : text::split(request, "Ω")) {
        const std::size_t equals = pair.find('=');
        if (equals != std::string::npos)
            fields.set(pair.substr(0, equals), pair.substr(equals + 1));
    }
    return fields;
}

std::string encoded(PracticeServer& server, const Reply& reply, bool isRowdy, bool atItsLimits)
{
    std::string bytes = reply.fields.kind() == Value::Kind::bytes
        ? std::string(reply.fields.bytes())
        : encode(reply.message, reply.fields.isText() ? reply.fields.text() : json::write(reply.fields));
    if (atItsLimits)
        bytes = atTheLimits(reply.message, bytes, [&server] { return server.chance(50); });
    return isRowdy ? rewritten(reply.message, bytes, rowdy::dresser(server)) : bytes;
}

}

Guest::Guest(PracticeServer& server, Ref<TcpLink> link)
    : server(server)
    , link_(std::move(link))
{
    link_->onBytes = [this](const Bytes& bytes) { travel(toHere_, [this, bytes] { hear(bytes); }); };
    link_->onLost = [this](const std::string&) { hangUp(); };
    write(greeting());
}

void Guest::hangUp()
{
    link_->close();
    server.leave(this);
}

void Guest::travel(double& arrival, Task arrive)
{
    constexpr double next = 0.01; // behind the one before
    const double now = Clock::now(), lag = server.mischief.number("lag");
    if (lag == 0 && arrival <= now)
        return arrive();
    arrival = std::max(arrival + next, now + lag);
    server.later(arrival - now, [self = Weak<Guest>(this), arrive = std::move(arrive)] {
        if (self.lock())
            arrive();
    });
}

void Guest::hear(const Bytes& bytes)
{
    const Ref<Guest> held(this);
    heard_ += bytes;
    while (heard_.size() >= requestHeader && link_->isOpen()) {
        const auto size = static_cast<std::size_t>(std::max(0, bigAt(heard_, 0)));
        if (heard_.size() < requestHeader + size)
            return;
        const int request = bigAt(heard_, 4);
        const std::string body = heard_.substr(requestHeader, size);
        heard_.erase(0, requestHeader + size);
        const Value envelope = json::read(decode("MoData", body));
        const std::string data = envelope["data"].text();
        answer(envelope["service"].integer(), request, fieldsOf(server.rowdy ? rowdy::plain(data) : data));
    }
}

void Guest::answer(int service, int request, const Value& asked)
{
    if (server.keepsRecord)
        server.asked.push_back({service, asked});
    Mischief& mischief = server.mischief;
    if (mischief.happens("silent", service))
        return;
    if (mischief.happens("cut", service))
        return hangUp();
    if (mischief.happens("full", service))
        return push(Service::OVERMAX, done());
    const bool refuses = mischief.happens("refuse", service);
    Reply reply = refuses ? Refusals::of(service, mischief.refusal()) : server.answer(*this, service, asked);
    server.onReply(service, reply);
    if (refuses && reply.type != 0) // the client reads this no from a push
        push(std::exchange(reply.type, 0), reply);
    if (reply.message.empty())
        return;
    const std::string payload = encoded(server, reply, server.rowdy, mischief.happens("numbers", service));
    const int type = reply.type != 0 ? reply.type : service;
    if (mischief.happens("late", service)) {
        server.later(lateMilliseconds, [=, self = Weak<Guest>(this)] {
            if (const Ref<Guest> here = self.lock())
                here->send(type, request, payload);
        });
        return;
    }
    if (mischief.happens("twice", service))
        send(type, request, payload);
    send(type, request, payload);
}

void Guest::push(int service, const Reply& record)
{
    server.onPush(service);
    const bool isMarkup = service == Service::SYS; // the server's own notices
    send(service, 0, encoded(server, record, server.rowdy && !isMarkup, server.mischief.happensToPush("numbers", service)));
}

void Guest::send(int service, int request, std::string payload)
{
    const auto happens = [&](const char* what) {
        return request == 0 ? server.mischief.happensToPush(what, service) : server.mischief.happens(what, service);
    };
    if (happens("half"))
        payload = payload.substr(0, payload.size() / 2) + "\x80";
    if (happens("garbage"))
        payload = "\x0b no record \xff";
    const bool broken = happens("broken-zip");
    const bool bomb = happens("bomb");
    if (bomb)
        payload.assign(mostBytes + 1, '\0');
    const bool packed = payload.size() > worthZipping;
    if (packed)
        payload = zipped(payload);
    if (broken)
        payload = "this was never packed";
    const int size = happens("huge") ? mostBytes + 1 : static_cast<int>(payload.size());
    const std::string whole = frame(size, service, request, packed || broken, payload);
    const bool inHeader = happens("cut-header");
    if (inHeader || happens("cut-payload")) {
        write(whole.substr(0, inHeader ? replyHeader / 2 : replyHeader + payload.size() / 2));
        return hangUp();
    }
    write(whole);
}

void Guest::write(std::string_view bytes)
{
    int& left = server.mischief.number("cut-after");
    if (left > 0 && left <= static_cast<int>(bytes.size())) {
        link_->send(bytes.substr(0, static_cast<std::size_t>(std::exchange(left, 0))));
        return hangUp();
    }
    if (left > 0)
        left -= static_cast<int>(bytes.size());
    if (server.mischief.number("trickle") == 0 && held_.empty())
        return travel(toClient_, [this, bytes = std::string(bytes)] { link_->send(bytes); });
    held_ += bytes;
    if (held_.size() == bytes.size())
        trickle();
}

void Guest::trickle()
{
    constexpr int stepsASecond = 10;
    const int speed = server.mischief.number("trickle");
    const std::size_t now = speed == 0 ? held_.size() : static_cast<std::size_t>(std::max(1, speed / stepsASecond));
    link_->send(held_.substr(0, now));
    held_.erase(0, now);
    if (!held_.empty())
        server.later(1000.0 / stepsASecond, [self = Weak<Guest>(this)] {
            if (const Ref<Guest> here = self.lock())
                here->trickle();
        });
}

}
