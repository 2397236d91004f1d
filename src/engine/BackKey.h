#pragma once

// What the device's back key does: it asks before the game ends, or leaves the asking to the channel's SDK.
void backKeyPressed();
