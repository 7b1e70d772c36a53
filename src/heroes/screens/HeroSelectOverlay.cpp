/*
 * Runs the choice of heroes from the first card flying in to the last one leaving the screen.
 * Create makes all heroes and cards up front, lays out the places and joins touch and events; from
 * then on OnStep drives everything by time. Taps change the selection, and the next OnStep reads
 * the count and calls Refill at the first goal or Complete at the final one. Rejecting arrives as
 * an event instead. Both endings go through EndChoice, after which Finish waits for the cards,
 * saves if due and sends the event that asks for the overlay's removal.
 */
#include "heroes/screens/HeroSelectOverlay.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/PauseHold.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SaveGame.h"
#include "core/SoundManager.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
#include "heroes/screens/HeroCard2.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <cmath>

namespace
{
bool WorksInCastle(int employee)
{
    return Game().buildingManager->HasActiveCastleEmployee(employee);
}

/// Heroes to whom the first player's eye is led.
bool IsTutorialCard(const HeroData& hero)
{
    return hero.uniqueID == 0 || hero.uniqueID == 3 || hero.uniqueID == 5;
}

float EaseScale(float step)
{
    return std::min(step + 0.5f, 1.0f) * step;
}
}

bool HeroSelectOverlay::IsFirstBoard() const
{
    return Game().playerData->cityLevel == 1 && Game().heroManager->heroList.empty();
}

// --- Building the board ---

void HeroSelectOverlay::Create(int places)
{
    HeroManager& heroes = *Game().heroManager;
    offerSuperVillains = heroes.superVillainPickCounter > 0;
    // For super villains both goals are 1, so the first choice completes the board. Otherwise 2
    // triggers the refill and 3 the end.
    mustSelect = offerSuperVillains ? 1 : 2;
    mustSelectTotal = offerSuperVillains ? 1 : 3;
    hintShown = heroes.currentUniqueIDCount >= 1;

    heroFactory.emplace();
    // The seed is renewed in EndChoice, not here, so a board that is opened again before a choice
    // was made starts from the same seed. Zero means that none is set.
    if (heroes.randomSeed != 0)
        heroFactory->SetSeed(heroes.randomSeed);
    if (offerSuperVillains)
        heroes.RefreshSuperVillainPicks();

    hudScale = Game().GetDefaultScale();
    screenWidth = static_cast<float>(Engine::Get().ScreenWidth());
    screenHeight = static_cast<float>(Engine::Get().ScreenHeight());
    layer = &ScreenSheetAt(sceneObject, 30.1f);
    layer->color = BLACK.WithAlpha(0.0f);

    ammountOnBoard = places;
    // The two extra cards are the spares for Refill. With 4 places there are 6 cards, and the last
    // two wait unseen beyond the left edge.
    const int cards = offerSuperVillains ? places : places + 2;
    for (int i = 0; i < cards; ++i)
        AddCard();
    // Needs the card size that AddCard has stored, and in turn gives the positions and borders
    // that the loop, the header and the reject button use.
    PlaceBoard(places);
    for (int i = 0; i < cards; ++i)
    {
        Card& card = heroCards[i];
        card.center = card.target = boardPositions[places];
        card.depth = -0.5f * i;
        // Only cards with a place are asked to come in. The spares stay inactive until Refill
        // sends them.
        if (i < places)
            SendTo(card, i);
        PlaceCard(card);
    }
    AddHeader();
    if (!offerSuperVillains &&
        (WorksInCastle(EmployeeManager::ROYAL_CAT_LADY) || WorksInCastle(EmployeeManager::ROYAL_UNICORN_GENDER)))
        AddRejectButton();

    // Covers the whole screen, and the touch handlers return true even beside the cards, so that
    // taps are taken here and don't go on to the town.
    Game().inputControlManager->Register(this, 0.0f, 0.0f, screenWidth, screenHeight,
                                         InputControlManager::HUD_HERO_SELECTION_Z);
    GameEventManager::instance->Register(this);
    RequestWhooshes(3, 0.1f);
    if (IsFirstBoard())
        Game().hintManager->QueueHint(HintType::HINT_TUTORIAL_SELECT_HERO, 0.5f);
}

