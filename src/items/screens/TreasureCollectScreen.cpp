/*
 * Leads the player tap by tap through the daily loot, if there is any, and then through a chest.
 * The stage plays the opening, the panel shows one reward at a time, and each tap sends that
 * reward to its place in the summary. The number of summary cards is the progress: it is also the
 * index of the reward on the panel. When it equals the number of rewards, the next tap collects
 * them, removes the chest from the player and closes the screen.
 */
#include "items/screens/TreasureCollectScreen.h"

#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "engine/Engine.h"
#include "items/screens/ChestStage.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/challenges/DailyChallengeLoot.h"
#include "quests/QuestManager.h"
#include "tutorial/screens/TabToContinue.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float SPACER = 24.0f;
constexpr float COLUMN = ChestReward::CARD_WIDTH + SPACER;
constexpr float ROW = ChestReward::CARD_HEIGHT + 2.0f * SPACER; // a label stands on the cards
constexpr float PROMPT_DELAY = 4.0f;

bool IsHit(const SceneObject* card, float x, float y)
{
    // The panel may have no card to hit, for example after it has been cleared.
    if (!card)
        return false;
    const Vector3 point = card->ToLocal({ x, y, 0.0f });
    return point.x > 0.0f && point.x < ChestReward::CARD_WIDTH && point.y > 0.0f && point.y < ChestReward::CARD_HEIGHT;
}

/// The longer way goes at full speed and the shorter one lags, which makes a curve.
void Fly(SceneObject& card, Vector2 target, float seconds)
{
    constexpr float SPEED = 1600.0f, GROW_SPEED = 6.0f;
    card.SetScale(MoveTowards(card.Scale().x, 1.0f, GROW_SPEED * seconds)); // a quick tap takes it while it is small
    const Vector3 place = card.Position();
    // With 300 to go across and 100 up, a step of 0.05 seconds moves 80 across but only 80 / 9,
    // about 9, up. As the ways become more alike, the shorter one speeds up.
    const float dx = std::abs(target.x - place.x), dy = std::abs(target.y - place.y), longer = std::max(dx, dy);
    // A card at its target stops here, which also avoids dividing by 0.
    if (longer == 0.0f)
        return;
    const auto step = [&](float way) { return SPEED * seconds * (way / longer) * (way / longer); };
    card.SetPosition(MoveTowards(place.x, target.x, step(dx)), MoveTowards(place.y, target.y, step(dy)), place.z);
}
}

void TreasureCollectScreen::Create(TreasureData* chest)
{
    const float screenWidth = Engine::Get().ScreenWidth(), screenHeight = Engine::Get().ScreenHeight();
    const float squat = GameManager::GetSquatness(), scale = GameManager::GetDefaultScale() - 1.875f * squat * squat;
    // The holder is scaled, so everything inside it is laid out in these converted measures.
    scaledWidth = screenWidth / scale;
    scaledHeight = screenHeight / scale;
    treasureData = chest;
    contentHolder = EmptyAt(sceneObject, { 0, 0, CityMapManager::MENU_Z });
    contentHolder->SetScale(scale);
    SpriteRenderer& vault = SpriteAt(contentHolder, { scaledWidth / 2, 0, 6 }, "GFX/ChestGoblin/chest_vault");
    // The larger ratio makes the picture cover the screen in both directions, even if it runs over
    // in one.
    vault.sceneObject->SetScale(std::max(scaledWidth / vault.NativeWidth(), scaledHeight / vault.NativeHeight()));
    Game().inputControlManager->Register(this, 0.0f, 0.0f, screenWidth, screenHeight,
                                         InputControlManager::TREASURE_COLLECT_Z);

    // The loot is set up before the chest scene, because the stage's height depends on whether it
    // is there.
    if (Game().playerData->dailyChallengeLootAvailable)
    {
        dailyLoot = &EmptyAt(contentHolder, { scaledWidth / 2, scaledHeight / 2 })->Add<DailyChallengeLoot>();
        dailyLoot->Create(scaledWidth - 2.0f * SPACER);
        Prompt(dailyLoot->GetShowTime());
    }
    if (chest)
        CreateChestScene();
}

void TreasureCollectScreen::CreateChestScene()
{
    // No gold means that the content has not been rolled yet. This has to happen before the
    // rewards are read from the chest.
    if (treasureData->gold == 0)
        treasureData->LetsRoll(ReRollReason::NONE);
    rewards = ChestReward::UnpaidOf(*treasureData);

    stage = &EmptyAt(contentHolder, { 0, 0, 0 })->Add<ChestStage>();
    stage->Create(*treasureData, dailyLoot ? -220.0f : -48.0f, scaledWidth / 2.0f);
    panel = &EmptyAt(contentHolder, { 0, 0, 0 })->Add<ChestRewardPanel>();
    panel->Create(scaledWidth / 2.0f, LayOutSummary(), 0.55f * scaledWidth);
}

