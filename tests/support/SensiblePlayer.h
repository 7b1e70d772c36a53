#pragma once

#include "buildings/BuildingType.h"
#include "city/screens/MenuElements.h"
#include "items/InventoryItem.h"
#include "support/Fingers.h"

class InventoryItemData;
class QuestTask;
class Skill;
class TutorialPointerHand;

/// Plays a new game as somebody who reads what is asked and wants the town to grow, by taps alone.
///
///     SensiblePlayer player({ .tutorial = true });
///     player.PlayTutorial();
///     player.PlayUpToLevel(6);
class SensiblePlayer : public Fingers
{
public:
    using Fingers::Fingers;

    // --- The missions: SensiblePlayerTutorial.cpp ---

    /// Until the first ordinary quest is there. Before each deed somebody else may have a turn.
    void PlayTutorial(const std::function<void()>& beforeDeed = {});
    /// The first task of the running mission that isn't solved, or null.
    static QuestTask* CurrentTask();
    /// The hand that is seen, or null.
    const TutorialPointerHand* Hand() const;

    /// And not what the hand points at, as some do.
    bool tapsHandItself = false;
    /// Taps where the hand pointed that changed nothing, by the task they were made for.
    std::map<std::string, int> misledIn;

    // --- The days after: SensiblePlayerJourney.cpp ---

    /// Three sittings a day. It watches videos for the unicorn and in the shop, and buys twice in the store; more often
    /// where there are no videos.
    void PlayUntil(const std::function<bool()>& isDone);
    void PlayUpToLevel(int level);

    int specialsFired = 0;

private:
    using Wish = std::function<bool(const InventoryItemData&)>;

    bool FollowHand(const QuestTask& task);
    void DoTask(const QuestTask& task);
    void DoCountedTask(const QuestTask& task);
    BuildingData* Provide(BuildingType type);
    void MakeFor(const QuestTask& task);
    void CarryIn(const QuestTask& task);
    void MakeBetterPotion(const QuestTask& task);
    void KeepShop();

    // --- Buildings: SensiblePlayerTown.cpp ---

    static std::vector<BuildingData*> Standing();
    static BuildingData* Standing(BuildingType type);
    static BuildingData* PlotFor(BuildingType type);
    /// What the running quests count, and the monsters that send heroes for it.
    static bool IsAskedFor(InventoryItem kind);
    /// Heroes take the best monster and the best loot, which may not be those among the others that are asked for.
    static bool IsRival(const InventoryItemData& item, const std::vector<Ref<InventoryItemData>>& others);
    /// In that building, and in place of that colleague, if any.
    static int WorthOf(const EmployeeData& employee, const BuildingData& building, const EmployeeData* replaced);
    static EmployeeData* BestFreeFor(const BuildingData& building, const EmployeeData* replaced = nullptr);

    const SceneObject* BoxOf(MenuElements kind) const;
    bool PressItem(MenuElements box, const InventoryItemData* item);
    bool UseRing(const InventoryItemData* item, EventType event, MenuElements box = MenuElements::INVENTORY);
    bool Build(BuildingType type);
    void Staff(BuildingData& building);
    void Restaff(BuildingData& building);
    void Assign(BuildingData& building, int slot, const EmployeeData& employee);
    bool UseSkill(const Skill& skill);
    void Stock(BuildingData& building);
    void StockDungeon(BuildingData& dungeon);
    void MakeRoom(BuildingData& dungeon);
    bool Carry(BuildingData& dungeon, const Wish& isWanted);
    bool ThrowAway(BuildingData& building, const Wish& isSpare);
    bool Invite();
    void OpenChests();
    bool OpenCard(const EmployeeData& employee);

    // --- Rounds through the town: SensiblePlayerJourney.cpp ---

    void PlayRound();
    void TakeBreak();
    /// Whether so much has been played since it last answered yes for that chore.
    bool IsDue(const std::string& chore, double everySeconds);
    void FillTown();
    bool WatchVideo(EventType button);
    static std::pair<BuildingType, int> NextToBuild();
    void BuildWhatOpens();
    int SpareGold() const;
    void Improve(BuildingData& building);
    void ClearOut(BuildingData& building);
    void MarkGoods(BuildingData& building);
    void SwitchOnService(BuildingData& building);
    void FireSpecial(BuildingData& building);
    void Research();
    void TendQuest();
    void TendChallenges();
    void TendTeam();
    void UsePackages();
    void Hire();
    void FillMysteryBox();
    void BuyInStore(DefaultButton* button);
    void BuyDiamonds();
    void VisitStore();
    void VisitShop();
    void TendGreatBuildings();
    void TendStatue(BuildingData& statue);
    bool ShowStatue(int card);
    void TendCastle(BuildingData& building);
    void TendWorkers(BuildingData& vault);

    std::map<std::string, double> lastDone; // by chore, in seconds played
    int sittings = 0;
    int savingFor = 0; // gold
    int questRoll = -1;
    double questSince = 0.0;
};
