// Packs the drawn pictures into large pages that the game loads quickly: pack_pictures CATALOGUE PNG_FOLDER OUT_FOLDER
//
// Each frame is trimmed, premultiplied and given a border that repeats its edge, once in full size and once in half of
// it for small windows. What is drawn together stands on one page; seasons and editions have pages of their own.
// A picture that isn't drawn yet becomes a plain shape with the last word of its name.

#include "engine/FontFile.h"
#include "engine/PicturePages.h"

#include <algorithm>
#include <atomic>
#include <cctype>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <mutex>
#include <SDL_image.h>
#include <set>
#include <sstream>
#include <stdexcept>
#include <thread>
#include <tuple>
#include <zlib.h>

namespace
{
// Limits both directions of a page: PageWidthFor stops doubling here, and Skyline::Place refuses a
// piece that would end below this row. The real height is often less, because WritePages makes a
// page only as high as its skyline.
constexpr int PAGE_SIZE = 4096;
// Each piece takes this much more room on all four sides, so two neighbours have at least four
// pixels between them. Draw fills it, so that smooth scaling at the edge of a picture doesn't pick
// up the colour of the next one.
constexpr int BORDER = 2;

// Four bytes in the order red, green, blue, alpha. ReadFrames copies whole rows of SDL's RGBA32
// into it and WritePage compresses the pixels as raw bytes, so a change of order or size here
// changes the page files.
struct Pixel
{
    uint8_t r = 0, g = 0, b = 0, a = 0;
};

// Pixels row by row from the top, without gaps between the rows. New pixels are zero, that is
// transparent.
struct Image
{
    Image() = default;
    Image(int width, int height) : width(width), height(height), pixels(static_cast<size_t>(width) * height) {}

    // Doesn't check the range; the caller has to stay inside the picture.
    Pixel& At(int x, int y) { return pixels[static_cast<size_t>(y) * width + x]; }
    /// Beyond the edge its last pixel goes on.
    Pixel Clamped(int x, int y) const
    {
        // In a picture 10 wide, x = -2 reads column 0 and x = 11 reads column 9. The picture needs
        // at least one pixel, as a range from 0 to -1 has no meaning for clamp.
        return pixels[static_cast<size_t>(std::clamp(y, 0, height - 1)) * width + std::clamp(x, 0, width - 1)];
    }

