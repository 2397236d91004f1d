#pragma once

// The lists of the hall that are not like the others. The overall list has a request of its own, and an id only for its texts.
namespace famous::category {

constexpr int leagues = 2, first = 10, overall = 16, kings = 18;

constexpr bool countsThreePlaces(int id)
{
    return id == 1 || id == 3;
}

}
