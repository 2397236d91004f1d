#pragma once

// The clock for what a server counts down. It goes on while the device sleeps, when timers and Clock stand still, and nobody
// can turn it, as he can the date. In time by hand the device sleeps when it is told to.
struct Uptime {
    static double now(); // milliseconds
    static void sleep(double milliseconds);

    // Whole ones since the moment, which moves on by as many. A timer of one second never finds less than one.
    static int secondsSince(double& moment);
};
