#pragma once

#include <functional>
#include <string>

// The server's side of the wire, made with the official Protocol Buffers runtime, so that it checks the client's records.
namespace practice {

// The bytes of a message of schema/, filled from JSON. Throws when the JSON does not fit the message.
std::string encode(const std::string& message, const std::string& json);
// Parts of one message, joined into what is valid as a whole: nested records are merged, lists appended.
std::string merged(const std::string& message, const std::string& parts);
// The same record with every text in it, at any depth, as `change` makes it from the field ("ChatData.msg") and its text.
using Rewrite = std::function<std::string(const std::string& field, const std::string& text)>;
std::string rewritten(const std::string& message, const std::string& bytes, const Rewrite& change);
// The same record with each amount in it (money, prices, counts), at any depth, as high or as low as its type allows. What
// names or chooses something stays.
std::string atTheLimits(const std::string& message, const std::string& bytes, const std::function<bool()>& high);
// The way back, for what the client sends.
std::string decode(const std::string& message, const std::string& bytes);

}
