#pragma once

#include "core/GameEventManager.h"
#include "engine/Sprite.h"
#include "engine/Text.h"

#include <vector>

/// A cloud behind the running unicorn.
class UnicornDust : public Component
{
public:
    bool removeMe = false;

    void Create();
    void SetVisible(bool visible);
    void OnStep(float seconds) override;

private:
    Link<SpriteRenderer> renderer;
    float cloudSpeed = 0.0f, cloudTimer = 0.0f, moveXTo = 0.0f, moveYTo = 0.0f, scale = 0.1f;
};

/// The unicorn at the city's entrance: told to go, it gallops off the map, waits while the player chooses heroes, and
/// trots home.
class Unicorn : public Component, public GameEventReceiver
{
public:
    static constexpr float FETCH_SPEED = 1200.0f;
    static constexpr float RETURN_SPEED = 300.0f;
    static constexpr float ANIMATION_SPEED = 0.1f;
    static constexpr float DUST_CREATION_TIME = 0.05f;

    // Copied into the player's state when the game is saved, and back.
    bool returning = false;
    bool accelarating = false;
    float accelaratingTimer = 0.0f;
    bool fetching = false;
    bool waitingForPlayerSelection = false;
    bool firstHeroCall = false;
    Vector3 currentPosition; // only x changes

    void Create(bool first);
    void SetOriginPosition(float x, float y, float z);
    /// Another unicorn stands there while a certain royal employee works.
    void UpdateSprites();
    void SetVisible(bool visible);
    /// The first tap makes it ready for two seconds, the second sends it.
    void Pushed();

    void OnEventReceived(const GameEvent& event) override;
    void OnStep(float seconds) override;
    void OnDestroyed() override;

private:
    void Start(float seconds);
    void Gallop(float seconds);
    void TrotHome(float seconds);
    void Stand(float seconds);
    void RaiseDust(float seconds);

    Link<SpriteRenderer> renderer;
    std::vector<const Sprite*> runningSprites, standingSprites, returningSprites;
    int visualSet = -1;
    float readyToFetchStatus = 0.0f;
    Vector3 originPosition;
    float dustCreationTimer = 0.0f, animationTimer = 0.0f, resetSecurityTimer = 0.0f;
    std::vector<Link<UnicornDust>> dustList;
};

/// The recruiter beside the unicorn, who tells it to go.
class OldGuy : public Component, public GameEventReceiver
{
public:
    void Create(bool first);
    void UpdateSprites();
    void SetDirectedToUnicorn(bool towards);
    void SetVisible(bool visible);

    void OnEventReceived(const GameEvent& event) override;
    void OnStep(float seconds) override;
    void OnDestroyed() override;

private:
    void WatchTutorial();

    Link<SpriteRenderer> body, head;
    std::vector<const Sprite*> tileSpritesBody, tileSpritesHead;
    int visualSet = -1;
    bool talking = false, talkingFinished = false, unicornAtMySide = true, tutorialEventStarted = false;
    float talkCountdown = 0.0f, talkingFinishedCountdown = 0.0f;
};

/// The box that shows how much unicorn food there is.
class UnicornFeeder : public Component
{
public:
    void Create();
    void UpdateFill();
    void SetVisible(bool visible);
    void OnStep(float seconds) override;

private:
    Link<SceneObject> boxFill;
    Link<TextRenderer> boxNumber;
    int visualFood = 0;
};

/// Whether the royal employee works who brings another unicorn and its friend.
bool HasOtherUnicorn();
