#pragma once

// The rules of the transfer market, for its own screens, for the resting room's and for the practice server.
struct FreeBuyConst {
    static constexpr int grade = 10; // the club level from which the market takes a listing; the room's own is lower
    static constexpr int buyGrade = 12;
    static constexpr int minPrice = 50, maxPrice = 99999; // in coupons
    static constexpr int ticket = 107; // the item of which a listing takes one a day

    static constexpr int fee(int price) { return (price * 5 + 99) / 100; }
};
