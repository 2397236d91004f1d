#pragma once

#include "platform/Loop.h"
#include "platform/Value.h"

#include <functional>
#include <string>

namespace http {

struct Reply {
    bool good; // it came, whole, with a status from 200 to 299
    int status; // 0 when none came
    std::string body; // empty after a download
    std::string problem; // why it is not good, for people
};
using Done = std::function<void(const Reply&)>;

// How long a call may take. The clock is the program's own, so tests need not wait.
struct Limits {
    double connectMilliseconds = 10'000;
    double silenceMilliseconds = 20'000; // without a single byte
    double wholeMilliseconds = 0; // from its start to its end; 0: as long as bytes come
    std::size_t bytes = 32u << 20;
    Through through = Through::untilLogin; // a new login cancels the calls of modules, as it does their timers
};

// A call that is under way. It goes on without anybody holding it; cancel() ends it and nothing is told.
class Call : public Counted {
public:
    virtual void cancel() = 0;
};

// The fields are a table; they are sent URL-encoded, in the query or as a form. Only http and https addresses are
// called; certificates are checked. A form goes to nobody but the one it is for: a post follows no redirect. Others follow
// one, but never from https to http.
Ref<Call> get(const std::string& address, const Value& fields, Done done, Limits limits = {});
Ref<Call> post(const std::string& address, const Value& fields, Done done, Limits limits = {});

// Streams into a file beside the named one and puts it in its place when it is whole.
using Progress = std::function<void(double bytes, double total)>; // total 0: not known
Ref<Call> download(const std::string& address, const std::string& file, Progress progress, Done done);

void cancelUntilLogin(); // part of the one in Loop.h

std::string encoded(std::string_view text); // as in a form
std::string form(const Value& fields);

}