    int width = 0, height = 0;
    std::vector<Pixel> pixels;
};

// What is used of one line of the catalogue. Pieces and groups point to these rows, so the list
// that main holds must neither grow nor go away while packing.
struct Row
{
    std::string path, kind, season, edition;
    // ReadCatalogue lifts each of them to at least 1, so that dividing by the frames and drawing a
    // plain shape work.
    int frames = 1, width = 1, height = 1;
};

/// What of a frame is kept, and where it lies on its page.
struct Piece
{
    // Not owned; it points into the list of main.
    const Row* row = nullptr;
    int frame = 0;
    Image picture; // the whole frame
    // The kept part in pixels of the picture, counted from its upper left corner. Trim sets it for
    // the full size, HalfSize for the half.
    int left = 0, top = 0, width = 0, height = 0;
    /// Size of the part in the catalogue's measure; a half-size picture of an odd size covers half a pixel less.
    float sourceWidth = 0.0f, sourceHeight = 0.0f;
    // The kept part as shares of the whole frame, with y counted from the lower edge. It is the
    // same for both sizes.
    Rect part;
    // The page is -1 until WritePages has placed the piece. The corner is that of the picture
    // itself, inside its border.
    int page = -1, x = 0, y = 0;
};

// Calls the work once for each number below the count, in no fixed order, and returns when all are
// done, because the threads join as their list is destroyed. The work runs on several threads at
// once, so it may write only what belongs to its own number, or what is locked or atomic.
void InParallel(size_t count, const std::function<void(size_t)>& work)
{
    // Declared before the threads, so that it outlives them: they count on it until they are
    // joined.
    std::atomic<size_t> next = 0;
    std::vector<std::jthread> threads;
    // The system may answer 0 when it doesn't know its cores; the clamp makes that one thread.
    for (unsigned i = 0; i < std::clamp(std::thread::hardware_concurrency(), 1u, 8u); ++i)
        threads.emplace_back([&] {
            // Each thread fetches its next number when it has finished the last, so a few large
            // pictures don't hold up the rest.
            for (size_t job = next++; job < count; job = next++)
                work(job);
        });
}

std::vector<Row> ReadCatalogue(const std::string& file)
{
    std::ifstream in(file);
    std::string line;
    // The first line is read and dropped, so the catalogue has to begin with a line that isn't a
    // picture. A file without it counts as unreadable.
    if (!std::getline(in, line))
        throw std::runtime_error("can't read " + file);
    std::vector<Row> rows;
    while (std::getline(in, line))
    {
        std::vector<std::string> cells;
        std::istringstream stream(line);
        for (std::string cell; std::getline(stream, cell, '\t');)
            cells.push_back(cell);
        // Lines with fewer cells are passed over. Cells 2 to 4 must be numbers: stoi throws on
        // other text, and main ends with its message. A 0 becomes 1.
        if (cells.size() >= 8)
            rows.push_back({ cells[0], cells[1], cells[6], cells[7], std::max(1, std::stoi(cells[2])),
                             std::max(1, std::stoi(cells[3])), std::max(1, std::stoi(cells[4])) });
    }
    return rows;
}

/// What is seen at the same time goes on the same page.
std::string GroupOf(const std::string& path)
{
    // The first folder that fits decides. The group becomes part of the page names, and main asks
    // for "loading" by name, so renaming that one needs a change there too.
    static const std::vector<std::pair<std::string, std::string>> groups = {
        { "GFX/Loading/", "loading" },     { "GFX/Tileset/", "town" },
        { "GFX/Buildings/", "town" },      { "GFX/Decoration/", "town" },
        { "GFX/Heroes/", "town" },         { "GFX/Recruiter/", "town" },
        { "GFX/HeroCard/", "people" },     { "GFX/EmployeeCardPortraits/", "people" },
        { "GFX/Tutorial/", "figures" },    { "GFX/Chests/", "figures" },
        { "GFX/ChestGoblin/", "figures" },
    };
    for (const auto& [folder, group] : groups)
        if (path.starts_with(folder))
            return group;
    return "hud";
}

/// "GFX/Items/icon_shop_beer_112": beer
std::string LastWord(const std::string& path)
{
    size_t end = path.size();
    // Skips the digits and signs at the end, here "_112". The cast is needed because isalpha isn't
    // defined for negative characters, as bytes beyond ASCII can be.
    while (end > 0 && !std::isalpha(static_cast<unsigned char>(path[end - 1])))
        --end;
    size_t start = end;
    while (start > 0 && std::isalpha(static_cast<unsigned char>(path[start - 1])))
        --start;
    // Without any letter both ends are 0 and the result is empty; Write then draws nothing.
    return path.substr(start, end - start);
}

/// Writes into the middle of a picture, in white, as large as it fits.
class Labeller
{
public:
    // When FreeType doesn't start the face stays null, and Write leaves the pictures without text
    // instead of failing.
    Labeller()
    {
        if (FT_Init_FreeType(&library) == 0)
            face = OpenFont(library, "Cantarell-ExtraBold.otf");
    }
    // Closes the face too, as it belongs to the library.
    ~Labeller() { FT_Done_FreeType(library); }
    // A copy would close the same library a second time.
    Labeller(const Labeller&) = delete;
    Labeller& operator=(const Labeller&) = delete;

