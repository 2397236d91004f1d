#pragma once

// Whether what comes of such a request is still to be expected: for five seconds at most, and a moment longer than its answer, as
// the push that tells of it may come behind that.
bool underWay(int service);
