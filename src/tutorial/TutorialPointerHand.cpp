/*
 * Defines the methods of both components with empty bodies, so calling them changes nothing.
 */
#include "tutorial/TutorialPointerHand.h"

void TutorialPointerHand::Create(float, PointerLocation) {}

void TutorialPointerHand::SetVisible(bool) {}

void TutorialPointerHand::TriggerRemoveMe() {}

void TabToContinue::Create(float) {}

void TabToContinue::Remove() {}
