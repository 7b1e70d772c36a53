#pragma once

#include "engine/Sprite.h"
#include "heroes/Direction.h"
#include "heroes/HeroData.h"
#include "heroes/NpcData.h"

#include <vector>

class GoldFX;
class HeroUnitEmote;
class HeroUnitHead;
class HeroUnitWeapon;
class ShinyFX;
class SuperVillainLevelPrefab;

enum class HeroUnitFx : int
{
    FX_GOLD = 0,
    FX_LOVE
};

/// The pictures of everybody who walks: three steps for each of the four directions.
struct WalkingSheet
{
    static constexpr float STEP_TIME = 0.15f;

    std::vector<const Sprite*> frames;

    void Load(const std::string& path);
    /// The step at a moment of the walk: 0, 1, 0, 2.
    static int StepAt(double animationTimer);
    const Sprite* At(int step, Direction direction) const;
};

/// The figure of one hero or other visitor on the map. It walks from waypoint to waypoint, fades at doors and shows
/// what its hero thinks.
class HeroUnit : public Component
{
public:
    static constexpr float ENTER_BUILDING_TIME = 0.5f;
    static constexpr float LEVEL_DEFAULT_SCALE = 2.0f;

    HeroUnit();
    ~HeroUnit() override;

    Link<HeroData> heroData; // one of the two is set
    Link<NpcData> npcData;
    double animationTimer = 0.0;
    int targetFx = 0; // gold still to rise as coins

    void SetHero(HeroData* hero);
    void SetNpc(NpcData* npc);
    void AddHeadToHero();
    void AddWeaponToHero();
    void SetKittenSheet(bool grey);

    void SetPosition(float x, float y);
    float GetPositionX() const { return x; }
    /// On the ground, without the drawing offset of cats.
    float GetPositionY() const { return y; }
    Direction GetDirection() const { return direction; }
    void SetDirection(Direction value) { direction = value; }
    /// Turns the hero round and sends it three tiles that way.
    void ForceDirection(Direction value);

    void UpdateHeroMovementSpeed();
    void SlowDown(float factor, float seconds);
    bool IsSlowedDown() const { return movementSpeedDelay > 0.0f; }

    void SetVisible(bool visible);
    void SetOpacity(float alpha);
    void SetTint(Color tint);
    void SetSeasonHead(bool on);

    HeroUnitEmote* GetEmote() const { return heroEmote; }
    void RemoveEmote();
    void NotifyEmoteRemoved() { heroEmote = nullptr; }

    void CreateFX(int value, HeroUnitFx kind);
    void SetTargetGold(int gold) { targetFx = gold; }

    void OnStep(float seconds) override;
    void Dispose();

private:
    void SetRenderer(const std::string& sheetPath);
    void ShowParts();
    static float HeroMovementSpeed();
    void ShowQueuedEmote();
    void UpdateSlowDown(float seconds);
    void Animate(float seconds);
    void Move(float seconds);
    void PlaceObject();
    void UpdateLevelBadge(float seconds);
    void ReleaseCoins();
    GoldFX* TakeEffect(HeroUnitFx kind);

    WalkingSheet sheet;
    Link<SpriteRenderer> renderer;
    Link<HeroUnitHead> heroHead;
    Link<HeroUnitWeapon> heroWeapon;
    Link<HeroUnitEmote> heroEmote;
    Link<ShinyFX> heroShine;
    Link<SuperVillainLevelPrefab> heroLevel;
    float levelScale = 0.0f;
    bool visualHero = true; // false while faded out
    bool visible = true;    // false while the city tab isn't on the screen
    Direction direction = SOUTH;
    float movementSpeed = 0.0f, maxMovementSpeed = 0.0f, movementSpeedDelay = 0.0f;
    float offsetY = 0.0f;
    float x = 0.0f, y = 0.0f;
    float height = 0.0f;
    std::vector<Link<GoldFX>> goldFXList; // made once and used again
    int fxCreationCount = 0;
};
