/*
 * Runs the trip that fetches heroes, with the recruiter, the dust and the food box beside it.
 * Unicorn and OldGuy talk only through game events: the tell event makes the recruiter speak, he
 * sends the run event, and the unicorn starts, gallops out and asks for the hero selection. The
 * return event brings it home, and its finish event tells the recruiter that it is back. Both must
 * be registered with the GameEventManager for this chain to work. The flags accelarating, fetching
 * and returning say which leg is under way, and animationTimer drives the frames.
 */
#include "heroes/map/Unicorn.h"

#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>

bool HasOtherUnicorn()
{
    // Without an employee manager the answer is no, and the usual pair is shown.
    const EmployeeManager* employees = Game().employeeManager;
    return employees && employees->IsAtWork(EmployeeManager::ROYAL_UNICORN_GENDER);
}

namespace
{
// Freezes the unicorn and the food box while the game loads or is paused.
bool Stands()
{
    return Game().isLoading || Game().IsPaused();
}

void Show(SpriteRenderer& renderer, const std::vector<const Sprite*>& sheet, int frame)
{
    // A frame past the end keeps the old picture. Negative frames aren't caught, so callers must
    // pass 0 or more.
    if (frame < static_cast<int>(sheet.size()))
        renderer.SetSprite(sheet[frame]);
}
}

// --- Unicorn ---

void Unicorn::Create(bool first)
{
    renderer = sceneObject->Get<SpriteRenderer>();
    firstHeroCall = first;
    // Past the attentive half second in Stand, so a new unicorn goes straight to its usual pose.
    animationTimer = 1.0f;
    UpdateSprites();
    GameEventManager::instance->Register(this);
}

void Unicorn::OnDestroyed()
{
    // The event manager may already be gone when the scene is torn down.
    if (GameEventManager::instance)
        GameEventManager::instance->Unregister(this);
}

void Unicorn::SetOriginPosition(float x, float y, float z)
{
    originPosition = currentPosition = { x, y, z };
    sceneObject->SetPosition(originPosition);
}

void Unicorn::UpdateSprites()
{
    // Becomes 0 or 1, while visualSet starts at -1, so the first call always loads the sheets.
    // Later calls return early unless the employee's state has changed.
    const int wanted = HasOtherUnicorn();
    if (wanted == visualSet)
        return;
    visualSet = wanted;
    SpriteStore& sprites = Engine::Get().sprites;
    const std::string sheet = wanted ? "GFX/Recruiter/sprite_sheet_unicorn2_" : "GFX/Recruiter/sprite_sheet_unicorn_";
    runningSprites = sprites.FindAll(sheet + "run");
    standingSprites = sprites.FindAll(sheet + "status");
    returningSprites = sprites.FindAll(sheet + "trot");
    Show(*renderer, standingSprites, 0);
}

void Unicorn::SetVisible(bool visible)
{
    renderer->enabled = visible;
    for (const Link<UnicornDust>& dust : dustList)
        if (dust)
            dust->SetVisible(visible);
}

void Unicorn::Pushed()
{
    constexpr float READY_FOR = 2.0f;
    if (returning || fetching || accelarating)
        return;
    // Stand counts this down, and only while the unicorn is at rest. The second tap merely sends a
    // request; the unicorn doesn't move before the run event arrives.
    if (readyToFetchStatus <= 0.0f)
        readyToFetchStatus = READY_FOR;
    else
        SendEvent(GAME_EVENT_UNICORN_CHECK_GET_HEROES);
}

void Unicorn::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_UNICORN_START_TELL_UNICORN:
        // A negative time keeps Stand in the attentive pose while the recruiter speaks.
        animationTimer = -1.0f;
        break;
    case GAME_EVENT_UNICORN_START_RUN_UNICORN:
        returning = false;
        animationTimer = 0.0f;
        accelarating = true;
        accelaratingTimer = 1.0f;
        PlaySFX(SFX::UNICORN_1);
        break;
    case GAME_EVENT_UNICORN_START_RETURN_UNICORN:
        waitingForPlayerSelection = false;
        returning = true;
        PlaySFX(SFX::UNICORN_2);
        break;
    default:
        break;
    }
}

