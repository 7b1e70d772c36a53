#pragma once

#include "engine/Sprite.h"

#include <array>
#include <deque>
#include <string>
#include <unordered_map>
#include <unordered_set>
#include <vector>

/// Where the pixels of one sprite lie: in its full size and in half of it, for small windows.
struct PictureRegion
{
    struct Piece
    {
        int page = -1;
        /// Pixels of the page, from its top left.
        Rect source;
        /// What of the sprite they cover, 0 to 1 from the left and from the bottom: empty borders aren't kept.
        Rect part;
    };
    std::array<Piece, 2> sizes;
};

/// A large picture with many sprites on it, as tools/pack_pictures writes it.
struct PicturePage
{
    std::string file;
    int width = 0, height = 0;
    bool half = false;
    /// The loading screen: on the graphics card before anything else.
    bool first = false;
    std::string season, edition;
};

struct SpriteStore::Data
{
    void ReadCatalogue(const std::string& file);
    void ReadIndex(const std::string& file);
    const std::vector<Sprite>* Frames(std::string_view path);

    std::string folder;
    /// By path in small letters.
    std::unordered_map<std::string, std::vector<Sprite>> sprites;
    std::deque<PictureRegion> regions;
    std::vector<PicturePage> pages;
    std::unordered_set<std::string> reported;
};

/// A page file: this header, the packed size of each strip (uint32), then the strips, each packed by zlib on its own,
/// so that several threads can unpack one page and the first rows arrive early.
struct PageHeader
{
    std::array<char, 4> mark{ 'P', 'A', 'G', '1' };
    uint32_t width = 0, height = 0, stripRows = 0;

    uint32_t Strips() const { return (height + stripRows - 1) / stripRows; }
    bool operator==(const PageHeader&) const = default;
};

inline constexpr int PAGE_STRIP_ROWS = 128;
