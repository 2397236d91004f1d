#include "engine/link/SocketProxy.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/base/refusedInstead.h"
#include "common/base/underWay.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/util/RunTime.h"
#include "display/Stage.h"
#include "platform/Json.h"
#include "records/link.h"

#include <zlib.h>

namespace {

Ref<SocketProxy>& current()
{
    static Ref<SocketProxy> current;
    return current;
}

bool hears(const std::string& module, const std::string& notification)
{
    const Ref<Module> open = RunTime::getInstance().getMod(module);
    return open && open->facade()->hears(notification);
}

// Also one that this client does not know. Nothing that is paid for answers with another number of that length.
bool looksLikeACode(const std::string& val)
{
    return val.size() == 6 && std::ranges::all_of(val, [](char digit) { return digit >= '0' && digit <= '9'; });
}

void putNumber(std::string& into, std::int32_t number)
{
    for (int shift = 24; shift >= 0; shift -= 8)
        into += static_cast<char>(static_cast<std::uint32_t>(number) >> shift);
}

std::string packedBytes(const std::string& plain)
{
    uLongf size = compressBound(plain.size());
    std::string packed(size, '\0');
    const auto* from = reinterpret_cast<const Bytef*>(plain.data());
    if (compress(reinterpret_cast<Bytef*>(packed.data()), &size, from, plain.size()) != Z_OK)
        throw std::bad_alloc();
    packed.resize(size);
    return packed;
}

void waitOn(double left, double patience, const Counted* owner, const Task& task)
{
    later(left, owner, [=] {
        const double more = SocketProxy::getInstance()->patienceLeft(patience);
        more > 0 ? waitOn(more, patience, owner, task) : task();
    });
}

std::string echo(const Value& asked, int type)
{
    Value fields = asked.copy();
    fields.set("type", type);
    return json::write(fields);
}

}

void SocketProxy::reset()
{
    if (current())
        current()->close();
    current() = make<SocketProxy>();
}

const Ref<SocketProxy>& SocketProxy::getInstance()
{
    if (!current())
        reset();
    return current();
}

void SocketProxy::connect(Task made)
{
    close();
    link_->onOpen = std::move(made);
    link_->onBytes = [this](const Bytes& bytes) { read(bytes); };
    link_->onLost = [this](const std::string&) { lost(); };
    link_->open(Global::serverIp, Global::serverPort);
}

void SocketProxy::close()
{
    link_->close();
    reader_ = {};
}

int SocketProxy::createReqId()
{
    if (++lastId_ > 1100)
        lastId_ = 1000;
    return lastId_;
}

void SocketProxy::send(const MoData& envelope, const std::string& module, const Value& params, Answer callBack, bool packed)
{
    std::string body;
    envelope.writeExternal(body);
    if (packed)
        body = packedBytes(body);
    const int id = createReqId();
    requests_[id] = {envelope.service, module, params.copy(), std::move(callBack), Clock::now()};

    std::string frame;
    putNumber(frame, static_cast<std::int32_t>(body.size()));
    putNumber(frame, id);
    frame += packed ? '\1' : '\0';
    link_->send(frame + body);
}

void SocketProxy::await(const SocketVO& asked)
{
    Request& request = requests_[lastId_];
    request.spends = asked.spends;
    if (!asked.awaited)
        return;
    request.awaited = make<Counted>();
    if (asked.spends) {
        for (auto& [id, earlier] : requests_)
            if (earlier.isSame(asked))
                earlier.text.clear(); // the last one has the word
        request.text = asked.str;
    }
    EngineInter::afterSilence(LoadingBar::patience, request.awaited.get(), [this] {
        if (connected())
            CommonUIGet::alertBox(Global::word("noAnswer"));
    });
}

std::optional<double> SocketProxy::unansweredFor(const SocketVO& asked) const
{
    for (const auto& [id, request] : requests_)
        if (request.isSame(asked) && !request.answeredAt)
            return Clock::now() - request.sentAt;
    return std::nullopt;
}

bool SocketProxy::answeredSince(const SocketVO& asked, double moment) const
{
    return std::ranges::any_of(requests_, [&](const auto& one) {
        const Request& request = one.second;
        return request.isSame(asked) && request.sentAt < moment && request.answeredAt > moment;
    });
}

bool SocketProxy::underWay(int service) const
{
    constexpr double closeBehind = 300;
    return std::ranges::any_of(requests_, [&](const auto& one) {
        const Request& request = one.second;
        const double end = request.answeredAt ? *request.answeredAt + closeBehind : request.sentAt + LoadingBar::patience;
        return request.service == service && Clock::now() < end;
    });
}

Bytes SocketProxy::shortAnswer(int service) const
{
    const Request* last = nullptr;
    for (const auto& [id, request] : requests_)
        if (request.service == service && (!last || request.sentAt >= last->sentAt))
            last = &request;
    return last ? last->shortAnswer : Bytes();
}

std::optional<double> SocketProxy::unansweredFor() const
{
    std::optional<double> least;
    for (const auto& [id, request] : requests_) {
        const bool heard = !request.answeredAt && Constants::isQuestion(request.service)
            && (request.module != "Main" || request.awaited) && Constants::eventModule.contains(request.service)
            && hears(request.module, Constants::replyName(request.service, request.module));
        if (const double age = Clock::now() - request.sentAt; heard && age < least.value_or(age + 1))
            least = age;
    }
    return least;
}

