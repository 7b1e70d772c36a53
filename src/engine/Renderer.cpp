/*
 * Draws a tree of scene objects through SDL and brings in the picture pages that its sprites need.
 * For each picture the tree is flattened into items with a depth and a matrix, sorted from back to
 * front, and each item draws itself through Quad. Quads gather in batches by texture, which go to
 * SDL together at the end. Pages arrive from the loader in strips and are uploaded on the drawing
 * thread within a time limit, so a sprite may be left out until its page is complete. Textures
 * that are given up wait in a list until the picture has been presented.
 */
#include "engine/Renderer.h"

#include "engine/Curtain.h"
#include "engine/Device.h"
#include "engine/Engine.h"
#include "engine/Memory.h"
#include "engine/PageLoader.h"
#include "engine/PicturePages.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <future>
#include <limits>
#include <numbers>
#include <SDL.h>
#include <SDL_image.h>
#include <stdexcept>

namespace
{
/// In windows up to this size the half-size pictures are sharper.
constexpr float HALF_SIZE_UNTIL = 0.55f;
/// What uploading pages may take of one picture's time.
constexpr double UPLOAD_SECONDS = 0.008;
/// Width and height of the pages that texts ask for.
constexpr int GLYPH_PAGE = 2048;
/// How many batches back a quad may look for its texture, as long as it covers nothing drawn in between.
constexpr int LOOK_BACK = 12;

double Seconds()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// Adding 0.5 rounds to the nearest step: 0.5 becomes 128. Values outside 0 to 1 are clamped before
// the cast.
uint8_t Channel(float value)
{
    return static_cast<uint8_t>(std::clamp(value, 0.0f, 1.0f) * 255.0f + 0.5f);
}

/// The window and SDL's renderer: they live until the last texture is gone.
struct Graphics
{
    SDL_Window* window = nullptr;
    SDL_Renderer* renderer = nullptr;
    // CreateTexture gives this mode to each new texture, so a later change doesn't reach those
    // that exist already.
    SDL_BlendMode blend = SDL_BLENDMODE_BLEND;
    /// Destroyed while a picture may still need them.
    std::vector<SDL_Texture*> discarded;
    // DrawScene sets this to zero, and each DriverTime adds to it when it ends.
    double driverSeconds = 0.0;

    Graphics() = default;
    Graphics(const Graphics&) = delete;
    Graphics& operator=(const Graphics&) = delete;
    // Every SdlTexture shares ownership of this object, so this runs after the last of them.
    // Textures have to go before their renderer, and the renderer before its window.
    ~Graphics()
    {
        Discard();
        if (renderer)
            SDL_DestroyRenderer(renderer);
        if (window)
            SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    void Discard()
    {
        for (SDL_Texture* texture : discarded)
            SDL_DestroyTexture(texture);
        discarded.clear();
    }

    SDL_Texture* CreateTexture(int width, int height, int access) const
    {
        SDL_Texture* texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, access, width, height);
        if (!texture)
            throw std::runtime_error(std::string("The graphics card has no room for a picture: ") + SDL_GetError());
        SDL_SetTextureBlendMode(texture, blend);
        SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
        return texture;
    }
};

/// Adds the time of its own life to the driver's.
class DriverTime
{
public:
    explicit DriverTime(Graphics& graphics) : graphics(graphics) {}
    ~DriverTime() { graphics.driverSeconds += Seconds() - start; }
    DriverTime(const DriverTime&) = delete;
    DriverTime& operator=(const DriverTime&) = delete;

private:
    Graphics& graphics;
    const double start = Seconds();
};

class SdlTexture final : public Texture
{
public:
    // The member texture is declared before graphics and so is set first, while the parameter
    // graphics still holds its pointer. Swapping the two declarations would use it after the move.
    SdlTexture(std::shared_ptr<Graphics> graphics, int width, int height)
        : texture(graphics->CreateTexture(width, height, SDL_TEXTUREACCESS_STATIC)), graphics(std::move(graphics)),
          width(width), height(height)
    {
    }
    // Only hands the texture over, because quads that are already collected may still name it. If
    // this was the last owner, Graphics destroys it right afterwards.
    ~SdlTexture() override { graphics->discarded.push_back(texture); }

    int Width() const override { return width; }
    int Height() const override { return height; }
    // The pixels are four bytes each, with no gap between rows. An empty area is left out before
    // SDL sees it.
    void Update(int x, int y, int w, int h, const void* pixels) override
    {
        if (w <= 0 || h <= 0)
            return;
        const DriverTime time(*graphics);
        const SDL_Rect place{ x, y, w, h };
        SDL_UpdateTexture(texture, &place, pixels, w * 4);
    }