    void Write(Image& image, const std::string& text)
    {
        // Packer::Read calls this from several threads, but they share one face, whose size and
        // glyph slot change with every letter.
        const std::lock_guard lock(mutex);
        if (!face || text.empty())
            return;
        // Half the height, or less when the word is long. In a picture of 200 by 100, "beer" gets
        // min(50, 75) = 50 and a word of ten letters min(50, 30) = 30.
        const int size = std::min(image.height / 2, static_cast<int>(1.5f * image.width / text.size()));
        // Smaller letters couldn't be read, so the picture stays without text.
        if (size < 6)
            return;
        FT_Set_Pixel_Sizes(face, 0, std::min(size, 96));
        int width = 0;
        // Adds up the widths first, since the start of a centred word depends on them. FreeType
        // counts the advance in 64ths of a pixel, hence the shift by 6.
        for (const char c : text)
            if (FT_Load_Char(face, c, FT_LOAD_DEFAULT) == 0)
                width += face->glyph->advance.x >> 6;
        // May be negative when the word is wider than the picture; Blend drops what falls outside.
        int pen = (image.width - width) / 2;
        // Letters stand on the baseline, so it lies a third of their size below the middle: with
        // height 100 and size 50 at 50 + 16 = 66.
        const int baseline = image.height / 2 + std::min(size, 96) / 3;
        for (const char c : text)
        {
            if (FT_Load_Char(face, c, FT_LOAD_RENDER) != 0)
                continue;
            const FT_GlyphSlot glyph = face->glyph;
            // bitmap_top counts upwards from the baseline while y runs downwards, so it is
            // subtracted. A row of the bitmap may be longer than its width, hence the pitch.
            for (int y = 0; y < static_cast<int>(glyph->bitmap.rows); ++y)
                for (int x = 0; x < static_cast<int>(glyph->bitmap.width); ++x)
                    Blend(image, pen + glyph->bitmap_left + x, baseline - glyph->bitmap_top + y,
                          glyph->bitmap.buffer[y * glyph->bitmap.pitch + x]);
            pen += glyph->advance.x >> 6;
        }
    }

private:
    // Moves all four channels towards 255 by the share cover / 255: a channel of 60 with cover 128
    // becomes 60 + 97 = 157. Alpha moves along with the colours, so a premultiplied pixel stays
    // one.
    static void Blend(Image& image, int x, int y, int cover)
    {
        if (x < 0 || y < 0 || x >= image.width || y >= image.height)
            return;
        Pixel& pixel = image.At(x, y);
        for (uint8_t* channel : { &pixel.r, &pixel.g, &pixel.b, &pixel.a })
            *channel = static_cast<uint8_t>(*channel + (255 - *channel) * cover / 255);
    }

    std::mutex mutex;
    FT_Library library = nullptr;
    FT_Face face = nullptr;
};

// The colour comes from a hash of the path, so all frames of a picture look alike and different
// pictures can mostly be told apart.
Image PlainShape(const Row& row, Labeller& labeller)
{
    const size_t hash = std::hash<std::string>()(row.path);
    // Gives 60 to 169. That is below the alpha of 230, so the colours already count as
    // premultiplied and skip that step of ReadFrames.
    const auto channel = [&](int shift) { return static_cast<uint8_t>(60 + (hash >> shift) % 110); };
    const Pixel fill{ channel(0), channel(8), channel(16), 230 };
    const Pixel edge{ static_cast<uint8_t>(fill.r / 2), static_cast<uint8_t>(fill.g / 2),
                      static_cast<uint8_t>(fill.b / 2), 230 };
    // Has nothing to do with the struct Piece. Kinds other than sprite and strip get neither the
    // dark edge nor the word.
    const bool isPiece = row.kind != "sprite" && row.kind != "strip";
    Image image(row.width, row.height);
    for (int y = 0; y < row.height; ++y)
        for (int x = 0; x < row.width; ++x)
        {
            // Distance to the nearest side; 0 and 1 make an edge two pixels wide.
            const int inside = std::min({ x, y, row.width - 1 - x, row.height - 1 - y });
            image.At(x, y) = inside < 2 && !isPiece ? edge : fill;
        }
    if (!isPiece)
        labeller.Write(image, LastWord(row.path));
    return image;
}

/// All frames of a picture, premultiplied; empty when it isn't drawn or can't be read.
std::vector<Image> ReadFrames(const Row& row, const std::string& file)
{
    // A missing file and one that SDL can't load give the same empty result, which Packer::Read
    // turns into plain shapes.
    SDL_Surface* const loaded = std::filesystem::exists(file) ? IMG_Load(file.c_str()) : nullptr;
    if (!loaded)
        return {};
    // RGBA32 means the bytes lie in this order on every machine, as in Pixel, whatever format the
    // file had.
    SDL_Surface* const surface = SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGBA32, 0);
    SDL_FreeSurface(loaded);
    if (!surface || surface->w < row.frames)
        return {};
    std::vector<Image> frames;
    // The frames stand side by side, and the size comes from the file, not from the catalogue.
    // Columns left over on the right are dropped: 101 pixels with 4 frames make 25 each.
    const int width = surface->w / row.frames;
    for (int i = 0; i < row.frames; ++i)
    {
        Image& frame = frames.emplace_back(width, surface->h);
        for (int y = 0; y < surface->h; ++y)
        {
            // SDL may pad its rows, so they are copied one by one by their pitch.
            const auto* line = static_cast<const uint8_t*>(surface->pixels) + static_cast<size_t>(y) * surface->pitch;
            std::memcpy(&frame.At(0, y), line + static_cast<size_t>(i) * width * 4, static_cast<size_t>(width) * 4);
        }
        // Transparent pixels lose their colour here. Without this, the averages in HalfSize would
        // mix it into the edges. The 127 rounds: 200 at alpha 128 becomes 25727 / 255 = 100.
        for (Pixel& pixel : frame.pixels)
            for (uint8_t* channel : { &pixel.r, &pixel.g, &pixel.b })
                *channel = static_cast<uint8_t>((*channel * pixel.a + 127) / 255);
    }
    SDL_FreeSurface(surface);
    return frames;
}

