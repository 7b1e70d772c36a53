#include "engine/Memory.h"

#include <climits>
#include <cstdint>
#include <cstdlib>
#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

void UseLargeMemoryPages()
{
    constexpr uintptr_t ROOM = 512u << 20, LARGE_PAGE = 2u << 20;
    const auto endOfHeap = [] { return reinterpret_cast<uintptr_t>(sbrk(0)); };
    static bool done = false;
    if (done)
        return;
    done = true;

    // Everything comes from one heap that grows by the whole room at once and keeps what was freed.
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_MAX, 0);
    mallopt(M_TRIM_THRESHOLD, INT_MAX);
    mallopt(M_TOP_PAD, ROOM);
    const uintptr_t before = endOfHeap();
    void* volatile grows = std::malloc(LARGE_PAGE);
    std::free(grows);
    mallopt(M_TOP_PAD, LARGE_PAGE);

    const uintptr_t start = (before + LARGE_PAGE - 1) / LARGE_PAGE * LARGE_PAGE, end = endOfHeap();
    if (end >= before + ROOM) // not when a sanitizer has a heap of its own
        madvise(reinterpret_cast<void*>(start), end - start, MADV_HUGEPAGE);
}
