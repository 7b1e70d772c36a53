/*
 * Loads picture pages on worker threads. Request queues a job that prepares memory for a page;
 * when it is done, it queues a job for each strip, which reads and unpacks that part of the file.
 * Take hands the results to the caller. One mutex guards the queues, the running count and the
 * stop flag, and one condition variable announces their changes to workers and caller alike.
 */
#include "engine/PageLoader.h"

#include <algorithm>
#include <fstream>
#include <new>
#include <zlib.h>

namespace
{
constexpr size_t THREADS = 4;
/// So many strips wait at most for the graphics card: 2 MB each.
constexpr size_t WAITING = 16;
}

PageLoader::PageLoader(std::string folder, const std::vector<PicturePage>& pages)
    : folder(std::move(folder)), pages(pages)
{
}

PageLoader::~PageLoader()
{
    {
        std::lock_guard lock(mutex);
        // Set under the lock, so that a worker about to sleep can't miss it. Jobs under way are
        // finished, waiting ones are dropped.
        stopping = true;
    }
    changed.notify_all();
    for (std::thread& thread : threads)
        thread.join();
}

void PageLoader::Request(int page)
{
    {
        std::lock_guard lock(mutex);
        jobs.push_back({ page, MAKE_ROOM });
    }
    // The number of processors may be reported as 0, hence the lower limit of 1. The list of
    // threads is used without the lock, so calls of Request must not overlap.
    while (threads.size() < std::clamp<size_t>(std::thread::hardware_concurrency(), 1, THREADS))
        threads.emplace_back([this] { Work(); });
    changed.notify_all();
}

std::optional<PageLoader::Strip> PageLoader::Take(bool wait)
{
    std::unique_lock lock(mutex);
    // After waiting, an empty answer means that all requested work is done. Without waiting, it
    // only means that nothing is ready yet.
    if (wait)
        changed.wait(lock, [this] { return !finished.empty() || (jobs.empty() && running == 0); });
    if (finished.empty())
        return {};
    Strip strip = std::move(finished.front());
    finished.pop_front();
    lock.unlock();
    // A strip less in the queue may let a worker go on that was held back by the limit.
    changed.notify_all();
    return strip;
}

void PageLoader::Work()
{
    std::unique_lock lock(mutex);
    while (true)
    {
        // Running jobs are counted as well, since each will add a strip to the queue.
        changed.wait(lock, [this] { return stopping || (!jobs.empty() && finished.size() + running < WAITING); });
        if (stopping)
            return;
        const Job job = jobs.front();
        jobs.pop_front();
        ++running;
        lock.unlock();
        const PicturePage& page = pages[job.page];
        Strip strip = job.strip == MAKE_ROOM ? Strip{ .page = job.page, .room = TouchedRoom(page.width, page.height) }
                                             : Unpack(job);
        lock.lock();
        --running;
        if (job.strip == MAKE_ROOM)
            for (int last = (page.height - 1) / PAGE_STRIP_ROWS; last >= 0; --last)
                jobs.push_front({ job.page, last });
        finished.push_back(std::move(strip));
        changed.notify_all();
    }
}

PageLoader::Room PageLoader::TouchedRoom(int width, int height)
{
    // Drivers round sizes up, and need a little beside the pixels.
    constexpr size_t MEMORY_PAGE = 4096, MORE = 64;
    const size_t size = 4 * (width + MORE) * (height + MORE);
    Room room(new (std::nothrow) uint8_t[size]);
    // One write to each memory page makes the system supply it here instead of in the thread that
    // uses it later. Volatile keeps the writes from being optimised away. If the allocation
    // failed, the room is null and the loop doesn't run.
    for (size_t i = 0; room && i < size; i += MEMORY_PAGE)
        static_cast<volatile uint8_t*>(room.get())[i] = 0;
    return room;
}

PageLoader::Strip PageLoader::Unpack(Job job) const
{
    const PicturePage& page = pages[job.page];
    Strip strip{ .page = job.page, .y = job.strip * PAGE_STRIP_ROWS };
    strip.rows = std::min(PAGE_STRIP_ROWS, page.height - strip.y);

    const PageHeader expected{ .width = static_cast<uint32_t>(page.width),
                               .height = static_cast<uint32_t>(page.height),
                               .stripRows = PAGE_STRIP_ROWS };
    std::ifstream in(folder + "/" + page.file, std::ios::binary);
    PageHeader header;
    std::vector<uint32_t> lengths(expected.Strips());
    in.read(reinterpret_cast<char*>(&header), sizeof header);
    in.read(reinterpret_cast<char*>(lengths.data()), lengths.size() * sizeof lengths[0]);
    const uLongf wanted = static_cast<uLongf>(page.width) * strip.rows * 4;
    // A missing, short or differently sized file gives a strip without pixels. The limit on the
    // length keeps a damaged table from asking for a huge buffer.
    if (!in || header != expected || lengths[job.strip] > compressBound(wanted))
        return strip;

    // The strips lie one behind the other after the table. With lengths of 100, 80 and 90, strip 2
    // starts 180 bytes after it.
    std::streamoff start = 0;
    for (int i = 0; i < job.strip; ++i)
        start += lengths[i];
    std::vector<uint8_t> packed(lengths[job.strip]);
    in.seekg(start, std::ios::cur);
    in.read(reinterpret_cast<char*>(packed.data()), packed.size());
    strip.pixels.resize(wanted);
    // Goes in as the room available and comes back as the bytes written. Fewer than wanted counts
    // as damage, and the pixels are left empty.
    uLongf length = wanted;
    if (!in || uncompress(strip.pixels.data(), &length, packed.data(), packed.size()) != Z_OK || length != wanted)
        strip.pixels.clear();
    return strip;
}
