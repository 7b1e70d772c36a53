/*
 * Draws small scenes offscreen and compares single pixels of a screenshot. The fixture writes a
 * tiny asset folder before each test and removes it afterwards. A test builds a SpriteStore on
 * that folder, hands it to a Renderer, fills a Scene through Show and reads colours back through
 * ColorsAt. Sizes, window scaling and the count of quads are checked by numbers alone.
 */
#include "engine/Curtain.h"
#include "engine/Engine.h"

#include <array>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <SDL.h>
#include <SDL_image.h>
#include <zlib.h>

namespace
{
namespace fs = std::filesystem;

/// Assets made for a test: a catalogue with one red picture of 40 x 20 on a page, another whose page is damaged, and a
/// sheet that has no page at all.
class Pictures : public testing::Test
{
protected:
    void SetUp() override
    {
        // Clears what an aborted run with the same process number may have left behind.
        fs::remove_all(folder);
        fs::create_directories(folder / "pictures");
        std::ofstream(folder / "sprites.tsv") << "path\tkind\tframes\twidth\theight\tpivot\tseason\tedition\n"
                                                 "GFX/Red\tsprite\t1\t40\t20\tbottom-left\tall\tall\n"
                                                 "GFX/Torn\tsprite\t1\t40\t20\tcenter\tall\tall\n"
                                                 "GFX/Walk\tstrip\t3\t10\t30\ttop-right\tall\tall\n";
        std::ofstream(folder / "pictures/index.tsv")
            << "page\tred.page\t8\t4\t0\t0\tall\tall\n"
               "page\ttorn.page\t8\t4\t0\t0\tall\tall\n"
               "picture\tGFX/Red\t0\t0\t1\t1\t4\t2\t0.5\t0\t0.5\t1\t0\t1\t1\t4\t2\t0.5\t0\t0.5\t1\n"
               "picture\tGFX/Torn\t0\t1\t0\t0\t4\t2\t0\t0\t1\t1\t1\t0\t0\t4\t2\t0\t0\t1\t1\n";
        // Starts with the same four letters as the good page, so the damage shows only in what
        // follows them.
        std::ofstream(folder / "pictures/torn.page") << "PAG1 and then nothing that belongs to a page";

        std::array<uint32_t, 8 * 4> pixels;
        // On a little-endian machine the bytes in memory are ff 00 00 ff: opaque red.
        pixels.fill(0xff0000ff);
        std::array<uint8_t, 1000> packed;
        // Goes into compress as the room available and comes out as the bytes used, so the header
        // below can be filled only after the call.
        uLongf length = packed.size();
        compress(packed.data(), &length, reinterpret_cast<const Bytef*>(pixels.data()), sizeof pixels);
        std::ofstream page(folder / "pictures/red.page", std::ios::binary);
        // Width, height, the unpacked size of 8 x 4 x 4 = 128 bytes and the packed size, written
        // in the byte order of the machine.
        const uint32_t numbers[] = { 8, 4, 128, static_cast<uint32_t>(length) };
        page << "PAG1";
        page.write(reinterpret_cast<const char*>(numbers), sizeof numbers);
        page.write(reinterpret_cast<const char*>(packed.data()), static_cast<std::streamsize>(length));
    }
    void TearDown() override { fs::remove_all(folder); }

    StartOptions Options() const
    {
        StartOptions options;
        options.mode = RunMode::OFFSCREEN;
        // Points in the tests are pixels of this small screen, counted from the bottom left.
        options.screenWidth = 90;
        options.screenHeight = 160;
        options.assetFolder = folder;
        options.dataFolder = folder / "data";
        return options;
    }

    // The scene owns the object; the returned reference lets a test switch the renderer off or
    // reach its object.
    SpriteRenderer& Show(Scene& scene, const Sprite* sprite, Vector3 position, Color color = WHITE)
    {
        SceneObject* object = scene.Create();
        object->SetPosition(position);
        SpriteRenderer& renderer = object->Add<SpriteRenderer>();
        renderer.SetSprite(sprite);
        renderer.color = color;
        return renderer;
    }