// Each pixel is the mean of two by two. Odd sizes round up, and Clamped repeats the last line: a
// width of 5 gives 3, and the third column reads column 4 twice.
Image HalfSize(const Image& image)
{
    Image half((image.width + 1) / 2, (image.height + 1) / 2);
    for (int y = 0; y < half.height; ++y)
        for (int x = 0; x < half.width; ++x)
        {
            // Starts at 2 so that the division by 4 rounds to the nearest. The largest sum, 1022,
            // still gives 255.
            int sum[4] = { 2, 2, 2, 2 };
            for (const auto& [dx, dy] : { std::pair{ 0, 0 }, { 1, 0 }, { 0, 1 }, { 1, 1 } })
            {
                const Pixel pixel = image.Clamped(2 * x + dx, 2 * y + dy);
                sum[0] += pixel.r;
                sum[1] += pixel.g;
                sum[2] += pixel.b;
                sum[3] += pixel.a;
            }
            half.At(x, y) = { static_cast<uint8_t>(sum[0] / 4), static_cast<uint8_t>(sum[1] / 4),
                              static_cast<uint8_t>(sum[2] / 4), static_cast<uint8_t>(sum[3] / 4) };
        }
    return half;
}

/// Keeps what is visible and one pixel around it, on even numbers so that the half size has the same limits.
void Trim(Piece& piece)
{
    Image& image = piece.picture;
    // Start values no visible pixel can leave in place: right stays 0 only when the frame is
    // wholly transparent.
    int left = image.width, right = 0, top = image.height, bottom = 0;
    for (int y = 0; y < image.height; ++y)
        for (int x = 0; x < image.width; ++x)
            if (image.At(x, y).a != 0)
            {
                left = std::min(left, x);
                right = std::max(right, x + 1);
                top = std::min(top, y);
                bottom = std::max(bottom, y + 1);
            }
    // An invisible frame keeps a corner of at most two by two pixels, so that its size is never
    // zero and it still gets a place and a line in the index.
    if (right == 0)
        left = top = right = bottom = 1;
    // Visible columns 5 to 9 give left = 5 and right = 10. One pixel is added and the limits go
    // outwards to even numbers: 4 here and 12 below, so 8 columns are kept.
    piece.left = std::max(0, left - 1) & ~1;
    piece.top = std::max(0, top - 1) & ~1;
    // The end of the frame wins over the even number, so only there can a width or height be odd.
    right = std::min(image.width, (right + 2) & ~1);
    bottom = std::min(image.height, (bottom + 2) & ~1);
    piece.width = right - piece.left;
    piece.height = bottom - piece.top;
    piece.sourceWidth = static_cast<float>(piece.width);
    piece.sourceHeight = static_cast<float>(piece.height);
    // y is turned round: with a height of 50 and bottom = 40 the part begins at 0.2 from below.
    piece.part = { static_cast<float>(piece.left) / image.width, 1.0f - static_cast<float>(bottom) / image.height,
                   piece.sourceWidth / image.width, piece.sourceHeight / image.height };
}

