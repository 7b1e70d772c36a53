/*
 * Reads a catalogue of pictures and an index of where their pixels lie, finds sprites by path, and
 * measures and draws a sprite at its object. The catalogue has to be read first: it creates the
 * Sprite entries, and the index merely attaches regions to entries that already exist. Both
 * readers and the look-ups use lower-cased paths as keys. Callers get pointers into the store's
 * own vectors, so a sheet must not be resized once its sprites are handed out.
 */
#include "engine/Sprite.h"

#include "engine/Device.h"
#include "engine/PicturePages.h"
#include "engine/Renderer.h"

#include <algorithm>
#include <charconv>
#include <fstream>
#include <limits>

namespace
{
/// Names of the catalogue's columns, in their order.
enum Column
{
    PATH,
    KIND,
    FRAMES,
    WIDTH,
    HEIGHT,
    PIVOT,
    // Standing last, it equals the number of columns before it, 6, which is the least number of
    // cells a row must have.
    COLUMNS_NEEDED
};

// Changes A to Z alone; the bytes of letters outside ASCII stay as they are, so those still have
// to match exactly.
std::string Lower(std::string_view text)
{
    std::string lower(text);
    for (char& c : lower)
        if (c >= 'A' && c <= 'Z')
            c += 'a' - 'A';
    return lower;
}

// The cells are views into the line and die with it or with its next change. Even an empty line
// yields one empty cell, so cells[0] exists. Two tabs in a row give an empty cell between them.
std::vector<std::string_view> Split(std::string_view line)
{
    // Files with Windows line ends leave a '\r' on the last cell, where it would spoil comparisons
    // such as the one for "left".
    if (line.ends_with('\r'))
        line.remove_suffix(1);
    std::vector<std::string_view> cells;
    while (true)
    {
        const size_t tab = line.find('\t');
        cells.push_back(line.substr(0, tab));
        if (tab == std::string_view::npos)
            return cells;
        line.remove_prefix(tab + 1);
    }
}

// Text that doesn't begin with a number, or a number too large for T, gives 0; whatever follows
// the number is ignored, so "12px" gives 12.
template <class T>
T Number(std::string_view text)
{
    T value{};
    std::from_chars(text.data(), text.data() + text.size(), value);
    return value;
}

// "topleft" gives { 0, 1 } and "bottom" gives { 0.5, 0 }; a name that fits nothing gives the
// centre.
Vector2 Pivot(std::string_view name)
{
    return { name.ends_with("left")    ? 0.0f
             : name.ends_with("right") ? 1.0f
                                       : 0.5f,
             name.starts_with("bottom") ? 0.0f
             : name.starts_with("top")  ? 1.0f
                                        : 0.5f };
}
}

void SpriteStore::Data::ReadCatalogue(const std::string& file)
{
    std::ifstream in(file);
    if (!in)
        Log("No catalogue of pictures: " + file);
    std::string line;
    // The first line is dropped unread, as it holds the headings.
    std::getline(in, line);
    while (std::getline(in, line))
    {
        const auto cells = Split(line);
        if (cells.size() < COLUMNS_NEEDED)
            continue;
        // At least one frame, even for an empty or unreadable cell: Find takes the first element
        // without asking whether there is one.
        const int frames = std::clamp(Number<int>(cells[FRAMES]), 1, 1000);
        // A path listed twice, even in different letter case, lands on the same sheet, and the
        // later row wins.
        std::vector<Sprite>& sheet = sprites[Lower(cells[PATH])];
        sheet.resize(frames);
        for (int i = 0; i < frames; ++i)
            sheet[i] = { std::string(cells[PATH]), i,      Number<float>(cells[WIDTH]), Number<float>(cells[HEIGHT]),
                         Pivot(cells[PIVOT]),      nullptr };
    }
}

