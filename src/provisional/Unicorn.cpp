/*
 * Gives the methods of Unicorn, OldGuy and UnicornFeeder empty bodies. Creating, showing or
 * stepping them changes nothing, so their calls can come in any order and with any arguments.
 */
#include "heroes/Unicorn.h"

void Unicorn::Create(bool) {}
void Unicorn::SetOriginPosition(float, float, float) {}
void Unicorn::UpdateSprites() {}
void Unicorn::SetVisible(bool) {}
void Unicorn::Pushed() {}
void Unicorn::OnEventReceived(const GameEvent&) {}
void Unicorn::OnStep(float) {}
void Unicorn::OnDestroyed() {}
void OldGuy::Create(bool) {}
void OldGuy::UpdateSprites() {}
void OldGuy::SetVisible(bool) {}
void OldGuy::OnEventReceived(const GameEvent&) {}
void OldGuy::OnStep(float) {}
void OldGuy::OnDestroyed() {}
void UnicornFeeder::Create() {}
void UnicornFeeder::SetVisible(bool) {}
void UnicornFeeder::OnStep(float) {}
