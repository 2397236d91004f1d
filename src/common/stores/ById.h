#pragma once

#include <cstddef>
#include <map>
#include <utility>

// Entries by their id, in the order of the ids. An id that is not there reads as an empty entry (for a Ref: none), and
// reading it adds nothing.
template <class T>
class ById {
public:
    T operator[](int id) const
    {
        const auto found = entries_.find(id);
        return found == entries_.end() ? T() : found->second;
    }
    bool has(int id) const { return entries_.count(id) > 0; }
    void set(int id, T entry) { entries_[id] = std::move(entry); }
    void remove(int id) { entries_.erase(id); }
    void clear() { entries_.clear(); }

    std::size_t size() const { return entries_.size(); }
    bool empty() const { return entries_.empty(); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

private:
    std::map<int, T> entries_;
};