void HeroSelectOverlay::AddCard()
{
    Card card;
    card.hero = heroFactory->CreateHero(offerSuperVillains);
    card.card = PrefabFactory::Create(PrefabFactory::HERO_CARD_2, sceneObject)->Get<HeroCard2>();
    card.card->Create(card.hero);
    // Read back from the card, since its scale is settled in its own Create. The layout takes the
    // size of the last card for all of them.
    cardWidth = card.card->GetWidth();
    cardHeight = card.card->GetHeight();
    // The glow sticks out equally on all sides: for a card 432 wide it is 470.88 wide and starts
    // 19.44 to the left.
    card.glow = &BoxAt(card.card->sceneObject, { -0.045f * cardWidth, -0.045f * cardHeight, 0.05f },
                       offerSuperVillains ? "HeroCard/herocard_dark_glow_box2_192" : "HeroCard/herocard_glow_box2_192",
                       1.09f * cardWidth, 1.09f * cardHeight);
    card.glow->sceneObject->SetActive(IsTutorialCard(*card.hero));
    card.glow->SetOpacity(0.5f);
    card.tick = &SpriteAt(card.card->sceneObject, { 0.17f * cardWidth, 0.73f * cardHeight, -0.1f },
                          "GFX/HUD/button_check", cardWidth / 600.0f);
    card.tick->enabled = false;
    heroCards.push_back(std::move(card));
}

/// Two rows of two on a tall screen, else one row; from the right to the left.
void HeroSelectOverlay::PlaceBoard(int places)
{
    constexpr float HEADER_HEIGHT = 96.0f;
    // With 4 places on a tall screen this gives 2 columns and 2 rows. Place 0 is at the upper
    // right, 1 at the upper left, 2 at the lower right and 3 at the lower left.
    columns = screenHeight > screenWidth ? 2 : places;
    rows = (places + columns - 1) / columns;
    const float w = cardWidth * 1.1f, h = cardHeight * 1.1f;
    const float hudHeight = Game().hudManager->GetHudHeightNarrow();
    const float highest = screenHeight - hudHeight - HEADER_HEIGHT * hudScale - rows * h / 2.0f;
    // The board is centred unless the header and the HUD would not fit above it. In that case it
    // moves down until its upper border, the header and the HUD together just fill the height.
    const float middle = std::min(screenHeight / 2.0f, highest);
    for (int i = 0; i < places; ++i)
    {
        const int column = (places - 1 - i) % columns, row = i / columns;
        boardPositions.push_back(
            { screenWidth / 2.0f + (column - (columns - 1) / 2.0f) * w, middle + ((rows - 1) / 2.0f - row) * h });
    }
    // These two must follow the places: SendTo and Create reach the left one with the number of
    // places as its index.
    boardPositions.push_back({ -w, middle });
    boardPositions.push_back({ screenWidth + w, middle });
    upperBorder = middle + rows * h / 2.0f;
    lowerBorder = middle - rows * h / 2.0f;
}

void HeroSelectOverlay::AddHeader()
{
    const float middle = upperBorder + 48.0f * hudScale;
    selectHeaderBox = &BarAt(sceneObject, { -0.05f * screenWidth, upperBorder, 0.1f }, "HUD/default_HUD_alpha_bar_h88",
                             1.1f * screenWidth, 96.0f * hudScale);
    // The room is measured before hudScale is applied. A screen 1080 wide at scale 1.5 gives (1080
    // - 360) / 1.5 = 480, which keeps space for the warning icons at both sides.
    selectHeaderText = &TextAt(sceneObject, { screenWidth / 2.0f, middle, -0.1f }, std::string(), 35,
                               { .room = (screenWidth - 240.0f * hudScale) / hudScale });
    selectHeaderText->sceneObject->SetScale(TEXT_SCALE * hudScale);
    const auto warning = [&] {
        SpriteRenderer& icon =
            SpriteAt(sceneObject, { 0.0f, middle, -0.1f }, "GFX/HUD/timer_warning", 1.25f * hudScale);
        icon.color.a = 0.0f;
        return &icon;
    };
    selectHeaderTimerWarningLeft = warning();
    selectHeaderTimerWarningRight = warning();
    selectHeaderBox->SetOpacity(0.0f);
    selectHeaderText->SetAlpha(0.0f);
    // Comes last because it sets the text and moves both icons, which stand at x 0 until then.
    UpdateSelectedCount();
}

