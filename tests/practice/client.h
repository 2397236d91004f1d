/*
 * Runs a practice server inside the test and speaks to it over both of its ways, web pages and the
 * game connection. Bytes from the game connection gather in one string, which frames() cuts into
 * answers anew at each call; ask() sends a request and finds its answer there. A test registers
 * through logIn, which keeps the account, so that logInAgain can come back with a new connection.
 * Everything runs on one loop with the clock in hand, and each exchange ends by settling it.
 */
#pragma once

#include "platform/Http.h"
#include "platform/Json.h"
#include "practice/Messages.h"
#include "practice/PracticeServer.h"

#include <gtest/gtest.h>
#include <zlib.h>

// A practice server and the barest client of it: it counts nothing on the client's own code.
struct OnPracticeServer : testing::Test {
    // An answer as it arrives: payload size, service and request in four bytes each, one byte that
    // is 1 for a packed payload, then the payload.
    struct Frame {
        int service;
        int request;
        bool packed;
        std::string payload;
    };

    OnPracticeServer()
    {
        Loop::takeClockInHand();
        link->onBytes = [this](const Bytes& bytes) { heard += bytes; };
        link->onLost = [this](const std::string&) { lost = true; };
    }
    ~OnPracticeServer() override
    {
        link = nullptr;
        Loop::settle();
    }

    void connect()
    {
        // frames() counts from the greeting at the start, so nothing of an earlier connection may
        // remain.
        heard.clear();
        lost = false;
        link->open("127.0.0.1", server.port());
        Loop::settle();
    }
    void send(int service, const std::string& data)
    {
        const std::string body = practice::encode("MoData", json::write({{"service", service}, {"data", data}}));
        // The request number is raised first, so after sending it is the number that ask() looks
        // for. The size counts the body alone, without the 13 bytes of the header.
        link->send(big(static_cast<int>(body.size())) + big(++request) + '\0' + body);
        Loop::settle();
    }
    // What came behind the greeting.
    std::vector<Frame> frames() const
    {
        std::vector<Frame> all;
        // The greeting takes the first 111 bytes. A frame with a payload of 20 bytes moves on by
        // 33, so the next would begin at 144.
        std::size_t at = 111;
        while (at + 13 <= heard.size()) {
            const auto size = static_cast<std::size_t>(bigAt(at));
            all.push_back({bigAt(at + 4), bigAt(at + 8), heard[at + 12] == 1, heard.substr(at + 13, size)});
            at += 13 + size;
        }
        return all;
    }
    // Asks and reads the answer.
    Value ask(int service, const std::string& data, const std::string& message = "DefaultData")
    {
        // Frames already there are passed over, as are those the server sends unasked in between:
        // service and request must both fit.
        const std::size_t before = frames().size();
        send(service, data);
        for (std::size_t i = before; i < frames().size(); ++i) {
            const Frame frame = frames()[i];
            if (frame.service == service && frame.request == request)
                return json::read(practice::decode(message, frame.packed ? unzipped(frame.payload) : frame.payload));
        }
        ADD_FAILURE() << "no answer to " << service;
        return {};
    }
    http::Reply page(const std::string& path, const Value& form)
    {
        // Stands as the result if no reply arrives.
        http::Reply came {false, -1, "", "nothing came"};
        const Ref<http::Call> call = http::post(server.web() + path, form, [&](const http::Reply& reply) { came = reply; });
        Loop::settle();
        // The callback refers to a local, so a call still open must not answer after the return.
        call->cancel();
        return came;
    }
    Value call(const std::string& path, const Value& form) { return json::read(page(path, form).body); }
    // Registers a manager and logs in to the game server with a connection of its own.
    Value logIn(const std::string& name)
    {
        // Kept for logInAgain, which needs the user id and the key from this answer.
        account = call("/newUser/padReg", {{"accountName", name}, {"password", "secret"}, {"email", name + "@example.com"}});
        return logInAgain();
    }
    Value logInAgain()
    {
        connect();
        return ask(Service::LOGIN, "accountId=" + account["userId"].text() + "Ωkey=" + account["key"].text() + "ΩshardId=100");
    }

    static std::string unzipped(const std::string& packed)
    {
        // Gives room for 64 MiB; uncompress sets size to what was really written. Anything larger
        // or damaged yields the text below instead of the content.
        std::string plain(64u << 20, '\0');
        uLongf size = plain.size();
        if (uncompress(
                reinterpret_cast<Bytef*>(plain.data()), &size, reinterpret_cast<const Bytef*>(packed.data()), packed.size())
            != Z_OK)
            return "cannot be inflated";
        plain.resize(size);
        return plain;
    }
    static std::string big(int number)
    {
        std::string bytes;
        // The highest byte goes first: 1000 becomes 0, 0, 3, 232, as 3 * 256 + 232 = 1000.
        for (int shift = 24; shift >= 0; shift -= 8)
            bytes += static_cast<char>(number >> shift);
        return bytes;
    }
    int bigAt(std::size_t at) const
    {
        unsigned number = 0;
        for (std::size_t i = at; i < at + 4; ++i)
            number = number << 8 | static_cast<unsigned char>(heard[i]);
        return static_cast<int>(number);
    }

    PracticeServer server;
    Ref<TcpLink> link = TcpLink::make();
    std::string heard;
    bool lost = false;
    int request = 1000;
    Value account;
};
