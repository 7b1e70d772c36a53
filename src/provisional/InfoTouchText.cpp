/*
 * Answers requests for touch texts without showing one: Open returns null, touches get false and
 * the rest has empty bodies.
 */
#include "ui/InfoTouchText.h"

// Null on each call, so test the result before setting a timeout on it.
InfoTouchText* InfoTouchText::Open(const Words&, const Words&, float, float, float, float)
{
    return nullptr;
}

void InfoTouchText::Toast(const Words&, float, float) {}

void InfoTouchText::Create(const std::string&, const std::string&, float, float, float, float) {}

void InfoTouchText::SetAutoTimeout(float) {}

void InfoTouchText::PrepareDispose() {}

void InfoTouchText::RemoveTouch() {}

void InfoTouchText::Dispose() {}

bool InfoTouchText::OnClick(float, float)
{
    return false;
}

bool InfoTouchText::OnPress(float, float)
{
    return false;
}

bool InfoTouchText::OnMove(float, float, float)
{
    return false;
}

void InfoTouchText::OnStep(float) {}

void InfoTouchText::OnDestroyed() {}

// Each point counts as outside, whatever size Create was given.
bool InfoTouchText::IsInside(float, float) const
{
    return false;
}

void InfoTouchText::ApplyStatus() {}
