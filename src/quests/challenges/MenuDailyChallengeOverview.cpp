/*
 * Shows a short choice of leagues in one scroll box, depending on the player's rank. LeaguesAround
 * picks the ranks, and each gets the same row as in the status box.
 */
#include "quests/challenges/MenuDailyChallengeOverview.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "quests/challenges/League.h"
#include "quests/challenges/MenuComponentDailyChallengeStatus.h"
#include "ui/toolkit/ComponentText.h"

namespace
{
/// The highest first.
std::vector<int> LeaguesAround(League own)
{
    if (own.rank < League::PLATINUM)
        return { League::PLATINUM, League::GOLD, League::SILVER, League::BRONZE };
    // Below platinum all four named leagues are listed. From platinum on it is the next league,
    // the own one and a named one to compare: rank 7 gives 8, 7 and 3. The last league has no next
    // one.
    if (own.rank == League::PLATINUM)
        return { own.rank + 1, League::PLATINUM, League::GOLD };
    if (own.IsLast())
        return { own.rank, League::PLATINUM };
    return { own.rank + 1, own.rank, League::PLATINUM };
}

Words HeadlineOf(League league)
{
    constexpr const char* NAMES[] = { "BRONZE_AWARD", "SILVER_AWARD_OVERVIEW", "GOLD_AWARD_OVERVIEW",
                                      "PLATINUM_AWARD_OVERVIEW" };
    // The names reach up to platinum; a higher rank would read past them, so it takes its numbered
    // medal text.
    return league.rank <= League::PLATINUM ? Words(NAMES[league.rank]) : Words(league.GetMedalText());
}

class MenuComponentDailyChallengeOverview : public MenuBaseComponent
{
public:
    void AddComponents() override
    {
        for (const int rank : LeaguesAround({ Game().playerData->challengeRank }))
        {
            AddLeagueRow(*this, { rank });
            // Bronze comes last in its list, so the general headline follows it directly.
            if (rank > League::BRONZE)
                AddHeadline(HeadlineOf({ rank }), 34);
        }
        AddHeadline("AWARDS_OVERVIEW", 40);
    }
};
}

void MenuDailyChallengeOverview::InitComponents()
{
    AddBox<MenuComponentDailyChallengeOverview>(MenuBaseComponent::MENU_WOODEN_SCROLL_BOX);
}
