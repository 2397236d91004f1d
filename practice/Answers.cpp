#include "practice/Answers.h"

#include "platform/Files.h"

#include <map>
#include <stdexcept>

namespace practice {

namespace {

template <class Key, class Entry>
class Register {
public:
    static std::map<Key, Entry>& all()
    {
        static std::map<Key, Entry> entries;
        return entries;
    }
    static void add(std::initializer_list<std::pair<Key, Entry>> more, const char* what)
    {
        for (const auto& [key, entry] : more)
            if (!all().emplace(key, entry).second)
                throw std::logic_error((std::string(what) + " has two answers: ") + Value(key).text());
    }
    static const Entry* of(const Key& key)
    {
        const auto found = all().find(key);
        return found == all().end() ? nullptr : &found->second;
    }
};

}

Reply done()
{
    return says("0");
}

Reply refused(const std::string& code)
{
    return says(code);
}

Reply says(const std::string& val)
{
    return {"DefaultData", {{"val", val}}};
}

Answers::Answers(std::initializer_list<std::pair<int, Answer>> answers)
{
    Register<int, Answer>::add(answers, "a message type");
}

const Answers::Answer* Answers::of(int service)
{
    return Register<int, Answer>::of(service);
}

Refusals::Refusals(std::initializer_list<std::pair<int, Refusal>> refusals)
{
    Register<int, Refusal>::add(refusals, "a refusal");
}

Reply Refusals::of(int service, const std::string& code)
{
    const Refusal* const own = Register<int, Refusal>::of(service);
    return own ? (*own)(std::stoi(code)) : refused(code);
}

Pages::Pages(std::initializer_list<std::pair<std::string, Page>> pages)
{
    Register<std::string, Page>::add(pages, "a page");
}

const Pages::Page* Pages::of(const std::string& path)
{
    return Register<std::string, Page>::of(path);
}

void increase(Value table, const std::string& field, int more)
{
    table.set(field, table[field].integer() + more);
}

PageOfRows::PageOfRows(const List<Value>& all, const Value& asked, int mostRows)
{
    const int size = std::clamp(asked["pageSize"].integer(), 1, mostRows),
              number = std::clamp(asked["pageNo"].integer(), 1, 9999);
    for (int i = (number - 1) * size; i < std::min(number * size, all.count()); ++i)
        rows.push(all[std::size_t(i)]);
    page = {{"currPage", number}, {"pageSize", std::max(1, (all.count() + size - 1) / size)}};
}

std::string data(const std::string& name)
{
    const auto text = files::read(std::string(PRACTICE_DATA "/") + name + ".json");
    if (!text)
        throw std::runtime_error("practice/data has no " + name + ".json");
    return *text;
}

}
