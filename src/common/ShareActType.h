#pragma once

// What is shared, as the share extension knows it.
struct ShareActType {
    static constexpr const char* Daily = "daily"; // a match report
    static constexpr const char* Carnival = "204"; // the carnival's activity id
};