    SDL_Texture* const texture;

private:
    std::shared_ptr<Graphics> graphics;
    int width, height;
};

/// Which cells of a coarse grid over the picture are covered.
struct Cover
{
    static constexpr int COLUMNS = 32, ROWS = 64;
    // One bit for each column, the leftmost in the lowest bit.
    std::array<uint32_t, ROWS> rows{};
};

// The cells that a quad's bounding box reaches, both rows included. The columns are a bit mask, so
// one AND compares a whole row.
struct CellBox
{
    int firstRow, lastRow;
    uint32_t columns;

    // Coarse on purpose of speed: two quads that merely share a cell count as touching. That can
    // cost a further batch but can't put quads in the wrong order.
    bool Touches(const Cover& cover) const
    {
        for (int row = firstRow; row <= lastRow; ++row)
            if (cover.rows[row] & columns)
                return true;
        return false;
    }
    void AddTo(Cover& cover) const
    {
        for (int row = firstRow; row <= lastRow; ++row)
            cover.rows[row] |= columns;
    }
};

/// Quads with one texture that are drawn by one call.
struct Batch
{
    SDL_Texture* texture = nullptr;
    std::vector<SDL_Vertex> vertices;
    Cover cover;
};

// One thing to draw in the current picture. A larger depth lies further back; within one depth the
// lower order is drawn first. The pointer doesn't own the renderable.
struct Item
{
    int64_t depth;
    int64_t order;
    Renderable* renderable;
    Renderer::Matrix matrix;
};

// Goes from IDLE to LOADING and then to READY or DAMAGED. A READY page that is dropped becomes
// IDLE again and can be requested anew; a DAMAGED one stays so and isn't tried again.
struct Page
{
    enum
    {
        IDLE,
        LOADING,
        READY,
        DAMAGED
    } state = IDLE;
    int stripsMissing = 0;
    std::unique_ptr<SdlTexture> texture;
};

/// An object's place as it adds up on the way down the tree.
struct Place
{
    Renderer::Matrix matrix{ 1, 0, 0, 1, 0, 0 };
    double z = 0.0, scaleZ = 1.0;

    // Applies scale first, then rotation, then the parent's matrix. Depth adds up in the same way:
    // below a parent at z 10 with scaleZ 2, a child at z 3 lies at 16.
    Place Below(const SceneObject& object) const
    {
        const Vector3 position = object.Position(), scale = object.Scale();
        const Vector2 origin = matrix({ position.x, position.y });
        Place place{ matrix, z + scaleZ * position.z, scaleZ * scale.z };
        float cosine = 1.0f, sine = 0.0f, width = scale.x;
        if (object.Rotation() != 0.0f)
        {
            const float angle = object.Rotation() * std::numbers::pi_v<float> / 180.0f;
            cosine = std::cos(angle);
            sine = std::sin(angle);
        }
        // A turn about the upright axis shows as a narrower picture: 60 degrees halve the width,
        // and beyond 90 degrees it is mirrored.
        if (object.Turn() != 0.0f)
            width *= std::cos(object.Turn() * std::numbers::pi_v<float> / 180.0f);
        const Renderer::Matrix& m = matrix;
        // Below an identity matrix, a rotation by 90 degrees at scale 1 gives about a = 0, b = 1,
        // c = -1, d = 0.
        place.matrix = { (m.a * cosine + m.c * sine) * width,
                         (m.b * cosine + m.d * sine) * width,
                         (m.c * cosine - m.a * sine) * scale.y,
                         (m.d * cosine - m.b * sine) * scale.y,
                         origin.x,
                         origin.y };
        return place;
    }
};
}

struct Renderer::Data
{
    Data(const StartOptions& options, SpriteStore::Data& sprites);

    void OpenWindow();
    void FitScreen();
    void Clear();
    void DrawScene(Renderer& renderer);
    void Collect(const SceneObject& object, const Place& parent);
    void AddQuad(SDL_Texture* texture, int width, int height, const Rect& place, const Rect& source, Color color);
    Batch& BatchFor(SDL_Texture* texture, const CellBox& box);
    void Submit();

    bool IsWanted(const PicturePage& page) const;
    void Request(size_t page);
    void RequestFirst();
    void RequestWanted();
    void Upload(PageLoader::Strip strip);
    /// Uploads what is ready within the given time; true when nothing is missing.
    bool UploadFor(double seconds);
    void UploadAll();
    bool IsLoading() const;
    const PictureRegion::Piece* PieceOf(const Sprite& sprite);
    bool IsDamaged(const Sprite& sprite) const;

