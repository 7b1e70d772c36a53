#pragma once

/// A full set of charges for the unicorn, in diamonds.
int PriceOfUnicornRefill();

/// Uses up one of the calls for a super villain, if one is ready.
void CallSuperVillain();
/// Ends the wait for the next calls, for diamonds, and makes the first.
void SkipSuperVillainCooldown();

/// Sending the unicorn for heroes, and paying for its charges.
void RegisterInviting();
