#pragma once

#include "engine/PicturePages.h"

#include <condition_variable>
#include <cstdint>
#include <deque>
#include <memory>
#include <mutex>
#include <optional>
#include <thread>

/// Reads and unpacks picture pages beside the main thread, strip by strip.
class PageLoader
{
public:
    /// Memory that has been touched already. Freed right before a texture of its size is created, it becomes that
    /// texture's where OpenGL runs on the processor: fresh memory would hold the picture back for up to 0.3 s.
    using Room = std::unique_ptr<uint8_t[]>;

    struct Strip
    {
        int page = 0, y = 0, rows = 0;
        /// Empty when the file is missing or damaged.
        std::vector<uint8_t> pixels;
        /// Comes before the page's other strips, alone.
        Room room;
    };

    static Room TouchedRoom(int width, int height);

    PageLoader(std::string folder, const std::vector<PicturePage>& pages);
    ~PageLoader();

    void Request(int page);
    /// The next finished strip, if there is one; waits for it when told to.
    std::optional<Strip> Take(bool wait);

private:
    static constexpr int MAKE_ROOM = -1;
    struct Job
    {
        int page, strip;
    };
    void Work();
    Strip Unpack(Job job) const;

    const std::string folder;
    const std::vector<PicturePage>& pages;
    std::mutex mutex;
    std::condition_variable changed;
    std::deque<Job> jobs;
    std::deque<Strip> finished;
    int running = 0;
    bool stopping = false;
    std::vector<std::thread> threads;
};