void Unicorn::OnStep(float seconds)
{
    if (!Stands())
    {
        animationTimer += seconds;
        // Start, Gallop and TrotHome derive their frames from animationTimer, so they have to wait
        // until it is no longer negative.
        const bool moving = animationTimer >= 0.0f;
        // Start comes before Gallop, so the step that ends the start already moves the unicorn.
        if (accelarating && moving)
            Start(seconds);
        if (fetching && moving)
            Gallop(seconds);
        if (accelarating || fetching)
            RaiseDust(seconds);
        if (returning && moving)
            TrotHome(seconds);
        Stand(seconds);
        sceneObject->SetPosition(currentPosition);
    }
    // Outside the check because the clouds don't look at the pause and can end during it.
    RemoveEndedEffects(dustList);
}

void Unicorn::Start(float seconds)
{
    // For one second the unicorn runs on the spot with frames 0 and 1. Gallop then uses frames 2
    // and 3.
    accelaratingTimer -= seconds;
    if (accelaratingTimer < 0.0f)
    {
        accelarating = false;
        animationTimer = 0.0f;
        fetching = true;
    }
    Show(*renderer, runningSprites, static_cast<int>(animationTimer / ANIMATION_SPEED) % 2);
}

void Unicorn::Gallop(float seconds)
{
    constexpr float OUT_OF_TOWN = -100.0f;
    currentPosition.x -= seconds * FETCH_SPEED;
    if (currentPosition.x < OUT_OF_TOWN)
    {
        // Waits at the edge, still fetching, until the selection screen may open. Only then does
        // the leg end, so the event is sent once for each trip.
        currentPosition.x = OUT_OF_TOWN;
        if (Game().MayStartHeroSelectScreen())
        {
            animationTimer = 0.0f;
            fetching = false;
            waitingForPlayerSelection = true;
            SendEvent(GAME_EVENT_UNICORN_SHOW_HERO_SELECTION);
            Game().questManager->TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_SEND_UNICORN);
        }
    }
    Show(*renderer, runningSprites, 2 + static_cast<int>(animationTimer / ANIMATION_SPEED) % 2);
}

void Unicorn::TrotHome(float seconds)
{
    // Plays the three frames forth and back, 0.2 seconds each, so 0.7 seconds shows entry 3, which
    // is frame 1.
    constexpr int STEPS[] = { 0, 1, 2, 1 };
    currentPosition.x += seconds * RETURN_SPEED;
    if (currentPosition.x > originPosition.x)
    {
        currentPosition.x = originPosition.x;
        returning = false;
        // Starts the attentive half second anew. Stand runs later in the same step and replaces
        // the trotting picture.
        animationTimer = 0.0f;
        SendEvent(GAME_EVENT_UNICORN_FINISH_RETURN_UNICORN);
    }
    Show(*renderer, returningSprites, STEPS[static_cast<int>(animationTimer / (2.0f * ANIMATION_SPEED)) % 4]);
}

void Unicorn::Stand(float seconds)
{
    constexpr float ATTENTIVE_FOR = 0.5f, RELEASED_AFTER = 2.0f;
    PlayerData& player = *Game().playerData;
    const bool stands = !returning && !fetching && !accelarating;
    // A unicorn waiting outside the town also counts as standing, since none of its three legs is
    // under way.
    if (stands && !Game().showHeroSelectOverlay)
    {
        int pose = player.sendUnicorn > 0 ? 1 : 2;
        // Pose 0 is the attentive one, shown after arriving, while being told to go and after a
        // first tap. Otherwise the pose depends on whether sendUnicorn is above 0.
        if (animationTimer <= ATTENTIVE_FOR)
            pose = 0;
        else if (readyToFetchStatus > 0.0f)
        {
            readyToFetchStatus -= seconds;
            pose = 0;
        }
        Show(*renderer, standingSprites, pose);
    }
    // Nobody will send for a unicorn that is thought to be away while it stands at home.
    const bool forgotten = stands && !waitingForPlayerSelection && !player.unicornAvailable &&
                           currentPosition.x >= originPosition.x && animationTimer > ATTENTIVE_FOR;
    // The two seconds must pass without a break; a single step that doesn't fit sets the count
    // back to 0.
    resetSecurityTimer = forgotten ? resetSecurityTimer + seconds : 0.0f;
    if (resetSecurityTimer > RELEASED_AFTER)
        player.unicornAvailable = true;
}

