/*
 * Builds the box with the accept button at the bottom, the links to both texts above it and the
 * request with its picture on top; it has no button for refusing.
 */
#include "services/screens/MenuLegal.h"

#include "core/GameManager.h"
#include "ui/toolkit/Toolkit.h"

namespace
{
class MenuComponentLegal : public MenuBaseComponent
{
public:
    void AddComponents() override
    {
        constexpr Color NEARLY_BLACK{ 0.1f, 0.1f, 0.1f, 0.9f };
        // A squatness of 0.5 gives a font of 32 and takes 4 from the spacer.
        const float squat = GameManager::GetSquatness(), fontSize = 42.0f - 20.0f * squat;
        spacer -= 8.0f * squat;
        AddButtons(1, fontSize).AddButton("ACCEPT_AND_CONFIRM", GAME_EVENT_ACCEPT_TERMS_AND_PRIVACY, Box(0));
        AddButtons(2, fontSize * 0.75f)
            .AddNeutralButton("PRIVACY", GAME_EVENT_SHOW_PRIVACY, Box(0))
            .AddNeutralButton("TERMS", GAME_EVENT_SHOW_TERMS, Box(0));
        AddParagraph("ASK_FOR_ACCEPT_PRIVACY_AND_TERMS", fontSize * 0.8f, NEARLY_BLACK)
            .SetPicture("Tutorial/speaker_unicorn_agb", 1.0f, 0.5f);
    }
};
}

void MenuLegal::InitComponents()
{
    AddBox<MenuComponentLegal>(MenuBaseComponent::MENU_GOBLIN_BOX);
}
