/*
 * Defines the bar's methods with empty bodies: switching tabs or adding notifications and pointers
 * leaves currentTab and hasTutorialPointer as they are, and the height is reported as 0.
 */
#include "ui/BottomBarManager.h"

void BottomBarManager::InitBottomBar(int) {}

void BottomBarManager::SwitchTab(int) {}

void BottomBarManager::Refresh() {}

void BottomBarManager::SetDisplayMode(int, bool) {}

float BottomBarManager::GetBottomBarHeight() const
{
    return 0;
}

void BottomBarManager::AddNotification(int, int) {}

void BottomBarManager::SetNotification(int, int) {}

void BottomBarManager::AddTutorialPointer(int) {}

void BottomBarManager::AddTutorialPointer(int, float) {}

void BottomBarManager::RemoveTutorialPointer(int) {}

void BottomBarManager::AddDailyHonor() {}

void BottomBarManager::OnEventReceived(const GameEvent&) {}