// Lines of the index: "page file width height half first season edition" and "picture path frame", then twice, for the
// full and for the half size, "page  x y width height  left bottom width height".
void SpriteStore::Data::ReadIndex(const std::string& file)
{
    // One page number and two rectangles of four numbers each. With the three cells in front, a
    // picture's line needs 3 + 2 * 9 = 21 cells.
    constexpr size_t PIECE_CELLS = 9;
    std::ifstream in(file);
    if (!in)
        Log("No pictures: " + file);
    std::string line;
    while (std::getline(in, line))
    {
        const auto cells = Split(line);
        // Pictures name a page by its position in this list, so a page's line must come before the
        // lines of the pictures on it.
        if (cells[0] == "page" && cells.size() >= 8)
            pages.push_back({ std::string(cells[1]), Number<int>(cells[2]), Number<int>(cells[3]), cells[4] == "1",
                              cells[5] == "1", std::string(cells[6]), std::string(cells[7]) });
        if (cells[0] != "picture" || cells.size() < 3 + 2 * PIECE_CELLS)
            continue;
        const auto found = sprites.find(Lower(cells[1]));
        const size_t frame = Number<size_t>(cells[2]);
        if (found == sprites.end() || frame >= found->second.size())
            continue;
        // The sprite keeps the address of this entry, so regions must not move its elements when
        // it grows.
        PictureRegion& region = regions.emplace_back();
        for (size_t i = 0; i < 2; ++i)
        {
            const auto* piece = &cells[3 + i * PIECE_CELLS];
            const int page = Number<int>(piece[0]);
            // A size on an unknown page keeps its default values, while the other size is still
            // read and the region is still attached.
            if (page < 0 || page >= static_cast<int>(pages.size()))
                continue;
            auto rect = [&](int cell) {
                return Rect{ Number<float>(piece[cell]), Number<float>(piece[cell + 1]), Number<float>(piece[cell + 2]),
                             Number<float>(piece[cell + 3]) };
            };
            region.sizes[i] = { page, rect(1), rect(5) };
        }
        found->second[frame].region = &region;
    }
}

const std::vector<Sprite>* SpriteStore::Data::Frames(std::string_view path)
{
    const std::string key = Lower(path);
    const auto found = sprites.find(key);
    if (found != sprites.end())
        return &found->second;
    // insert succeeds just once for each key, so a path that is asked for in every frame doesn't
    // flood the log.
    if (reported.insert(key).second)
        Log("No such picture: " + std::string(path));
    return nullptr;
}

SpriteStore::SpriteStore(const std::string& assetFolder) : data(std::make_unique<Data>())
{
    data->folder = assetFolder;
    data->ReadCatalogue(assetFolder + "/sprites.tsv");
}

// Defined here because unique_ptr needs the complete type of Data to delete it.
SpriteStore::~SpriteStore() = default;

const Sprite* SpriteStore::Find(std::string_view path)
{
    const std::vector<Sprite>* frames = data->Frames(path);
    return frames ? &frames->front() : nullptr;
}

std::vector<const Sprite*> SpriteStore::FindAll(std::string_view path)
{
    std::vector<const Sprite*> all;
    if (const std::vector<Sprite>* frames = data->Frames(path))
        for (const Sprite& frame : *frames)
            all.push_back(&frame);
    return all;
}

namespace
{
// The rectangle in the object's own space, with the pivot at the origin: 100 x 50 with a centred
// pivot gives { -50, -25, 100, 50 }.
Rect PlaceOf(const Sprite& sprite)
{
    return { -sprite.pivot.x * sprite.width, -sprite.pivot.y * sprite.height, sprite.width, sprite.height };
}
}

Bounds SpriteRenderer::GetBounds() const
{
    // Without a sprite there is still a place, but no extent.
    if (!sprite)
        return { sceneObject->WorldPosition(), {} };
    const Rect place = PlaceOf(*sprite);
    constexpr float INFINITY = std::numeric_limits<float>::infinity();
    Vector3 low{ INFINITY, INFINITY, 0.0f }, high{ -INFINITY, -INFINITY, 0.0f };
    // All four corners are needed, since a turn or a negative scale can make a different one the
    // outermost.
    for (const Vector2 corner : { Vector2{ 0, 0 }, Vector2{ 1, 0 }, Vector2{ 0, 1 }, Vector2{ 1, 1 } })
    {
        const Vector3 world =
            sceneObject->ToWorld({ place.x + corner.x * place.width, place.y + corner.y * place.height, 0.0f });
        low = { std::min(low.x, world.x), std::min(low.y, world.y), world.z };
        high = { std::max(high.x, world.x), std::max(high.y, world.y), world.z };
    }
    // Bounds take the centre and half the size: from 10 to 30 gives centre 20 and extent 10. Both
    // depths come from the same corner, so the extent in z is 0.
    return { (low + high) * 0.5f, (high - low) * 0.5f };
}

void SpriteRenderer::Draw(Renderer& renderer)
{
    if (sprite)
        renderer.Quad(*sprite, PlaceOf(*sprite), color);
}