void Unicorn::RaiseDust(float seconds)
{
    dustCreationTimer -= seconds;
    if (dustCreationTimer >= 0.0f)
        return;
    Random& random = Game().decorationRandom;
    // Adds to the remainder instead of replacing it, so a late step doesn't lower the rate. While
    // starting, this makes about 20 clouds a second.
    dustCreationTimer += DUST_CREATION_TIME;
    float offset = 0.0f;
    if (accelarating)
        offset = static_cast<float>(random.Range(0, 40));
    else
    {
        dustCreationTimer += random.Range(0, 5) * 0.01f;
        // Dust gets thinner as the gallop goes on: at 0.5 seconds the wait is multiplied by 3.
        if (animationTimer > 0.2f)
            dustCreationTimer *= 6.0f * animationTimer;
    }
    if (!Game().IsCityTabActive())
        return;
    // Shares the unicorn's parent instead of being its child, so the cloud stays behind when the
    // unicorn moves on.
    SceneObject* object = PrefabFactory::Create(PrefabFactory::UNICORN_DUST, sceneObject->Parent());
    object->SetPosition(currentPosition.x + 55.0f + offset, currentPosition.y + 25.0f, currentPosition.z - 0.01f);
    object->SetScale(0.1f);
    UnicornDust* dust = object->Get<UnicornDust>();
    dust->Create();
    dustList.push_back(dust);
}

// --- Dust ---

void UnicornDust::Create()
{
    Random& random = Game().decorationRandom;
    const bool snow = Game().edition.CURRENT_SEASON_TYPE == SeasonType::WINTER;
    renderer = sceneObject->Get<SpriteRenderer>();
    renderer->SetSprite(
        Engine::Get().sprites.Find(snow ? "GFX/Recruiter/unicorn_run_dust_snow" : "GFX/Recruiter/unicorn_run_dust"));
    cloudSpeed = 75.0f + random.Range(0, 10);
    // Falls by 2 a second, so a cloud lasts about 1.5 to 2 seconds.
    cloudTimer = 3.0f + random.Range(0, 100) * 0.01f;
    moveXTo = 150.0f + random.Range(0, 100);
    moveYTo = -20.0f;
}

void UnicornDust::SetVisible(bool visible)
{
    renderer->enabled = visible;
}

void UnicornDust::OnStep(float seconds)
{
    Vector3 place = sceneObject->Position();
    place.x += moveXTo * seconds * 0.25f;
    place.y += cloudSpeed * seconds + moveYTo * seconds * 0.1f;
    sceneObject->SetPosition(place);
    // The sideways push loses about a tenth of its strength each second, so the cloud slows down
    // without stopping dead.
    moveXTo -= moveXTo * 0.1f * seconds;
    moveYTo -= moveYTo * 0.1f * seconds;
    scale = std::min(scale + 0.5f * seconds, 1.0f);
    sceneObject->SetScale(scale);
    // The cloud stays opaque until the timer drops below 1, then fades during its last half
    // second.
    renderer->color.a = std::clamp(cloudTimer, 0.0f, 1.0f);
    cloudTimer -= 2.0f * seconds;
    removeMe = cloudTimer < 0.0f;
}

// --- Recruiter ---

void OldGuy::Create(bool)
{
    body = sceneObject->Get<SpriteRenderer>();
    head = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB, sceneObject)->Get<SpriteRenderer>();
    head->sceneObject->SetPosition(0.0f, 0.0f, -0.01f);
    // Has to come after body and head are set, since it shows a picture on both.
    UpdateSprites();
    GameEventManager::instance->Register(this);
}

void OldGuy::OnDestroyed()
{
    if (GameEventManager::instance)
        GameEventManager::instance->Unregister(this);
}

void OldGuy::UpdateSprites()
{
    const int wanted = HasOtherUnicorn();
    if (wanted == visualSet)
        return;
    visualSet = wanted;
    SpriteStore& sprites = Engine::Get().sprites;
    const std::string sheet = wanted ? "GFX/Recruiter/sprite_sheet_niece_" : "GFX/Recruiter/sprite_sheet_oldman_";
    tileSpritesBody = sprites.FindAll(sheet + "body");
    tileSpritesHead = sprites.FindAll(sheet + "head1");
    SetDirectedToUnicorn(false);
}

