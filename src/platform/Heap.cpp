#include "platform/Heap.h"

#include "platform/Background.h"

#include <sys/mman.h>
#include <unistd.h>
#ifdef __GLIBC__
#include <malloc.h>
#endif

#if defined(__GLIBC__) && defined(MADV_POPULATE_WRITE)

namespace {

// What is freed is to stay with the program, large blocks too. An allocator that cannot be told so is left alone.
bool keepsWhatIsFreed()
{
    static const bool keeps = mallopt(M_MMAP_THRESHOLD, 32 << 20) == 1 && mallopt(M_TRIM_THRESHOLD, 128 << 20) == 1;
    return keeps;
}

// It changes no byte, so the memory may be in use again. In pieces: the heap cannot grow meanwhile.
void handOver(std::uintptr_t from, std::uintptr_t to)
{
    constexpr std::uintptr_t piece = 128 << 10;
    for (from -= from % std::uintptr_t(sysconf(_SC_PAGESIZE)); from < to; from += piece)
        madvise(reinterpret_cast<void*>(from), std::min(piece, to - from), MADV_POPULATE_WRITE);
}

struct Block {
    std::uintptr_t place;
    std::size_t bytes;
};

// Where the allocator puts blocks now, it will put the next ones: each in the smallest gap that fits, so smaller ones than
// those asked for are tried too. They are taken for as long as the task runs.
std::vector<Block> placesOfNext(
    int blocks, std::size_t bytes, const Task& meanwhile = [] {})
{
    constexpr int smallerSizes = 9; // each half the one before, and twice as many
    std::vector<Block> next(static_cast<std::size_t>(blocks), {0, bytes});
    for (int halved = 1; halved <= smallerSizes; ++halved)
        next.insert(next.end(), std::size_t(1) << (halved - 1), {0, bytes >> halved});
    for (Block& block : next)
        block.place = reinterpret_cast<std::uintptr_t>(std::malloc(block.bytes));
    meanwhile();
    for (const Block& block : next)
        std::free(reinterpret_cast<void*>(block.place));
    return next;
}

void handOverInBackground(const std::vector<Block>& blocks)
{
    const Task all = [blocks] {
        for (const Block& block : blocks)
            handOver(block.place, block.place + block.bytes);
    };
    inBackground(all, [] {});
}

}

void heap::prepare(int blocks, std::size_t bytes)
{
    if (keepsWhatIsFreed())
        handOverInBackground(placesOfNext(blocks, bytes));
}

void heap::fetch(const void* block, std::size_t bytes)
{
    if (keepsWhatIsFreed())
        handOverInBackground({{reinterpret_cast<std::uintptr_t>(block), bytes}});
}

void heap::giveBackAllBut(int blocks, std::size_t bytes)
{
    if (keepsWhatIsFreed())
        placesOfNext(blocks, bytes, [] { malloc_trim(0); });
}

#else

void heap::prepare(int, std::size_t) { }
void heap::fetch(const void*, std::size_t) { }
void heap::giveBackAllBut(int, std::size_t) { }

#endif