    std::shared_ptr<Graphics> graphics = std::make_shared<Graphics>();
    SpriteStore::Data& sprites;
    const float screenWidth, screenHeight;
    const bool offscreen;
    /// Where the logical screen lies in the window, in its pixels.
    SDL_Rect fitted{};
    bool bars = false;
    // Window pixels for each unit of the logical screen.
    float scale = 1.0f;

    Scene* scene = nullptr;
    Color background;
    std::vector<Item> items;
    /// The depth of the nearest curtain.
    int64_t farthest = 0;
    // The place of the item that is being drawn. AddQuad reads it, so it has to be set before each
    // Draw.
    Matrix matrix{ 1, 0, 0, 1, 0, 0 };
    // Only the first batchCount entries belong to the current picture. The others keep their
    // memory for later ones.
    std::vector<Batch> batches;
    size_t batchCount = 0;
    // Shared by all batches, since the pattern is the same for each; it grows to the largest batch
    // so far.
    std::vector<int> indices;
    Statistics statistics;

    std::string season, edition;
    bool half = false;
    /// Pages of another season, edition or size go as soon as the wanted ones are there.
    bool dropsUnwanted = false;
    // Runs parallel to sprites.pages: the same index means the same page.
    std::vector<Page> pages;
    PageLoader loader;
    /// For the first page of glyphs, which is needed as soon as there is a text.
    std::future<PageLoader::Room> glyphRoom;
    // A small white texture for areas of one colour, so that they go through the same batches as
    // pictures.
    std::unique_ptr<SdlTexture> plain;
};

Renderer::Data::Data(const StartOptions& options, SpriteStore::Data& sprites)
    : sprites(sprites), screenWidth(static_cast<float>(options.screenWidth)),
      screenHeight(static_cast<float>(options.screenHeight)), offscreen(options.mode == RunMode::OFFSCREEN),
      loader(sprites.folder + "/pictures", sprites.pages)
{
    // The loader already holds this vector by reference, so it is filled before the first request.
    // A store whose index has been read keeps it.
    if (sprites.pages.empty())
        sprites.ReadIndex(sprites.folder + "/pictures/index.tsv");
    pages.resize(sprites.pages.size());
    UseLargeMemoryPages();
    RequestFirst(); // unpacked while the window opens
    // Runs on a thread of its own while the window opens; CreateTexture collects the result.
    glyphRoom = std::async(std::launch::async, PageLoader::TouchedRoom, GLYPH_PAGE, GLYPH_PAGE);
    OpenWindow();
    // Colours are expected to be multiplied by their alpha already: the result is source + target
    // * (1 - source alpha). This has to be set before the first texture is created.
    graphics->blend =
        SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                   SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
    plain = std::make_unique<SdlTexture>(graphics, 4, 4);
    const std::array<uint32_t, 16> allWhite = [] {
        std::array<uint32_t, 16> a;
        a.fill(0xffffffff);
        return a;
    }();
    plain->Update(0, 0, 4, 4, allWhite.data());
    // Needs the renderer's output size, so it comes after OpenWindow. The scale then decides which
    // size of pictures to begin with.
    FitScreen();
    half = scale <= HALF_SIZE_UNTIL;
}

namespace
{
// A missing icon is logged and doesn't stop the start. SDL_FreeSurface accepts null.
void SetWindowIcon(SDL_Window* window, const std::string& file)
{
    SDL_Surface* const icon = IMG_Load(file.c_str());
    if (icon)
        SDL_SetWindowIcon(window, icon);
    else
        Log("No picture for the window: " + file);
    SDL_FreeSurface(icon);
}
}

