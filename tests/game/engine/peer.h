#pragma once

#include "platform/Json.h"
#include "platform/Tcp.h"
#include "practice/Messages.h"

// A game server that says only what the test makes it say.
class Peer {
public:
    struct Request {
        int id;
        int service;
        std::string text;
    };

    Peer()
        : door_(TcpDoor::make("127.0.0.1", 0, [this](Ref<TcpLink> guest) { take(std::move(guest)); }))
    {
    }
    std::string port() const { return std::to_string(door_->port()); }

    bool greets = true;
    int guests = 0; // connections so far
    std::vector<Request> requests;
    std::function<void(const Request&)> answer;

    void send(const std::string& bytes) { guest_->send(bytes); }
    void say(int type, int id, const std::string& payload) { send(frame(type, id, payload)); }
    void say(int type, int id, const std::string& message, const std::string& json)
    {
        say(type, id, practice::encode(message, json));
    }
    void cut() { guest_ = nullptr; }

    static std::string greeting() { return std::string("<?xml version='1.0'?>").append(90, ' '); }
    static std::string number(int value) { return {char(value >> 24), char(value >> 16), char(value >> 8), char(value)}; }
    static std::string frame(int type, int id, const std::string& payload, bool packed = false)
    {
        return number(int(payload.size())) + number(type) + number(id) + char(packed) + payload;
    }

private:
    void take(Ref<TcpLink> guest)
    {
        ++guests;
        received_.clear();
        guest_ = std::move(guest);
        guest_->onBytes = [this](const Bytes& bytes) { read(bytes); };
        if (greets)
            send(greeting());
    }
    int numberAt(std::size_t at) const
    {
        int value = 0;
        for (std::size_t i = at; i < at + 4; ++i)
            value = value << 8 | static_cast<unsigned char>(received_[i]);
        return value;
    }
    void read(const Bytes& bytes)
    {
        received_ += bytes;
        while (received_.size() >= 9 && received_.size() >= 9u + numberAt(0)) {
            const std::size_t end = 9u + numberAt(0);
            const Value record = json::read(practice::decode("MoData", received_.substr(9, end - 9)));
            requests.push_back({numberAt(4), record["service"].integer(), record["data"].text()});
            received_.erase(0, end);
            if (answer)
                answer(Request(requests.back()));
        }
    }

    Ref<TcpDoor> door_;
    Ref<TcpLink> guest_;
    std::string received_;
};
