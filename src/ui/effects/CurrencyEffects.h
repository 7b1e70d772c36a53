#pragma once

#include "engine/Sprite.h"

#include <string>
#include <vector>

class TextRenderer;

/// A coin or heart that rises and spins. Owners keep it and start it again: animationDone says that it is over,
/// markedAsUnused that the owner has taken note.
class GoldFX : public Component
{
public:
    /// Coins and hearts in flight in the whole game.
    static inline int globalGoldFXCount = 0;

    void CreateGold();
    void CreateLove();
    void SetupForCityMap(float drift);
    void SetupForShop(float drift);
    void SetupForLove();
    /// The flight ends at once.
    void Stop();
    void OnStep(float seconds) override;
    void OnDestroyed() override;

    bool animationDone = false;
    bool markedAsUnused = false;

private:
    void Create(const char* picture);
    void Start(int speed, int moreSpeed, float lifetime, int moreLifetime, float sideways);
    void SetInFlight(bool value);

    Link<SpriteRenderer> sprite;
    bool inFlight = false;
    float goldSpeed = 0.0f, goldTimer = 0.0f, goldRotate = 0.0f, moveXTo = 0.0f;
};

/// A spray of small pictures that shows an amount: the larger the amount, the denser. It removes itself.
class CurrencySpawn : public Component
{
public:
    /// The pictures hang below that object; without one they stand beside the spray. The factor stretches the time
    /// between them.
    void Create(SceneObject* parent, int amount, float size, float timeMultiplier);
    /// Hiding drops the pictures in flight; shown again, it goes on with the rest.
    void SetVisible(bool visible);
    void SetStartScale(float scale) { startScale = scale; }
    void OnStep(float seconds) override;
    void OnDestroyed() override { DropIcons(); }

protected:
    struct Kind;
    explicit CurrencySpawn(const Kind& kind) : kind(kind) {}
    static const Kind DIAMONDS, HONOR, SEASON, WORKER_POINTS;

private:
    struct Icon
    {
        Link<SpriteRenderer> sprite;
        float speed = 0.0f, timer = 0.0f, scale = 0.0f, spin = 0.0f, moveXTo = 0.0f;
    };
    void Spawn();
    void AddIcon(int counter);
    /// False when the icon is over.
    bool Move(Icon& icon, float seconds) const;
    void DropIcons();

    const Kind& kind;
    Link<SceneObject> parentLayer;
    bool hasParent = false;
    int amount = 0, shown = 0;
    float startScale = 0.05f, size = 1.0f, interval = 0.0f, timer = 0.0f;
    std::vector<Icon> icons;
};

class DiamondSpawn : public CurrencySpawn
{
public:
    DiamondSpawn() : CurrencySpawn(DIAMONDS) {}
};

class HonorSpawn : public CurrencySpawn
{
public:
    HonorSpawn() : CurrencySpawn(HONOR) {}
};

class SeasonCurrencySpawn : public CurrencySpawn
{
public:
    SeasonCurrencySpawn() : CurrencySpawn(SEASON) {}
};

class WorkerPointsSpawn : public CurrencySpawn
{
public:
    WorkerPointsSpawn() : CurrencySpawn(WORKER_POINTS) {}
};

/// A text that pops up, rises, sways and fades. Its owner destroys it when removeMe is set.
class TextFX : public Component
{
public:
    void Create(const std::string& text, float size);
    void SetTextMode(float lifetime, float speed);
    void SetTextDelay(float seconds) { textDelay = seconds; }
    void OnStep(float seconds) override;

    bool removeMe = false;
    float textDelay = 0.0f;

private:
    Link<TextRenderer> textObject;
    float maxTextTimer = 2.5f, textTimer = 2.5f, textSpeed = 80.0f;
};