void HeroSelectOverlay::AddRejectButton()
{
    constexpr float USUAL_HEIGHT = 112.0f;
    const float barHeight = Game().bottomBarManager->GetBottomBarHeight();
    // A wide screen leaves little room below the cards.
    const float w = 1.1f * cardWidth, h = std::min(USUAL_HEIGHT * hudScale, 0.8f * (lowerBorder - barHeight));
    // With 100 pixels between the bottom bar and the cards, and hudScale 1, the height is 80 and
    // not 112, and the text shrinks by the same ratio. The button then sits with 10 pixels free
    // above and below.
    const float scale = h / USUAL_HEIGHT;
    rejectButtonPlace = { (screenWidth - w) / 2.0f, (barHeight + lowerBorder - h) / 2.0f };
    rejectButton = &PurchaseButtonAt(sceneObject, { rejectButtonPlace.x, rejectButtonPlace.y, -0.1f });
    SceneObject* content = EmptyAt(rejectButton->sceneObject, {});
    const TiledBar& bar = BarAt(content, {}, { GREEN_BAR, GREY_BAR }, w, h);
    rejectButtonText =
        &TextAt(content, { w / 2.0f, h / 2.0f, -0.2f }, std::string(), 35, { .room = w / scale - 48.0f });
    rejectButtonText->sceneObject->SetScale(TEXT_SCALE * scale);
    rejectButton->CreateDynamic(content, w, h, 1.0f, InputControlManager::HUD_HERO_SELECTION_Z - 1.0f);
    rejectButton->AddSwitchableComponent(bar.sceneObject);
    rejectButton->SetClickEvent(GAME_EVENT_REJECT_HERO);
    rejectButton->sceneObject->Add<AsksPlayer>(0.45); // slides in under taps that still mean the town
    ShowRejectTime();
    PlaceRejectButton();
}

/// It slides in from beside the screen, together with the header.
void HeroSelectOverlay::PlaceRejectButton()
{
    // The button arrives when the header's alpha reaches 0.9. At 2 per second that takes 0.45
    // seconds, the same time that is given to AsksPlayer, so change them together. On a screen
    // 1000 wide it starts 990 to the left and is 440 away at alpha 0.5.
    const float offset = -1.1f * screenWidth * std::max(0.9f - headerBarAlpha, 0.0f);
    rejectButton->sceneObject->SetPosition(rejectButtonPlace.x + offset, rejectButtonPlace.y, -0.1f);
}

void HeroSelectOverlay::ShowRejectTime()
{
    // The rounded number is kept so that UpdateRejectButton can tell when the text is out of date.
    // A timer of 0.4 already counts as ready, 0.6 still shows 1.
    visualRejectTimer = Round(Game().playerData->rejectHeroesTimer);
    const bool ready = visualRejectTimer < 1;
    rejectButtonText->SetText(ready ? Words("REJECT_HEROES").text
                                    : Words("REJECT_HEROES_AVAILABLE_IN", { { "$NUMBER", visualRejectTimer } }).text);
    // The button has no price; the currency serves only to switch it on or off.
    rejectButton->SetCosts(0, ready ? Currency::CONDITIONAL_ALWAYS_ENABLED : Currency::CONDITIONAL_ALWAYS_DISABLED);
}

void HeroSelectOverlay::Dispose()
{
    LeaveTouchAndEvents();
    sceneObject->Destroy();
}

// Also reached when the object is destroyed without Dispose. After Dispose the leaving may run a
// second time, so it has to stay repeatable.
void HeroSelectOverlay::OnDestroyed()
{
    LeaveTouchAndEvents();
}

void HeroSelectOverlay::LeaveTouchAndEvents()
{
    // Both are tested because the managers may already be gone when the whole scene is torn down.
    if (InputControlManager* input = Game().inputControlManager)
        input->Unregister(this);
    if (GameEventManager::instance)
        GameEventManager::instance->Unregister(this);
}

// --- Each step, also while the game is paused ---

