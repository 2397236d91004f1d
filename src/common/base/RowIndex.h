#pragma once

#include "platform/List.h"

#include <algorithm>
#include <cstdint>
#include <span>
#include <vector>

// Finds rows of a long list by a number in them without walking it. The list belongs to others, who replace and sort it as
// they like: it is read anew when it is another list, has another length or has other rows at its ends.
template <class Row, std::int32_t Row::*field>
class RowIndex {
public:
    // All rows with that number, in no particular order.
    std::span<const Ref<Row>> all(const List<Ref<Row>>& rows, int number)
    {
        if (!current(rows))
            read(rows);
        const auto [from, to] = std::equal_range(sorted_.begin(), sorted_.end(), number, Less());
        return {from, to};
    }
    // The first of them in the list as it stands now, or none.
    Ref<Row> first(const List<Ref<Row>>& rows, int number)
    {
        const auto found = all(rows, number);
        if (found.size() < 2)
            return found.empty() ? nullptr : found.front();
        return rows.find([&](const Ref<Row>& row) { return row.get()->*field == number; });
    }

private:
    struct Less {
        static std::int32_t of(const Ref<Row>& row) { return row.get()->*field; }
        static std::int32_t of(std::int32_t number) { return number; }
        bool operator()(const auto& a, const auto& b) const { return of(a) < of(b); }
    };
    bool current(const List<Ref<Row>>& rows) const
    {
        return rows.same(list_) && rows.size() == sorted_.size()
            && (rows.empty() || (rows.first() == first_ && rows.last() == last_));
    }
    void read(const List<Ref<Row>>& rows)
    {
        list_ = rows;
        first_ = rows.empty() ? nullptr : rows.first();
        last_ = rows.empty() ? nullptr : rows.last();
        sorted_.assign(rows.begin(), rows.end());
        std::sort(sorted_.begin(), sorted_.end(), Less());
    }

    List<Ref<Row>> list_;
    Ref<Row> first_, last_;
    std::vector<Ref<Row>> sorted_;
};
