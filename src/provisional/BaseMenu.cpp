/*
 * Gives BaseMenu, ScrollableMenu and StaticOverlayMenu bodies that change no state: creating,
 * showing, hiding or updating a menu through them has no effect. Where a result is due it is
 * fixed, null for the box object and false for the touch handlers. None of these functions calls
 * another, so they need no order among themselves.
 */
#include "ui/BaseMenu.h"

void BaseMenu::Create(float) {}

void BaseMenu::Update(float) {}

void BaseMenu::AddComponent(SceneObject*) {}

void BaseMenu::InsertComponent(SceneObject*, int) {}

void BaseMenu::RemoveComponent(SceneObject*) {}

void BaseMenu::UpdateHeight() {}

void BaseMenu::Dispose() {}

void BaseMenu::Hide() {}

void BaseMenu::Show() {}

// The result is null on each call, so whoever hangs content on the box has to test it first.
SceneObject* BaseMenu::NewBoxObject()
{
    return nullptr;
}

void BaseMenu::BuildBox(MenuBaseComponent&, const BoxStyle&, int) {}

void BaseMenu::Place(ComponentListStruct&) {}

void ScrollableMenu::Create(float) {}

void ScrollableMenu::Update(float) {}

void ScrollableMenu::Dispose() {}

void ScrollableMenu::Hide() {}

void ScrollableMenu::Show() {}

void ScrollableMenu::ResetScrollPosition() {}

void ScrollableMenu::MoveContentPosition(float) {}

// False whatever the coordinates, as in OnMove and OnPinchZoom below.
bool ScrollableMenu::OnMoveStop(float, float)
{
    return false;
}

bool ScrollableMenu::OnMove(float, float, float)
{
    return false;
}

bool ScrollableMenu::OnPinchZoom(float, float, float)
{
    return false;
}

void ScrollableMenu::RegisterTouch() {}

void StaticOverlayMenu::Create(float) {}

void StaticOverlayMenu::CreateWithNoExit(float) {}

void StaticOverlayMenu::Update(float) {}

void StaticOverlayMenu::Dispose() {}

void StaticOverlayMenu::Hide() {}

void StaticOverlayMenu::Show() {}

void StaticOverlayMenu::OnEventReceived(const GameEvent&) {}

void StaticOverlayMenu::Build(float, bool) {}

void StaticOverlayMenu::PlaceContent() {}

void StaticOverlayMenu::AddExitButton() {}

void StaticOverlayMenu::ApplyStatus() {}

void StaticOverlayMenu::Finish() {}