void HeroSelectOverlay::OnStep(float seconds)
{
    timePassed += seconds;
    blockCardSeletion = std::max(blockCardSeletion - seconds, 0.0f);
    FadeHeader(seconds);
    WarnOfTimedQuests(seconds);
    if (rejectButton)
        UpdateRejectButton(seconds);
    // Runs before the movement, so a card let in now makes its first move in the same step.
    LetCardsIn(seconds);
    for (Card& card : heroCards)
        if (card.isActive && !card.isGone)
            MoveCard(card, seconds);
    PulseTutorialCards();
    layerAlpha = finishSelection ? std::max(layerAlpha - seconds, 0.0f) : std::min(layerAlpha + seconds, 0.4f);
    layer->color.a = layerAlpha;

    // Checked here and not in OnClick, so the cards are rearranged in a step and never in the
    // middle of a touch. refillsDone keeps it to one refill per board.
    if (!offerSuperVillains && refillsDone == 0 && selectedCount == mustSelect)
        Refill();
    // The test for more than 0 matters after the end: Finish sets the total to 0 and clears
    // finishSelection, and a board rejected with nothing selected would otherwise match 0 and
    // complete.
    if (!finishSelection && mustSelectTotal > 0 && selectedCount == mustSelectTotal)
        Complete();
    Finish(seconds);
    PlayWhooshes(seconds);

    constexpr float HINT_SHOW_TIME_BORDER = 2.0f;
    if (!hintShown && timePassed > HINT_SHOW_TIME_BORDER)
    {
        hintShown = true;
        Game().hintManager->RequestHint(HintType::HINT_SEND_UNICORN);
    }
}

void HeroSelectOverlay::FadeHeader(float seconds)
{
    if (IsChoosing())
        headerBarAlpha = std::min(headerBarAlpha + 2.0f * seconds, 1.0f);
    else if (finishDelay <= 0.0f)
        headerBarAlpha = std::max(headerBarAlpha - 2.0f * seconds, 0.0f);
    selectHeaderBox->SetOpacity(headerBarAlpha);
    selectHeaderText->SetAlpha(headerBarAlpha);
}

/// Timed quests wait for the board only so long.
void HeroSelectOverlay::WarnOfTimedQuests(float seconds)
{
    constexpr float BOARD_OPEN_LONG = 5.0f, LITTLE_LEFT = 240.0f;
    const QuestManager* quests = Game().questManager;
    const bool questsWait = quests->stopQuestTimeActive;
    const bool usedUp = questsWait && quests->stopQuestTime <= 0.0f;
    // Apart from the limit of 240 these are the conditions under which UpdateRejectButton drains
    // the quests' time. At 10 per second, 240 lasts 24 seconds.
    const bool runsOut = questsWait && rejectButton && timePassed > BOARD_OPEN_LONG &&
                         Game().playerData->rejectHeroesTimer > 0.0f && quests->stopQuestTime < LITTLE_LEFT;
    const bool warns = IsChoosing() && (usedUp || runsOut);
    timerWarningT = MoveTowards(timerWarningT, warns ? 1.0f : 0.0f, 4.0f * seconds);
    // Once the time is used up the icons beat faster and never vanish fully, moving between 0.2
    // and 1. Before that they swing between 0 and 1.
    const float pulse = usedUp ? 0.6f + 0.4f * std::sin(5.0f * timePassed) : 0.5f + 0.5f * std::sin(3.0f * timePassed);
    selectHeaderTimerWarningLeft->color.a = selectHeaderTimerWarningRight->color.a = timerWarningT * pulse;
}

void HeroSelectOverlay::UpdateRejectButton(float seconds)
{
    constexpr float BOARD_OPEN_LONG = 5.0f, DRAIN = 10.0f;
    PlaceRejectButton();
    const float timer = Game().playerData->rejectHeroesTimer;
    QuestManager* quests = Game().questManager;
    // Waiting on the open board for the reject button costs the quests their pause: after 5
    // seconds it drains until the button is ready or nothing is left.
    if (quests->stopQuestTimeActive && timePassed > BOARD_OPEN_LONG && timer > 0.0f)
        quests->stopQuestTime = std::max(quests->stopQuestTime - DRAIN * seconds, 0.0f);
    if (visualRejectTimer != Round(timer))
        ShowRejectTime();
}

// Places below ammountOnBoard are on the board; a higher one lies beyond the edge and marks the
// card for removal on arrival. An index past the last position throws.
void HeroSelectOverlay::SendTo(Card& card, int place)
{
    card.target = boardPositions.at(place);
    if (place < ammountOnBoard)
    {
        card.depth = -0.5f * place;
        card.isRequestedActive = true;
    }
    else
        card.isRequestedGone = true;
}