void OldGuy::SetDirectedToUnicorn(bool towards)
{
    Show(*body, tileSpritesBody, towards ? 0 : 1);
    Show(*head, tileSpritesHead, towards ? 0 : 1);
}

void OldGuy::SetVisible(bool visible)
{
    body->enabled = head->enabled = visible;
}

void OldGuy::OnEventReceived(const GameEvent& event)
{
    if (event.eventType == GAME_EVENT_UNICORN_FINISH_RETURN_UNICORN)
        unicornAtMySide = true;
    if (event.eventType != GAME_EVENT_UNICORN_START_TELL_UNICORN)
        return;
    talking = true;
    // With the unicorn away there is nobody to talk to, so the run event goes out on the next step
    // that isn't paused.
    talkCountdown = unicornAtMySide ? 0.5f : 0.0f;
    if (unicornAtMySide)
        SetDirectedToUnicorn(true);
}

void OldGuy::OnStep(float seconds)
{
    // Comes before the pause check, so he also reacts to a tutorial while the game is paused.
    WatchTutorial();
    if (Game().IsPaused())
        return;
    if (talking)
    {
        talkCountdown -= seconds;
        if (talkCountdown < 0.0f)
        {
            talking = false;
            talkingFinished = true;
            talkingFinishedCountdown = 1.25f;
            SendEvent(GAME_EVENT_UNICORN_START_RUN_UNICORN);
        }
    }
    // He looks after the unicorn for 1.25 seconds, then turns back and counts it as gone until the
    // finish event.
    if (talkingFinished)
    {
        talkingFinishedCountdown -= seconds;
        if (talkingFinishedCountdown < 0.0f)
        {
            talkingFinished = false;
            unicornAtMySide = false;
            SetDirectedToUnicorn(false);
        }
    }
}

/// He listens while somebody explains the game.
void OldGuy::WatchTutorial()
{
    const TutorialManager* tutorial = Game().tutorialManager;
    const bool running = tutorial && tutorial->HasTutorialScriptRunning();
    if (running == tutorialEventStarted)
        return;
    tutorialEventStarted = running;
    // Reacts only when a script starts or ends. The other recruiter doesn't turn at the start, but
    // is still set back at the end.
    if (!running || !HasOtherUnicorn())
        SetDirectedToUnicorn(running);
}

// --- Food box ---

void UnicornFeeder::Create()
{
    SpriteAt(sceneObject, { 0.0f, 0.0f, 0.3f }, "GFX/Recruiter/unicorn_feeder_3_96");
    // The filling lies between the back and the front of the box, so the front hides its lower
    // part as it moves.
    boxFill = SpriteAt(sceneObject, { 0.0f, 0.0f, 0.2f }, "GFX/Recruiter/unicorn_feeder_2_96").sceneObject;
    SpriteAt(sceneObject, { 0.0f, 0.0f, 0.1f }, "GFX/Recruiter/unicorn_feeder_1_96");
    boxNumber = &TextAt(sceneObject, { 0.0f, 32.0f, 0.0f }, std::string(), 22);
    UpdateFill();
}

void UnicornFeeder::UpdateFill()
{
    constexpr int HEAP = 17;
    visualFood = Game().playerData->unicornFood;
    boxNumber->SetText(std::to_string(visualFood));
    // The filling rises by 2 for each piece of food and stops at 17: 5 pieces give a height of 14,
    // 17 or more give 38. The number still shows the full count.
    boxFill->SetPosition(0.0f, std::min(visualFood, HEAP) * 2.0f + 4.0f, 0.2f);
}

void UnicornFeeder::SetVisible(bool visible)
{
    for (const Ref<SceneObject>& part : sceneObject->Children())
        if (Renderable* renderable = part->Get<Renderable>())
            renderable->enabled = visible;
}

void UnicornFeeder::OnStep(float)
{
    if (!Stands() && visualFood != Game().playerData->unicornFood)
        UpdateFill();
}