double SocketProxy::patienceLeft(double milliseconds) const
{
    return reader_.percent() ? std::max(0.0, milliseconds - (Clock::now() - heardAt_)) : 0;
}

void EngineInter::afterSilence(double milliseconds, const Counted* owner, const Task& task)
{
    waitOn(milliseconds, milliseconds, owner, task);
}

bool underWay(int service)
{
    return SocketProxy::getInstance()->underWay(service);
}

std::string refusalOf(int service)
{
    try {
        return Global::error(readRecord<DefaultData>(SocketProxy::getInstance()->shortAnswer(service))->val);
    } catch (const RecordError&) {
        return "";
    }
}

bool EngineInter::connected()
{
    return SocketProxy::getInstance()->connected();
}

// True when the manager waited for it. A push of the request's own type is an answer too.
bool SocketProxy::endWait(const Frame& frame)
{
    bool waited = false;
    for (auto& [id, request] : requests_)
        if (id == frame.requestId || (frame.requestId == 0 && request.service == frame.type)) {
            if (!request.answeredAt) {
                request.answeredAt = Clock::now();
                if (request.spends && Global::stage)
                    Global::stage->answered(request.sentAt);
            }
            waited |= std::exchange(request.awaited, nullptr) != nullptr;
        }
    return waited;
}

void SocketProxy::read(const Bytes& bytes)
{
    const Ref<SocketProxy> alive(this);
    heardAt_ = Clock::now();
    try {
        reader_.add(bytes);
        while (std::optional<Frame> frame = reader_.next())
            handle(std::move(*frame)); // it may end this connection, and then nothing is left to read
        if (const std::optional<int> percent = reader_.percent())
            LoadingBar::arriving(*percent);
    } catch (const FrameReader::Broken& problem) {
        report(std::string("the game server sent ") + problem.what());
        close();
        lost();
    }
}

void SocketProxy::handle(Frame frame)
{
    constexpr std::size_t longestRefusal = 200; // bytes
    const Bytes refusal = frame.payload && frame.payload->size() <= longestRefusal ? *frame.payload : Bytes();
    const auto asked = requests_.find(frame.requestId);
    const bool hasReader = asked != requests_.end() && asked->second.callBack.reads();
    if (asked != requests_.end())
        asked->second.shortAnswer = refusal;
    const bool waited = endWait(frame) || hasReader;
    bool spoilt = !frame.payload;
    const int type = frame.type;
    const Listening failures = Facade::onFailed.add([&] {
        spoilt = true;
        onSpoilt(type);
    });
    deliver(std::move(frame));
    if (spoilt && waited && !refusedIn(refusal)) // a no may stand in place of any record
        CommonUIGet::alertBox(Global::word("badAnswer"));
}

void SocketProxy::deliver(Frame frame)
{
    const auto found = requests_.find(frame.requestId);
    Request* const request = found == requests_.end() ? nullptr : &found->second;

    const Ref<SocketVO> back = make<SocketVO>();
    back->type = frame.type;
    if (request)
        callBack(*request, frame, *back);
    if (facade)
        facade->sendNotification(Constants::SOCKET_BACK, back, std::to_string(frame.requestId));
    if (!frame.payload) {
        report("message " + std::to_string(frame.type) + " cannot be unpacked");
        return onSpoilt(frame.type);
    }

    const auto module = Constants::eventModule.find(frame.type);
    if (!facade || module == Constants::eventModule.end())
        return;
    const std::string to = request ? request->module : module->second;
    const std::string name = Constants::replyName(frame.type, to);
    if (to == facade->applicationName())
        return facade->sendNotification(name, std::move(*frame.payload));

    if (request)
        tellRefusal(*request, frame);
    if (back->callBack.reads() && !hears(to, name))
        return; // the request has brought its own reader
    const Value asked = request && !std::exchange(request->delivered, true) ? request->params : Value();
    facade->route({name, std::move(*frame.payload), echo(asked, frame.type), asked}, to + "/*");
}

// What reads the answer waits for one of the request's own type, and reads only that. A second one is for nobody.
void SocketProxy::callBack(Request& request, const Frame& frame, SocketVO& back) const
{
    constexpr auto readAlready = [](const Bytes&) {};
    if (!request.callBack.reads())
        back.callBack = request.callBack;
    else if (frame.payload && frame.type == request.service) {
        back.callBack = std::exchange(request.callBack, readAlready);
        back.came = {{}, *frame.payload, echo(request.params, frame.type), request.params};
    }
}

// Whoever has left the room meanwhile would believe that he has what he wanted to pay for.
void SocketProxy::tellRefusal(Request& request, const Frame& frame) const
{
    if (request.spends && frame.type == request.service && !EngineInter::checkModule(request.module)
        && !std::exchange(request.delivered, true))
        refusedIn(*frame.payload, looksLikeACode);
}

void SocketProxy::lost()
{
    if (facade)
        facade->sendNotification(Constants::ENGINE_SOCKET_ERROR);
}
