// Turns SVG files into PNG pictures (RGBA, straight alpha), on all cores.
// Standard input names one picture a line: the SVG, the PNG and the width of one frame, with tabs between.
// Beside the SVG it notes the frames whose drawing runs into the border, for the check of the pictures.

#include <librsvg/rsvg.h>

#include <atomic>
#include <cmath>
#include <cstdint>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <sstream>
#include <string>
#include <thread>
#include <vector>

namespace
{

// One line of the input. main collects them all before the threads start, and each is then
// rendered by one call of Render.
struct Job
{
    std::string source;
    std::string target;
    // Stays 0 when the line has no third field; Render then writes no notes about the edges.
    int frameWidth = 0;
};

/// One line a frame that touches its border: the frame's number and the sides.
std::string TouchedEdges(cairo_surface_t* surface, int frameWidth)
{
    // Cairo may hold back drawing until it is flushed, and the bytes are read directly below.
    cairo_surface_flush(surface);
    const unsigned char* pixels = cairo_image_surface_get_data(surface);
    const int stride = cairo_image_surface_get_stride(surface);
    const int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
    // ARGB32 keeps alpha in the top eight bits of a 32-bit number in the machine's own byte order,
    // so the pixel is read as a number, not as bytes. Up to 40 of 255 counts as empty, which
    // ignores faint smoothing at the border.
    const auto solid = [&](int x, int y) {
        return (reinterpret_cast<const uint32_t*>(pixels + y * stride)[x] >> 24) > 40;
    };

    std::string notes;
    // A narrower rest on the right isn't looked at: 250 pixels with frames of 100 give frames 0
    // and 1. The frame width must be above 0 or the loop never ends; Render sees to that.
    for (int left = 0, frame = 0; left + frameWidth <= width; left += frameWidth, ++frame)
    {
        bool top = false, bottom = false, west = false, east = false;
        for (int x = left; x < left + frameWidth; ++x)
        {
            top |= solid(x, 0);
            bottom |= solid(x, height - 1);
        }
        for (int y = 0; y < height; ++y)
        {
            west |= solid(left, y);
            east |= solid(left + frameWidth - 1, y);
        }
        // A frame that touches two sides gives a line such as "2 top left"; one that touches none
        // gives no line.
        if (top || bottom || west || east)
            notes += std::to_string(frame) + (top ? " top" : "") + (bottom ? " bottom" : "") + (west ? " left" : "") +
                     (east ? " right" : "") + "\n";
    }
    return notes;
}

/// Gives what went wrong, or nothing.
std::string Render(const Job& job)
{
    GError* error = nullptr;
    GFile* file = g_file_new_for_path(job.source.c_str());
    RsvgHandle* handle = rsvg_handle_new_from_gfile_sync(file, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error);
    g_object_unref(file);
    if (!handle)
    {
        const std::string message = error->message;
        g_error_free(error);
        return message;
    }

    std::string fault;
    double width = 0, height = 0;
    if (!rsvg_handle_get_intrinsic_size_in_pixels(handle, &width, &height))
    {
        g_object_unref(handle);
        return "no size in pixels";
    }
    // The surface needs whole pixels while the viewport keeps the exact size: a width of 99.6 is
    // drawn onto 100 pixels.
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, static_cast<int>(std::lround(width)),
                                                          static_cast<int>(std::lround(height)));
    cairo_t* context = cairo_create(surface);
    const RsvgRectangle viewport{ 0, 0, width, height };
    if (!rsvg_handle_render_document(handle, context, &viewport, &error))
    {
        // Only remembered, so that the context, the handle and the surface are still released
        // below.
        fault = error->message;
        g_error_free(error);
    }
    cairo_destroy(context);
    g_object_unref(handle);

    // Written beside its place first: a picture that exists is a whole one.
    const std::string draft = job.target + ".part";
    if (fault.empty())
    {
        const cairo_status_t status = cairo_surface_write_to_png(surface, draft.c_str());
        if (status != CAIRO_STATUS_SUCCESS)
            fault = cairo_status_to_string(status);
    }
    // Written even when there is nothing to note, so that notes from an earlier run don't remain.
    if (fault.empty() && job.frameWidth > 0)
        std::ofstream(job.source + ".edges") << TouchedEdges(surface, job.frameWidth);
    cairo_surface_destroy(surface);
    if (fault.empty())
    {
        // With an error code rename doesn't throw, so a failure comes back as text like the
        // others.
        std::error_code moved;
        std::filesystem::rename(draft, job.target, moved);
        if (moved)
            fault = moved.message();
    }
    return fault;
}

} // namespace

int main()
{
    std::vector<Job> jobs;
    for (std::string line; std::getline(std::cin, line);)
    {
        std::istringstream fields(line);
        Job job;
        // Lines without both paths are passed over.
        if (std::getline(fields, job.source, '\t') && std::getline(fields, job.target, '\t'))
        {
            fields >> job.frameWidth;
            jobs.push_back(job);
        }
    }

    std::atomic<size_t> next{ 0 };
    std::atomic<bool> failed{ false };
    std::vector<std::jthread> workers;
    const unsigned cores = std::max(1u, std::thread::hardware_concurrency());
    for (unsigned i = 0; i < cores; ++i)
    {
        workers.emplace_back([&] {
            // The counter gives each job to one thread. The list no longer changes, so it is read
            // without a lock.
            for (size_t job = next++; job < jobs.size(); job = next++)
            {
                const std::string fault = Render(jobs[job]);
                if (!fault.empty())
                {
                    // One bad picture doesn't stop the others; it only changes the exit code.
                    failed = true;
                    std::fprintf(stderr, "%s: %s\n", jobs[job].source.c_str(), fault.c_str());
                }
            }
        });
    }
    // Joins the threads, so the flag is final when it is read below.
    workers.clear();
    return failed ? 1 : 0;
}