/// Centred rows, the upper one the longer. Where they would come too near the panel, both give way.
float TreasureCollectScreen::LayOutSummary()
{
    constexpr float PANEL_Y = 900.0f;
    const int cards = static_cast<int>(rewards.size()), mostInRow = std::max(static_cast<int>(scaledWidth / COLUMN), 1);
    // Rounded up, and at least one row even without cards. If 4 fit side by side, 7 cards need (7
    // + 3) / 4 = 2 rows.
    const int rows = std::max((cards + mostInRow - 1) / mostInRow, 1);
    const float top = scaledHeight - (rows == 1 ? 744.0f : 600.0f), distance = rows == 1 ? 348.0f : 516.0f;
    // At a scaled height of 1900 a single row starts at 1156, only 256 above the panel instead of
    // 348. The missing 92 is halved: cards go up by 46 and the panel down by 46.
    const float shift = std::max(distance - (top - PANEL_Y), 0.0f) / 2.0f;
    for (int row = 0, left = cards; row < rows; ++row)
    {
        // Shares the remaining cards among the remaining rows, rounding up: 7 cards in 2 rows give
        // (7 + 1) / 2 = 4 and then 3.
        const int count = (left + rows - row - 1) / (rows - row);
        for (int i = 0; i < count; ++i)
            summaryPlaces.push_back(
                { (SPACER + scaledWidth - COLUMN * count) / 2.0f + COLUMN * i, top + shift - ROW * row });
        left -= count;
    }
    return PANEL_Y - shift;
}

void TreasureCollectScreen::Dispose()
{
    Game().inputControlManager->Unregister(this);
    Game().soundManager->FadeOutMusic();
}

void TreasureCollectScreen::OnStep(float seconds)
{
    // The chest stands still until the daily loot has been taken.
    if (!stage || dailyLoot)
        return;
    const bool wasOpen = stage->IsOpen();
    stage->Update(seconds);
    // Comparing before and after the update catches the one step in which the chest opens; later
    // rewards are revealed by taps.
    if (!wasOpen && stage->IsOpen())
        RevealNextReward();
    for (size_t i = 0; i < summaryCards.size(); ++i)
        Fly(*summaryCards[i], summaryPlaces[i], seconds);
}

bool TreasureCollectScreen::OnClick(float x, float y)
{
    // Cards come first, so a tap on an employee does not also move the scene on.
    if (TapCard(x, y))
        return true;
    if (dailyLoot)
    {
        // A refused tap is used up and the loot stays. The tap that takes it does not touch a
        // waiting chest either, but without a chest it goes on to close the screen.
        if (!dailyLoot->Take())
            return true;
        dailyLoot = nullptr;
        RemovePrompt();
        if (treasureData)
            return true;
    }
    if (!treasureData)
        Game().DisposeTreasureCollect();
    else if (!stage->IsOpen())
        stage->SkipPush();
    else if (summaryCards.size() < rewards.size())
        MoveRewardToSummary();
    else
        Collect();
    return true;
}

/// An employee's card opens that employee. Of the others only those in the summary keep the tap.
bool TreasureCollectScreen::TapCard(float x, float y)
{
    // With two of five rewards in the summary, cards 0 and 1 are tested there and reward 2 on the
    // panel. Rewards 3 and 4 are not visible yet.
    for (size_t i = 0; i < rewards.size() && i <= summaryCards.size(); ++i)
    {
        const bool isPaid = i < summaryCards.size();
        if (!IsHit(isPaid ? summaryCards[i] : panel->card, x, y))
            continue;
        EmployeeData* employee = rewards[i].Employee();
        if (employee)
            SendEvent(GAME_EVENT_START_UPGRADE_EMPLOYEE, employee);
        return employee || isPaid;
    }
    return false;
}

void TreasureCollectScreen::RevealNextReward()
{
    Prompt(PROMPT_DELAY);
    // Also true at once for a chest without rewards; the next tap then collects.
    if (summaryCards.size() == rewards.size())
    {
        panel->Clear();
        PlaySFX(SFX::BOOST_2);
        return;
    }
    panel->Reveal(rewards[summaryCards.size()]);
    stage->Bump();
}

void TreasureCollectScreen::MoveRewardToSummary()
{
    const size_t number = summaryCards.size();
    rewards[number].PayRest(*treasureData);
    // Place and scale are converted from the panel's card to the holder, so the new card starts
    // exactly where the old one was. This must precede the reveal, which changes the panel.
    const Vector3 start = contentHolder->ToLocal(panel->card->WorldPosition());
    SceneObject* card = rewards[number].CreateCard(contentHolder, false);
    card->SetPosition(start.x, start.y, -3.0f - 2.0f * number); // a tile's own parts take up to 1.5 of depth
    card->SetScale(panel->card->WorldScale().x / contentHolder->WorldScale().x);
    // The card has to be in the list before the next reveal, which takes the list's size as its
    // index.
    summaryCards.emplace_back(card);
    RevealNextReward();
}

void TreasureCollectScreen::Collect()
{
    GameManager& game = Game();
    game.questManager->TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_OPEN_CHEST);
    game.tutorialManager->AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_CHEST_OPENED);
    treasureData->GainRewards();
    game.achievementManager->AddValue(AchievementType::TOTAL_CHESTS, 1);
    // The kind of chest is read before the chest is removed from the player, and the screen is
    // disposed of last.
    if (treasureData->visualChest == TreasureData::ULTRA)
        game.achievementManager->AddValue(AchievementType::TOTAL_UNICORN_CHESTS, 1);
    game.playerData->RemoveTreasure(treasureData);
    game.DisposeTreasureCollect();
}

void TreasureCollectScreen::Prompt(float delay)
{
    // An older prompt goes first, so there is just one and its delay starts anew.
    RemovePrompt();
    tabToContinue = &EmptyAt(contentHolder, { scaledWidth / 2, 64, -5 })->Add<TabToContinue>();
    tabToContinue->Create(delay);
}

void TreasureCollectScreen::RemovePrompt()
{
    if (tabToContinue)
        std::exchange(tabToContinue, nullptr)->Remove();
}
