#include "support/Driver.h"

#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/PlayerData.h"
#include "ui/HUDManager.h"
#include "ui/MenuConfirm.h"
#include "ui/Toolkit.h"

#include <gtest/gtest.h>

namespace
{
class DemoTile : public BaseItem
{
public:
    void Show(int amount)
    {
        SpriteAt(sceneObject, { 64, 76 }, "GFX/HUD/diamond", 0.6f);
        TextAt(sceneObject, { 64, 22 }, HUDManager::GetNumberText(amount), 24, { .room = 120 });
    }
};

class DemoBox : public MenuBaseComponent
{
public:
    int number = 0;
    int clicked = 0;
    Link<ComponentBaseItemList> grid;

    void AddComponents() override
    {
        const int amounts[] = { 50, 300, 750, 1600, 4500, 10000, 25000 };
        AddButtons(2)
            .AddPriceButton(50, Currency::DIAMONDS, GAME_EVENT_SAVE_GAME)
            .AddSecondaryButton("ABORT", GAME_EVENT_LOAD_GAME);
        grid = &AddGrid(128, 128).Fill<DemoTile>(amounts, [](DemoTile& tile, int amount) { tile.Show(amount); });
        AddParagraph("CONFIRM_BUY_EMPLOYEE_DESC").SetPicture("HUD/diamond", 0.5f);
        AddHeadline("CONFIRM_BUY_EMPLOYEE").SetCloseButton(GAME_EVENT_SAVE_GAME);
    }
    void OnObjectClicked(SceneObject*) override { ++clicked; }
};

class DemoMenu : public ScrollableMenu
{
public:
    void InitComponents() override
    {
        for (int i = 0; i < 4; ++i)
            AddBox<DemoBox>(
                BoxStyle(i % 2 ? MenuBaseComponent::MENU_STONE_BOX : MenuBaseComponent::MENU_WOODEN_BOX, true),
                [&](DemoBox& box) { box.number = i; });
    }
};

struct Screens : testing::Test
{
    std::unique_ptr<Driver> game;

    void Start(int width = 1080, int height = 1920)
    {
        StartOptions options;
        options.screenWidth = width;
        options.screenHeight = height;
        if (const char* folder = std::getenv("PICTURES"))
            options.mode = folder ? RunMode::OFFSCREEN : RunMode::HEADLESS;
        game = std::make_unique<Driver>(options);
        for (int i = 0; i < 100 && (!GameManager::instance || Game().isLoading); ++i)
            game->Steps(10);
        ASSERT_FALSE(Game().isLoading);
    }
    void Picture(const std::string& name)
    {
        if (const char* folder = std::getenv("PICTURES"))
            game->Screenshot(std::string(folder) + "/" + name + ".png");
    }
};

TEST_F(Screens, Demo)
{
    for (const auto& [w, h] : { std::pair{ 1080, 1920 }, { 720, 1280 } })
    {
        Start(w, h);
        SceneObject* object = game->engine->scene.Create();
        DemoMenu& menu = object->Add<DemoMenu>();
        menu.Create(InputControlManager::SCROLLABLE_MENU_Z);
        object->SetPosition(0.0f, h - menu.upperHudHeight, 0.0f);
        game->Seconds(0.5f);
        Picture("menu" + std::to_string(w));
        menu.Dispose();
        object->Destroy();
        CreateMenuRefillUnicorns();
        game->Seconds(0.5f);
        Picture("confirm" + std::to_string(w));
        game.reset();
    }
}
}
