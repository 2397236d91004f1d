#pragma once

#include "common/base/SocketVO.h"
#include "engine/link/FrameReader.h"
#include "framework/Facade.h"
#include "platform/Record.h"
#include "platform/Signal.h"
#include "platform/Tcp.h"

#include <map>

class MoData;

// The connection to the game server. A request gets an id; under it stands who asked for what, so that the answer finds its
// way back. What nobody asked for goes to the module that registered its type.
class SocketProxy final : public Proxy {
public:
    static constexpr const char* NAME = "socketProxy";

    // Ends the connection and forgets every request: from now on there is a new proxy.
    static void reset();
    static const Ref<SocketProxy>& getInstance();

    // To the server that Global names. An earlier connection ends.
    void connect(Task made);
    void close();
    bool connected() const { return link_->isOpen(); }
    // What is left of these milliseconds for an answer that is arriving; 0 when none is, or nothing came for that long.
    double patienceLeft(double milliseconds) const;
    void send(const MoData& envelope, const std::string& module, const Value& params, Answer callBack, bool packed = false);
    // What was just sent matters to the manager. Where he waits for the answer he is told when none comes, or one that cannot be
    // read.
    void await(const SocketVO& asked);
    // How long ago the very same request went out, in milliseconds, when it spends and still lacks its answer.
    std::optional<double> unansweredFor(const SocketVO& asked) const;
    // Whether it was under way at that moment, and was answered since.
    bool answeredSince(const SocketVO& asked, double moment) const;
    bool underWay(int service) const; // see underWay.h
    Bytes shortAnswer(int service) const; // to the last such request: none where it was longer than a no
    // How long ago an open module asked last for what it hears and still lacks, in milliseconds. Of what the hub asks only that
    // counts for which the manager waits.
    std::optional<double> unansweredFor() const;

    static inline Signal<int> onSpoilt; // with its type, behind each report about a message that could not be handled

private:
    struct Request {
        bool isSame(const SocketVO& asked) const { return service == asked.service && !text.empty() && text == asked.str; }

        int service = 0;
        std::string module;
        Value params;
        Answer callBack;
        double sentAt = 0;
        std::optional<double> answeredAt;
        Bytes shortAnswer;
        bool delivered = false, spends = false;
        Ref<Counted> awaited; // by the manager
        std::string text; // of one that spends, unless the same went out once more
    };
    int createReqId();
    void read(const Bytes& bytes);
    bool endWait(const Frame& frame);
    void handle(Frame frame);
    void deliver(Frame frame);
    void callBack(Request& request, const Frame& frame, SocketVO& back) const;
    void tellRefusal(Request& request, const Frame& frame) const;
    void lost();

    Ref<TcpLink> link_ = TcpLink::make();
    FrameReader reader_;
    double heardAt_ = 0;
    int lastId_ = 1000;
    std::map<int, Request> requests_; // 101 at most: then the ids come again

    friend Ref<SocketProxy> make<SocketProxy>();
    SocketProxy()
        : Proxy(NAME)
    {
    }
};