// Halves the whole frame, not only the kept part, and takes over the limits from Trim instead of
// searching again. Left and top are even, so they halve exactly. A width of 25 gives 13 pixels but
// a source width of 12.5. Page and place stay unset, as the halves are packed by themselves.
Piece HalfSize(const Piece& piece)
{
    Piece half;
    half.row = piece.row;
    half.frame = piece.frame;
    half.picture = HalfSize(piece.picture);
    half.left = piece.left / 2;
    half.top = piece.top / 2;
    half.width = (piece.width + 1) / 2;
    half.height = (piece.height + 1) / 2;
    half.sourceWidth = piece.width / 2.0f;
    half.sourceHeight = piece.height / 2.0f;
    half.part = piece.part;
    return half;
}

/// The upper outline of what already lies on a page; a new piece goes where it ends lowest.
class Skyline
{
public:
    // One number for each column of the page: the first row that is still free.
    explicit Skyline(int width) : heights(width, 0) {}

    bool Place(Piece& piece)
    {
        const int width = piece.width + 2 * BORDER, height = piece.height + 2 * BORDER;
        // The first row that would be too low: a piece of height 100 with its border may begin at
        // 3996 at most, so this starts at 3997.
        int bestX = -1, bestY = PAGE_SIZE - height + 1;
        for (int x = 0; x + width <= static_cast<int>(heights.size());)
        {
            const auto start = heights.begin() + x;
            // The piece rests on the highest column below it; gaps under it are lost.
            const int y = *std::max_element(start, start + width);
            // Of places equally high the leftmost stays.
            if (y < bestY)
            {
                bestX = x;
                bestY = y;
            }
            // Goes on to the next change of level. A start further inside a flat run covers the
            // same level and reaches further right, so it can't end lower than the start of the
            // run.
            const int level = heights[x];
            while (x < static_cast<int>(heights.size()) && heights[x] == level)
                ++x;
        }
        // The piece is unchanged then, and WritePages tries it again on the next page.
        if (bestX < 0)
            return false;
        std::fill_n(heights.begin() + bestX, width, bestY + height);
        piece.x = bestX + BORDER;
        piece.y = bestY + BORDER;
        return true;
    }
    int Height() const { return *std::max_element(heights.begin(), heights.end()); }

private:
    std::vector<int> heights;
};

// Takes the smallest power of two, from 64 on, that holds the widest piece and whose square holds
// the whole area. An area of 300000 gives 1024, since 512 squared is only 262144. Gaps aren't
// counted, so pages may become higher than wide.
int PageWidthFor(const std::vector<Piece>& pieces)
{
    double area = 0.0;
    int widest = 0;
    for (const Piece& piece : pieces)
    {
        area += static_cast<double>(piece.width + 2 * BORDER) * (piece.height + 2 * BORDER);
        widest = std::max(widest, piece.width + 2 * BORDER);
    }
    int width = 64;
    while (width < PAGE_SIZE && (width < widest || width * static_cast<double>(width) < area))
        width *= 2;
    // The loop ends with too small a width only at the largest page.
    if (widest > width)
        throw std::runtime_error("a picture is wider than a page");
    return width;
}

// Clamped works on the whole frame. Where Trim cut inside it, the border shows the frame's own
// next pixels; only at the limits of the frame is the edge repeated. Skyline::Place has kept the
// room for it.
void Draw(const Piece& piece, Image& page)
{
    for (int y = -BORDER; y < piece.height + BORDER; ++y)
        for (int x = -BORDER; x < piece.width + BORDER; ++x)
            page.At(piece.x + x, piece.y + y) = piece.picture.Clamped(piece.left + x, piece.top + y);
}