    /// Colours of a screenshot at points of the screen, as "#rrggbb".
    std::vector<std::string> ColorsAt(Renderer& renderer, std::vector<Vector2> points)
    {
        const std::string file = folder / "shot.png";
        EXPECT_TRUE(renderer.Screenshot(file));
        SDL_Surface* picture = IMG_Load(file.c_str());
        std::vector<std::string> colors;
        for (const Vector2 point : points)
        {
            // Rows of the surface run from the top while points count from the bottom: y = 20 in a
            // picture 160 high is row 139. The pitch is used because rows may be padded, and the 3
            // relies on a screenshot without alpha.
            const auto* pixel = static_cast<const uint8_t*>(picture->pixels) +
                                (picture->h - 1 - static_cast<int>(point.y)) * picture->pitch +
                                static_cast<int>(point.x) * 3;
            // Seven characters and the closing zero.
            char text[8];
            std::snprintf(text, sizeof text, "#%02x%02x%02x", pixel[0], pixel[1], pixel[2]);
            colors.emplace_back(text);
        }
        SDL_FreeSurface(picture);
        return colors;
    }

    // The process number keeps test runs at the same time out of each other's folder.
    const fs::path folder = fs::temp_directory_path() / ("tarnwick-pictures-" + std::to_string(::getpid()));
};

using Colors = std::vector<std::string>;
}

TEST_F(Pictures, HaveTheirSizesWithoutARenderer)
{
    SpriteStore sprites(folder);
    // Names are found whatever their case, and the size comes from the catalogue, as no page has
    // been loaded here.
    EXPECT_EQ(sprites.Find("gfx/RED")->width, 40.0f);
    const auto walk = sprites.FindAll("GFX/Walk");
    ASSERT_EQ(walk.size(), 3u);
    EXPECT_EQ(walk[2]->frame, 2);
    EXPECT_EQ(walk[2]->pivot, (Vector2{ 1.0f, 1.0f }));
    EXPECT_EQ(sprites.Find("GFX/Nowhere"), nullptr);

    Scene scene;
    SpriteRenderer& shown = Show(scene, walk[0], { 100, 100, 0 });
    // The frame is 10 x 30 and hangs from its top right corner at (100, 100), so it reaches left
    // from 100 to 90. Mirrored and doubled it reaches right to 120, which puts the centre at 110
    // with a half width of 10. Downwards it covers 70 to 100, centre 85.
    shown.sceneObject->SetScale(-2.0f, 1.0f);
    const Bounds bounds = shown.GetBounds();
    EXPECT_FLOAT_EQ(bounds.center.x, 110.0f);
    EXPECT_FLOAT_EQ(bounds.extents.x, 10.0f);
    EXPECT_FLOAT_EQ(bounds.center.y, 85.0f);
}

TEST_F(Pictures, AreDrawnWhereTheyStandAndInTheOrderOfTheirDepth)
{
    SpriteStore sprites(folder);
    Renderer renderer(Options(), sprites);
    Scene scene;
    const Sprite* red = sprites.Find("GFX/Red");
    // Only the right half of the picture has pixels: the page keeps no empty borders.
    Show(scene, red, { 10, 10, 1 });
    Show(scene, red, { 10, 50, 1 });
    Show(scene, red, { 10, 50, 1 }, { 0, 0, 0, 1 }); // as deep, but later: in front
    Show(scene, red, { 10, 90, 1 }, WHITE);
    Show(scene, red, { 10, 90, 2 }, { 0, 0, 0, 1 }); // behind
    // Half red over the blue background gives #80007f.
    Show(scene, red, { 10, 130, 1 }, { 1, 1, 1, 0.5f });
    // Neither this one, with its renderer off, nor the next, with its object inactive, may be
    // drawn: the points at x = 80 stay blue.
    Show(scene, red, { 50, 10, 1 }).enabled = false;
    Show(scene, red, { 50, 50, 1 }).sceneObject->SetActive(false);

    renderer.Draw(scene, { 0, 0, 1, 1 });
    EXPECT_EQ(
        ColorsAt(renderer, { { 20, 20 }, { 40, 20 }, { 40, 60 }, { 40, 100 }, { 40, 140 }, { 80, 20 }, { 80, 60 } }),
        (Colors{ "#0000ff", "#ff0000", "#000000", "#ff0000", "#80007f", "#0000ff", "#0000ff" }));
    // Eight were put into the scene and two of them are hidden. Being of one page, the six go out
    // in a single call.
    EXPECT_EQ(renderer.LastPicture().quads, 6);
    EXPECT_EQ(renderer.LastPicture().drawCalls, 1);

    // The curtain lies at 1.5, between the pictures at depth 1 and the black one at 2. It adds a
    // quad and saves that one: 6 + 1 - 1 = 6.
    Show(scene, red, { 50, 90, 1.5f }).sceneObject->Add<Curtain>();
    renderer.Draw(scene, { 0, 0, 1, 1 });
    EXPECT_EQ(renderer.LastPicture().quads, 6) << "one more, and the one behind it is left out";
}

