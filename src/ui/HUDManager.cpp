/*
 * Defines the HUD's methods with empty bodies: display modes and counters stay as they are, and
 * the full, narrow and minimized heights are reported as 0.
 */
#include "ui/HUDManager.h"

#include "core/PlayerData.h"

void HUDManager::Create() {}

void HUDManager::Dispose() {}

void HUDManager::SetDisplayMode(int, bool) {}

void HUDManager::UpdateHeroCount() {}

void HUDManager::UpdateUnicornBox() {}

void HUDManager::UpdateUnicornCooldown() {}

float HUDManager::GetHudHeight() const
{
    return 0;
}

float HUDManager::GetHudHeightNarrow() const
{
    return 0;
}

float HUDManager::GetMinimizedHudHeight() const
{
    return 0;
}

void HUDManager::OnEventReceived(const GameEvent&) {}