// Writes the header, then the packed length of every strip, then the strips. Each strip is
// compressed by itself, so they can be packed in parallel and found by adding up the lengths.
void WritePage(const Image& page, const std::string& file)
{
    const PageHeader header{ .width = static_cast<uint32_t>(page.width),
                             .height = static_cast<uint32_t>(page.height),
                             .stripRows = PAGE_STRIP_ROWS };
    std::vector<std::vector<uint8_t>> strips(header.Strips());
    InParallel(strips.size(), [&](size_t i) {
        const int y = static_cast<int>(i) * PAGE_STRIP_ROWS;
        // The last strip may have fewer rows than the others.
        const uLong length =
            static_cast<uLong>(page.width) * std::min(PAGE_STRIP_ROWS, page.height - y) * sizeof(Pixel);
        // The most that zlib can need. compress2 takes it as the room it has and replaces it with
        // the length it used, to which the strip is then cut.
        uLongf packed = compressBound(length);
        strips[i].resize(packed);
        compress2(strips[i].data(), &packed,
                  reinterpret_cast<const Bytef*>(&page.pixels[static_cast<size_t>(y) * page.width]), length, 1);
        strips[i].resize(packed);
    });
    std::ofstream out(file, std::ios::binary);
    out.write(reinterpret_cast<const char*>(&header), sizeof header);
    for (const auto& strip : strips)
    {
        const auto length = static_cast<uint32_t>(strip.size());
        out.write(reinterpret_cast<const char*>(&length), sizeof length);
    }
    for (const auto& strip : strips)
        out.write(reinterpret_cast<const char*>(strip.data()), static_cast<std::streamsize>(strip.size()));
    // A stream keeps its failure, so this one check covers all the writes above.
    if (!out.flush())
        throw std::runtime_error("can't write " + file);
}

/// Another build of the same checkout may have packed them already.
bool IsUpToDate(const std::string& catalogue, const std::string& pictures, const std::string& index)
{
    namespace fs = std::filesystem;
    if (!fs::exists(index))
        return false;
    const auto packed = fs::last_write_time(index);
    // A change of this source also asks for new pages. It is looked for first, as the tool may run
    // where the source isn't present.
    if (fs::last_write_time(catalogue) > packed || (fs::exists(__FILE__) && fs::last_write_time(__FILE__) > packed))
        return false;
    if (!fs::exists(pictures))
        return true;
    const fs::recursive_directory_iterator files(pictures);
    // The walk includes the subfolders, whose time changes when a picture in them is added or
    // removed.
    return std::none_of(begin(files), end(files), [&](const auto& entry) { return entry.last_write_time() > packed; });
}

// Pack runs once for each group and Finish once at the end. In between, the index grows only in
// memory, and pages are numbered through all groups.
class Packer
{
public:
    Packer(std::string pictures, std::string target) : pictures(std::move(pictures)), target(std::move(target)) {}

    // Needs at least one row, all of the same season and edition, since the first speaks for all
    // of them. The name must be new for each call, because the page files are named after it.
    void Pack(const std::string& name, bool first, const std::vector<const Row*>& rows)
    {
        std::vector<std::vector<Piece>> ofRows(rows.size());
        // Each job fills its own place in the list, so no lock is needed and the pieces keep the
        // order of the catalogue.
        InParallel(rows.size(), [&](size_t i) { ofRows[i] = Read(*rows[i]); });
        std::vector<Piece> pieces;
        for (std::vector<Piece>& some : ofRows)
            std::move(some.begin(), some.end(), std::back_inserter(pieces));
        std::vector<Piece> halves(pieces.size());
        InParallel(pieces.size(), [&](size_t i) { halves[i] = HalfSize(pieces[i]); });
        // Both calls must come before the lines below, which write the pages and places they set.
        // They leave the order of the lists alone, so halves[i] still belongs to pieces[i].
        WritePages(name, first, false, *rows[0], pieces);
        WritePages(name + "-half", first, true, *rows[0], halves);

        for (size_t i = 0; i < pieces.size(); ++i)
        {
            index << "picture\t" << pieces[i].row->path << '\t' << pieces[i].frame;
            // Nine values for the full size, then the same nine for the half.
            for (const Piece* piece : { &pieces[i], &halves[i] })
                index << '\t' << piece->page << '\t' << piece->x << '\t' << piece->y << '\t' << piece->sourceWidth
                      << '\t' << piece->sourceHeight << '\t' << piece->part.x << '\t' << piece->part.y << '\t'
                      << piece->part.width << '\t' << piece->part.height;
            index << '\n';
        }
    }