void Renderer::Data::OpenWindow()
{
    auto fail = [](const std::string& message) { throw std::runtime_error(message + " (" + SDL_GetError() + ")"); };
    // The override beats a video driver named in the environment. The hint outlives a renderer, so
    // the other case resets it.
    if (offscreen)
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    else
        SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengl");
    // SDL turns batching off by default once a render driver is asked for by name, so it is asked
    // for as well.
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    // The game may stay open all day, beside other windows.
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        fail(offscreen ? "Pictures without a window don't work here" : "There is no display to open a window on");
    // SDL can fall back on a driver that shows nothing. Without this check the game would then run
    // unseen.
    const std::string driver = SDL_GetCurrentVideoDriver();
    if (!offscreen && (driver == "offscreen" || driver == "dummy"))
        throw std::runtime_error("There is no display to open a window on. Start with --offscreen or --headless to run "
                                 "without one.");

    int width = static_cast<int>(screenWidth), height = static_cast<int>(screenHeight);
    SDL_Rect desktop;
    if (!offscreen && SDL_GetDisplayUsableBounds(0, &desktop) == 0)
    {
        // The window is shrunk to leave room for its frame but isn't enlarged. A screen of 1080 by
        // 1920 on a desktop of 1920 by 1080 gets the factor 0.5175, hence a window of 558 by 992.
        const float fit = std::min({ 1.0f, 0.95f * desktop.w / screenWidth, 0.92f * desktop.h / screenHeight });
        width = static_cast<int>(screenWidth * fit);
        height = static_cast<int>(std::lround(width * screenHeight / screenWidth)); // or a line of the bars would show
    }
    graphics->window = SDL_CreateWindow("Tarnwick", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                        SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!graphics->window)
        fail("The window can't be opened");
    if (!offscreen)
    {
        SDL_SetWindowMinimumSize(graphics->window, 180, 320);
        SetWindowIcon(graphics->window, sprites.folder + "/icon.png");
    }
    // Without a window there is no display whose rhythm could be followed, so vertical sync is
    // left off.
    graphics->renderer = SDL_CreateRenderer(graphics->window, -1,
                                            SDL_RENDERER_ACCELERATED | (offscreen ? 0 : SDL_RENDERER_PRESENTVSYNC));
    if (!graphics->renderer)
        fail("OpenGL is missing; the packages libegl1 and libgl1-mesa-dri bring it");
}

// Finds the largest scale at which the whole screen fits, and centres it. A screen of 1080 by 1920
// in 1000 by 960 pixels gets the scale 0.5, an area of 540 by 960 and bars of 230 pixels at both
// sides. The lower limits keep later divisions by the scale and the area's size away from zero.
void Renderer::Data::FitScreen()
{
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(graphics->renderer, &width, &height);
    scale = std::max(0.01f, std::min(width / screenWidth, height / screenHeight));
    fitted.w = std::max(1, static_cast<int>(std::lround(screenWidth * scale)));
    fitted.h = std::max(1, static_cast<int>(std::lround(screenHeight * scale)));
    fitted.x = (width - fitted.w) / 2;
    fitted.y = (height - fitted.h) / 2;
    bars = fitted.w < width || fitted.h < height;
}

