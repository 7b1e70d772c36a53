/*
 * Plays a goblin bringing in a chest, and the chest opening. Create sets up the scene and must
 * come first; after that the owner calls Update, which runs Push until the chest has reached its
 * target and rested there, when OpenLid switches to the open state for good. From then on Update
 * drives the shine, the hop and the goblin's glance, and Bump restarts the last two. Lid, gold and
 * shine are children of the body, so they move and grow with it.
 */
#include "items/screens/ChestStage.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "core/SpriteResourceManager.h"
#include "items/TreasureData.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>

namespace
{
using Chest = TreasureData;

constexpr const char* PUSHING = "GFX/ChestGoblin/sprite_sheet_Truhenkobold_push";
constexpr const char* LOOKING = "GFX/ChestGoblin/sprite_sheet_Truhenkobold_look";
constexpr int PUSH_FRAMES = 4, LOOK_FRAMES = 2, COINS = 18;
constexpr float CHEST_SCALE = 1.2f, GOBLIN_Y = 150.0f, PUSH_REACH = 50.0f;
constexpr float BRIGHTEST_SPOT = 0.75f, TIME_BEFORE_OPENING = 0.5f, PULSE_TIME = 0.25f, RAYS_SIZE = 9.0f;

/// The season chest has two pictures, which moves the kinds after it on by one.
int PictureNumber(const Chest& chest)
{
    if (chest.cursed)
        return Chest::CURSED;
    const bool isWinterChest = chest.visualChest == Chest::SEASONAL && Game().playerData->IsWinterSeason();
    // If the season chest were kind 8, it would show picture 8, or 9 in winter, and kind 9 would
    // show picture 10.
    return chest.visualChest + (isWinterChest || chest.visualChest > Chest::SEASONAL ? 1 : 0);
}

/// The richer, the heavier.
float PushSpeed(const Chest& chest)
{
    // Gold is held between 10000 and 60000, so a mystery chest moves at 145 down to 95.
    if (chest.visualChest == Chest::MYSTERY)
        return 155.0f - std::clamp(chest.gold, 10000, 60000) / 1000;
    if (chest.visualChest > Chest::MYSTERY)
        return chest.visualChest == Chest::SEASONAL ? 95.0f : 110.0f;
    // Kinds below silver are pushed no faster than silver.
    return 200.0f - 15.0f * std::max(chest.visualChest, Chest::SILVER);
}

float GoblinDistance(int kind)
{
    return kind == Chest::WOODEN ? 260.0f : kind == Chest::BRONZE ? 250.0f : kind <= Chest::GOLDEN ? 264.0f : 270.0f;
}

float ShineY(int kind)
{
    return kind == Chest::MEGA ? 0.0f : kind == Chest::ULTRA ? 20.0f : -20.0f;
}

/// Thrown up by the lid; it spins and falls out of the picture.
class FlyingCoin : public Component
{
    void OnAttached() override
    {
        Random& random = Game().decorationRandom;
        speed.x = random.Range(-420.0f, 420.0f);
        speed.y = random.Range(900.0f, 1600.0f);
        spin = random.Range(400.0f, 900.0f);
        // Divided by the picture's own width, so a coin is 40 to 64 wide whatever the size of its
        // picture. The sprite has to be on the object before this component is added.
        sceneObject->SetScale(random.Range(40.0f, 64.0f) / sceneObject->Get<SpriteRenderer>()->NativeWidth());
    }

    void OnStep(float seconds) override
    {
        constexpr float GRAVITY = 2600.0f;
        // Thrown up at 900 to 1600, a coin climbs some 156 to 492 before it falls.
        speed.y -= GRAVITY * seconds;
        sceneObject->SetPosition(sceneObject->Position() + speed * seconds);
        sceneObject->SetTurn(sceneObject->Turn() + spin * seconds);
        if (sceneObject->Position().y < -64.0f)
            sceneObject->Destroy();
    }

    Vector3 speed;
    float spin = 0.0f;
};
}

void ChestStage::Create(const TreasureData& chest, float startX, float targetX)
{
    pictureNumber = std::to_string(PictureNumber(chest));
    // A negative number means that no goblin is set for the chest; then one is drawn from those
    // below treasureRoomUnlocker.
    goblinID = chest.isOpenedBy >= 0 ? chest.isOpenedBy : RandomBelow(Game().playerData->treasureRoomUnlocker);
    chestX = startX;
    chestTargetX = targetX;
    pushSpeed = PushSpeed(chest);
    goblinDistance = GoblinDistance(chest.visualChest);

    spotlight = &SpriteAt(sceneObject, { targetX, 22, 5 }, "GFX/ChestGoblin/chest_spotlight_600", 1.5f);
    body = SpriteAt(sceneObject, {}, "GFX/Chests/chest_bottom_" + pictureNumber, CHEST_SCALE).sceneObject;
    lid = &SpriteAt(body, {}, "GFX/Chests/chest_top_" + pictureNumber);
    goldPile = &SpriteAt(body, { 0, -128, -0.2f }, "GFX/Chests/chest_gold2");
    shine = &SpriteAt(body, { 0, ShineY(chest.visualChest), 0.05f }, "GFX/Chests/chest_shine2");
    goblin = &SpriteAt(sceneObject, {}, {}, CHEST_SCALE);

    spotlight->color.a = 0.0f;
    goldPile->enabled = shine->enabled = false;
    // A step without time puts the chest and the goblin in place and gives the goblin its first
    // picture before Update runs.
    Push(0.0f);
}