/// One card after the other.
void HeroSelectOverlay::LetCardsIn(float seconds)
{
    constexpr float BETWEEN_TWO = 0.1f;
    // The delay starts at 0, so the first card comes in with the first step and the others follow
    // about 0.1 seconds apart. Cards that are already active are passed over.
    cardInitDelay -= seconds;
    if (cardInitDelay > 0.0f)
        return;
    cardInitDelay = BETWEEN_TWO;
    const auto next = std::find_if(heroCards.begin(), heroCards.end(),
                                   [](const Card& card) { return card.isRequestedActive && !card.isActive; });
    if (next != heroCards.end())
        next->isActive = true;
}

void HeroSelectOverlay::MoveCard(Card& card, float seconds)
{
    // Holds back scaling and movement alike. It runs down only for active cards, because OnStep
    // calls this for no others.
    if (card.delay > 0.0f)
    {
        card.delay -= seconds;
        return;
    }
    card.scale = MoveTowards(card.scale, card.targetScale, EaseScale(seconds * card.scaleSpeed));
    // The quicker speed is for the entrance only; after the first full size, presses and
    // selections scale at the slower one.
    if (card.scale == card.targetScale)
        card.scaleSpeed = SCALE_SPEED_CLICK;
    // While the end is delayed the cards stay where they are but still finish scaling.
    if (finishDelay <= 0.0f)
    {
        const auto step = [&](float distance) {
            // The speed falls with the distance, but not below 300, or the card would creep and
            // never arrive. At scale 1 that floor takes over within 60 pixels of the target.
            return hudScale * seconds * std::max(MOVE_SPEED * std::fabs(distance), 300.0f);
        };
        card.center.x = MoveTowards(card.center.x, card.target.x, step(card.target.x - card.center.x));
        card.center.y = MoveTowards(card.center.y, card.target.y, step(card.target.y - card.center.y));
    }
    // Counts on the centre hitting the target exactly. A card that is gone isn't moved again and
    // so stays gone.
    card.isGone = card.isRequestedGone && card.center == card.target;
    PlaceCard(card);
}

/// Cards grow and shrink about their middle.
void HeroSelectOverlay::PlaceCard(Card& card)
{
    SceneObject& object = *card.card->sceneObject;
    object.SetActive(card.isActive && !card.isGone);
    object.SetScale(card.scale);
    // The object's origin is its lower left corner. At scale 0.5 a card 432 wide is set 108 to the
    // left of its centre.
    object.SetPosition(card.center.x - card.scale * cardWidth / 2.0f, card.center.y - card.scale * cardHeight / 2.0f,
                       card.depth);
}

void HeroSelectOverlay::PulseTutorialCards()
{
    // Selected cards are left out, as OnClick has set their glow to full.
    for (const Card& card : heroCards)
        if (!card.isSelected && IsTutorialCard(*card.hero))
            card.glow->SetOpacity(0.5f + 0.15f * std::sin(3.0f * timePassed));
}

// --- Choosing ---

int HeroSelectOverlay::GetCardByPosition(float x, float y) const
{
    for (int i = 0; i < static_cast<int>(heroCards.size()); ++i)
    {
        const Card& card = heroCards[i];
        const Vector2 corner{ card.center.x - card.scale * cardWidth / 2.0f,
                              card.center.y - card.scale * cardHeight / 2.0f };
        // Cards that are still flying out can be hit as well. The callers guard against that with
        // blockCardSeletion and IsChoosing.
        if (card.isActive && !card.isGone && x >= corner.x && x < corner.x + cardWidth && y >= corner.y &&
            y < corner.y + cardHeight)
            return i;
    }
    return -1;
}

constexpr float SELECTED_SCALE = 1.025f, PRESSED_SCALE = 1.05f;