void Renderer::Data::Collect(const SceneObject& object, const Place& parent)
{
    // Leaving here skips the children too, so an inactive object hides everything below it.
    if (!object.IsActive() || object.HasLeft())
        return;
    const Place place = parent.Below(object);
    // Whole steps of 1/100000 let depths that differ just by rounding count as equal, so that
    // Order decides between them.
    const int64_t depth = std::llround(place.z * 100'000.0);
    for (const Ref<Component>& component : object.Components())
        if (auto* renderable = dynamic_cast<Renderable*>(component.Get()))
        {
            if (renderable->enabled)
                items.push_back({ depth, renderable->Order(), renderable, place.matrix });
        }
        else if (dynamic_cast<Curtain*>(component.Get()))
            farthest = std::min(farthest, depth);
    for (const Ref<SceneObject>& child : object.Children())
        Collect(*child, place);
}

// Finds the batch that a quad can join without changing what covers what. It walks back from the
// newest batch and stops at the first one of another texture that the quad touches, because the
// quad has to stay above that. The reference holds until the next call, which may move the
// vector's contents.
Batch& Renderer::Data::BatchFor(SDL_Texture* texture, const CellBox& box)
{
    const size_t oldest = batchCount > LOOK_BACK ? batchCount - LOOK_BACK : 0;
    for (size_t i = batchCount; i-- > oldest;)
    {
        // Tested before the cover: within one batch quads are drawn in the order they were added,
        // so overlapping is no hindrance.
        if (batches[i].texture == texture)
            return batches[i];
        if (box.Touches(batches[i].cover))
            break;
    }
    if (batchCount == batches.size())
        batches.emplace_back();
    // A used slot is emptied but its vertices keep their capacity, which saves allocations in
    // later pictures.
    Batch& batch = batches[batchCount++];
    batch.texture = texture;
    batch.vertices.clear();
    batch.cover = {};
    return batch;
}

// Takes a rectangle in the object's own units, with y upwards, through the current matrix and
// scale to pixels with y downwards. It then adds four vertices to a suitable batch. The source is
// in pixels of the texture, whose size is given by width and height.
void Renderer::Data::AddQuad(SDL_Texture* texture, int width, int height, const Rect& place, const Rect& source,
                             Color color)
{
    const float alpha = std::clamp(color.a, 0.0f, 1.0f);
    // Multiplied by alpha to match the blend mode: white at alpha 0.5 becomes 128 in all four
    // channels.
    const SDL_Color tint{ Channel(color.r * alpha), Channel(color.g * alpha), Channel(color.b * alpha),
                          Channel(alpha) };
    if (tint.a == 0)
        return;

    // Top left, top right, bottom right, bottom left. Submit's indices and the texture coordinates
    // below rely on this order.
    std::array<Vector2, 4> corners{ { { place.x, place.y + place.height },
                                      { place.x + place.width, place.y + place.height },
                                      { place.x + place.width, place.y },
                                      { place.x, place.y } } };
    for (Vector2& corner : corners)
    {
        const Vector2 onScreen = matrix(corner);
        corner = { onScreen.x * scale, fitted.h - onScreen.y * scale };
    }
    // After a rotation any corner may be the outermost, so all four are compared.
    const auto [left, right] = std::minmax({ corners[0].x, corners[1].x, corners[2].x, corners[3].x });
    const auto [top, bottom] = std::minmax({ corners[0].y, corners[1].y, corners[2].y, corners[3].y });
    // Written so that a coordinate which is no number is left out too.
    if (!(right > 0.0f && left < fitted.w && bottom > 0.0f && top < fitted.h))
        return;

    // The limit of 0.9999 keeps a quad that reaches past the edge in the last cell: with 32
    // columns that is column 31.
    const auto cell = [](float at, int size, int cells) {
        return static_cast<int>(std::clamp(at / size, 0.0f, 0.9999f) * cells);
    };
    const int firstColumn = cell(left, fitted.w, Cover::COLUMNS), lastColumn = cell(right, fitted.w, Cover::COLUMNS);
    // Sets the bits from firstColumn to lastColumn. Columns 3 to 5 give 64 - 8 = 56, which is bits
    // 3, 4 and 5. With column 31 the first term is 2^32, hence the 64-bit arithmetic.
    const CellBox box{ cell(top, fitted.h, Cover::ROWS), cell(bottom, fitted.h, Cover::ROWS),
                       static_cast<uint32_t>((2ull << lastColumn) - (1ull << firstColumn)) };
    Batch& batch = BatchFor(texture, box);
    box.AddTo(batch.cover);

    // The source counts rows from the top, so v0 belongs to the two upper corners. Clamping keeps
    // the coordinates within the texture.
    const float u0 = std::clamp(source.x / width, 0.0f, 1.0f);
    const float u1 = std::clamp((source.x + source.width) / width, 0.0f, 1.0f);
    const float v0 = std::clamp(source.y / height, 0.0f, 1.0f);
    const float v1 = std::clamp((source.y + source.height) / height, 0.0f, 1.0f);
    batch.vertices.push_back({ { corners[0].x, corners[0].y }, tint, { u0, v0 } });
    batch.vertices.push_back({ { corners[1].x, corners[1].y }, tint, { u1, v0 } });
    batch.vertices.push_back({ { corners[2].x, corners[2].y }, tint, { u1, v1 } });
    batch.vertices.push_back({ { corners[3].x, corners[3].y }, tint, { u0, v1 } });
    ++statistics.quads;
}

// Sends each batch with one call, in the order in which the batches were begun, which keeps nearer
// things on top.
void Renderer::Data::Submit()
{
    const DriverTime time(*graphics);
    for (size_t i = 0; i < batchCount; ++i)
    {
        const std::vector<SDL_Vertex>& vertices = batches[i].vertices;
        const int count = static_cast<int>(vertices.size());
        // Adds just the quads that the list doesn't reach yet, two triangles each. The second quad
        // gets 4, 5, 6, 4, 6, 7.
        for (int quad = static_cast<int>(indices.size() / 6); quad < count / 4; ++quad)
            for (const int corner : { 0, 1, 2, 0, 2, 3 })
                indices.push_back(quad * 4 + corner);
        constexpr int STRIDE = sizeof(SDL_Vertex);
        // Each batch receives four vertices right after BatchFor returns it, so there is a first
        // vertex to point at.
        SDL_RenderGeometryRaw(graphics->renderer, batches[i].texture, &vertices[0].position.x, STRIDE,
                              &vertices[0].color, STRIDE, &vertices[0].tex_coord.x, STRIDE, count, indices.data(),
                              count / 4 * 6, sizeof(int));
    }
    statistics.drawCalls += static_cast<int>(batchCount);
    batchCount = 0;
}

/// With bars beside the screen the background is a rectangle of its own.
void Renderer::Data::Clear()
{
    // SDL_RenderClear ignores the viewport and fills the bars too, so with bars it takes their
    // colour.
    const Color clear = bars ? Color::FromHex("#2b1b3d") : background;
    SDL_SetRenderDrawColor(graphics->renderer, Channel(clear.r), Channel(clear.g), Channel(clear.b), 255);
    SDL_RenderClear(graphics->renderer);
    // The background is given in units of the logical screen, so a matrix left from an earlier
    // item mustn't apply.
    matrix = { 1, 0, 0, 1, 0, 0 };
    // The source is the middle of the white texture, away from its edges. As the first quad it
    // lies below all items.
    if (bars)
        AddQuad(plain->texture, 4, 4, { 0, 0, screenWidth, screenHeight }, { 1, 1, 2, 2 }, background.WithAlpha(1.0f));
}

void Renderer::Data::DrawScene(Renderer& renderer)
{
    const double start = Seconds();
    graphics->driverSeconds = 0.0;
    statistics = {};
    items.clear();
    // Without a curtain nothing lies beyond this, so no item is removed.
    farthest = std::numeric_limits<int64_t>::max();
    for (const Ref<SceneObject>& root : scene->Roots())
        Collect(*root, {});
    // Things at the curtain's own depth stay.
    std::erase_if(items, [this](const Item& item) { return item.depth > farthest; });
    // From back to front. For items alike in both depth and order std::sort promises no particular
    // sequence.
    std::sort(items.begin(), items.end(),
              [](const Item& a, const Item& b) { return a.depth != b.depth ? a.depth > b.depth : a.order < b.order; });

    Clear();
    for (const Item& item : items)
    {
        matrix = item.matrix;
        item.renderable->Draw(renderer);
    }
    Submit();
    statistics.driverSeconds = graphics->driverSeconds;
    // What remains after the driver's part: walking the tree, sorting and building the quads.
    statistics.ownSeconds = Seconds() - start - graphics->driverSeconds;
}

bool Renderer::Data::IsWanted(const PicturePage& page) const
{
    return page.half == half && (page.season == "all" || page.season == season) &&
           (page.edition == "all" || page.edition == edition);
}

// Can be called for every sprite in every picture, since just an IDLE page reaches the loader.
void Renderer::Data::Request(size_t index)
{
    Page& page = pages[index];
    if (page.state != Page::IDLE)
        return;
    const PicturePage& info = sprites.pages[index];
    // Rounds up, as the last strip may be shorter: 300 rows in strips of 128 make 3.
    page.stripsMissing = (info.height + PAGE_STRIP_ROWS - 1) / PAGE_STRIP_ROWS;
    page.state = Page::LOADING;
    loader.Request(static_cast<int>(index));
}

/// The loading screen in its half size, for the very first picture.
void Renderer::Data::RequestFirst()
{
    for (size_t i = 0; i < pages.size(); ++i)
        if (sprites.pages[i].first && sprites.pages[i].half)
            Request(i);
}

/// The loading screen is there on return, so that it can be drawn while the others come.
void Renderer::Data::RequestWanted()
{
    // Before the first Draw there is nothing on the screen to keep moving, so waiting for the
    // pages already asked for does no harm.
    if (!scene)
        UploadAll();
    // Two rounds, so that the loading screen's pages are asked for before the others.
    for (const bool first : { true, false })
        for (size_t i = 0; i < pages.size(); ++i)
            if (sprites.pages[i].first == first && IsWanted(sprites.pages[i]))
                Request(i);
    dropsUnwanted = true;
}

// Handles one delivery of the loader. The room comes first and creates the texture, so the strips
// that follow find one to write to; their order among themselves doesn't matter.
void Renderer::Data::Upload(PageLoader::Strip strip)
{
    Page& page = pages[strip.page];
    // Further strips of a page that has turned out damaged end here, as its texture is gone.
    if (page.state != Page::LOADING)
        return;
    if (strip.room)
    {
        const PicturePage& info = sprites.pages[strip.page];
        // Freed directly before the texture is created, so that the texture can take over this
        // memory.
        strip.room.reset();
        page.texture = std::make_unique<SdlTexture>(graphics, info.width, info.height);
        return;
    }
    if (strip.pixels.empty())
    {
        Log("This page of pictures is missing or damaged: " + sprites.pages[strip.page].file);
        page.state = Page::DAMAGED;
        page.texture.reset();
        return;
    }
    page.texture->Update(0, strip.y, page.texture->Width(), strip.rows, strip.pixels.data());
    if (--page.stripsMissing == 0)
        page.state = Page::READY;
}

// The time is checked between strips, so the last one may run over it. When the loader has nothing
// ready, it returns at once instead of waiting.
bool Renderer::Data::UploadFor(double seconds)
{
    const double end = Seconds() + seconds;
    while (IsLoading() && Seconds() < end)
    {
        auto strip = loader.Take(false);
        if (!strip)
            return false;
        Upload(std::move(*strip));
    }
    if (IsLoading())
        return false;
    // Reached once nothing is loading. Until then the old pages stay, because PieceOf can show a
    // sprite in its other size meanwhile. Assigning an empty Page makes it IDLE and discards its
    // texture.
    if (dropsUnwanted)
        for (size_t i = 0; i < pages.size(); ++i)
            if (pages[i].state == Page::READY && !IsWanted(sprites.pages[i]))
                pages[i] = {};
    dropsUnwanted = false;
    return true;
}

// Blocks until no page is loading. Unlike UploadFor it leaves unwanted pages in place.
void Renderer::Data::UploadAll()
{
    while (IsLoading())
        if (auto strip = loader.Take(true))
            Upload(std::move(*strip));
}

bool Renderer::Data::IsLoading() const
{
    return std::any_of(pages.begin(), pages.end(), [](const Page& page) { return page.state == Page::LOADING; });
}

/// The sprite's pixels in the size that suits the window, or in the other one while those are on their way.
const PictureRegion::Piece* Renderer::Data::PieceOf(const Sprite& sprite)
{
    // As an index, false is the full size and true the half size; the suitable one is tried first.
    for (const bool size : { half, !half })
    {
        const PictureRegion::Piece& piece = sprite.region->sizes[size];
        if (piece.page < 0)
            continue;
        // Just the suitable size is asked for, even if RequestWanted passed it over. The other one
        // serves if it happens to be there.
        if (size == half)
            Request(piece.page);
        if (pages[piece.page].state == Page::READY)
            return &piece;
    }
    return nullptr;
}

// Looks at the suitable size alone: a sprite without a piece in it counts as damaged too.
bool Renderer::Data::IsDamaged(const Sprite& sprite) const
{
    const int page = sprite.region->sizes[half].page;
    return page < 0 || pages[page].state == Page::DAMAGED;
}

Renderer::Renderer(const StartOptions& options, SpriteStore& sprites)
    : data(std::make_unique<Data>(options, *sprites.data))
{
}

Renderer::~Renderer() = default;

void Renderer::Draw(Scene& scene, Color background)
{
    // Kept for Screenshot, which draws this scene again, so the scene has to outlive such a call.
    data->scene = &scene;
    data->background = background;
    data->FitScreen();
    const bool half = data->scale <= HALF_SIZE_UNTIL;
    // Resizing the window can cross the limit between the sizes. Without a season nothing has been
    // requested yet, and RequestPages will use the new size.
    if (half != data->half)
    {
        data->half = half;
        if (!data->season.empty())
            data->RequestWanted();
    }
    if (data->IsLoading())
        data->UploadFor(UPLOAD_SECONDS);

    SDL_Renderer* const sdl = data->graphics->renderer;
    // Makes the quads' coordinates count from the corner of the fitted area instead of the
    // window's.
    SDL_RenderSetViewport(sdl, &data->fitted);
    data->DrawScene(*this);
    const double start = Seconds();
    SDL_RenderPresent(sdl);
    if (data->offscreen)
    {
        // Nobody waits for these pictures, so they would pile up and hold back a later one all at once.
        uint32_t pixel;
        const SDL_Rect corner{ 0, 0, 1, 1 };
        // Reading a pixel back makes the driver finish the picture first. The value itself isn't
        // used.
        SDL_RenderReadPixels(sdl, &corner, SDL_PIXELFORMAT_RGBA32, &pixel, sizeof pixel);
    }
    data->statistics.driverSeconds += Seconds() - start;
    // The picture has been handed over, so the textures given up before or during it are no longer
    // needed.
    data->graphics->Discard();
}

/// Draws the last picture again, without bars and with everything that it needs.
bool Renderer::Screenshot(const std::string& file)
{
    if (!data->scene)
        return false;
    SDL_Renderer* const sdl = data->graphics->renderer;
    const int width = data->fitted.w, height = data->fitted.h;
    SDL_Texture* const target = data->graphics->CreateTexture(width, height, SDL_TEXTUREACCESS_TARGET);
    SDL_SetRenderTarget(sdl, target);
    // This first pass finds out which pages are needed, since drawing a sprite requests its page.
    // Each round then loads them and draws again, until a pass asks for nothing new.
    data->DrawScene(*this);
    while (data->IsLoading())
    {
        data->UploadAll();
        data->DrawScene(*this);
    }
    SDL_Surface* const picture = SDL_CreateRGBSurfaceWithFormat(0, width, height, 24, SDL_PIXELFORMAT_RGB24);
    // Each step runs if the one before it succeeded, so a missing surface is neither read into nor
    // saved.
    const bool written =
        picture && SDL_RenderReadPixels(sdl, nullptr, picture->format->format, picture->pixels, picture->pitch) == 0 &&
        IMG_SavePNG(picture, file.c_str()) == 0;
    if (!written)
        Log("The screenshot can't be written: " + file + " (" + SDL_GetError() + ")");
    SDL_FreeSurface(picture);
    // The window becomes the target again before the texture that was drawn on is destroyed.
    SDL_SetRenderTarget(sdl, nullptr);
    SDL_DestroyTexture(target);
    return written;
}

// Changes with each item, so it is meaningful during a renderable's Draw.
const Renderer::Matrix& Renderer::ObjectMatrix() const
{
    return data->matrix;
}

void Renderer::Quad(const Texture& texture, const Rect& place, const Rect& source, Color color)
{
    // The cast isn't checked: the texture has to come from CreateTexture.
    data->AddQuad(static_cast<const SdlTexture&>(texture).texture, texture.Width(), texture.Height(), place, source,
                  color);
}

void Renderer::Quad(const Sprite& sprite, const Rect& place, Color color)
{
    if (!sprite.region || data->IsDamaged(sprite))
    {
        // A darker, half transparent rectangle stands in for a sprite that can't be shown.
        data->AddQuad(data->plain->texture, 4, 4, place, { 1, 1, 2, 2 },
                      { 0.6f * color.r, 0.6f * color.g, 0.6f * color.b, 0.5f * color.a });
        return;
    }
    // While neither size is there, nothing is drawn.
    if (const PictureRegion::Piece* piece = data->PieceOf(sprite))
    {
        // Moves and shrinks the rectangle to the part that has pixels: with part.x 0.25 and
        // part.width 0.5, a place 200 wide starts 50 further right and is 100 wide.
        const Rect& part = piece->part;
        data->AddQuad(data->pages[piece->page].texture->texture, data->sprites.pages[piece->page].width,
                      data->sprites.pages[piece->page].height,
                      { place.x + part.x * place.width, place.y + part.y * place.height, part.width * place.width,
                        part.height * place.height },
                      piece->source, color);
    }
}

float Renderer::PixelScale() const
{
    return data->scale;
}

std::unique_ptr<Texture> Renderer::CreateTexture(int width, int height)
{
    // Taking the result leaves the future invalid, so this happens once. It waits if the memory
    // isn't ready yet, then frees it just before the texture is created.
    if (data->glyphRoom.valid() && width == GLYPH_PAGE)
        data->glyphRoom.get().reset();
    return std::make_unique<SdlTexture>(data->graphics, width, height);
}

SDL_Window* Renderer::Window() const
{
    return data->graphics->window;
}

// Window units and pixels differ on dense displays, so the position is converted to pixels first.
// Then the bars are taken off and y is turned to count from the bottom: at scale 0.5 in an area
// 960 high without bars, the top edge gives 1920.
Vector2 Renderer::ToScreen(float windowX, float windowY) const
{
    int windowWidth = 1, windowHeight = 1, width = 1, height = 1;
    SDL_GetWindowSize(data->graphics->window, &windowWidth, &windowHeight);
    SDL_GetRendererOutputSize(data->graphics->renderer, &width, &height);
    const float x = windowX * width / std::max(1, windowWidth), y = windowY * height / std::max(1, windowHeight);
    return { (x - data->fitted.x) / data->scale, (data->fitted.y + data->fitted.h - y) / data->scale };
}

void Renderer::RequestPages(const std::string& season, const std::string& edition)
{
    data->season = season;
    data->edition = edition;
    data->RequestWanted();
}

// Meant to be called repeatedly: each call uploads for a short time and returns true once nothing
// is missing.
bool Renderer::LoadPages()
{
    return data->UploadFor(UPLOAD_SECONDS);
}

const Renderer::Statistics& Renderer::LastPicture() const
{
    return data->statistics;
}
