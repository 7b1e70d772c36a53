/*
 * Builds the tab of the challenges and the super villain according to the city level. Update looks
 * at the level again each frame, so teasers and the villain come or go while the tab is open; a
 * challenge that starts later gets its box when GAME_EVENT_ADD_QUEST brings its quest. Links to
 * the boxes keep a challenge or the villain from being added twice. The tab is registered for
 * events from the end of InitComponents until Dispose.
 */
#include "quests/screens/MenuSocial.h"

#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "heroes/Inviting.h"
#include "heroes/screens/MenuComponentSuperVillain.h"
#include "quests/challenges/MenuComponentDailyChallengeStatus.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "quests/screens/MenuComponentQuest.h"
#include "ui/screens/MenuComponentLevelInfo.h"

// darkFont also picks the box's style, and endLevel is the city level at which the teaser is taken
// away.
struct MenuSocial::Spoiler
{
    const char *header, *teaser;
    bool darkFont;
    int endLevel;
};

namespace
{
constexpr MenuSocial::Spoiler SPOILER_DAILY_CHALLENGE = { "DAILY_CHALLENGES", "DAILY_CHALLENGE_SPOILER", false,
                                                          QuestManager::DAILY_CHALLENGE_MIN_LEVEL };
constexpr MenuSocial::Spoiler SPOILER_SUPER_TRADER = { "SUPER_TRADER_CHALLENGE", "SUPER_TRADER_CHALLENGE_SPOILER", true,
                                                       QuestManager::SUPER_TRADER_CHALLENGE_MIN_LEVEL };

class MenuComponentSocialSpoiler : public MenuBaseComponent
{
public:
    // Set by the callback in AddSpoiler, since AddComponents reads it to build the rows.
    MenuSocial::Spoiler spoiler = {};

    void AddComponents() override
    {
        if (spoiler.darkFont)
            AddParagraph(spoiler.teaser, 28, DARK_GREY);
        else
            AddParagraph(spoiler.teaser, 28);
        AddHeadline(spoiler.header, 35);
    }
};

int CityLevel()
{
    return Game().playerData->cityLevel;
}
}

void MenuSocial::InitComponents()
{
    const QuestManager& quests = *Game().questManager;
    AddBox<MenuComponentLevelInfo>(MenuBaseComponent::MENU_WOODEN_SCROLL_BOX);
    AddSuperVillainIfDue();
    if (CityLevel() >= QuestManager::SUPER_TRADER_CHALLENGE_MIN_LEVEL)
        AddChallenge(quests.GetSuperTraderQuest(), End());
    AddSuperTraderSpoilerIfDue(End());
    // Below the level a teaser takes the place of both the challenge and its status box.
    if (CityLevel() >= QuestManager::DAILY_CHALLENGE_MIN_LEVEL)
    {
        AddChallenge(quests.GetDailyQuest(), End());
        AddBox<MenuComponentDailyChallengeStatus>(MenuBaseComponent::MENU_WOODEN_SCROLL_BOX);
    }
    else
        AddSpoiler(SPOILER_DAILY_CHALLENGE, End());
    GameEventManager::instance->Register(this);
}

void MenuSocial::AddChallenge(QuestData* quest, int position)
{
    if (!quest)
        return;
    // A reference, so that the new box is stored in the member it was looked up in. A box whose
    // quest is finished counts as free: the next challenge gets its own while the old one leaves.
    Link<MenuComponentQuest>& box =
        quest->questType == QuestType::DAILY_CHALLENGE ? dailyQuestBox : superTraderQuestBox;
    if (!box || box->questData->isFinished)
        box = &InsertQuestBox(*this, position, *quest);
}

void MenuSocial::AddSpoiler(const Spoiler& spoiler, int position)
{
    spoilerEndLevel = spoiler.endLevel;
    spoilerBox = &InsertBox<MenuComponentSocialSpoiler>(
        position, spoiler.darkFont ? MenuBaseComponent::MENU_WOODEN_SCROLL_BOX : MenuBaseComponent::MENU_WOODEN_BOX,
        [&](auto& box) { box.spoiler = spoiler; });
}

void MenuSocial::AddSuperTraderSpoilerIfDue(int position)
{
    // Shown in the last two levels before the challenge: with an end level of 10, at 8 and 9, but
    // not at 7 or at 10.
    const int levelsToGo = SPOILER_SUPER_TRADER.endLevel - CityLevel();
    if (SHOW_SUPER_TRADER_SPOILER && !spoilerBox && levelsToGo > 0 && levelsToGo <= 2)
        AddSpoiler(SPOILER_SUPER_TRADER, position);
}

void MenuSocial::AddSuperVillainIfDue()
{
    if (!superVillainBox && CityLevel() >= PlayerData::SUPER_VILLAIN_MIN_CITY_LEVEL)
        superVillainBox = &AddBox<MenuComponentSuperVillain>(MenuBaseComponent::MENU_SCROLL_ALPHA_BOX);
}

void MenuSocial::Update(float seconds)
{
    ScrollableMenu::Update(seconds);
    // AddSpoiler stored this level along with the box, so the teaser that stands is removed when
    // its own level is reached.
    if (spoilerBox && CityLevel() >= spoilerEndLevel)
        RemoveComponent(spoilerBox->sceneObject);
    AddSuperTraderSpoilerIfDue(dailyQuestBox ? 2 : 1);
    AddSuperVillainIfDue();
}

void MenuSocial::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_ADD_QUEST:
        if (QuestData* quest = event.Payload<QuestData>(); quest && quest->IsChallenge())
            AddChallenge(quest, quest->questType == QuestType::DAILY_CHALLENGE ? 1 : 2);
        return;
    // The reset is asked for first; only the confirming event skips the cooldown.
    case GAME_EVENT_RESET_SUPER_VILLAIN_TIMER:
        return CreateMenuConfirmResetSuperVillainTimer();
    case GAME_EVENT_RESET_SUPER_VILLAIN_TIMER_CONFIRM:
        return SkipSuperVillainCooldown();
    case GAME_EVENT_GET_NEXT_SUPER_VILLAIN:
        return CallSuperVillain();
    default:
        return;
    }
}

void MenuSocial::Dispose()
{
    ScrollableMenu::Dispose();
    GameEventManager::instance->Unregister(this);
}
