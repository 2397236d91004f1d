#pragma once

#include <array>

// The stars offered to a new club, by catalogue id.
inline constexpr std::array newClubStars {9000108, 9000102, 9000101, 9000274, 9000116, 9000117, 9000120, 9000122, 9000125,
    9000128, 9000157, 9000160, 9000169, 9000204, 9000209, 9000231, 9000234, 9000265, 9000154, 9000266};