TEST_F(Pictures, FollowTheirParentsInPlaceAndDepth)
{
    SpriteStore sprites(folder);
    Renderer renderer(Options(), sprites);
    Scene scene;
    const Sprite* red = sprites.Find("GFX/Red");
    SceneObject* parent = scene.Create();
    parent->SetPosition(60, 20, 5);
    // The parent's depth scale counts for its children. Were it ignored, the child would be at 5 +
    // 20 = 25 and the black picture at 8 would cover it.
    parent->SetScale(1.0f, 1.0f, 0.1f);
    parent->SetRotation(90.0f);
    SpriteRenderer& child = Show(scene, red, { 0, 0, 20 });
    child.sceneObject->SetParent(parent);            // 5 + 0.1 x 20 = 7
    Show(scene, red, { 20, 40, 8 }, { 0, 0, 0, 1 }); // behind it, where both cover the same place
    renderer.Draw(scene, WHITE);
    // Turned by a quarter, the picture stands to the left of its origin and goes up; its right half is on top.
    EXPECT_EQ(ColorsAt(renderer, { { 50, 30 }, { 50, 50 }, { 50, 62 } }), (Colors{ "#ffffff", "#ff0000", "#ffffff" }));
}

TEST_F(Pictures, ThatAreMissingOrDamagedBecomeAPlainShape)
{
    SpriteStore sprites(folder);
    Renderer renderer(Options(), sprites);
    Scene scene;
    Show(scene, sprites.Find("GFX/Torn"), { 30, 30, 1 });
    Show(scene, sprites.Find("GFX/Walk"), { 40, 100, 1 });
    renderer.RequestPages("winter", "main");
    // Must come to an end although one page of the index cannot be read; a damaged page may not
    // keep the loading open forever.
    while (!renderer.LoadPages())
        SDL_Delay(1);
    renderer.Draw(scene, WHITE);
    const Colors colors = ColorsAt(renderer, { { 30, 30 }, { 35, 90 }, { 80, 80 } });
    EXPECT_NE(colors[0], "#ffffff");
    // The torn page and the strip without a page end up in the same plain colour, which differs
    // from the background.
    EXPECT_EQ(colors[1], colors[0]);
    EXPECT_EQ(colors[2], "#ffffff");
}

TEST_F(Pictures, FitIntoAnyWindowWithBars)
{
    SpriteStore sprites(folder);
    Renderer renderer(Options(), sprites);
    Scene scene;
    // The height allows a scale of 320 / 160 = 2, the width would allow more, so the smaller one
    // wins. The picture is then 180 wide and leaves bars of (400 - 180) / 2 = 110 on both sides.
    SDL_SetWindowSize(renderer.Window(), 400, 320);
    renderer.Draw(scene, WHITE);
    EXPECT_EQ(renderer.PixelScale(), 2.0f);
    // Window points count from the top and screen points from the bottom, so 320 is the lower
    // edge.
    EXPECT_EQ(renderer.ToScreen(110, 320), (Vector2{ 0, 0 }));
    EXPECT_EQ(renderer.ToScreen(290, 0), (Vector2{ 90, 160 }));
}

TEST_F(Pictures, NeedADisplayForAWindow)
{
    if (std::getenv("DISPLAY") || std::getenv("WAYLAND_DISPLAY"))
        GTEST_SKIP() << "there is a display";
    StartOptions options = Options();
    options.mode = RunMode::WINDOW;
    SpriteStore sprites(folder);
    // Without a display the constructor itself has to throw, so that no half-built renderer is
    // left.
    EXPECT_THROW(Renderer(options, sprites), std::runtime_error);
}
