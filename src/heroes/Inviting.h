#pragma once

/// A full set of charges for the unicorn, in diamonds.
int PriceOfUnicornRefill();

/// Sending the unicorn for heroes, and paying for its charges.
void RegisterInviting();
