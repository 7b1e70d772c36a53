#pragma once

#include "engine/Geometry.h"
#include "engine/Scene.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Renderer;
struct PictureRegion; // where the pixels lie; known to the renderer alone

/// One picture, or one frame of a sheet, with its size and pivot as the catalogue gives them.
struct Sprite
{
    std::string path;
    int frame = 0;
    float width = 0.0f, height = 0.0f;
    /// 0 to 1 from the left and from the bottom.
    Vector2 pivot{ 0.5f, 0.5f };
    const PictureRegion* region = nullptr;
};

/// Every sprite of the catalogue. Sizes are known without a picture; a missing picture is drawn as a plain shape.
/// Sprites live as long as the engine. Paths are looked up without regard to letter case.
class SpriteStore
{
public:
    explicit SpriteStore(const std::string& assetFolder);
    ~SpriteStore();

    /// The picture (first frame) of that path; null for a path that no catalogue lists, with one line in the log.
    const Sprite* Find(std::string_view path);
    /// All frames of a sheet in order; empty for an unknown path.
    std::vector<const Sprite*> FindAll(std::string_view path);

private:
    friend class Renderer;
    struct Data;
    std::unique_ptr<Data> data;
};

/// Base of what can be drawn. A disabled renderer isn't drawn while its object goes on stepping.
class Renderable : public Component
{
public:
    /// Or all the pictures of a hidden menu would wait in line for their first step.
    StepStage GetStepStage() const override { return StepStage::NEVER; }
    bool enabled = true;
    virtual void Draw(Renderer& renderer) = 0;
};

/// Shows a sprite at its object's place, multiplied by one colour.
class SpriteRenderer : public Renderable
{
public:
    void SetSprite(const Sprite* value) { sprite = value; }
    const Sprite* GetSprite() const { return sprite; }

    Color color;

    /// Size before any scaling; 0 without a sprite.
    float NativeWidth() const { return sprite ? sprite->width : 0.0f; }
    float NativeHeight() const { return sprite ? sprite->height : 0.0f; }
    /// What is covered on the screen, after all scaling.
    Bounds GetBounds() const;

    void Draw(Renderer& renderer) override;

private:
    const Sprite* sprite = nullptr;
};
