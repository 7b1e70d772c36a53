#include "services/AntiAddictionManager.h"

void AntiAddictionManager::Init() {}

void AntiAddictionManager::HandlePause(bool) {}

void AntiAddictionManager::RequestPurchase(const std::string&) {}
