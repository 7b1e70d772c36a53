/*
 * Declares the hero board, which is a component stepped by time, a touch area and a receiver of
 * events in one. Each card carries its own state from waiting to gone, while the board holds the
 * counts and delays that decide when the choice moves on. Create has to run before the first step,
 * since it fills the cards and the links that the steps use.
 */
#pragma once

#include "core/GameEventManager.h"
#include "engine/Sprite.h"
#include "engine/Text.h"
#include "heroes/HeroData.h"
#include "heroes/HeroFactory.h"
#include "ui/toolkit/InputControlManager.h"

#include <optional>
#include <vector>

class HeroCard2;
class PurchaseDefaultButton;
class SpriteRenderer;
class TiledBar;
class TiledBox;

/// The board on which the player chooses whom the unicorn brings to town: two of four heroes, then one more; or one of
/// four super villains.
class HeroSelectOverlay : public Component, public InputControlElement, public GameEventReceiver
{
public:
    // The scale speeds are per second. MOVE_SPEED is multiplied by the distance left, and the
    // sound delay is in seconds.
    static constexpr float SCALE_SPEED_INTRO = 2.0f, SCALE_SPEED_CLICK = 1.0f, MOVE_SPEED = 5.0f,
                           SFX_WUUSCH_DEFAULT_DELAY = 0.2f;

    void Create(int places);
    void Dispose();

    /// The card under a point of the screen, or -1.
    int GetCardByPosition(float x, float y) const;
    /// The middle of a card on the screen.
    Vector2 GetCardCenter(int card) const { return heroCards.at(card).center; }
    // The card holds the reference to the hero, so don't keep the pointer beyond the life of the
    // board.
    const HeroData* GetHero(int card) const { return heroCards.at(card).hero; }
    int GetSelectedCount() const { return selectedCount; }
    int GetCardCount() const { return static_cast<int>(heroCards.size()); }
    /// It lies on the board and isn't chosen yet.
    bool CanChoose(int card) const { return heroCards.at(card).IsOffered(); }
    /// The chosen ones are on their way, or all were sent away.
    bool HasEnded() const { return finishSelection || mustSelectTotal == 0; }

    bool OnClick(float x, float y) override;
    bool OnPress(float x, float y) override;
    bool OnPressCanceled(float, float) override;
    // Movement is swallowed, so that dragging over the board doesn't reach what lies behind it.
    bool OnMove(float, float, float) override { return true; }
    bool OnMoveStop(float, float) override { return true; }
    bool OnPinchZoom(float, float, float) override;
    void OnEventReceived(const GameEvent& event) override;
    void OnStep(float seconds) override;
    void OnDestroyed() override;

private:
    // A card is first requested and then becomes so: isRequestedActive waits for its turn in
    // LetCardsIn, isRequestedGone for the arrival at the target.
    struct Card
    {
        Ref<HeroData> hero;
        Link<HeroCard2> card;
        Link<TiledBox> glow;
        Link<SpriteRenderer> tick;
        // Both are the middle of the card on the screen, not its corner.
        Vector2 center, target;
        float depth = 0.0f;
        float scale = 0.5f, targetScale = 1.0f, scaleSpeed = SCALE_SPEED_INTRO;
        // Seconds to wait before an active card starts to scale and move.
        float delay = 0.0f;
        bool isSelected = false, isRequestedActive = false, isActive = false, isRequestedGone = false, isGone = false;

        bool IsOffered() const { return isActive && !isGone && !isRequestedGone && !isSelected; }
        bool Moves() const { return isActive && !isGone && center != target; }
    };

    void PlaceBoard(int places);
    void AddCard();
    void AddHeader();
    void AddRejectButton();
    void SendTo(Card& card, int place);

    void FadeHeader(float seconds);
    void WarnOfTimedQuests(float seconds);
    void UpdateRejectButton(float seconds);
    void ShowRejectTime();
    void PlaceRejectButton();
    void LetCardsIn(float seconds);
    void MoveCard(Card& card, float seconds);
    void PlaceCard(Card& card);
    void PulseTutorialCards();
    void Refill();
    void Complete();
    void EndChoice();
    void LeaveTouchAndEvents();
    void Finish(float seconds);
    void PlayWhooshes(float seconds);
    void RequestWhooshes(int count, float firstDelay);
    void UpdateSelectedCount();
    void CancelCard();
    // False from the final choice or a rejection onwards, and it then closes off taps, the reject
    // event and the warning.
    bool IsChoosing() const { return !rejectHeroes && selectedCount < mustSelectTotal; }
    bool IsFirstBoard() const;

    std::optional<HeroFactory> heroFactory;
    // The index is the card's identity for callers and for selectedPressedCard, so the order must
    // not change. The spares for the refill come last.
    std::vector<Card> heroCards;
    std::vector<Vector2> boardPositions; // the places, then one off the left edge and one off the right
    int ammountOnBoard = 0, rows = 1, columns = 1;
    float screenWidth = 0.0f, screenHeight = 0.0f, hudScale = 1.0f;
    // The borders are the upper and lower ends of the rows, including the gap around the cards.
    float cardWidth = 0.0f, cardHeight = 0.0f, upperBorder = 0.0f, lowerBorder = 0.0f;

    bool offerSuperVillains = false;
    // mustSelectTotal becomes 0 when the board is over.
    int mustSelect = 2, mustSelectTotal = 3, selectedCount = 0, refillsDone = 0;
    int selectedPressedCard = -1;
    bool rejectHeroes = false, finishSelection = false;
    // Three countdowns in seconds: before the cards leave, while taps are blocked, and until the
    // next card comes in.
    float finishDelay = 0.0f, blockCardSeletion = 0.0f, cardInitDelay = 0.0f;

    Link<TiledBar> selectHeaderBox;
    Link<TextRenderer> selectHeaderText;
    Link<SpriteRenderer> selectHeaderTimerWarningLeft, selectHeaderTimerWarningRight, layer;
    float headerBarAlpha = 0.0f, layerAlpha = 0.0f;

    Link<PurchaseDefaultButton> rejectButton;
    Link<TextRenderer> rejectButtonText;
    Vector2 rejectButtonPlace;
    // The number now on the button, in rounded seconds.
    int visualRejectTimer = -1;

    // timerWarningT fades the warning icons in and out, from 0 to 1.
    float timePassed = 0.0f, timerWarningT = 0.0f;
    bool hintShown = false;
    int sfxWuuschRequests = 0;
    float sfxWuuschRequestsDelay = 0.0f;
};
