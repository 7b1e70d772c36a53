// Turns SVG files into PNG pictures (RGBA, straight alpha), on all cores.
// Standard input names one pair a line: the SVG, a tab, the PNG.

#include <librsvg/rsvg.h>

#include <atomic>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <iostream>
#include <string>
#include <thread>
#include <vector>

namespace {

struct Job
{
    std::string source;
    std::string target;
};

/// Gives what went wrong, or nothing.
std::string Render(const Job& job)
{
    GError* error = nullptr;
    GFile* file = g_file_new_for_path(job.source.c_str());
    RsvgHandle* handle = rsvg_handle_new_from_gfile_sync(file, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error);
    g_object_unref(file);
    if (!handle) {
        const std::string message = error->message;
        g_error_free(error);
        return message;
    }

    std::string fault;
    double width = 0, height = 0;
    if (!rsvg_handle_get_intrinsic_size_in_pixels(handle, &width, &height)) {
        g_object_unref(handle);
        return "no size in pixels";
    }
    cairo_surface_t* surface = cairo_image_surface_create(
        CAIRO_FORMAT_ARGB32, static_cast<int>(std::lround(width)), static_cast<int>(std::lround(height)));
    cairo_t* context = cairo_create(surface);
    const RsvgRectangle viewport{0, 0, width, height};
    if (!rsvg_handle_render_document(handle, context, &viewport, &error)) {
        fault = error->message;
        g_error_free(error);
    }
    cairo_destroy(context);
    g_object_unref(handle);

    // Written beside its place first: a picture that exists is a whole one.
    const std::string draft = job.target + ".part";
    if (fault.empty()) {
        const cairo_status_t status = cairo_surface_write_to_png(surface, draft.c_str());
        if (status != CAIRO_STATUS_SUCCESS)
            fault = cairo_status_to_string(status);
    }
    cairo_surface_destroy(surface);
    if (fault.empty()) {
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
    for (std::string line; std::getline(std::cin, line);) {
        const size_t tab = line.find('\t');
        if (tab != std::string::npos)
            jobs.push_back({line.substr(0, tab), line.substr(tab + 1)});
    }

    std::atomic<size_t> next{0};
    std::atomic<bool> failed{false};
    std::vector<std::jthread> workers;
    const unsigned cores = std::max(1u, std::thread::hardware_concurrency());
    for (unsigned i = 0; i < cores; ++i) {
        workers.emplace_back([&] {
            for (size_t job = next++; job < jobs.size(); job = next++) {
                const std::string fault = Render(jobs[job]);
                if (!fault.empty()) {
                    failed = true;
                    std::fprintf(stderr, "%s: %s\n", jobs[job].source.c_str(), fault.c_str());
                }
            }
        });
    }
    workers.clear();
    return failed ? 1 : 0;
}