void ChestStage::Update(float seconds)
{
    if (!isOpen)
        return Push(seconds);
    Shine(seconds);
    Hop(seconds);
    lookUpTimer -= seconds;
    ShowGoblin(LOOKING, LOOK_FRAMES, lookUpTimer > 0.0f ? 1 : 0);
}

void ChestStage::SkipPush()
{
    // Only the walk is cut short; the rest in the middle still runs its time in Push.
    if (chestX > 50.0f)
        chestX = chestTargetX;
}

void ChestStage::Push(float seconds)
{
    constexpr float FRAME_TIME = 0.2f;
    pushTime += seconds;
    chestX = MoveTowards(chestX, chestTargetX, pushSpeed * seconds);
    PlaceChest();
    // The chest has to come from the left: a start at or beyond the target counts as arrived.
    if (chestX < chestTargetX)
    {
        ShowGoblin(PUSHING, PUSH_FRAMES, static_cast<int>(pushTime / FRAME_TIME) % PUSH_FRAMES);
        spotlight->color.a = std::min(pushTime, BRIGHTEST_SPOT);
        return;
    }
    ShowGoblin(LOOKING, LOOK_FRAMES, 0);
    timeInMiddle += seconds;
    // Dims from 0.75 to 0.25 in the half second before the lid opens.
    spotlight->color.a = BRIGHTEST_SPOT - std::min(timeInMiddle, TIME_BEFORE_OPENING);
    if (timeInMiddle > TIME_BEFORE_OPENING)
        OpenLid();
}

void ChestStage::OpenLid()
{
    isOpen = true;
    lid->SetSprite(Game().srm->Load("GFX/Chests/chest_top_open_" + pictureNumber));
    lid->sceneObject->SetPosition(0.0f, 0.0f, 0.1f);
    goldPile->enabled = shine->enabled = true;
    EmptyAt(sceneObject, { chestX, CHEST_Y, 4 })->Add<ShinyFX>().Create(RAYS_SIZE, 0.7f, TITLE_GOLD);
    // Sets the starting size and brightness, which would otherwise wait for the next update.
    Shine(0.0f);
    Bump();
    for (int i = 0; i < COINS; ++i)
        SpriteAt(sceneObject, { chestX, CHEST_Y, -3 }, "GFX/HUD/gold").sceneObject->Add<FlyingCoin>();
    PlaySFX(SFX::GOLD_GAIN);
}

void ChestStage::Bump()
{
    // A new bump starts from the ground even in the middle of a hop. With 410 upwards against a
    // gravity of 3500 the chest climbs about 24 and lands after about 0.23 seconds.
    hopHeight = 0.0f;
    hopSpeed = 410.0f;
    pulseTimer = PULSE_TIME;
    lookUpTimer = 1.5f;
}

/// It grows for half a second, then it breathes.
void ChestStage::Shine(float seconds)
{
    timeOpen += seconds;
    // Grows from 0.5 to 1 in the first half second. The sine is still 0 at that moment, so the
    // breathing sets in without a jump.
    const float grown = std::min(0.5f + timeOpen, 1.0f), breath = std::sin(1.5f * std::max(timeOpen - 0.5f, 0.0f));
    shine->sceneObject->SetScale(grown + 0.05f * breath);
    shine->color.a = 0.8f * grown + 0.15f * breath;
}

void ChestStage::Hop(float seconds)
{
    constexpr float GRAVITY = 3500.0f, PULSE = 0.2f, HALF = PULSE_TIME / 2.0f;
    pulseTimer = std::max(pulseTimer - seconds, 0.0f);
    // The scale is 1.2 when the pulse starts, 1.4 with 0.125 seconds left, and 1.2 again when the
    // timer is at 0.
    body->SetScale(CHEST_SCALE + PULSE * (1.0f - std::abs(pulseTimer - HALF) / HALF));
    // Both must be spent: right after Bump the height is 0, but the speed still points upwards.
    if (hopHeight <= 0.0f && hopSpeed <= 0.0f)
        return;
    hopHeight += hopSpeed * seconds;
    hopSpeed -= GRAVITY * seconds;
    PlaceChest();
}

void ChestStage::PlaceChest()
{
    // The last step of a hop can end below 0; the clamp keeps the chest on its ground.
    body->SetPosition(chestX, CHEST_Y + std::max(hopHeight, 0.0f), -2.0f);
    // It pushes with its hands on the chest, and steps back before the lid flies open.
    const float reach = PUSH_REACH * std::max(1.0f - timeInMiddle / TIME_BEFORE_OPENING, 0.0f);
    goblin->sceneObject->SetPosition(chestX - goblinDistance + reach, GOBLIN_Y, -2.5f);
}

void ChestStage::ShowGoblin(const char* sheet, int frames, int frame)
{
    // The sheet holds its frames goblin after goblin: goblin 2 in pushing frame 3 is picture 2 * 4
    // + 3 = 11.
    goblin->SetSprite(Game().srm->LoadAll(sheet).at(goblinID * frames + frame));
}
