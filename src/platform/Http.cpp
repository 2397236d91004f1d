/*
 * Runs HTTP calls through one libcurl multi handle that the program's loop drives. A Transfer is
 * set up, started and listed in underWay(), which keeps it alive. libcurl names the sockets and
 * the time it waits for through watchSocket and setTimer; when one of them is due, goOn lets
 * libcurl work, tells progress and ends what has finished. A reply, a time limit and cancel() all
 * meet in release(): the first takes the transfer off the list, and later ones find nothing to do.
 */
#include "platform/Http.h"

#include "platform/Text.h"

#include <curl/curl.h>
#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <vector>

namespace http {

namespace {

class Transfer;

// libcurl's side: its sockets are watched by the loop and its own timer is one of ours.
struct Engine {
    CURLM* multi = nullptr;
    // The one timer libcurl has asked for; setTimer replaces it.
    TimerId timer = 0;
};
Engine& engine();
std::vector<Ref<Transfer>>& underWay();
void goOn(curl_socket_t socket = CURL_SOCKET_TIMEOUT, int events = 0);

// A file that shows up under its name only when it is whole.
class Arriving {
public:
    ~Arriving()
    {
        if (descriptor_ < 0)
            return;
        ::close(descriptor_);
        ::unlink(aside_.c_str());
    }
    bool open(const std::string& path)
    {
        static int count = 0; // two downloads may have the same goal
        path_ = path;
        // For "a.png" the first is "a.png.1.part" and the next "a.png.2.part". The count starts
        // anew with the program, so a leftover of that name is emptied by O_TRUNC.
        aside_ = path + "." + std::to_string(++count) + ".part";
        descriptor_ = ::open(aside_.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
        return descriptor_ >= 0;
    }
    bool add(std::string_view bytes)
    {
        // write() may take less than it is given: of 1000 bytes it may take 600, and the next
        // round offers the other 400.
        while (!bytes.empty()) {
            const ssize_t wrote = ::write(descriptor_, bytes.data(), bytes.size());
            if (wrote <= 0)
                return false;
            bytes.remove_prefix(static_cast<std::size_t>(wrote));
        }
        return true;
    }
    bool place()
    {
        // The content is on the disk before the name points to it. When either step fails the
        // descriptor stays open, and the destructor removes the part.
        if (::fsync(descriptor_) != 0 || ::rename(aside_.c_str(), path_.c_str()) != 0)
            return false;
        ::close(std::exchange(descriptor_, -1));
        return true;
    }

private:
    int descriptor_ = -1;
    std::string path_;
    std::string aside_;
};

class Transfer final : public Call {
public:
    Transfer(const std::string& address, Limits limits, Done done)
        : limits(limits)
        , done_(std::move(done))
    {
        curl_easy_setopt(easy_, CURLOPT_PRIVATE, this);
        curl_easy_setopt(easy_, CURLOPT_URL, address.c_str());
        curl_easy_setopt(easy_, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(easy_, CURLOPT_REDIR_PROTOCOLS_STR, text::lower(address).starts_with("https:") ? "https" : "http,https");
        curl_easy_setopt(easy_, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(easy_, CURLOPT_MAXREDIRS, 5L);
        curl_easy_setopt(easy_, CURLOPT_PROXY, ""); // the link to the game server takes none either
        curl_easy_setopt(easy_, CURLOPT_ACCEPT_ENCODING, "");
        curl_easy_setopt(easy_, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(easy_, CURLOPT_ERRORBUFFER, curlProblem_);
        curl_easy_setopt(easy_, CURLOPT_WRITEFUNCTION, &Transfer::took);
        curl_easy_setopt(easy_, CURLOPT_WRITEDATA, this);
        curl_easy_setopt(easy_, CURLOPT_HEADERFUNCTION, &Transfer::tookHeader);
        curl_easy_setopt(easy_, CURLOPT_HEADERDATA, this);
        curl_easy_setopt(easy_, CURLOPT_RESOLVER_START_FUNCTION, &Transfer::looksUp);
        curl_easy_setopt(easy_, CURLOPT_RESOLVER_START_DATA, this);
        curl_easy_setopt(easy_, CURLOPT_SOCKOPTFUNCTION, &Transfer::connects);
        curl_easy_setopt(easy_, CURLOPT_SOCKOPTDATA, this);
        curl_easy_setopt(easy_, CURLOPT_PREREQFUNCTION, &Transfer::connected);
        curl_easy_setopt(easy_, CURLOPT_PREREQDATA, this);
    }
    // release() takes the handle off the multi handle before the list's reference goes, so it is
    // not cleaned up while libcurl works with it.
    ~Transfer() override { curl_easy_cleanup(easy_); }

    // Call it before start(). A redirect is an answer like any other here: status 302 ends as a
    // problem that names it.
    void post(const std::string& form)
    {
        curl_easy_setopt(easy_, CURLOPT_FOLLOWLOCATION, 0L);
        // The size goes first, as COPYPOSTFIELDS copies that many bytes at once.
        curl_easy_setopt(easy_, CURLOPT_POSTFIELDSIZE, static_cast<long>(form.size()));
        curl_easy_setopt(easy_, CURLOPT_COPYPOSTFIELDS, form.c_str());
    }
    void intoFile(const std::string& path, Progress progress)
    {
        file_ = std::make_unique<Arriving>();
        progress_ = std::move(progress);
        if (!file_->open(path))
            problem_ = path + " cannot be written: " + std::strerror(errno);
    }

    void start()
    {
        underWay().push_back(this);
        wait(limits.connectMilliseconds, "no connection");
        if (limits.wholeMilliseconds > 0)
            whole_ = endAfter(limits.wholeMilliseconds, "not whole");
        // A call whose file could not be opened ends by a posted event, so the caller has its
        // Call, and may cancel it, before it is told.
        if (problem_.empty())
            curl_multi_add_handle(engine().multi, easy_);
        else
            Loop::post([self = Ref<Transfer>(this)] { self->end(CURLE_WRITE_ERROR); });
    }

    // Letting go of the listeners frees what they hold, even while somebody keeps the Call. The
    // caller needs a reference of its own, as release() drops the list's.
    void cancel() override
    {
        release();
        done_ = {};
        progress_ = {};
    }

    // The first problem stays: when take() refuses bytes, libcurl reports just a write error, but
    // problem_ has the reason. A file is placed only after a good result and a status such as 200;
    // the page that comes with a 404 is thrown away.
    void end(CURLcode result)
    {
        if (!release())
            return;
        long status = 0;
        curl_easy_getinfo(easy_, CURLINFO_RESPONSE_CODE, &status);
        if (problem_.empty() && result != CURLE_OK)
            problem_ = *curlProblem_ ? curlProblem_ : curl_easy_strerror(result);
        else if (problem_.empty() && (status < 200 || status > 299))
            problem_ = "the server answered with status " + std::to_string(status);
        else if (problem_.empty() && file_ && !file_->place())
            problem_ = std::string("the file cannot be put in its place: ") + std::strerror(errno);
        file_ = nullptr;
        const Reply reply {problem_.empty(), static_cast<int>(status), std::move(body_), problem_};
        const Done done = std::exchange(done_, {});
        if (done)
            Loop::event("HTTP reply", [&] { done(reply); });
    }

    void tellProgress()
    {
        if (!std::exchange(moved_, false) || !progress_)
            return;
        curl_off_t total = 0;
        curl_easy_getinfo(easy_, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);
        // A copy, as a listener that cancels the call clears progress_ while it runs.
        const Progress progress = progress_;
        Loop::event(
            "HTTP progress", [&] { progress(static_cast<double>(received_), total > 0 ? static_cast<double>(total) : 0); });
    }

    const Limits limits;

private:
    // Takes it off the list of those under way; false when it was not there any more.
    bool release()
    {
        ::cancel(timer_);
        ::cancel(whole_);
        // Gives back the count of an unfinished lookup, or Loop::settle() would go on waiting for
        // it.
        lookingUp(false);
        auto& all = underWay();
        const auto here = std::find(all.begin(), all.end(), this);
        if (here == all.end())
            return false;
        curl_multi_remove_handle(engine().multi, easy_);
        const Ref<Transfer> last = std::move(*here); // goes at the end
        all.erase(here);
        return true;
    }

    // The task holds a reference to the transfer until release() cancels the timer.
    // Through::always is for the timer alone: a login cancels the call itself, and a call that
    // outlasts logins must keep its limits.
    TimerId endAfter(double milliseconds, const char* otherwise)
    {
        return laterAnyway(
            milliseconds,
            [self = Ref<Transfer>(this), milliseconds, otherwise] {
                self->problem_ = std::string(otherwise) + " within " + text::ofNumber(milliseconds / 1000) + " seconds";
                self->end(CURLE_OPERATION_TIMEDOUT);
            },
            Through::always);
    }
    // One timer serves two limits in turn: first the connection, then, from connected() on, the
    // silence, begun anew by each header and each piece of the body.
    void wait(double milliseconds, const char* otherwise)
    {
        ::cancel(timer_);
        timer_ = endAfter(milliseconds, otherwise);
    }
    void heard() { wait(limits.silenceMilliseconds, "nothing heard"); }

    // A transfer counts once in Loop::underWay, however often this is called: true, true, false
    // adds 1 and takes away 1. By that count, time turned by hand waits for a lookup.
    void lookingUp(bool now)
    {
        if (lookingUp_ != now)
            Loop::underWay(now ? 1 : -1);
        lookingUp_ = now;
    }

    // What libcurl calls. None of these may call libcurl or a listener in turn.
    static int looksUp(void*, void*, void* self)
    {
        static_cast<Transfer*>(self)->lookingUp(true);
        return 0;
    }
    static int connects(void* self, curl_socket_t, curlsocktype)
    {
        static_cast<Transfer*>(self)->lookingUp(false);
        return CURL_SOCKOPT_OK;
    }
    static int connected(void* self, char*, char*, int, int)
    {
        static_cast<Transfer*>(self)->heard();
        return CURL_PREREQFUNC_OK;
    }
    static std::size_t tookHeader(char*, std::size_t, std::size_t size, void* self)
    {
        static_cast<Transfer*>(self)->heard();
        return size;
    }
    static std::size_t took(char* bytes, std::size_t, std::size_t size, void* self)
    {
        return static_cast<Transfer*>(self)->take({bytes, size}) ? size : 0;
    }
    bool take(std::string_view bytes)
    {
        heard();
        moved_ = true;
        received_ += bytes.size();
        // Checked before the bytes are kept, so no more than the limit is stored: 32 << 20 allows
        // 33,554,432 bytes, and one more ends the call.
        if (received_ > limits.bytes)
            problem_ = "the answer is longer than " + std::to_string(limits.bytes) + " bytes";
        else if (file_ && !file_->add(bytes))
            problem_ = std::string("the file cannot be written: ") + std::strerror(errno);
        else if (!file_)
            body_ += bytes;
        return problem_.empty();
    }

    CURL* easy_ = curl_easy_init();
    char curlProblem_[CURL_ERROR_SIZE] = "";
    Done done_;
    Progress progress_;
    std::unique_ptr<Arriving> file_;
    std::string body_;
    std::size_t received_ = 0;
    bool moved_ = false;
    bool lookingUp_ = false;
    std::string problem_;
    TimerId timer_ = 0, whole_ = 0;
};

void goOn(curl_socket_t socket, int events)
{
    int running = 0;
    curl_multi_socket_action(engine().multi, socket, events, &running);
    // A copy, as a listener may cancel calls or start new ones. Progress comes before the ends, so
    // the last bytes are told before the reply.
    const auto transfers = underWay();
    for (const Ref<Transfer>& transfer : transfers)
        transfer->tellProgress();
    int left = 0;
    while (const CURLMsg* const message = curl_multi_info_read(engine().multi, &left)) {
        // Read now, as the message is gone once end() removes the handle.
        const CURLcode result = message->data.result;
        Transfer* transfer = nullptr;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
        Ref<Transfer>(transfer)->end(result);
    }
}

int watchSocket(CURL*, curl_socket_t socket, int what, void*, void*)
{
    if (what == CURL_POLL_REMOVE)
        Loop::unwatch(socket);
    else
        Loop::watch(socket, what & CURL_POLL_IN, what & CURL_POLL_OUT, [socket](bool canRead, bool canWrite) {
            goOn(socket, (canRead ? CURL_CSELECT_IN : 0) | (canWrite ? CURL_CSELECT_OUT : 0));
        });
    return 0;
}

// Each call replaces the timer before it, and a negative time just stops it. For 0 the work is
// posted, as libcurl must not be called from its own callback.
int setTimer(CURLM*, long milliseconds, void*)
{
    cancel(engine().timer);
    if (milliseconds == 0)
        Loop::post([] { goOn(); });
    else if (milliseconds > 0)
        engine().timer = laterAnyway(
            static_cast<double>(milliseconds), [] { goOn(); }, Through::always);
    return 0;
}

std::vector<Ref<Transfer>>& underWay()
{
    static auto* const transfers = new std::vector<Ref<Transfer>>;
    return *transfers;
}

Engine& engine()
{
    static auto* const engine = [] {
        auto* made = new Engine;
        curl_global_init(CURL_GLOBAL_DEFAULT);
        made->multi = curl_multi_init();
        curl_multi_setopt(made->multi, CURLMOPT_SOCKETFUNCTION, watchSocket);
        curl_multi_setopt(made->multi, CURLMOPT_TIMERFUNCTION, setTimer);
        // libcurl keeps to real time: when ours is turned by hand, it is asked whether something is due for it.
        if (Clock::byHand())
            Loop::ask([] {
                if (!underWay().empty())
                    goOn();
            });
        return made;
    }();
    return *engine;
}

}

Ref<Call> get(const std::string& address, const Value& fields, Done done, Limits limits)
{
    const std::string query = form(fields);
    // "/list" becomes "/list?a=1", "/list?b=2" becomes "/list?b=2&a=1", and without fields the
    // address stays as it is.
    const char* const joint = query.empty() ? "" : address.find('?') == std::string::npos ? "?" : "&";
    const Ref<Transfer> transfer = make<Transfer>(address + joint + query, limits, std::move(done));
    transfer->start();
    return transfer;
}

Ref<Call> post(const std::string& address, const Value& fields, Done done, Limits limits)
{
    const Ref<Transfer> transfer = make<Transfer>(address, limits, std::move(done));
    transfer->post(form(fields));
    transfer->start();
    return transfer;
}

Ref<Call> download(const std::string& address, const std::string& file, Progress progress, Done done)
{
    // Raises the size limit to 2 GiB, 2,147,483,648 bytes. The other limits keep their defaults,
    // so a new login cancels a download too.
    const Ref<Transfer> transfer = make<Transfer>(address, Limits {.bytes = std::size_t {1} << 31}, std::move(done));
    transfer->intoFile(file, std::move(progress));
    transfer->start();
    return transfer;
}

void cancelUntilLogin()
{
    const auto transfers = underWay();
    for (const Ref<Transfer>& transfer : transfers)
        if (transfer->limits.through == Through::untilLogin)
            transfer->cancel();
}

std::string encoded(std::string_view text)
{
    constexpr std::string_view plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789*-._";
    constexpr std::string_view digits = "0123456789ABCDEF";
    std::string out;
    for (const char character : text) {
        // Unsigned, as a char above 127 could be negative and index outside the digits. "é" in
        // UTF-8 is C3 A9: 195 / 16 is 12 and 195 % 16 is 3, which gives "%C3", then "%A9".
        const auto byte = static_cast<unsigned char>(character);
        if (plain.find(character) != plain.npos)
            out += character;
        else if (character == ' ')
            out += '+';
        else
            out += {'%', digits[byte / 16], digits[byte % 16]};
    }
    return out;
}

std::string form(const Value& fields)
{
    std::string out;
    const Ref<Table> table = fields.table();
    // Names and values are encoded one by one, so an "&" inside cannot split a field: "a b" with
    // "1&2" gives "a+b=1%262".
    for (const auto& [name, value] : *table)
        out += (out.empty() ? "" : "&") + encoded(name) + "=" + encoded(value.text());
    return out;
}

}
