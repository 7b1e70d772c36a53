#pragma once

#include "buildings/BuildingType.h"
#include "engine/Scene.h"

#include <memory>
#include <string>
#include <vector>

class BuildingData;
class HeroFactory;

/// A town that stands from the start, for whoever tests. It is written down in the folder "towns" and made through the
/// managers in a new game. As long as it is played, it is never empty: heroes come by themselves and leave room for
/// those whom the player invites, and its dungeons are filled again.
class PreparedTown : public Component
{
public:
    /// Nothing happens without a town's name in the start options.
    static void Open();
    /// Puts the town into a new game, with the tutorial and the story up to its level behind it.
    static void Build();

    PreparedTown();
    ~PreparedTown() override;
    void OnStep(float seconds) override;

private:
    struct Plan;
    static Plan Read(const std::string& name);

    std::unique_ptr<HeroFactory> heroes;
    float timeToRefill = 0.0f;
};
