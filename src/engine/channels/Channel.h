#pragma once

// Finds the distribution channel of this build by the marker files beside the application, and with it the pages of the
// account server.
void findChannel();
