#pragma once

// The letters that texts have drawn, in each of their sizes. A match's commentary leaves thousands of them behind.
namespace letters {

void forget(); // they are drawn anew when a text needs them

}
