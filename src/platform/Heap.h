#pragma once

#include <cstddef>

// The system hands memory over page by page, when it is first written to. For a screen full of fresh pixels that takes as
// long as painting them, and ten times as long in a virtual machine.
namespace heap {

// Has the memory for the next so many blocks of this size, and for a spread of smaller ones, handed over in the background,
// as far as it is not there.
void prepare(int blocks, std::size_t bytes);
// The same for a block that is there already.
void fetch(const void* block, std::size_t bytes);
// What was freed, and the allocator would keep, goes back to the system, but for those blocks.
void giveBackAllBut(int blocks, std::size_t bytes);

}