    /// The index comes last: until then the old pages are valid.
    void Finish()
    {
        const std::string file = target + "/index.tsv";
        std::ofstream out(file + ".new");
        out << index.str();
        out.close();
        if (!out)
            throw std::runtime_error("can't write " + file);
        std::filesystem::rename(file + ".new", file);
        // Removes pages of earlier runs, and only now that the index on disk no longer names them.
        for (const auto& entry : std::filesystem::directory_iterator(target))
            if (entry.path().extension() == ".page" && !files.contains(entry.path().filename()))
                std::filesystem::remove(entry.path());
        std::printf("%zu pages, %.1f megapixels; %d pictures aren't drawn yet\n", files.size(), pixels / 1e6,
                    missing.load());
    }

private:
    // Runs on several threads: the labeller locks itself and the counter is atomic.
    std::vector<Piece> Read(const Row& row)
    {
        std::vector<Image> frames = ReadFrames(row, pictures + "/" + row.path + ".png");
        if (frames.empty())
        {
            ++missing;
            // The size in the catalogue is that of one frame, so one shape is copied for all of
            // them.
            frames.assign(row.frames, PlainShape(row, labeller));
        }
        std::vector<Piece> pieces;
        for (Image& frame : frames)
        {
            Piece& piece = pieces.emplace_back();
            piece.row = &row;
            piece.frame = static_cast<int>(pieces.size()) - 1;
            piece.picture = std::move(frame);
            Trim(piece);
        }
        return pieces;
    }

    // Spreads the pieces over as many pages as they need and notes page and place in each piece.
    void WritePages(const std::string& name, bool first, bool half, const Row& like, std::vector<Piece>& pieces)
    {
        std::vector<Piece*> order;
        for (Piece& piece : pieces)
            order.push_back(&piece);
        // Placing the highest first leaves fewer gaps. Only pointers are sorted, and pieces of
        // equal height keep their order, so the same input gives the same pages.
        std::stable_sort(order.begin(), order.end(),
                         [](const Piece* a, const Piece* b) { return a->height > b->height; });

        const int width = PageWidthFor(pieces);
        for (int number = 1; !order.empty(); ++number)
        {
            Skyline skyline(width);
            std::vector<Piece*> placed, left;
            for (Piece* piece : order)
                (skyline.Place(*piece) ? placed : left).push_back(piece);
            // PageWidthFor has checked the width, so on an empty page only the height can be in
            // the way. Without this the loop would never end.
            if (placed.empty())
                throw std::runtime_error("a picture is higher than a page: " + left[0]->row->path);
            Image page(width, skyline.Height());
            for (Piece* piece : placed)
            {
                // Counts the page lines of the index from 0, so a picture names its page by the
                // position of that line.
                piece->page = pageCount;
                Draw(*piece, page);
            }
            const std::string file = name + "-" + std::to_string(number) + ".page";
            WritePage(page, target + "/" + file);
            files.insert(file);
            pixels += static_cast<double>(page.pixels.size());
            index << "page\t" << file << '\t' << page.width << '\t' << page.height << '\t' << half << '\t' << first
                  << '\t' << like.season << '\t' << like.edition << '\n';
            ++pageCount;
            order = std::move(left);
        }
    }

    const std::string pictures, target;
    Labeller labeller;
    std::ostringstream index;
    std::set<std::string> files;
    int pageCount = 0;
    double pixels = 0.0;
    std::atomic<int> missing = 0;
};
}

int main(int count, char** arguments)
try
{
    if (count != 4)
        throw std::runtime_error("usage: pack_pictures CATALOGUE PNG_FOLDER OUT_FOLDER");
    if (IsUpToDate(arguments[1], arguments[2], std::string(arguments[3]) + "/index.tsv"))
        return 0;
    std::filesystem::create_directories(arguments[3]);
    const std::vector<Row> rows = ReadCatalogue(arguments[1]);
    // The map sorts its keys, so groups are packed in the same order each time, while the rows of
    // a group keep that of the catalogue.
    std::map<std::tuple<std::string, std::string, std::string>, std::vector<const Row*>> groups;
    for (const Row& row : rows)
        groups[{ GroupOf(row.path), row.season, row.edition }].push_back(&row);

    Packer packer(arguments[2], arguments[3]);
    for (const auto& [key, members] : groups)
    {
        const auto& [group, season, edition] = key;
        packer.Pack(group + "-" + season + "-" + edition, group == "loading", members);
    }
    packer.Finish();
}
catch (const std::exception& fault)
{
    std::cerr << "pack_pictures: " << fault.what() << '\n';
    return 1;
}
