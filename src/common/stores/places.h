#pragma once

// The places on court by the server's number, as a player's position names them; 0 is the bench.
inline constexpr const char* placeCodes[] {"", "PG", "SF", "C", "SG", "PF"};
