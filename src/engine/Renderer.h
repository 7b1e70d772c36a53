#pragma once

#include "engine/Geometry.h"
#include "engine/Scene.h"

#include <memory>
#include <string>

class SpriteStore;
struct Sprite;
struct StartOptions;
struct SDL_Window;

/// Pixels on the graphics card, premultiplied RGBA.
class Texture
{
public:
    virtual ~Texture() = default;
    virtual int Width() const = 0;
    virtual int Height() const = 0;
    /// Replaces a rectangle; rows follow each other without a gap.
    virtual void Update(int x, int y, int width, int height, const void* pixels) = 0;
};

/// Draws the scene into a window or into a picture, in as few batches as the order of depths allows.
class Renderer
{
public:
    /// Opens the window, or the offscreen picture. Throws std::runtime_error with a message for the player.
    Renderer(const StartOptions& options, SpriteStore& sprites);
    ~Renderer();

    void Draw(Scene& scene, Color background);
    bool Screenshot(const std::string& file);

    /// For renderables, while drawing: the object being drawn, as a matrix from its own space to the screen.
    struct Matrix
    {
        // x' = a x + c y + e, y' = b x + d y + f
        float a, b, c, d, e, f;
        Vector2 operator()(Vector2 p) const { return { a * p.x + c * p.y + e, b * p.x + d * p.y + f }; }
    };
    const Matrix& ObjectMatrix() const;
    /// A rectangle of the object's own space, filled with a rectangle (in pixels) of a texture.
    void Quad(const Texture& texture, const Rect& place, const Rect& source, Color color);
    void Quad(const Sprite& sprite, const Rect& place, Color color);
    /// Window pixels per unit of the logical screen: texts are rasterised for it.
    float PixelScale() const;
    std::unique_ptr<Texture> CreateTexture(int width, int height);

    SDL_Window* Window() const;
    /// A point of the window (in its own coordinates, y down) on the logical screen.
    Vector2 ToScreen(float windowX, float windowY) const;

    /// Pages that this edition and season need are decoded beside the main thread and uploaded in strips.
    void RequestPages(const std::string& season, const std::string& edition);
    /// Uploads a little; true when all requested pages are there.
    bool LoadPages();

    struct Statistics
    {
        int drawCalls = 0, quads = 0;
        double ownSeconds = 0.0, driverSeconds = 0.0;
    };
    const Statistics& LastPicture() const;

private:
    struct Data;
    std::unique_ptr<Data> data;
};