bool HeroSelectOverlay::OnClick(float x, float y)
{
    const int found = GetCardByPosition(x, y);
    if (found < 0 || blockCardSeletion > 0.0f || !IsChoosing())
    {
        CancelCard();
        return true;
    }
    Card& card = heroCards[found];
    // Forgets the press without CancelCard, because the target scale is set anew below.
    selectedPressedCard = -1;
    if (!card.isSelected)
    {
        card.isSelected = true;
        card.targetScale = SELECTED_SCALE;
        ++selectedCount;
        PlaySFX(SFX::PLOPP_2);
    }
    else
    {
        card.targetScale = 1.0f;
        PlaySFX(SFX::PLOPP_DOWN);
        // A choice can be taken back only before the refill. Later the card stays selected and the
        // count unchanged, and the tap just brings it back to its normal size.
        if (refillsDone == 0)
        {
            card.isSelected = false;
            --selectedCount;
        }
    }
    UpdateSelectedCount();
    card.glow->sceneObject->SetActive(card.isSelected);
    card.glow->SetOpacity(1.0f);
    card.tick->enabled = card.isSelected;
    return true;
}

bool HeroSelectOverlay::OnPress(float x, float y)
{
    const int found = blockCardSeletion > 0.0f ? -1 : GetCardByPosition(x, y);
    // When the finger moves to another card or off all of them, the earlier card first returns to
    // its resting size.
    if (found != selectedPressedCard)
        CancelCard();
    selectedPressedCard = found;
    if (found >= 0)
        heroCards[found].targetScale = PRESSED_SCALE;
    return true;
}

bool HeroSelectOverlay::OnPressCanceled(float, float)
{
    CancelCard();
    return true;
}

bool HeroSelectOverlay::OnPinchZoom(float, float, float)
{
    CancelCard();
    return true;
}

void HeroSelectOverlay::CancelCard()
{
    if (selectedPressedCard >= 0)
    {
        Card& card = heroCards[selectedPressedCard];
        card.targetScale = card.isSelected ? SELECTED_SCALE : 1.0f;
    }
    selectedPressedCard = -1;
}

void HeroSelectOverlay::UpdateSelectedCount()
{
    constexpr const char* HEADERS[] = { "CHOOSE_TWO_HEROES", "CHOOSE_ONE_HERO", "CHOOSE_EXTRA_HERO" };
    selectHeaderText->SetText(
        Words(offerSuperVillains ? "CHOOSE_ONE_SUPERVILLAIN" : HEADERS[std::min(selectedCount, 2)]).text);
    // Measured after the new text is set, so the icons keep their distance from it. A text 400
    // wide at scale 1.5 puts them 372 from the middle.
    const float middle = screenWidth / 2.0f, away = (TextWidth(*selectHeaderText) / 2.0f + 48.0f) * hudScale;
    const float y = selectHeaderText->sceneObject->Position().y;
    selectHeaderTimerWarningLeft->sceneObject->SetPosition(middle - away, y, -0.1f);
    selectHeaderTimerWarningRight->sceneObject->SetPosition(middle + away, y, -0.1f);
}

/// The two chosen ones move up, the others go, and two fresh cards come.
void HeroSelectOverlay::Refill()
{
    refillsDone = 1;
    const auto isChosen = [&](int a, int b) { return heroCards[a].isSelected && heroCards[b].isSelected; };
    // So that the two don't cross each other's way.
    const bool swapped = rows == 2 && (isChosen(1, 2) || isChosen(0, 2));
    // Cards 1 and 2, for example, stand at the upper left and lower right. Swapped, card 1 keeps
    // place 1 and card 2 goes straight up to place 0; otherwise their ways would cross. The
    // arithmetic relies on exactly two selected cards.
    int place = 0;
    for (int i = 0; i < ammountOnBoard; ++i)
    {
        Card& card = heroCards[i];
        if (card.isSelected)
            SendTo(card, swapped ? 1 - place++ : place++);
        else
            SendTo(card, ammountOnBoard);
    }
    const bool firstTime = !Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_SEND_UNICORN);
    for (int i = ammountOnBoard; i < static_cast<int>(heroCards.size()); ++i)
    {
        // The chosen ones have used up places 0 and 1, so the spares take 2 and 3. Their delay
        // gives the rejected cards time to clear the way.
        SendTo(heroCards[i], place++);
        heroCards[i].delay = firstTime ? 1.0f : 0.5f;
    }
    if (IsFirstBoard())
    {
        Game().hintManager->RemoveHint();
        Game().hintManager->QueueHint(HintType::HINT_TUTORIAL_SELECT_HERO2, 1.0f);
    }
    RequestWhooshes(2, 0.4f);
    // Until the cards have sorted themselves, a tap could hit one that is leaving.
    blockCardSeletion = 1.0f;
}

