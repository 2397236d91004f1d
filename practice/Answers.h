#pragma once

#include "platform/Value.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <utility>

class PracticeServer;

namespace practice {

class Guest;

// What goes back to a client: a record of schema/ and its fields, by name, as in JSON. The fields may also be a text of JSON,
// or bytes that are the encoded record.
struct Reply {
    std::string message;
    Value fields;
    int type = 0; // 0: that of the request

    // As an answer of another message type.
    Reply as(int service) const { return {message, fields, service}; }
};

// The usual ones. A refusal's code is a key of the client's error texts.
Reply done();
Reply refused(const std::string& code);
Reply says(const std::string& val);
inline const Reply nothing; // no answer at all

// What the game server answers, by message type. Each subject has a file of its own in practice/answers/ and names itself
// to the server; nothing else needs to know of it:
//
//     const Answers answers = {
//         {Service::FIREPLAYER, [](Guest& guest, const Value& asked) { …; return done(); }},
//     };
//
// A type without code is answered by practice/data/TYPE-Message.json, if there is one.
class Answers {
public:
    using Answer = std::function<Reply(Guest&, const Value& asked)>;
    Answers(std::initializer_list<std::pair<int, Answer>> answers);
    static const Answer* of(int service);
};

// How a message type says no where that is not a `refused`: for the mischief "refuse".
class Refusals {
public:
    using Refusal = std::function<Reply(int code)>;
    Refusals(std::initializer_list<std::pair<int, Refusal>> refusals);
    static Reply of(int service, const std::string& code);
};

// What the account server answers, by path. A table goes back as JSON, a text as it is.
class Pages {
public:
    using Page = std::function<Value(PracticeServer&, const Value& form)>;
    Pages(std::initializer_list<std::pair<std::string, Page>> pages);
    static const Page* of(const std::string& path);
};

void increase(Value table, const std::string& field, int more = 1); // one that is not there counts from 0

// The rows that a request asks for by pageNo and pageSize, and the record of that page. Beyond the last page there are none.
struct PageOfRows {
    PageOfRows(const List<Value>& all, const Value& asked, int mostRows = 200);
    List<Value> rows;
    Value page;
};

// A file of practice/data/, by its name without ".json".
std::string data(const std::string& name);

}
