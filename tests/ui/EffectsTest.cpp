/*
 * Lets currency effects run to their end and checks what they show and leave behind. A spray is
 * followed step by step, as its icons come and go; flying coins are followed through a global
 * counter, both when they land and when they are destroyed on the way.
 */
#include "core/PrefabFactory.h"
#include "support/LoadedGame.h"
#include "ui/effects/CurrencyEffects.h"

#include <gtest/gtest.h>

#include <set>

TEST(Effects, SpraysShowTheirAmountAndGo)
{
    LoadedGame game;
    struct Case
    {
        const char* prefab;
        int amount;
        size_t icons;
    };
    // Icons don't grow evenly with the amount: 61 diamonds give 52, 100 of the season's currency
    // 39. Even an amount of 0 has to end and go away.
    for (const Case& c : { Case{ PrefabFactory::DIAMOND_SPAWN, 1, 1 },
                           { PrefabFactory::DIAMOND_SPAWN, 61, 52 },
                           { PrefabFactory::HONOR_SPAWN, 15, 8 },
                           { PrefabFactory::SEASON_CURRENCY_SPAWN, 0, 0 },
                           { PrefabFactory::SEASON_CURRENCY_SPAWN, 100, 39 } })
    {
        SceneObject* layer = game.engine->scene.Create("Layer");
        const Link<SceneObject> spray = PrefabFactory::Create(c.prefab, layer);
        spray->Get<CurrencySpawn>()->Create(layer, c.amount, 1.0f, 1.0f);
        // A set, since the same icon is met again in many steps but counts once.
        std::set<const Component*> icons;
        for (int step = 0; step < 600 && spray; ++step)
        {
            game.Steps(1);
            for (const Ref<SceneObject>& icon : layer->Children())
                if (const auto* sprite = icon->Get<SpriteRenderer>())
                    icons.insert(sprite);
        }
        EXPECT_FALSE(spray) << c.amount;
        EXPECT_EQ(icons.size(), c.icons) << c.amount;
        layer->Destroy();
    }
}

TEST(Effects, CoinsThatGoInFlightAreNoLongerCounted)
{
    LoadedGame game;
    // The counter is static and shared by all coins, so only the difference is checked.
    const int before = GoldFX::globalGoldFXCount;
    for (const bool landing : { true, false })
    {
        const Link<GoldFX> coin = PrefabFactory::Create(PrefabFactory::GOLD_FX)->Get<GoldFX>();
        coin->CreateGold();
        coin->SetupForCityMap(10.0f);
        game.Steps(1);
        EXPECT_EQ(GoldFX::globalGoldFXCount, before + 1);
        if (landing)
            game.Seconds(2.0f);
        else
            coin->sceneObject->Destroy();
        game.Steps(1);
        EXPECT_EQ(GoldFX::globalGoldFXCount, before);
    }
}