void HeroSelectOverlay::EndChoice()
{
    finishSelection = true;
    // The next board gets a new seed from here, before Finish may save the game.
    Game().heroManager->randomSeed = static_cast<int>(GameManager::Now());
    if (rejectButton)
    {
        rejectButton->Dispose();
        rejectButton->sceneObject->Destroy();
    }
    // The city goes on while the cards fly out, but taps on them don't reach it.
    if (PausesGame* pause = sceneObject->Get<PausesGame>())
        pause->LetGo();
}

void HeroSelectOverlay::Complete()
{
    HeroManager& heroes = *Game().heroManager;
    const PlayerData& player = *Game().playerData;
    if (player.cityLevel == 1)
        Game().hintManager->RemoveHint();
    if (player.IsHalloweenSeason() || player.IsWinterSeason())
        ++heroes.heroSeasonHeadAvailable;
    for (Card& card : heroCards)
    {
        card.isRequestedGone = true;
        // Only x changes, so the cards leave level: the chosen to the right, the others to the
        // left. Cards that went at the refill are already gone and don't show again.
        card.target.x = card.isSelected ? screenWidth + cardWidth + 32.0f : -32.0f - cardWidth;
        if (!card.isSelected)
            continue;
        heroes.AddToSpawningQueue(card.hero);
        Game().employeeManager->UpdateRoyalProgress(EmployeeManager::ROYAL_UNICORN_TRAINING, 1);
    }
    // Keeps the cards in place for half a second, so the last choice can be seen before they fly.
    finishDelay = 0.5f;
    PlaySFX(SFX::KACHING_1);
    EndChoice();
}

void HeroSelectOverlay::OnEventReceived(const GameEvent& event)
{
    if (event.eventType != GAME_EVENT_REJECT_HERO || !IsChoosing())
        return;
    // Either employee makes rejecting possible; having both halves the wait until the next time.
    const bool both =
        WorksInCastle(EmployeeManager::ROYAL_CAT_LADY) && WorksInCastle(EmployeeManager::ROYAL_UNICORN_GENDER);
    Game().playerData->rejectHeroesTimer = EmployeeManager::REJECT_HERO_TIMER * (both ? 0.5f : 1.0f);
    // Makes IsChoosing false at once, so no further tap or second event gets through. Heroes
    // already ticked are not sent to the town.
    rejectHeroes = true;
    for (Card& card : heroCards)
    {
        card.isRequestedGone = true;
        card.target.x = -cardWidth;
    }
    EndChoice();
}

void HeroSelectOverlay::Finish(float seconds)
{
    if (!finishSelection)
        return;
    finishDelay = std::max(finishDelay - seconds, 0.0f);
    // Hidden and gone cards don't count as moving, so neither can hold up the end.
    const bool moving = std::any_of(heroCards.begin(), heroCards.end(), [](const Card& card) { return card.Moves(); });
    if (finishDelay > 0.0f || moving)
        return;
    finishSelection = false;
    // Keeps HasEnded true and IsChoosing false after finishSelection is cleared, and so this
    // ending runs just once.
    mustSelectTotal = 0;
    const PlayerData& player = *Game().playerData;
    if (player.sessionPlayTime - player.lastAutosaveUsedGameTime >= Game().edition.AUTOSAVE_INTERVAL)
        SaveGame().Save(SaveGame::AUTOSAVE);
    SendEvent(GAME_EVENT_REMOVE_HERO_SELECT_OVERLAY);
    SendEvent(GAME_EVENT_UNICORN_START_RETURN_UNICORN);
}

// --- Sounds ---

void HeroSelectOverlay::RequestWhooshes(int count, float firstDelay)
{
    // Replaces whatever is still outstanding. Create's three sounds come at about 0.1, 0.3 and 0.5
    // seconds.
    sfxWuuschRequests = count;
    sfxWuuschRequestsDelay = firstDelay;
}

void HeroSelectOverlay::PlayWhooshes(float seconds)
{
    if (sfxWuuschRequests <= 0)
        return;
    sfxWuuschRequestsDelay -= seconds;
    if (sfxWuuschRequestsDelay > 0.0f)
        return;
    --sfxWuuschRequests;
    sfxWuuschRequestsDelay = SFX_WUUSCH_DEFAULT_DELAY;
    PlaySFX(SFX::WUUSCH_2);
}
