#pragma once

#include <algorithm>
#include <optional>
#include <vector>

// A bid is one price or a run of them. Each price that the club has not bid on that player yet takes a token.
struct BidRules {
    enum Status { notStarted = 0, bidding = 1, pausing = 2, finished = 3 };
    static constexpr int lowest = 500, highest = 99999, mostAtOnce = 50;

    struct Verdict {
        const char* fault = nullptr; // the key of its text
        int tokens = 0;
    };
    static Verdict check(int start, std::optional<int> end, const std::vector<double>& listed)
    {
        const int last = end.value_or(start);
        if (start < lowest || last > highest || last < start)
            return {"inputerr"};
        const int known = int(std::ranges::count_if(listed, [&](double price) { return price >= start && price <= last; }));
        if (end ? last == start : known > 0)
            return {"inputerr2"};
        const int fresh = last - start + 1 - known;
        return fresh > mostAtOnce ? Verdict {"hasMax"} : Verdict {nullptr, fresh};
    }
};
